/** How far some damage has come on its way through the tiers of a boss. */
export interface TierProgress {
  /** The tier that is being filled; the last one when all are reached. */
  tier: number;
  /** How full it is. */
  share: number;
  reached: number;
}

/**
 * `limits` are the whole damages at which the tiers end. Whoever stands at the end of one is shown at the beginning of
 * the next, or with `staysFull` still there.
 */
export function tierProgress(limits: readonly number[], damage: number, staysFull = false): TierProgress {
  const reached = limits.filter((limit) => limit <= damage).length;
  const passed = staysFull ? limits.filter((limit) => limit < damage).length : reached;
  const tier = Math.min(passed, limits.length - 1);
  const from = limits[tier - 1] ?? 0;
  return { tier, share: Math.min(1, (damage - from) / (limits[tier] - from)), reached };
}

/** How full each tier is, from 0 to 1. */
export const tierShares = (limits: readonly number[], damage: number): number[] =>
  limits.map((limit, i) => {
    const from = limits[i - 1] ?? 0;
    return Math.min(1, Math.max(0, (damage - from) / (limit - from)));
  });
