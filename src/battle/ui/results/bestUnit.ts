import { sumBy } from 'es-toolkit';
import type { BattleHeroData } from '@/battle/BattleInfo';
import '@/units/data/monsterRow';
import { Invoke } from '@/core/services';

const MONSTER = 3;

/** What a unit has done; to stand in for others counts twice. */
const scoreOf = ({ atkHurt = 0, atkAddHp = 0, defHurt = 0 }: BattleHeroData): number =>
  sumBy([atkHurt, atkAddHp, 2 * defHurt], Math.abs);

/** The first of those who have done most; nobody where all have done nothing. */
export function bestUnit(units: readonly (BattleHeroData | null)[] | undefined): BattleHeroData | null {
  let best: BattleHeroData | null = null;
  let most = 0;
  for (const unit of units ?? []) {
    const score = unit ? scoreOf(unit) : 0;
    if (score > most) [best, most] = [unit, score];
  }
  return best;
}

/** By which its picture is found: its skin's, a monster's head, or its own id. */
export function pictureIdOf({ skin, type, heroId }: BattleHeroData): number | string {
  if (skin) return skin;
  return type === MONSTER ? (Invoke.Config.getRowAttr('monster', 'bid', heroId, 'head') ?? heroId) : heroId;
}
