import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

/** What a product costs, in cents; 0 for free ones, and without a product. */
export const priceOf = (payId: number | undefined): number =>
  (payId ? Invoke.Config.getRowAttr('pay', 'id', payId, 'price') : 0) ?? 0;
