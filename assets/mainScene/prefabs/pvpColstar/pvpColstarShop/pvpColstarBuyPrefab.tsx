/*
 * Reuses the shop's common purchase dialog with this shop's component.
 */
import { pvpColstarBuyPrefab } from '@/modes/pvp_cross/star_map/pvpColstarShopPrefab';
import { Purchase } from '../../shopPrefab/shopBuyPrefab';

export default <Purchase is={pvpColstarBuyPrefab} />;
