import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import type { ChipPick } from '@/units/chips/cardChipHelper';
import type { HeroRecord } from '../data/HeroRecord';
import { isMainTeamHero } from '../data/mainTeam';
import type { ChipRecord } from '../gear/chipData';
import type { EquipRecord } from '../gear/equipData';
import { isFree } from '../gear/wearable';
import { CHIP_SLOTS, isChipSlotOpen } from '../gear/worn/chipSlots';
import '../data/heroData';

const PLACES = [1, 2, 3, 4];

const suitOf = ({ id }: EquipRecord): number | '' =>
  Invoke.Config.getRowAttr('itemEquip', 'id', id, 'suit', true, true) ?? '';
const colorOf = ({ id }: EquipRecord): number => Invoke.Bag.GetColorById(id) ?? 0;
const byStrength = (pieces: readonly EquipRecord[]): EquipRecord[] => orderBy(pieces, ['strong'], ['desc']);
const byColor = (pieces: readonly EquipRecord[]): EquipRecord[] =>
  orderBy(pieces, [colorOf, 'equipStar'], ['desc', 'desc']);

/** The free piece that the unit should wear at a place, from 1 to 4; nothing if it wears the best already. */
export function getHeroBestEquip(unit: HeroRecord, pos: number): EquipRecord | undefined {
  const { equipData, heroData, Bag } = Invoke;
  const free = equipData.getDatas(true).filter((piece) => isFree(piece) && Bag.GetEquipPosById(piece.id) === pos);
  const entry = heroData.getHeroWearEquipInfo(unit, pos);
  const worn = entry && equipData.getDataByIdAlias(entry.idAlias, true);
  if (!worn) return byStrength(free.filter(suitOf))[0] ?? byColor(free)[0];

  const suit = suitOf(worn);
  const [best] = suit ? byStrength(free.filter((piece) => suitOf(piece) === suit)) : byColor(free);
  if (!best) return undefined;
  // Pieces outside all suits have suit 0 and give way to any suit; where the table leaves it open, strength decides.
  if (suitOf(best)) return suit === 0 || best.strong > worn.strong ? best : undefined;
  const [color, wornColor] = [colorOf(best), colorOf(worn)];
  return color > wornColor || (color === wornColor && best.equipStar > worn.equipStar) ? best : undefined;
}

/** Whether the unit should change its equipment; without `isAllHero` only those of the first main team. */
export function getHeroEquipAllPosWear(idAlias: string, isAllHero = false): boolean {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (!unit || !(isAllHero || isMainTeamHero(idAlias))) return false;
  return PLACES.some((pos) => getHeroBestEquip(unit, pos));
}

/** The best free chips for the unit's open slots: empty ones are filled first, then the weaker worn ones replaced. */
export function getHeroBestChip(unit: HeroRecord): ChipPick[] {
  const { chipData, heroData } = Invoke;
  const worn = CHIP_SLOTS.filter((pos) => isChipSlotOpen(unit, pos)).map((pos) => {
    const entry = heroData.getHeroWearChipInfo(unit, pos);
    const chip = entry && chipData.getDataByIdAlias(entry.idAlias);
    return { pos, combat: chip ? worthOf([chip])[0].combat : null };
  });
  const best = worthOf(chipData.getDatas().filter(isFree)).slice(0, CHIP_SLOTS.length);
  const picks: ChipPick[] = [];
  for (const { pos, combat } of orderBy(worn, [({ combat }) => combat !== null], ['asc'])) {
    const place = best.findIndex((chip) => combat === null || chip.combat > combat);
    if (place >= 0) picks.push({ chipId: best.splice(place, 1)[0].idAlias, pos });
  }
  return picks;
}

/** These copies with their skills reckoned in, the strongest first. */
const worthOf = (chips: ChipRecord[]): ChipRecord[] =>
  orderBy(Invoke.chipData.getChipComBat(chips), ['combat'], ['desc']);
