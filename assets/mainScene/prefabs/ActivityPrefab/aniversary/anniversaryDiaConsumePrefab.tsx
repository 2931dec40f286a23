/*
 * Hands on the kit's DiamondSpendingPage unchanged, with no props of its own.
 */
import { DiamondSpendingPage } from '@kit';

export default DiamondSpendingPage;
