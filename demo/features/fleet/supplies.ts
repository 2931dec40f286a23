import { ActivityType } from '@/timed/activityTypes';
import { feature } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { shop } from '../economy/shops';

/*
 * Where players get what relics and robots are made of.
 */

/** Rows of table `jump`, which the explanations of the items lead through. */
export const [SUPPLIES, SUPPORT_SHOP, SUPPORT_HUB, COMPANION_DRAWS] = [9101, 9102, 9103, 9104] as const;
const [SUPPLY_SHOP, REINFORCE_SHOP] = [111, 106];

shop(SUPPLY_SHOP, {
  table: 'shopFleet',
  name: ['舰队商店', 'Fleet'],
  coins: [DIAMOND, GOLD],
  goods: [
    [8301, 20, DIAMOND, 60, 10],
    [8302, 1, DIAMOND, 40, 10],
    [9751, 20, GOLD, 30_000, 5],
    [9851, 200, GOLD, 40_000, 5],
    [9852, 2, DIAMOND, 60, 5],
    [9853, 20, DIAMOND, 50, 5],
    [38, 50, DIAMOND, 80, 5],
  ],
});

const way = (id: number, prefabPath: string, icon: string, name: string, parentType = '') => ({
  ...{ id, unlock_id: 0, prefabPath, parentType, icon, name },
});

export default feature({
  tables: {
    jump: [
      way(SUPPLIES, `cmdOpen://shop,${SUPPLY_SHOP}`, 'shop', 'shop_shopFleet'),
      way(SUPPORT_SHOP, `cmdOpen://shop,${REINFORCE_SHOP}`, 'shop', 'shop_shopReinforce'),
      way(
        SUPPORT_HUB,
        'mainScene/prefabs/carrierPrefab/reinforce/reinforcePrefab',
        'draw',
        'carrier_reinforce',
        'TopFullScreen',
      ),
      {
        ...way(
          COMPANION_DRAWS,
          'mainScene/prefabs/ActivityPrefab/limitTimeActivities/limitTimeActivities',
          'draw',
          'pibro_draws',
          'TopFullScreen',
        ),
        componentName: 'limitTimeActivities',
        funName: 'setData',
        funParams: JSON.stringify([ActivityType.pibruaBuild]),
      },
    ],
  },
  texts: { pibro_draws: ['伴机招募', 'Robot draws'] },
});
