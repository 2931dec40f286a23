import '@/core/ConfigManager';
import { noteUse } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { getAttrCombat, mergeAttr, raise, sumAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    pilot: RelicRow;
    pilot_star: RelicStarRow;
    pilot_lev_step: RelicStepRow;
    pilot_lev: RelicLevelRow;
    pilot_fetter: RelicFetterRow;
    artifact_research: RelicRow;
    artifact_research_star: RelicStarRow;
    artifact_research_lev_step: RelicStepRow;
    artifact_research_lev: RelicLevelRow;
    artifact_research_fetter: RelicFetterRow;
    /** How far one can rise with so many stars. */
    pilot_max_lev: { star: number; lev: number };
    artifact_research_max_lev: { star: number; lev: number };
  }
}

/** Features add the columns that they read, to this and the next ones. */
export interface RelicRow {
  id: number;
  step_type: number;
  lev_type: number;
  /** Its bonds, and the relics that make them, itself among them. */
  fetterid: number;
  fetter_pilot_id: readonly number[];
}

export interface RelicStarRow {
  id: number;
  star: number;
  pram: readonly AttrMap[];
}

/** From level `lev` on, the attributes of the star count for so much more. */
export interface RelicStepRow {
  id: number;
  lev: number;
  percent: number;
}

export interface RelicLevelRow {
  type: number;
  lev: number;
  base_attr: readonly AttrMap[];
}

export interface RelicFetterRow {
  id: number;
  star: number;
  /** An attribute of the star and how much more of it the bond makes: "atk,500". */
  attr_up: string;
  desc: string;
}

/** What is asked about; also a relic that shall be shown at some other level. */
type Relic = { id: number; level?: number; star?: number };

interface FetterInfos {
  fetterAttr: AttrMap;
  fetterDescArr: { desc: string; isFetterUp: boolean }[];
}

/** Pilots, who are also relics, and artifacts follow the same rules in tables of their own. */
export const KINDS = {
  pilot: {
    gate: 178,
    store: 'pilotData',
    map: 'pilotMap',
    key: 'js_',
    firstStar: 0,
    main: 'pilot',
    stars: 'pilot_star',
    steps: 'pilot_lev_step',
    levels: 'pilot_lev',
    fetters: 'pilot_fetter',
    caps: 'pilot_max_lev',
  },
  artifact: {
    gate: 222,
    store: 'revStudyData',
    map: 'artifactMap',
    key: 'af_',
    firstStar: 1,
    main: 'artifact_research',
    stars: 'artifact_research_star',
    steps: 'artifact_research_lev_step',
    levels: 'artifact_research_lev',
    fetters: 'artifact_research_fetter',
    caps: 'artifact_research_max_lev',
  },
} as const;

const { pilot: RELICS, artifact: ARTIFACTS } = KINDS;
type Kind = (typeof KINDS)[keyof typeof KINDS];

const isOpen = ({ gate }: Kind): boolean => UnlockManager.getInstance().isUnlockByCfgId(gate);

/** The bonds of a relic, as they would be if it had so many stars; by default as they are. */
function fettersOf(kind: Kind, id: number, star?: number): FetterInfos {
  noteUse(kind.map);
  const { Config } = Invoke;
  const row = Config.getRow(kind.main, { key: 'id', value: id });
  const stars = (row?.getValFromColName('fetter_pilot_id', true) || []).map((member) => {
    if (member === id && star !== undefined) return star;
    const record = Invoke[kind.store].getDataByIdAlias(kind.key + member, true);
    return record ? (record.star ?? 0) : -1;
  });
  const lowest = Math.min(...stars);
  const infos: FetterInfos = { fetterAttr: {}, fetterDescArr: [] };
  for (const bond of Config.get(kind.fetters)?.getRowsFromColName('id', row?.getValFromColName('fetterid')) ?? []) {
    const isFetterUp = lowest >= bond.getValFromColName('star');
    infos.fetterDescArr.push({ desc: bond.getValFromColName('desc'), isFetterUp });
    const [key, value] = (bond.getValFromColName('attr_up') || '').split(',');
    // The rows of a bond follow each other by star, and each replaces the one before.
    if (isFetterUp && key) infos.fetterAttr[key] = Number(value);
  }
  return infos;
}

/** In the keys and rates of the tables. */
function attributesOf(kind: Kind, relic: Relic, isChecked: boolean): AttrMap {
  if (isChecked && !isOpen(kind)) return {};
  const { Config } = Invoke;
  const { id, level = 0 } = relic;
  const star = Math.max(kind.firstStar, relic.star ?? 1);
  const row = Config.getRow(kind.main, { key: 'id', value: id });
  const [stepType, levelType] = row?.getArr(['step_type', 'lev_type']) ?? [];

  const attributes = sumAttr(
    Config.getRow(kind.stars, { key: 'id', value: id, key2: 'star', value2: star })?.getValFromColName('pram', true) ||
      [],
  );
  const steps = Config.get(kind.steps)?.getRowsFromColName('id', stepType) ?? [];
  const step = steps.findLast((one) => one.getValFromColName('lev') <= level)?.getValFromColName('percent') ?? 0;
  const { fetterAttr } = fettersOf(kind, id, relic.star);
  for (const key in attributes) {
    attributes[key] = raise(attributes[key], ((fetterAttr[key] ?? 0) + step) / 10_000);
  }
  const ofLevel = Config.getRow(kind.levels, {
    key: 'type',
    value: levelType,
    key2: 'lev',
    value2: level,
    isAllowRowNull: true,
  });
  return mergeAttr(attributes, sumAttr(ofLevel?.getValFromColName('base_attr', true) || []));
}

export const getPilotFetterInfos = (id: number): FetterInfos => fettersOf(RELICS, id);
export const getRevStudyFetterInfos = (id: number): FetterInfos => fettersOf(ARTIFACTS, id);

/** What one relic gives, in the keys and rates of the tables; nothing before relics are open, if that is checked. */
export const getSinglePilotAttr = (relic: Relic, isChecked = true): AttrMap => attributesOf(RELICS, relic, isChecked);
export const getSingleRevStudyAttr = (artifact: Relic, isChecked = true): AttrMap =>
  attributesOf(ARTIFACTS, artifact, isChecked);

/** The score of such a map. */
export const getSinglePilotCombat = (attributes: Readonly<AttrMap>): number => getAttrCombat(attributes, true, true);

/** Every artifact adds to every unit. */
export function getNewAllPilotAdded(): AttrMap {
  if (!isOpen(ARTIFACTS)) return {};
  return toUnitAttr(sumAttr(Invoke.revStudyData.getDatas(true).map((one) => getSingleRevStudyAttr(one, false))));
}

bonusSource('pilotAttr', getNewAllPilotAdded, 'all');
