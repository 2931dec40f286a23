import { Invoke } from '@/core/services';
import '@/units/data/heroSkills';
import '@/player/PropertyMgr';
import { awakenRow, privilegeRow, starRow } from './relicBonuses';
import { type PrivilegeRow, RelicType } from './relicTables';

/** An attribute as screens list it. */
export interface RelicAttrLine {
  /** A text key. */
  key: string;
  num: string;
}

/** Something special that a relic gives. */
export interface RelicSpecialLine {
  /** A text key with its parameters. */
  string: string;
  params: (string | number)[];
  /** It comes with the awakening, and counts once that is reached. */
  awakenTag?: true;
  bAwaken?: boolean;
}

/** An attribute that a star gives, and whom: units of a race, or for 0 all. */
export interface StarBonus {
  attribute: string;
  value: number;
  race: number;
}

/** What general relics may raise. */
export const RELIC_ATTRS = ['add_atk', 'atk_per', 'add_def', 'def_per', 'add_hp', 'hp_max_per'] as const;
export const RACES = [0, 1, 2, 3, 4, 5];

/** What an attribute is called when it is for the units of a race; 0 for all. */
export const property_text: Readonly<Record<number, Readonly<Record<string, string>>>> = Object.fromEntries(
  RACES.map((race) => [race, Object.fromEntries(RELIC_ATTRS.map((name) => [name, `pilot_${name}_${race}`]))]),
);

const WHOLE = 10_000;
const lan = (key: string): string => `<LAN>${key}</LAN>`;

export function starBonuses(id: number, star: number): StarBonus[] {
  const { pram, race } = starRow(id, star) ?? {};
  return (pram || []).flatMap((bonus, i) =>
    Object.entries(bonus).map(([attribute, value]) => ({ attribute, value, race: (race || [])[i] || 0 })),
  );
}

/** The text key of what a star raises. */
export const bonusName = (id: number, { attribute, race }: StarBonus): string =>
  Invoke.Config.getRowAttr('pilot', 'id', id, 'type') === RelicType.general
    ? (property_text[race]?.[attribute] ?? attribute)
    : attribute;

/** What a relic gives with so many stars. */
export const getPilotLocalSpecAdd = ({ id, star }: { id: number; star: number }): RelicAttrLine[] =>
  starBonuses(id, star).map((bonus) => ({
    key: bonusName(id, bonus),
    num: Invoke.PropertyMgr.getDatasByAttrRate(bonus.attribute, bonus.value),
  }));

/** What its awakening adds to that. */
export function getPilotAwakeAttrByID(id: number): RelicAttrLine[] {
  const { pram, desc } = awakenRow(id) ?? {};
  return (pram || []).map((bonus, i) => {
    const [[attribute, value]] = Object.entries(bonus) as [[string, number]];
    return { key: (desc || [])[i] ?? attribute, num: Invoke.PropertyMgr.getDatasByAttrRate(attribute, value) };
  });
}

/** What a relic gives beside attributes. */
export function getSpecialAdd(id: number, star: number, isAwakened: boolean): RelicSpecialLine[] {
  const lines = ofStar(id, star);
  const privilege = privilegeRow(awakenRow(id)?.privilege_id);
  if (!privilege) return lines;
  const params = [privilege.pram || privilege.pram1 / WHOLE, lan(isAwakened ? 'pilot_14' : 'pilot_15')];
  return [...lines, { string: privilege.desc, params, awakenTag: true, bAwaken: isAwakened }];
}

function ofStar(id: number, star: number): RelicSpecialLine[] {
  const row = starRow(id, star);
  if (!row) return [];
  if (row.source_type === 1) {
    const privilege = privilegeRow(row.special_skill_id);
    return privilege ? [{ string: privilege.desc, params: [inPercent(privilege)] }] : [];
  }
  if (row.effect_type) {
    const values = (row.attr || []).flatMap((bonus) => Object.values(bonus));
    return [{ string: row.desc, params: values.slice(0, 2) }];
  }
  const { special_skill_id: skill } = row;
  const string = skill && Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'base_desc');
  return string ? [{ string, params: [] }] : [];
}

const inPercent = ({ pram, pram1 }: PrivilegeRow): number => pram || Math.trunc(pram1 / 100);
