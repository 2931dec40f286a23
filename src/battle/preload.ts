/*
 * Gathers the resources that a fight will show and starts loading them ahead of need. Skills and
 * the next floor's monsters become entries, which are loaded one at a time with nobody waiting;
 * summoned units, reserves and EX casters are turned into lists of skeleton names instead, and
 * their callers are called back once the loads have answered. Both ways end in the same loader,
 * which logs failures and ties what it gets to the keeper node, if there is one.
 */
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { type Asset, type AssetClass, Need, type Node, Prefab, SkeletonData, tie } from '@/engine';
import { monstersOf } from '@/formation/enemyLineUp';
import type { BattleUnitData } from './BattleInfo';
import { BattleStateMgr } from './BattleStateMgr';
import { battleModes } from './battleModes';
import type { PlayBattleData } from './PlayBattleData';
import type { MapIdInfo } from './parseMapId';
import { type Done, whenAll } from './play/flow';
import { EFFECT_PATH, UNIT_PATH } from './views/SpineView';

/** What must be in memory before a fight: the effects of one skill, or a monster of the next wave. */
export interface BattlePreloadEntry {
  skillBG?: string;
  skillLight?: string;
  ani?: string[];
  hitAni?: string[];
  missile?: number | string;
  monsterId?: number;
}

/**
 * An empty cell and "0" both mean no effect. Both become an empty string here, so that later a
 * plain truth test is enough.
 */
const named = (name: string): string => (name && name !== '0' ? name : '');

/**
 * Entries of skills come first and the next wave's monsters last, so a caller who works through
 * the list in order has this fight's effects before the next one's units.
 */
export function battlePreloadList(fight: PlayBattleData, place: MapIdInfo): BattlePreloadEntry[] {
  return [...fight.getAllSkillId().flatMap(effectsOfSkill), ...nextWave(place)];
}

/**
 * Gives a list of one entry or none, so that flatMap drops skills without a row and skills that
 * show nothing.
 */
function effectsOfSkill(id: number): BattlePreloadEntry[] {
  const row = Invoke.Config.getRow('C_skillActive', { key: 'id', value: id, isAllowRowNull: true });
  if (!row) return [];
  const cell = <C extends Parameters<typeof row.getValFromColName>[0]>(column: C) =>
    row.getValFromColName(column, true);
  const [ani, ani_pos, hitAni, hitAni_pos] = [cell('ani'), cell('ani_pos'), cell('hitAni'), cell('hitAni_pos')];
  const entry = {
    skillBG: named(cell('skillBG')),
    skillLight: named(cell('skillLight')),
    ani: BattleStateMgr.parseAttackEffect({ ani, ani_pos }).map(({ spine }) => spine),
    hitAni: BattleStateMgr.parseHitEffect({ hitAni, hitAni_pos }).map(({ spine }) => spine),
    missile: cell('missile') || '',
  };
  // The two lists are tested by their length, because an empty array counts as true.
  const hasAny = entry.skillBG || entry.skillLight || entry.ani.length || entry.hitAni.length || entry.missile;
  return hasAny ? [entry] : [];
}

function nextWave({ battleScene, fortInfo }: MapIdInfo): BattlePreloadEntry[] {
  const floors = battleModes[battleScene]?.fort?.floors;
  if (!floors || !fortInfo) return [];
  // The next floor is the row with the following id: during floor 12 it is row 13. After the last
  // floor there is no such row, the group becomes 0 and nothing is listed.
  const floor = Invoke.Config.getRow(floors, { key: 'fb_id', value: fortInfo.fbId + 1, isAllowRowNull: true });
  const group = Number(floor?.getValFromColName('unit_id') ?? 0);
  return group ? monstersOf(group).map((monsterId) => ({ monsterId })) : [];
}

/** Begins to load it; nobody waits for its end. It stays for as long as the node does. */
export function preloadBattleRes(entry: BattlePreloadEntry | null | undefined, keeper?: Node): void {
  if (!entry) return;
  const { skillBG, skillLight, ani = [], hitAni = [], missile, monsterId } = entry;
  const effects = [skillBG, skillLight, ...ani, ...hitAni];
  for (const effect of effects) if (effect) load(SkeletonData, EFFECT_PATH + effect, keeper);
  if (missile) preloadMissile(missile, keeper);
  // An entry of a skill has no monsterId, and the table is not asked for it.
  const spine = monsterId && spineOfMonster(monsterId);
  if (spine) load(SkeletonData, UNIT_PATH + spine, keeper);
}

function preloadMissile(id: number | string, keeper?: Node): void {
  const row = Invoke.Config.getRow('missile', { key: 'id', value: id });
  const [res, hitEffect] = [row?.getValFromColName('res'), row?.getValFromColName('hitEffect')];
  // Missiles of type 1 are 3D prefabs with a folder of their own; those of other types are
  // skeletons that lie with the effects.
  if (res && row?.getValFromColName('type') === 1) load(Prefab, `effect3DMissile/${res}`, keeper);
  else if (res) load(SkeletonData, EFFECT_PATH + res, keeper);
  // Independent of `res`: a missile without a picture of its own can still have an effect where it
  // hits.
  if (hitEffect) load(SkeletonData, EFFECT_PATH + hitEffect, keeper);
}

/** Calls back in any case. */
function load<T extends Asset>(kind: AssetClass<T>, path: string, keeper?: Node, ready?: Done): void {
  // A failure is logged and `ready` is called all the same; otherwise one broken file would hold
  // up everybody who waits for the whole list.
  const done = (error: unknown, asset: T | null): void => {
    if (error) logger.error('battle preload', path, error);
    if (asset && keeper) tie(keeper, asset);
    ready?.();
  };
  // Whether somebody waits decides the urgency: with a callback it is needed now, without one it
  // may come later.
  Invoke.Loader.preload(path, kind, done, ready ? Need.now : Need.later());
}

/**
 * The Set keeps two units with the same skeleton from asking for it twice.
 */
const loadUnits = (names: Iterable<string>, done: Done, keeper?: Node): void =>
  whenAll([...new Set(names)], (name, ready) => load(SkeletonData, UNIT_PATH + name, keeper, ready), done);

const spineOfHero = (id: number) => Invoke.Config.getRowAttr('hero', 'id', id, 'spineBones');
const spineOfMonster = (bid: number) => Invoke.Config.getRowAttr('monster', 'bid', bid, 'spine');

/**
 * The `type` of a unit whose `heroId` is an id of the monster table.
 */
const MONSTER = 3;

/** The skeletons of those who are summoned during the fight. */
export function preloadSummon(fight: PlayBattleData, done: Done, keeper?: Node): void {
  // A heroId goes before a monsterId. Where no skeleton is found, the empty list makes flatMap
  // leave that unit out, and the others still load.
  const names = [...fight.getSummonHeroMap().values()].flatMap(({ heroId, monsterId, index }) => {
    const spine = heroId ? spineOfHero(heroId) : monsterId && spineOfMonster(monsterId);
    if (!spine) logger.error('preloadSummon', `spine is null. index:${index}`);
    return spine || [];
  });
  loadUnits(names, done, keeper);
}

/**
 * Reserves of both sides. The same field `heroId` is looked up in the monster or in the hero
 * table, depending on the unit's type.
 */
export function preloadReserveHero(fight: PlayBattleData, done: Done, keeper?: Node): void {
  const { reserveHeroDataArr1 = [], reserveHeroDataArr2 = [] } = fight.getBattleData();
  const names = present(reserveHeroDataArr1, reserveHeroDataArr2).flatMap(({ type, heroId }) => {
    const spine = type === MONSTER ? spineOfMonster(heroId) : spineOfHero(heroId);
    if (!spine) logger.error('preloadReserveHero', `spine is null. heroId:${heroId}`);
    return spine || [];
  });
  loadUnits(names, done, keeper);
}

/**
 * For these units `heroId` is the key of the EX skill table. Rows without a skeleton are dropped
 * without a log entry.
 */
export function preloadExSkillBeforeAni(fight: PlayBattleData, done: Done, keeper?: Node): void {
  const { exSkillDataArr1 = [], exSkillDataArr2 = [] } = fight.getBattleData();
  const names = present(exSkillDataArr1, exSkillDataArr2).map(
    ({ heroId }) => Invoke.Config.getRowAttr('ex_skill', 'ex_id', heroId, 'spine') ?? '',
  );
  loadUnits(names.filter(Boolean), done, keeper);
}

/**
 * Drops empty places, which are null, and units whose heroId is 0. The cast is needed because this
 * filter does not narrow the type by itself.
 */
const present = (...sides: (BattleUnitData | null)[][]): BattleUnitData[] =>
  sides.flat().filter((unit) => !!unit?.heroId) as BattleUnitData[];
