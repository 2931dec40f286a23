import { hex } from '@/engine';

/*
 * How the trade shows what has become dearer or cheaper.
 */

const RISE = hex('#f43f69');
const FALL = hex('#73bb34');
const EVEN = hex('#2a2926');

export const trendColor = (change: number) => (change > 0 ? RISE : change < 0 ? FALL : EVEN);

/** With two decimals. */
export const fractionInPercent = (change: number): string => `${(change * 100).toFixed(2)}%`;

/** A change of prices, in 1/10000. */
export const priceChange = (percent: number): string => fractionInPercent(percent / 10_000);
