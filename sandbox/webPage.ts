/*
 * Wraps a title and a piece of HTML in a complete page with one built-in style sheet and returns
 * it as an answer with status 200.
 */
import { PlainAnswer } from '#sandbox/answers.ts'

/**
 * `light-dark()` takes its second colour only where `color-scheme` allows a dark one, so the first
 * declaration of `:root` must stay for the dark theme to work.
 */
const style = `
:root { color-scheme: light dark; --text: light-dark(#1f2329, #e6e8eb); --quiet: light-dark(#646a73, #9aa0a8);
  --line: light-dark(#e6e8eb, #2c3036); --page: light-dark(#fff, #15171a); --accent: light-dark(#004b96, #66b3ff) }
* { margin: 0; box-sizing: border-box }
body { max-width: 40rem; margin: auto; padding: 28px 20px calc(48px + env(safe-area-inset-bottom)); background: var(--page);
  color: var(--text); font: 16px/1.8 system-ui, "PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif }
h1 { font-size: 24px; line-height: 1.35; text-wrap: balance }
h2 { margin: 32px 0 6px; font-size: 17px; line-height: 1.5 }
p + p, li + li { margin-top: 8px }
ul { padding-left: 1.3em } li::marker { color: var(--accent) }
.quiet { margin-top: 6px; color: var(--quiet); font-size: 13px }
section + section { margin-top: 48px; padding-top: 40px; border-top: 1px solid var(--line) }`

/** A page of the provider's web site. `body` is HTML. */
export function webPage(title: string, body: string): PlainAnswer {
  // Without the doctype, browsers would lay the page out in quirks mode. The tags of head and body
  // are left out because the HTML parser adds them.
  const html = `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${title}</title>
<style>${style}</style>
${body}
</html>`
  return new PlainAnswer(200, html, { 'content-type': 'text/html; charset=utf-8' })
}
