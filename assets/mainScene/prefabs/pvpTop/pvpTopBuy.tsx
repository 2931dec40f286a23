/*
 * Binds the shared purchase dialog of the arena to pvpTopBuy.
 */
import { ArenaBuyDialog } from '@kit';
import { pvpTopBuy } from '@/modes/arena/ArenaBuy';

export default <ArenaBuyDialog is={pvpTopBuy} />;
