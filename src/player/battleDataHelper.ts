import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { SavedQueue } from './EmbattleQueueData';

export interface LineUpKey {
  mode: BATTLE_MODE;
  scene: BATTLE_SCENE;
}

export type SavedQueues = (SavedQueue | null)[];

/** A unit in another player's line-up. */
export interface OtherHero {
  heroId: number;
  idAlias: string;
  star: number;
  level: number;
  syncLevel: number;
  skin: number;
}

/** A queue of another player; its units are in the order of the formation's slots. */
export interface OtherQueue {
  formationId: number;
  techId: number;
  tacticsType?: number;
  tacticsLevel?: number;
  combat?: number;
  heroList: (OtherHero | null)[];
  /** The ids by which the owner knows them. */
  heroIdAliasList?: (string | null)[];
}

export interface OtherLineUp {
  list?: (OtherQueue | null)[];
  /** The owner's carrier techs and the order of their skills. */
  shipData?: { techMap?: Record<string, { useSkillMap?: Record<string, number> }> };
  battleLineup?: { skillSort?: number[] };
}

/** Who was found for an event of the main line: a player or a group of the computer. */
export interface ThreadMatch {
  userId?: number;
  npcId?: number;
}

type Reply<T = unknown> = RouteResponse<T>;
type Then<T = unknown> = (reply: Reply<T>) => void;

const MAIN_TEAMS: LineUpKey = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN };
/** The arena's defence can be attacked at any time, so its units are not to be used up. */
const LOCKED: LineUpKey = { mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_ING };

const S = BATTLE_SCENE;
/** The main line's teams, and all that defend or are sent out while the player is away. */
const SERVING: readonly LineUpKey[] = [
  MAIN_TEAMS,
  ...[S.PVP_ING, S.PVP_QUALIFYING, S.PVE_MINE].map((scene) => ({ mode: BATTLE_MODE.DEFENSE, scene })),
  ...[S.GUILD_WAR, S.GUILD_WAR_NEW, S.PVP_COLSTAR, S.PVP_ELITE, S.PVP_DUEL, S.PVP_TOP, S.PVP_PEAK, S.PVE_ABYSS].map(
    (scene) => ({ mode: BATTLE_MODE.ATTACK, scene }),
  ),
];

/** The live list; look at it, don't change it. */
const savedQueues = ({ mode, scene }: LineUpKey): SavedQueues =>
  Invoke.userData.getUserInfo().commonCountData?.atkAndDefMap?.[`${scene}-${mode}`] ?? [];

/** The line-ups that players have saved: a list of queues for each battle mode and scene. */
export class battleDataHelper {
  /** The main line's teams; look at them, don't change them. */
  static getSaveMainBattleTeamList(): SavedQueue[] {
    return savedQueues(MAIN_TEAMS).filter((queue) => queue !== null);
  }

  /** The number of the main line's team in which the unit stands; 0 for none. */
  static getMainBattleTeamByIdAlias(idAlias: string): number {
    return savedQueues(MAIN_TEAMS).findIndex((queue) => queue?.heroIdAliasList?.includes(idAlias)) + 1;
  }

  /** All teams that fight for the player, also while he is away; look at them, don't change them. */
  static getServingTeams(): SavedQueue[] {
    return SERVING.flatMap(savedQueues).filter((queue) => queue !== null);
  }

  /** Whether one of them has the unit, or sends for it when another falls. */
  static isServing(idAlias: string): boolean {
    const needsIt = (queue: SavedQueue | null) =>
      queue?.heroIdAliasList?.includes(idAlias) ||
      queue?.otherExSkillList?.some((skill) => skill?.idAliasList?.includes(idAlias));
    return SERVING.some((key) => savedQueues(key).some(needsIt));
  }

  /** A copy, free to be changed; empty when nothing is saved. Servers may leave out the lists of unused queues and skills. */
  static getBattleData(key: LineUpKey): SavedQueues {
    const queues = copyJson(savedQueues(key));
    for (const queue of queues) {
      if (!queue) continue;
      queue.heroIdAliasList ??= [];
      for (const skill of queue.otherExSkillList ?? []) if (skill) skill.idAliasList ??= [];
    }
    return queues;
  }

  /** Queues that are null stay as they are. The server pushes what it has saved before it answers. */
  static setBattleData({ mode, scene, list }: LineUpKey & { list: SavedQueues }, callback?: Then, onFail?: Then): void {
    askOr('game.currencyHandler.setBattleData', { mode, scene, list }, callback, onFail);
  }

  /** The default scene and mode are what the server falls back to when the player has saved nothing for the scene. */
  static getOtherBattleData(
    query: LineUpKey & { userId: number; defaultScene?: BATTLE_SCENE; defaultMode?: BATTLE_MODE },
    callback: Then<OtherLineUp>,
    onFail?: Then,
  ): void {
    askOr('game.currencyHandler.getBattleData', query, callback, onFail);
  }

  /** Whether one of the first `count` queues has no unit that the player still has. */
  static isExistNullQueue(key: LineUpKey, count: number): boolean {
    const queues = savedQueues(key);
    const { heroMap = {} } = Invoke.bagData.getBagData();
    return Array.from({ length: count }, (_, i) => queues[i]?.heroIdAliasList ?? []).some(
      (units) => !units.some((idAlias) => idAlias && heroMap[idAlias]),
    );
  }

  static isLockBattleHero(idAlias: string): boolean {
    return savedQueues(LOCKED).some((queue) => queue?.heroIdAliasList?.includes(idAlias));
  }

  static unlockBattleData(idAlias: string, onDone?: Then, onFail?: Then): void {
    askOr('game.currencyHandler.unlockBattleData', { idAlias }, onDone, onFail);
  }

  static threadMatching(callback: Then<{ list: ThreadMatch[] }>, onFail?: Then): void {
    askOr('game.threadHandler.threadMatching', {}, callback, onFail);
  }

  static joinEngagement(data: { id: number; mapId: string; branch?: number }, onDone?: Then, onFail?: Then): void {
    askOr('game.threadHandler.joinEngagement', data, onDone, onFail);
  }
}
