/*
 * Puts the product page at /mall/sku_detail; sku_id is written even when undefined.
 */
import { always, type Id, ifSet, route } from '#app/arch/routes/route.ts'

export class MallRoute extends route('/mall') {}

export class MallSkuDetailRoute extends route('/sku_detail', MallRoute, {
  skuId: always<Id>('sku_id'),
  zSrc: ifSet<string>('z_src'),
}) {}
