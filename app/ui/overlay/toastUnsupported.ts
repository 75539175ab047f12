import { toast } from '#app/ui/overlay/toast.tsx'

/** Answers a tap on what this application can't do yet. */
export function toastUnsupported(): void {
  void toast.warning('该功能暂未支持，敬请期待')
}
