import { chunk, groupBy, mapValues, orderBy, sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { BagStore } from '@/bag/BagStore';
import type { OwnedRecord } from '@/bag/bagData';
import { copyJson } from '@/core/copyJson';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke, provide } from '@/core/services';
import { getAttrCombat } from '../data/attributes';
import type { AttrMap } from '../data/HeroRecord';
import type { SkillValue } from '../data/heroSkills';
import { PromotionState } from './PromotionState';
import type {} from './strengthening';
import { isFree, type Wearable } from './wearable';

declare module '@/core/services' {
  interface Services {
    equipData: EquipData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    itemEquip: EquipRow;
    /** The levels of each blessing skill, the weakest first. */
    equip_skill_group: EquipSkillRow;
    equip_skill_score: { id: number; ability_type: number; val: number };
  }
}

declare module '@/bag/bagData' {
  interface BagRecord {
    equipMap: Record<string, EquipRecord>;
  }
}

/** One piece of equipment. */
export interface EquipRecord extends OwnedRecord, Wearable {
  /** A suit's piece is strengthened and refined: so far, and so much towards the next level. */
  strong: number;
  strongExp?: number;
  star: number;
  /** The star of its kind. */
  equipStar: number;
  /** The place at which it is worn, and its quality. */
  pos?: number;
  color?: number;
  /** How far it is reformed. */
  soulLev?: number;
  /** Several equal pieces in one record. */
  bPack?: boolean | number;
  attr?: AttrEntry[];
  secondAttrArr?: AttrEntry[];
  /** Of table `equip_skill_group`; one for each slot. */
  skill?: number[];
  /** What a slot's skill may be exchanged for. */
  skill1SelArr?: number[];
  skill2SelArr?: number[];
  /** How far each slot is blessed. */
  blessing1Lev?: number;
  blessing2Lev?: number;
}

/** An attribute as the server lists them: in the keys of units, with rates in ten-thousandths. */
export interface AttrEntry {
  id: string;
  value: number;
}

/** A feature adds the columns that it reads. */
export interface EquipRow {
  id: number;
  star: number;
  color: number;
  job: number;
  pos: number;
  first_num: number;
  second_num: number;
  skill_group: number[];
  /** The suit to which it belongs; 0 or empty for none. */
  suit: number | '';
  /** Pieces without a suit are forged into the next one, which takes its `exp`. */
  next: number | '';
  exp: number;
  /** What it gives when it is used up for that. */
  upgrade_exp: number;
  /** A text key. */
  name: string;
  /** Its combat. */
  score: number;
  /** What it gives by itself. */
  add_atk: number | '';
  add_hp: number | '';
  add_def: number | '';
  atk_per: number | '';
  hp_max_per: number | '';
}

export interface EquipSkillRow {
  group: number;
  skill_id: number;
  skill_lv: number;
  /** The places whose pieces can have it. */
  pos: readonly number[];
  /** How far a slot must be blessed for it. */
  blessingLvLimit: number;
}

/** The first and the last level of a blessing skill. */
export interface SkillRange {
  minSkill: EquipSkillRow;
  maxSkill: EquipSkillRow;
}

/** What the levels of a piece are made of; a preview names only those. */
export type EquipLevels = Pick<EquipRecord, 'id' | 'star' | 'strong'> &
  Partial<Pick<EquipRecord, 'idAlias' | 'pos' | 'soulLev' | 'blessing1Lev' | 'blessing2Lev' | 'equipStar' | 'color'>>;

const MAIN = ['add_atk', 'add_hp', 'add_def'] as const;
const SECOND = ['atk_per', 'hp_max_per'] as const;
type MainAttr = (typeof MAIN)[number];

/** What the pieces of a place develop. */
const DEVELOPED: Readonly<Record<number, readonly MainAttr[]>> = {
  1: ['add_atk'],
  2: ['add_hp', 'add_def'],
  3: ['add_atk'],
  4: ['add_hp', 'add_def'],
};

const WHOLE = 10_000;
const TEXT_PLACES = 6;
const OFFERED_GROUPS = 3;
/** Of skills that belong to the unit that wears the piece. */
const OF_UNIT = 2;

/** The player's equipment, as `Invoke.equipData`. */
export class EquipData extends BagStore<'equipMap'> {
  constructor() {
    super('equipMap');
  }

  /** Finds pieces that aren't the player's, such as those of units on show; whoever shows them puts a look-up here. */
  getEquipDataByIdAlias: (idAlias: string | number) => EquipRecord | null = () => null;

  getDataByIdAlias(idAlias: string | number, live = false): EquipRecord | null {
    return super.getDataByIdAlias(idAlias, live) ?? copyJson(this.getEquipDataByIdAlias(idAlias));
  }

  // ---- Attributes

  /** What the piece gives by itself, with its strength and its stars. */
  getEquipPromoteStrongAttr({ id, pos, strong, star }: EquipLevels): AttrMap {
    const { Config } = Invoke;
    const own = equipRow(id);
    const developed = this.getEquipPromoteRefineKeys({ pos });
    const level = Config.getRow('equip_upgrade', { key: 'lev', value: strong, isAllowRowNull: true });
    const stars = Config.getRow('equip_star', { key: 'lev', value: star, isAllowRowNull: true });
    return this.mergeWithAttr(
      { add_atk: 0, add_hp: 0, add_def: 0 },
      amounts(own?.getObj(MAIN)),
      amounts(level?.getObj(developed)),
      own?.getValFromColName('suit') ? amounts(stars?.getObj(developed)) : {},
    );
  }

  getEquipPromoteRefineKeys({ pos = 0 }: { pos?: number }): readonly MainAttr[] {
    return DEVELOPED[pos] ?? MAIN;
  }

  mergeWithAttr(...maps: readonly Readonly<AttrMap>[]): AttrMap {
    const sum: AttrMap = {};
    for (const map of maps) for (const name in map) sum[name] = (sum[name] ?? 0) + map[name];
    return sum;
  }

  /** The main attributes; an owned piece counts as it is stored. The record learns what its kind says. */
  getEquipMainProperty(piece: EquipLevels): AttrEntry[] {
    const { Config } = Invoke;
    const { idAlias, soulLev = 0, blessing1Lev = 0, blessing2Lev = 0 } = piece;
    const row = rowOf(piece.id);
    PromotionState.setEquipStrongBlessLev(blessing1Lev);
    PromotionState.setEquipStrongBlessLev(blessing2Lev);
    if (row) Object.assign(piece, { pos: row.pos, equipStar: row.star, color: row.color });
    const source = (idAlias && this.getDataByIdAlias(idAlias, true)) || piece;
    const query = {
      key: 'reformLv',
      value: soulLev,
      key2: 'pos',
      value2: row?.pos ?? 0,
      isAllowRowNull: true,
    } as const;
    const gain = Config.getRow('equip_reform', query)?.getValFromColName('attrUp') || 0;
    // In whole numbers, as 1.15 times 100 would be a little less than 115.
    return toEntries(this.getEquipPromoteStrongAttr({ ...source, pos: row?.pos }), (value) =>
      Math.floor((value * (WHOLE + gain)) / WHOLE),
    );
  }

  getEquipBaseProperty({ id }: { id: number }): AttrEntry[] {
    return toEntries(amounts(equipRow(id)?.getObj(MAIN)));
  }

  getEquipSecProperty({ id }: { id: number }): AttrEntry[] {
    return toEntries(amounts(equipRow(id)?.getObj(SECOND)));
  }

  /** Fills a text with places for three names and values. */
  createBaseEquipAttr(entries: readonly AttrEntry[], more: readonly AttrEntry[] = [], withNames = true): string[] {
    const { PropertyMgr } = Invoke;
    const words = [...entries, ...more].flatMap(({ id, value }) =>
      withNames
        ? [`<LAN>${PropertyMgr.getPropertyText(PropertyMgr.toLowerCase(id))}</LAN>`, `：${value}`]
        : ['   ', `${value}`],
    );
    while (words.length < TEXT_PLACES) words.push('');
    return words;
  }

  getEquipPromotePower(attributes: Readonly<AttrMap>): number {
    return getAttrCombat(attributes, false, true);
  }

  // ---- Blessing skills

  /** What the next blessings of a slot will open; null when all is open. */
  getEquipPromoteNextBlessing(id: number, level: number): EquipSkillRow | null {
    const { Config } = Invoke;
    const groups = chunk(Config.getRowAttr('itemEquip', 'id', id, 'skill_group', true, true) || [], 2)
      .slice(-OFFERED_GROUPS)
      .flatMap(([group]) => {
        const first = Config.getRow('equip_skill_group', { key: 'group', value: group, isAllowRowNull: true });
        return first ? [first.getInfo()] : [];
      });
    return orderBy(groups, ['blessingLvLimit'], ['asc']).find(({ blessingLvLimit }) => blessingLvLimit > level) ?? null;
  }

  /** All that the slots of a place's pieces can be blessed with. */
  getBlessSkillAttr(pos: number): SkillRange[] {
    const ranges = Invoke.Config.get('equip_skill_group')?.derive(rangesOf) ?? [];
    return ranges.filter(({ minSkill }) => minSkill.pos.includes(pos));
  }

  /** Fills a skill's description: formulas are reckoned for the level. */
  getSkillAttrParam(values: readonly SkillValue[], level: number): string[] {
    return values.filter(Boolean).map((entry) => String(Invoke.userData.calcByParamText({ ...entry }, level).value));
  }

  // ---- Combat

  getDataByEquipData({ id, skill = [] }: Pick<EquipRecord, 'id' | 'skill'>): number {
    const own = Invoke.Config.getRowAttr('itemEquip', 'id', id, 'score', true, true) || 0;
    return Math.floor(Number(own) + sumBy(skill, (one) => scoreOf(one).val));
  }

  /** Of those skills alone that belong to the unit that wears the piece. */
  getEquipByHeroComBat({ skill = [] }: Pick<EquipRecord, 'skill'>): number {
    const scores = skill.map(scoreOf).filter(({ ability_type }) => ability_type === OF_UNIT);
    return Math.floor(sumBy(scores, ({ val }) => val));
  }

  // ---- Forging

  /** All kinds for a place, as the handbook lists them. */
  getEquipHandBookByPos(pos: number): EquipRow[] {
    return Invoke.Config.getRowInfos('itemEquip', 'pos', pos);
  }

  /** The stored pieces that forging this one may use up: none that is better, the cheapest first and among those the ones that were not forged yet. */
  getNormalEquipDatas(idAlias: string, isAscending = true): EquipRecord[] {
    const target = this.getDataByIdAlias(idAlias, true);
    const own = target && rowOf(target.id);
    if (!own) return [];
    const candidates = this.getDatas(true).flatMap((piece) => {
      if (piece === target || !isFree(piece)) return [];
      const row = rowOf(piece.id);
      const isFodder = row && row.pos === own.pos && row.next && !row.suit && !isBetter(row, own);
      return isFodder ? [{ piece, row }] : [];
    });
    const order = isAscending ? 'asc' : 'desc';
    return orderBy(
      candidates,
      [({ row }) => row.color, ({ row }) => row.star, ({ piece }) => piece.strongExp ?? 0],
      [order, order, 'asc'],
    ).map(({ piece }) => piece);
  }

  /** Takes over what the record already has. */
  updateEquipDataByIdAlia(idAlias: string, fields?: Partial<EquipRecord> | null): void {
    const record = this.getDataByIdAlias(idAlias, true);
    if (!record || !fields) return;
    const known = Object.entries(fields).filter(([field]) => field in record);
    this.modifyData(Object.assign(record, copyJson(Object.fromEntries(known))));
  }
}

type Rank = Pick<EquipRow, 'color' | 'star' | 'pos' | 'next' | 'suit'>;

const equipRow = (id: number): JsonTableRow<EquipRow> | null =>
  Invoke.Config.getRow('itemEquip', { key: 'id', value: id, isAllowRowNull: true });

const rowOf = (id: number): Rank | undefined => equipRow(id)?.getObj(['color', 'star', 'pos', 'next', 'suit']);

/** The cells of a row as numbers; a row may leave them empty. */
const amounts = (cells: Readonly<Record<string, number | ''>> = {}): AttrMap =>
  mapValues(cells, (cell) => Number(cell || 0));

/** As the server lists attributes, without those that the piece lacks. */
const toEntries = (attributes: Readonly<AttrMap>, reckon = (value: number): number => value): AttrEntry[] =>
  Object.entries(attributes)
    .filter(([, value]) => value > 0)
    .map(([name, value]) => ({ id: Invoke.PropertyMgr.toUpperCase(name), value: reckon(value) }));

const scoreOf = (skill: number): { ability_type: number; val: number } => {
  const row = Invoke.Config.getRow('equip_skill_score', { key: 'id', value: skill, isAllowRowNull: true });
  return row?.getObj(['ability_type', 'val']) ?? { ability_type: 0, val: 0 };
};

function rangesOf(rows: readonly JsonTableRow<EquipSkillRow>[]): SkillRange[] {
  const groups = Object.values(
    groupBy(
      rows.map((row) => row.getInfo()),
      ({ group }) => group,
    ),
  );
  return orderBy(
    groups.map((levels) => ({ minSkill: levels[0], maxSkill: levels.at(-1)! })),
    [({ minSkill }) => minSkill.blessingLvLimit, ({ minSkill }) => minSkill.skill_id],
    ['asc', 'asc'],
  );
}

const isBetter = (a: Rank, b: Rank): boolean => a.color > b.color || (a.color === b.color && a.star > b.star);

provide('equipData', () => new EquipData());
