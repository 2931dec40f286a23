import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { EquipRecord } from './equipData';
import { equipConfig, forgePrice, gatherFodder, missingExp } from './forge';
import { isFree } from './wearable';

declare module '@/core/tables' {
  interface Tables {
    /** The levels of a suit's piece, by its star. */
    equip_upgrade: EquipUpgradeRow;
    equip_star: EquipStarRow;
    equip_reform: EquipReformRow;
  }
}

declare module './forge' {
  interface EquipConfig {
    /** What strengthens, and by how much; beside it what each piece of that costs. */
    equip_upgrade: readonly (readonly [item: number, experience: number])[];
    equip_upgrade_gold: readonly (readonly [item: number, count: number])[];
    /** The stars from which pieces are reformed and blessed. */
    recast_openlev3: number;
    recast_openlev4: number;
  }
}

/** What a level or a star adds to the piece. */
interface Gains {
  add_atk: number | '';
  add_hp: number | '';
  add_def: number | '';
}

export interface EquipUpgradeRow extends Gains {
  star: number;
  lev: number;
  need_exp: number;
}

export interface EquipStarRow extends Gains {
  lev: number;
  /** The price of this star. */
  expend: readonly ItemAmount[];
  /** So far pieces of this star can be strengthened. */
  equipLvlimit: number;
  /** The reform level that opens with it. */
  reformLvLimit: number;
}

export interface EquipReformRow {
  reformLv: number;
  pos: number;
  /** In ten-thousandths of all that the piece gives. */
  attrUp: number;
  /** Begins with the pieces that are used up. */
  expend: readonly ItemAmount[];
}

const haveNeed = (need: readonly ItemAmount[] | '' | undefined): boolean => Invoke.Bag.isHaveNeed(need || []);

/** Whether anything can be made of the worn piece now. */
export function canImprove(piece: EquipRecord): boolean {
  const hasSuit = Invoke.Config.getRowAttr('itemEquip', 'id', piece.id, 'suit', true, true);
  if (!hasSuit) return canForge(piece);
  return canStrengthen(piece) || hasBetterSkill(piece) || canReform(piece);
}

/** The next level, or after the last one of the star the next star. */
function canStrengthen({ star, strong, strongExp = 0 }: EquipRecord): boolean {
  const { Config } = Invoke;
  const query = { key: 'star', value: star, key2: 'lev', value2: strong + 1, isAllowRowNull: true } as const;
  const next = Config.getRow('equip_upgrade', query);
  if (next) return canGain(next.getValFromColName('need_exp') - strongExp);
  const stars = Config.get('equip_star');
  const cap = stars?.getRow(stars.size() - 1)?.getValFromColName('equipLvlimit') ?? 0;
  const nextStar = Config.getRow('equip_star', { key: 'lev', value: star + 1, isAllowRowNull: true });
  return strong < cap && nextStar !== null && haveNeed(nextStar.getValFromColName('expend', true));
}

/** Whether there is material for so much experience, and gold for that material. */
function canGain(experience: number): boolean {
  const { Bag } = Invoke;
  const prices = equipConfig('equip_upgrade_gold') ?? [];
  let missing = experience;
  let gold = { id: 0, num: 0 };
  for (const [i, [item, each]] of (equipConfig('equip_upgrade') ?? []).entries()) {
    const count = Math.min(Math.ceil(missing / each), Bag.getPropertyCount(item));
    if (count <= 0) continue;
    const [goldId, price] = prices[i] ?? [0, 0];
    gold = { id: gold.id || goldId, num: gold.num + count * price };
    missing -= count * each;
    if (missing <= 0) break;
  }
  return missing <= 0 && Bag.getPropertyCount(gold.id) >= gold.num;
}

/** Whether a skill that waits to be chosen is better than the one in its slot. */
function hasBetterSkill(piece: EquipRecord): boolean {
  if (piece.star < (equipConfig('recast_openlev4') ?? 0)) return false;
  const levelOf = (skill: number): number =>
    Invoke.Config.getRowAttr('equip_skill_group', 'skill_id', skill, 'skill_lv', true) ?? 0;
  const waiting = [piece.skill1SelArr, piece.skill2SelArr];
  return (piece.skill ?? []).some(
    (skill, slot) => skill && waiting[slot]?.some((other) => levelOf(other) > levelOf(skill)),
  );
}

function canReform({ id, star, soulLev = 0 }: EquipRecord): boolean {
  const { Config, Bag, equipData } = Invoke;
  if (star < (equipConfig('recast_openlev3') ?? 0)) return false;
  const level = soulLev + 1;
  const query = { key: 'reformLv', value: level, key2: 'pos', value2: Bag.GetEquipPosById(id) } as const;
  const [need] =
    Config.getRow('equip_reform', { ...query, isAllowRowNull: true })?.getValFromColName('expend', true) || [];
  if (!need) return false;
  const firstStar = Config.getRowAttr('equip_star', 'reformLvLimit', level, 'lev', true) ?? 0;
  const spare = equipData.getDatas(true).filter((piece) => piece.id === need.id && isFree(piece));
  return star >= firstStar && spare.reduce((sum, { num }) => sum + num, 0) >= need.num;
}

function canForge(piece: EquipRecord): boolean {
  const missing = missingExp(piece);
  if (!missing) return false;
  const { experience } = gatherFodder(piece, missing);
  return experience >= missing && haveNeed([forgePrice(experience)]);
}
