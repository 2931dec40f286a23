import { hex } from '@/engine';

/*
 * How the trade shows what has become dearer or cheaper.
 */

const RISE = hex('#f43f69');
const FALL = hex('#73bb34');
const EVEN = hex('#2a2926');

export const trendColor = (change: number) => (change > 0 ? RISE : change < 0 ? FALL : EVEN);

/** A change with two decimals; `change` is a fraction. */
export const inPercent = (change: number): string => `${(change * 100).toFixed(2)}%`;

/** A change of prices, in 1/10000. */
export const priceChange = (percent: number): string => inPercent(percent / 10_000);
