import { sumBy } from 'es-toolkit';
import type { BattleInfo, BattleResultData } from '@/battle/BattleInfo';
import { SIDES } from '@/battle/FightState';
import { ParseBattleData } from '@/battle/ParseBattleData';
import { PlayBattleData } from '@/battle/PlayBattleData';

/** What both sides had left after a fight, and what they could have had at most. */
export interface TeamHpTotal {
  hpTotal1: number;
  hpTotal2: number;
  hpMaxTotal1: number;
  hpMaxTotal2: number;
}

/** The fight passes once more, unseen: not every loss in a report says what is left of the unit. */
export function remainingHp(fight: BattleResultData, report: BattleInfo): TeamHpTotal {
  const played = new PlayBattleData(fight, report);
  while (played.getNextStepRecord());
  const [[hpTotal1, hpMaxTotal1], [hpTotal2, hpMaxTotal2]] = SIDES.map((side) => {
    const units = ParseBattleData.getFoughtUnits(fight, side);
    const left = sumBy(units, ({ id }) => played.getHeroSurplusHp(id));
    return [left, sumBy(units, ({ hpMax }) => hpMax || 0)].map(Math.floor);
  });
  return { hpTotal1, hpTotal2, hpMaxTotal1, hpMaxTotal2 };
}
