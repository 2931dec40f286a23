import { logger } from '@/core/Logger';

/** How far the player is by kind of progress: one number, or several of which the first ones weigh most. */
export type Progress = Record<string, readonly number[]>;

/** What has to be reached, by kind of progress. */
export type Alternative = Record<string, string[]>;

export interface UnlockCondition {
  strCondition: string;
  /** Any one of them is enough. */
  conditions: Alternative[];
  /** All values in their order, for the text that tells the player what is missing. */
  strConditionParams: string[];
}

/**
 * Reads a condition such as "level=30 or chapters=3|5, vip=2": open at level 30, or when the player has finished
 * stage 3-5 of the main line and the VIP level is 2. Clauses that don't fit the kind of progress are left out.
 */
export function parseCondition(text: string, progress: Progress, id: number | string): UnlockCondition {
  const strCondition = text.trim();
  const conditions: Alternative[] = [];
  const strConditionParams: string[] = [];
  for (const part of strCondition.split(/\s+or\s+/)) {
    const alternative: Alternative = {};
    for (const clause of part.split(',')) {
      const [key = '', value] = clause.split('=', 2).map((side) => side.trim());
      if (value === undefined) continue;
      const values = value.split('|').map((element) => element.trim());
      if (progress[key] && progress[key].length !== values.length) {
        logger.error('UnlockManager', `system_open ${id}: "${key}" takes ${progress[key].length} values`);
        continue;
      }
      alternative[key] = values;
      strConditionParams.push(...values);
    }
    if (Object.keys(alternative).length > 0) conditions.push(alternative);
  }
  return { strCondition, conditions, strConditionParams };
}

export const isReached = (conditions: readonly Alternative[], progress: Progress): boolean =>
  conditions.some((alternative) =>
    Object.entries(alternative).every(([key, values]) => {
      const reached = progress[key];
      if (reached?.length === values.length) return isAtLeast(reached, values);
      logger.error('UnlockManager', `no progress is known for "${key}=${values.join('|')}"`);
      return false;
    }),
  );

/** The first number that differs decides. */
function isAtLeast(reached: readonly number[], values: readonly string[]): boolean {
  for (const [i, number] of reached.entries()) {
    const wanted = Number(values[i]);
    if (number !== wanted) return number > wanted;
  }
  return true;
}
