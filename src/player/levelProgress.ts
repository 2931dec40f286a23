import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    playerlv: { lv: number; expmax: number };
  }
}

/** One stretch of the level bar's way. */
export interface LevelStep {
  level: number;
  levelExp: number;
  /** What was gained within this level. */
  levelAddExp: number;
  levelExpTotal: number;
  progressStart: number;
  progressEnd: number;
}

export interface LevelUpgrade {
  lastLevel: number;
  lastLevelExp: number;
  lastLevelExpTotal: number;
  upgradeList: LevelStep[];
}

/** The experience of a whole level. */
export const levelExpTotal = (level: number): number =>
  Invoke.Config.getRowAttr('playerlv', 'lv', level, 'expmax') ?? 0;

/** The filled part of a level bar. */
export const share = (exp: number, total: number): number => (total > 0 ? exp / total : 0);

/** How the level bar moves from an earlier level and experience to the present ones, level by level. */
export function upgradeSince(lastLevel: number, lastLevelExp: number, level: number, exp: number): LevelUpgrade {
  const upgradeList: LevelStep[] = [];
  for (let step = lastLevel; step <= level; step++) {
    const total = levelExpTotal(step);
    const start = step === lastLevel ? lastLevelExp : 0;
    // The table may have been lowered since the experience was gained.
    const reached = step < level ? total : step === lastLevel ? Math.min(exp, total) : exp;
    upgradeList.push({
      level: step,
      levelExp: reached,
      levelAddExp: Math.max(0, reached - start),
      levelExpTotal: total,
      progressStart: share(start, total),
      progressEnd: share(reached, total),
    });
  }
  return { lastLevel, lastLevelExp, lastLevelExpTotal: levelExpTotal(lastLevel), upgradeList };
}
