import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { feature } from '../../../feature';
import { materials } from '../../../materials';
import { givenAt, Way, wayTo } from '../../../sources';
import { activity } from '../activities';

/*
 * What festivals take: a coin that their tasks and packs bring, and stations while they last.
 */

export const FESTIVAL_COIN = 1921;

/** Gives some each day. */
const BOUNTY = 9109;

const { bag, tables, texts } = materials(
  ['节日期间可用于扭蛋、转盘与兑换。', 'For the capsules, wheels and shops of festivals.'],
  [[FESTIVAL_COIN, 5, 'badge_party', '庆典币', 'Festival coin', 36]],
  [BOUNTY],
);

const STATIONS = '庆典补给';
activity({
  type: ActivityType.hangUpActivity,
  tag: ActivityTag.limitTimeActivity,
  name: STATIONS,
  dataList: { item: FESTIVAL_COIN },
});
givenAt(Way.station, [FESTIVAL_COIN]);

export default feature({
  sample: () => ({ bagData: bag }),
  tables: { ...tables, jump: [wayTo(BOUNTY, 'ActivityPrefab/Abounty/abountyPrefab', 'welfare', 'abounty_title')] },
  texts: { ...texts, [STATIONS]: ['庆典补给', 'Festival supplies'] },
});
