/*
 * Previews one shop row with a made-up good.
 */
import { sfActivityTurntableIShopItemPrefab } from '@/activities/general/sfActivityTurntableIShopItemPrefab';
import { sample } from '../../../../../tools/preview/sample';

/**
 * The good is passed on its own and again in a one-element list.
 */
const good = { goods_id: 1, goods_item: [{ id: 1102, num: 2 }], exchange_point: 120, exchange_limit: 5 };

export default sample((node) => node.getComponent(sfActivityTurntableIShopItemPrefab)!.setData(good, 0, [good], 5210));
