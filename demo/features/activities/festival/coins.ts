import { feature } from '../../../feature';
import { materials } from '../../../materials';

/*
 * What festivals take: a coin that their tasks and packs bring.
 */

export const FESTIVAL_COIN = 1921;

const { bag, tables, texts } = materials(
  ['节日期间可用于扭蛋、转盘与兑换。', 'For the capsules, wheels and shops of festivals.'],
  [[FESTIVAL_COIN, 5, 'badge_festival', '庆典币', 'Festival coin', 36]],
);

export default feature({ sample: () => ({ bagData: bag }), tables, texts });
