import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import '@/battle/ui/effects/battleBossHurt';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { newPrivilegeHelper, PRIVILEGTYPE } from '@/pay/newPrivilegeHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { whenDayTurns } from '@/player/whenDayTurns';
import { openWanted } from '@/ui/screens/openScreen';
import { bringStars } from '../hub/levelStars';
import { userRecord } from '../hub/modeRecord';
import { modeStates } from '../hub/timedModes';

declare module '@/battle/ui/effects/battleBossHurt' {
  interface OwnBossRow {
    id: number;
    floor: number;
    /** Names the floor in the player's record. */
    dun_id: number;
    /** The enemies, a group of table `npc`. */
    unit_id: number;
    boss_name: string;
    boss_des: string;
    boss_skill: readonly number[];
    reward: readonly ItemAmount[];
    /** What the stars of the floor take. */
    cond_info: readonly number[];
  }
}

declare module '@/core/tables' {
  interface Tables {
    fb_ownboss_config: { name: string; value: readonly number[] };
    fb_ownboss_rank: { min_rank: number; max_rank: number; reward: readonly ItemAmount[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    treasureData: TreasureData;
  }
}

/** What the server keeps of the player in the treasure hall. */
export interface TreasureData {
  /** The battles of the day; below 0 before the server knows of any. */
  battleNum?: number;
  battleTime?: number;
  visionBattleData?: {
    /** The furthest floor. */
    floor?: number;
    /** The one that is to be fought. */
    curFloor?: number;
    battleStarMap?: Record<number, number>;
    /** By `dun_id`: the conditions that were met. */
    battleMap?: Record<number, readonly number[]>;
  };
}

/** The floors with their stars come first; behind them waits the boss that is fought for damage. */
export enum Phase {
  unreal = 1,
  real = 2,
}

export const SCENES: Readonly<Record<Phase, BATTLE_SCENE>> = {
  [Phase.unreal]: BATTLE_SCENE.TREASUREHALL_UNREAL,
  [Phase.real]: BATTLE_SCENE.TREASUREHALL_REAL,
};

const FEATURE = 1034;
const STARS = 3;
const SCREEN = 'mainScene/prefabs/pveTreasureHall/pveTreasureHall';

const changeRed = (): void => ReminderProxy.changeValue(Red.TREASUREHALL);
const record = userRecord('treasureData', changeRed);

type Hear = (reply: RouteResponse) => void;

/** The treasure hall, a boss that can be fought on some days of the week. */
@ofPlayer
export class pveTreasureHallHelper {
  /** The player has looked in, and needs no dot any more on that day. */
  static isRedFirst = false;

  static get treasureData(): TreasureData {
    return record;
  }

  // ---- Tries

  static getFreeNum(): number {
    const free = setting('free_time_day').reduce((sum, count) => sum + count, 0);
    return free + newPrivilegeHelper.getValueByKey(PRIVILEGTYPE.TREASUREHALL).num;
  }

  /** The server counts on from yesterday until the first battle of the day. */
  static getBattleNum(): number {
    const { battleNum = 0, battleTime = 0 } = record;
    const isOld = battleTime > 0 && battleTime < TimeTool.getLastDayServerRefreshTime();
    return isOld ? 0 : Math.max(0, battleNum);
  }

  static setBattleNum(count: number): void {
    record.battleNum = count;
    changeRed();
  }

  static getSweepDataRed(): 0 | 1 {
    return pveTreasureHallHelper.getFreeNum() > pveTreasureHallHelper.getBattleNum() ? 1 : 0;
  }

  // ---- Floors

  static getMaxFloor = (): number => setting('max_lev')[0] ?? 1;

  static getStarMap = (): Readonly<Record<number, number>> => record.visionBattleData?.battleStarMap ?? {};

  static getBattleMap = (): Readonly<Record<number, readonly number[]>> => record.visionBattleData?.battleMap ?? {};

  /** The furthest floor of the first phase. */
  static getProgress = (): number => record.visionBattleData?.floor ?? 1;

  static getFbWorldBossType(): Phase {
    const [floor, top] = [pveTreasureHallHelper.getProgress(), pveTreasureHallHelper.getMaxFloor()];
    const isPassed = floor > top || (floor === top && (pveTreasureHallHelper.getStarMap()[floor] ?? 0) >= STARS);
    return isPassed ? Phase.real : Phase.unreal;
  }

  /** The floor that is to be fought. */
  static getFloor(): number {
    if (pveTreasureHallHelper.getFbWorldBossType() === Phase.real) return 1;
    return record.visionBattleData?.curFloor || 1;
  }

  /** The boss of the furthest floor. */
  static getBossConfig() {
    const phase = pveTreasureHallHelper.getFbWorldBossType();
    return levelOf(phase, phase === Phase.real ? 1 : pveTreasureHallHelper.getProgress());
  }

  // ---- When it is open

  static isOpen(): boolean {
    return setting('open_day').includes(weekday(TimeTool.getLastDayServerRefreshTime()));
  }

  /** The end of the day. */
  static getEndTime(): number {
    return TimeTool.getNextDayServerRefreshTime();
  }

  /** The next opening. */
  static getStarTime(): number {
    const start = TimeTool.getLastDayServerRefreshTime();
    const today = weekday(start);
    const days = setting('open_day');
    const next = days.find((day) => day > today) ?? 7 + (days[0] ?? today);
    return start + (next - today) * DAY;
  }

  // ---- Requests

  /** Asks for the battles of the day. */
  static getList(request: { type: Phase }, done: (result: Pick<TreasureData, 'battleNum'>) => void): void {
    ask<TreasureData | undefined>('game.treasureHandler.getList', request, (result) => result && done(result));
  }

  static battleStart(request: { type: number; floor: number }, failed: Hear): void {
    askOr('game.treasureHandler.battleStart', request, undefined, failed);
  }

  /** Chooses the floor that is to be fought. */
  static saveFloor(request: { floor: number }, done?: Hear): void {
    askOr('game.treasureHandler.saveFloor', request, (reply) => {
      Invoke.Event.emit(Event.REFRESH_PVEMF);
      done?.(reply);
    });
  }

  static battleEnd(
    request: { uuid: string; mapId: string },
    done: (settlement: Settlement) => void,
    failed: Hear,
  ): void {
    askOr<Settlement>(
      'game.treasureHandler.battleEnd',
      request,
      ({ result }) => {
        Invoke.Event.emit(Event.REFRESH_PVEMF);
        Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
        done(result ?? {});
      },
      failed,
    );
  }
}

export const levelOf = (phase: Phase, floor: number) =>
  Invoke.Config.getRow('fb_ownboss_lev', { key: 'boss_type', value: phase, key2: 'floor', value2: floor })?.getInfo();

const setting = (name: string): readonly number[] =>
  Invoke.Config.getRowAttr('fb_ownboss_config', 'name', name, 'value') ?? [];

/** From 1, Monday, to 7, where the server stands: it refuses battles on other days. */
const weekday = (ms: number): number => Invoke.userData.getServerMomentBy(ms).day() || 7;

for (const scene of Object.values(SCENES)) {
  battleModes[scene] = {
    start({ pveSceneParam: { pveSubType = 1, pveFloor = 1 } = {} }: CurEmbattleParam, failed) {
      pveTreasureHallHelper.battleStart({ type: pveSubType, floor: pveFloor }, failed);
    },
    end({ uuid, mapId }: PlayedBattle, settled, failed) {
      pveTreasureHallHelper.battleEnd({ uuid, mapId }, settled, failed);
    },
    back(_place, _settlement, done) {
      openWanted(SCREEN, 'TopFullScreen', done);
    },
  };
}

bringStars(BATTLE_SCENE.TREASUREHALL_UNREAL, (phase, floor) => levelOf(phase, floor)?.cond_info);

modeStates[BATTLE_SCENE.TREASUREHALL_UNREAL] = () => {
  const hall = pveTreasureHallHelper;
  const isOpen = hall.isOpen();
  const tries = isOpen ? { free: hall.getFreeNum(), used: hall.getBattleNum() } : undefined;
  return { isOpen, until: isOpen ? hall.getEndTime() : hall.getStarTime(), tries };
};

ReminderProxy.registerCommand(Red.TREASUREHALL, () => {
  const hall = pveTreasureHallHelper;
  const isWaiting =
    UnlockManager.getInstance().isUnlockByCfgId(FEATURE) &&
    hall.isOpen() &&
    (record.battleNum ?? -1) >= 0 &&
    !hall.isRedFirst;
  return isWaiting ? hall.getSweepDataRed() : 0;
});
whenDayTurns(pveTreasureHallHelper, () => {
  pveTreasureHallHelper.isRedFirst = false;
  changeRed();
});
// It may bring more tries.
recountWith('privilegeData', Red.TREASUREHALL);
