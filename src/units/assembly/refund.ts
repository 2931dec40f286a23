import { chunk, orderBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { returnsOf } from '../altar/rebirth';
import { coreReturns } from '../awake/needs';
import type { HeroRecord } from '../data/HeroRecord';
import '../gear/chipData';
import '../gear/equipData';
import { centreSetting } from '../growth/substitutes';
import { refitReturns } from '../refit/refitRules';
import { remakeReturns } from '../remake/remakeRules';

/** The first star that is worth something by itself. */
const FIRST_STAR = 2;

function starReward(star: number): ItemAmount[] {
  const drop = Number(centreSetting('extract_reward')[star - FIRST_STAR] ?? 0);
  const cells = drop ? (Invoke.Config.getRowAttr('drop', 'id', drop, 'drop') ?? []) : [];
  return chunk([...cells], 3).map(([, id, num]) => ({ id: id, num: num }));
}

function gearOf({ wearEquipMap, wearChipMap }: HeroRecord): ItemAmount[] {
  const equipment = Object.values(wearEquipMap ?? {}).flatMap(
    ({ idAlias }) => Invoke.equipData.getDataByIdAlias(idAlias, true) ?? [],
  );
  const chips = Object.values(wearChipMap ?? {}).map(({ idAlias }) => Invoke.chipData.getChipItemId(idAlias));
  return [...equipment, ...chips.filter(Boolean).map((id) => ({ id, num: 1 }))].map(({ id, num }) => ({ id, num }));
}

const SOURCES = [returnsOf, refitReturns, remakeReturns, coreReturns];

/** What comes back when the units are taken apart. The tables tell it beforehand, the server has the last word. */
export const refundOf = (units: readonly HeroRecord[]): ItemAmount[] =>
  orderBy(
    joinEqual(
      units.flatMap((unit) => [
        ...starReward(unit.star),
        ...gearOf(unit),
        ...SOURCES.flatMap((returns) => returns(unit)),
      ]),
    ),
    ['id'],
    ['asc'],
  );
