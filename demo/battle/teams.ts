import type { BattleHeroData, BattleShipData } from '@/battle/BattleInfo';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { formationPosHelper } from '@/formation/formationPosHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import type { FriendRecord } from '@/social/friends/friendData';
import { shipHelpers, shipHelpersOf, shownCarrierLevel } from '../features/fleet/carrier';
import { ROBOTS, robotOf, supportAt, supportOf } from '../features/fleet/reinforce';
import { tacticInUse, tacticLevel } from '../features/fleet/tactics';
import { exSkillOf } from '../features/units/exSkills';
import { UNITS, type UnitRecord } from '../features/units/units';
import type { Player } from '../player';
import { attributesOf, combatOf, statsOf } from './attributes';
import { type Effect, effectsOf } from './effects';
import type { Fighter, Helper, Team } from './fight';
import { friendsUnit, unitOf } from './lentUnits';
import { membersOf, monsterAt, plain } from './monsters';

declare module '../player' {
  interface UserData {
    commonCountData?: { [key: string]: unknown; atkAndDefMap?: Record<string, (SavedQueue | null)[]> };
  }
}

const totals = () => ({ atkHurt: 0, defHurt: 0, atkAddHp: 0, defAddHp: 0 });

type Given = Pick<BattleHeroData, 'id' | 'heroId' | 'type' | 'teamId' | 'pos' | 'level' | 'star'> &
  Partial<BattleHeroData>;

/** Who isn't a player's own unit is as strong as its kind, with nothing on. */
function fighter(
  given: Given,
  race: number,
  job: number,
  attributes = plain(given, job),
  effects: readonly Effect[] = [],
): Fighter {
  const { hpMax = 1 } = attributes;
  const data: BattleHeroData = {
    idAlias: '',
    driverId: 0,
    hp: Math.round(hpMax),
    hpMax: Math.round(hpMax),
    steps: 0,
    syncLevel: 0,
    rage: 0,
    rageMax: 100,
    ...totals(),
    ...given,
  };
  return { ...statsOf(attributes), data, race, job, effects };
}

/** What one who fights is worth, as players see it of their units. */
export const worthOf = ({ data, effects, ...unit }: Fighter) => ({ ...statsOf(unit), hpMax: data.hpMax });

/** The combat figure of one who fights. */
export const powerOf = (unit: Fighter): number => combatOf(worthOf(unit));

/** Brought to a combat figure by more or less hull, attack and armour: that is what units wear. */
export function atPower(unit: Fighter, combat: number): Fighter {
  const { data, atk, def } = unit;
  const rest = powerOf({ ...unit, atk: 0, def: 0, data: { ...data, hpMax: 0 } });
  const worn = Math.max(0.1, (combat - rest) / (powerOf(unit) - rest));
  const hpMax = Math.round(data.hpMax * worn);
  return { ...unit, atk: atk * worn, def: def * worn, data: { ...data, hp: hpMax, hpMax } };
}

/** A unit that somebody else lends the player, if there is such a kind. */
export function lentFighter(
  kind: number,
  { combat, ...given }: Pick<Given, 'id' | 'pos' | 'level'> & Partial<Given> & { combat?: number },
): Fighter[] {
  const [heroId, race, job, , ownStar] = UNITS.find(([id]) => id === kind) ?? [];
  if (!heroId) return [];
  const unit = { ...given, heroId, type: 0, teamId: 1, star: given.star ?? ownStar };
  const bare = fighter(unit, race, job);
  return [combat ? atPower(bare, combat) : bare];
}

const MAIN = '1-1';
/** Nobody has to open these line-ups before they fight: what they begin with, the defence of an arena or the team of another. */
const USUAL: Partial<Record<number, readonly string[]>> = {
  [BATTLE_SCENE.PVP_ING]: [MAIN],
  [BATTLE_SCENE.PVP_QUALIFYING]: [MAIN],
  [BATTLE_SCENE.PVP_ELITE]: [`${BATTLE_SCENE.PVP_ING}-${BATTLE_MODE.DEFENSE}`, MAIN],
  [BATTLE_SCENE.PVP_DUEL]: [`${BATTLE_SCENE.PVP_TOP}-${BATTLE_MODE.ATTACK}`, MAIN],
};

export const hasAnybody = (queue: SavedQueue | null | undefined): queue is SavedQueue =>
  Boolean(queue?.heroIdAliasList.some(Boolean));

/** The line-ups with which players fight who have saved none for the scene: the first that has anybody. */
export const usualFor = (scene: number): readonly string[] => USUAL[scene] ?? [MAIN];

/** The player's side: the queues saved for the scene, else those that its line-up begins with, else the best five. */
export function playerTeams(player: Player, scene: number, mode = BATTLE_MODE.ATTACK): Team[] {
  const saved = player.data.userData.commonCountData?.atkAndDefMap ?? {};
  const savedAs = (key: string) => (saved[key] ?? []).filter((queue) => queue !== null);
  const copied = (USUAL[scene] ?? []).map((key) => savedAs(key).map((queue) => asCopied(player, queue)));
  const queues = [savedAs(`${scene}-${mode}`), ...copied, savedAs(MAIN)]
    .map((line) => line.filter(hasAnybody))
    .find((line) => line.length > 0) ?? [{ heroIdAliasList: bestOf(player) }];
  return teamsOf(player, queues, scene);
}

/** The queues of a line-up as they fight. */
export function teamsOf(player: Player, queues: readonly SavedQueue[], scene: number): Team[] {
  // A tactic leads one team only.
  const isLed = queues.some(({ tacticsType }) => tacticsType);
  const placed = queues.flatMap((queue) => queue.heroIdAliasList);
  return queues.map((queue, i) => {
    const led = isLed || i > 0 ? queue : { ...queue, tacticsType: tacticInUse(player) };
    return playerTeam(player, led, placed, scene);
  });
}

/** What a line-up takes from another one: the player's own units, the tech and the robots. */
const asCopied = ({ data }: Player, { heroIdAliasList, techId, reinforceIdList }: SavedQueue): SavedQueue => ({
  heroIdAliasList: heroIdAliasList.map((key) => (key && data.bagData.heroMap[key] ? key : null)),
  techId,
  reinforceIdList,
});

function bestOf({ data }: Player): string[] {
  const best = Object.values(data.bagData.heroMap).sort((a, b) => b.level * 10 + b.star - (a.level * 10 + a.star));
  return best.slice(0, SQUAD).map(({ idAlias }) => idAlias);
}

type Helpers = Pick<Team, 'supports' | 'casters' | 'ship' | 'helpers' | 'tactics'>;
const nobody = () => ({ reserve: [], supports: [], casters: [], ship: null, helpers: [], tactics: null });

/** Who joins in from outside the field for a player's queue: the ship with its tactics, robots, and casters. */
export function helpersOf(player: Player, queue: Partial<SavedQueue>): Helpers {
  const { reinforceIdList = [], exSkillList = [], techId, tacticsType } = queue;
  const called = (list: readonly (number | null)[], first: number, doing: typeof supportOf) =>
    list.flatMap((heroId, i) => {
      const id = first + i;
      const helpers = heroId ? doing(player, heroId) : [];
      return helpers.map((helper) => ({ unit: { id, heroId: heroId!, teamId: 1 }, helper: { ...helper, id } }));
    });
  const robots = called(reinforceIdList, 41, supportOf);
  const casters = called(exSkillList, 51, exSkillOf);
  const ship = techId ? shipHelpersOf(player, techId) : [];
  const tacticsLevel = tacticLevel(player, tacticsType ?? 0);
  return {
    supports: robots.map(({ unit }) => {
      const { star, level } = robotOf(player, unit.heroId);
      return { ...unit, star, level, ...totals() };
    }),
    casters: casters.map(({ unit }) => unit),
    ship: shipData(techId ?? 0, ship, shownCarrierLevel(player)),
    helpers: [...ship, ...[...robots, ...casters].map(({ helper }) => helper)],
    tactics: tacticsType && tacticsLevel ? { tacticsType, tacticsLevel } : null,
  };
}

/** A ship is there once it can do something. */
const shipData = (techId: number, skills: readonly Helper[], level: number): BattleShipData | null =>
  skills.length > 0 ? { techId, skillGroupIds: skills.map(({ skill }) => skill.id), energy: 50, level } : null;

/** `placed` are those who stand in any of the battle's teams: nobody waits as well. */
function playerTeam(player: Player, queue: SavedQueue, placed: readonly (string | null)[], scene: number): Team {
  const { heroIdAliasList, formationId = 1, otherExSkillList: lessons = [] } = queue;
  const battle = { scene, ...queue };
  const places = formationPosHelper.getFormationPosList(formationId);
  const owned = heroIdAliasList.slice(0, places.length).map((key) => unitOf(player, key ?? ''));
  const asFighter = (unit: UnitRecord, id: number, pos: number) => {
    const { id: heroId, idAlias, level, syncLevel, star, steps, skin, race, job } = unit;
    const driverId = player.data.bagData.driverMap[unit.driverIdAlias]?.id ?? 0;
    const shown = { id, heroId, idAlias, driverId, type: 0, teamId: 1, pos, level, syncLevel, star, steps, skin };
    return fighter(shown, race, job, attributesOf(player, unit, battle), effectsOf(player, unit, battle));
  };
  const asBorrowed = (idAlias: string, id: number, pos: number): Fighter[] => {
    const { heroId = 0, level = 1, star, combat } = friendsUnit(player, idAlias) ?? {};
    return lentFighter(heroId, { id, idAlias, pos, level, star, combat });
  };
  const sentFor = lessons.flatMap((skill) => skill?.idAliasList ?? []);
  const waiting = sentFor.filter((key) => !placed.includes(key)).flatMap((key) => unitOf(player, key) ?? []);
  const { userId, nickname, level, flag, headFrame } = player.data.userData as unknown as FriendRecord;
  return {
    heroes: owned.flatMap((unit, i) => {
      const [id, pos] = [i + 1, places[i]];
      return unit ? asFighter(unit, id, pos) : asBorrowed(heroIdAliasList[i] ?? '', id, pos);
    }),
    reserve: waiting.map((unit, i) => asFighter(unit, 31 + i, 0)),
    ...helpersOf(player, queue),
    user: { userId, nickname, level, flag: String(flag), headFrame, gameId: Number(player.gameId) },
    formationId,
  };
}

/** The monsters of a row of table `npc`. */
export function npcTeam(group: number): Team {
  const heroes = membersOf(group).map((monster) => {
    const { pos, bid, lv, star, race, job } = monster;
    const given = { id: 100 + pos, heroId: bid, type: 3, teamId: 2, pos, level: lv, star };
    return fighter(given, race, job, monsterAt(monster));
  });
  return { ...nobody(), heroes, user: { userId: 0, nickname: '' }, formationId: 1 };
}

/** Units that a stage lends: the queue names their kinds. Unless the mode says otherwise, they are of the player's level. */
export function lentTeam(
  { data }: Player,
  { heroIdAliasList, formationId = 1 }: SavedQueue,
  { level = data.userData.level, star }: { level?: number; star?: number } = {},
): Team {
  const places = formationPosHelper.getFormationPosList(formationId);
  const heroes = heroIdAliasList.flatMap((key, i) =>
    lentFighter(Number(key), { id: i + 1, pos: places[i], level, star }),
  );
  const { userId, nickname, flag, headFrame } = data.userData as unknown as FriendRecord;
  return { ...nobody(), heroes, user: { userId, nickname, level, flag: String(flag), headFrame }, formationId };
}

interface LentUnit {
  heroId: number;
  level: number;
  star: number;
  combat: number;
}

/** The player's team with the units that a mode lends, which tells them by the names under which they were placed. */
export function teamWithLent(player: Player, scene: number, lentAs: (alias: string) => LentUnit | undefined): Team {
  const [team] = playerTeams(player, scene);
  const queue = player.data.userData.commonCountData?.atkAndDefMap?.[`${scene}-1`]?.[0];
  const places = formationPosHelper.getFormationPosList(queue?.formationId ?? 1);
  const lent = (queue?.heroIdAliasList ?? []).flatMap((alias, i) => {
    const { heroId, level, star, combat } = (alias && lentAs(alias)) || {};
    return heroId
      ? lentFighter(heroId, { id: i + 1, idAlias: alias!, pos: places[i], level: level!, star, combat })
      : [];
  });
  return { ...team, heroes: [...team.heroes, ...lent] };
}

/** The ship and the robot that other players have. */
const [TECH, FLOORS] = [1, [1, 4]];
const [ROBOT, , KIND] = ROBOTS[0];
function othersHelpers(heroes: readonly Fighter[]): Helpers {
  const atk = Math.max(...heroes.map((unit) => unit.atk)) / 3;
  const ship = shipHelpers(TECH, FLOORS, atk / 3);
  const level = Math.max(1, Math.round(heroes[0].data.level / 5));
  const robot = { id: 41, heroId: ROBOT, teamId: 1, star: 1, level };
  return {
    supports: [{ ...robot, ...totals() }],
    casters: [],
    ship: shipData(TECH, ship, level),
    tactics: null,
    helpers: [...ship, { ...supportAt(KIND, robot.star, atk), id: robot.id }],
  };
}

const SQUAD = 5;
const FIRST_DRIVER = 7001;
const [TOP_LEVEL, STAR] = [150, 9];

/** What a unit of another player's queues is called, where its details are asked for. */
export const unitKey = (queue: number, place: number): string => `h_${SQUAD * queue + place + 1}`;

/** One of another player's queues: five kinds of units, as strong as the player's combat says. */
export function otherTeam(user: Partial<FriendRecord> & { userId: number }, queue = 0): Team {
  const { userId, nickname, level, flag = '', headFrame, gameId, combat = 0 } = user;
  const places = formationPosHelper.getFormationPosList(1);
  const grown = Math.min(TOP_LEVEL, Math.round(combat / 2_200));
  const squad = places.slice(0, SQUAD).map((_, i) => UNITS[(userId + queue + 5 * i) % UNITS.length]);
  const heroes = squad.map(([heroId, race, job, , first], i) => {
    const driverId = i === 0 ? FIRST_DRIVER + (userId % 5) : 0;
    // Beginners have units as they are found.
    const star = Math.max(first, Math.min(STAR, Math.floor(grown / 8)));
    const unit = { id: i + 1, heroId, driverId, type: 0, teamId: 1, pos: places[i], level: grown, star };
    return atPower(fighter(unit, race, job), combat / SQUAD);
  });
  const profile = { userId, nickname, level, flag: String(flag), headFrame, gameId };
  return { ...othersHelpers(heroes), heroes, reserve: [], user: profile, formationId: 1 };
}

/** A team that was made for the left side, as it stands at the right. */
export function opposite(team: Team): Team {
  if (team.heroes[0]?.data.teamId === 2) return team;
  const turn = <T extends { id: number; teamId: number }>(one: T): T => ({ ...one, id: 100 + one.id, teamId: 2 });
  const turned = (fighters: Fighter[]) => fighters.map((one) => ({ ...one, data: turn(one.data) }));
  return {
    ...team,
    heroes: turned(team.heroes),
    reserve: turned(team.reserve),
    supports: team.supports.map(turn),
    casters: team.casters.map(turn),
    helpers: team.helpers.map((helper) => ({ ...helper, id: helper.id && 100 + helper.id })),
  };
}
