import { ActivityType } from '@/timed/activityTypes';
import { feature } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { wayTo } from '../../sources';
import { shop } from '../economy/shops';

/*
 * Where players get what relics and robots are made of, and gear for their units.
 */

/** Rows of table `jump`, which the explanations of the items lead through. */
export const [SUPPORT_HUB, COMPANION_DRAWS] = [9103, 9104] as const;
/** What has to be open for that. */
const [SUPPORT_ROBOTS, LIMITED_EVENTS] = [177, 10];
const EVENTS = 'ActivityPrefab/limitTimeActivities/limitTimeActivities';

shop(111, {
  table: 'shopFleet',
  name: ['舰队商店', 'Fleet'],
  coins: [DIAMOND, GOLD],
  goods: [
    [8301, 20, DIAMOND, 20, 10],
    [8302, 1, DIAMOND, 40, 10],
    [9751, 20, GOLD, 30_000, 5],
    [9851, 200, GOLD, 40_000, 5],
    [9852, 2, DIAMOND, 60, 5],
    [9853, 20, DIAMOND, 50, 5],
    [38, 50, DIAMOND, 80, 5],
    [3201, 5, DIAMOND, 60, 8],
    [5001, 1, GOLD, 20_000, 10],
    [5011, 1, GOLD, 20_000, 10],
    [5021, 1, GOLD, 60_000, 5],
    [5031, 1, GOLD, 60_000, 5],
    [6001, 1, GOLD, 80_000, 5],
    [6002, 1, GOLD, 80_000, 5],
  ],
});

export default feature({
  tables: {
    jump: [
      wayTo(SUPPORT_HUB, 'carrierPrefab/reinforce/reinforcePrefab', 'carrier', 'carrier_reinforce', SUPPORT_ROBOTS),
      {
        ...wayTo(COMPANION_DRAWS, EVENTS, 'recruit', 'pibro_draws', LIMITED_EVENTS),
        componentName: 'limitTimeActivities',
        funName: 'setData',
        funParams: JSON.stringify([ActivityType.pibruaBuild]),
      },
    ],
  },
  texts: { pibro_draws: ['伴随机器人招募', 'Companion draws'] },
});
