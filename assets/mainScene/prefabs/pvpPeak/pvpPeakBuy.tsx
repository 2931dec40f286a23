/*
 * Uses the shared buying dialog with its slides option on.
 */
import { ArenaBuyDialog } from '@kit';
import { pvpPeakBuy } from '@/modes/arena/ArenaBuy';

export default <ArenaBuyDialog slides is={pvpPeakBuy} />;
