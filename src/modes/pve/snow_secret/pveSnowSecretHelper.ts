import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { seasonRecord } from '../hub/modeRecord';
import { modeStates } from '../hub/timedModes';

declare module '@/net/loginData' {
  interface LoginData {
    snowSecretSeasonData: SnowSecretSeasonData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    fb_secret_type: { type: number; max_floor: number; name: string };
    fb_secret_lev: SecretFloor;
    fb_secret_skill: { skill_id: number; desc: string };
  }
}

interface SecretFloor {
  floor_id: number;
  /** The map, and the floor's place on it from 1. */
  type: number;
  floor: number;
  /** The enemies, a group of table `npc`. */
  unit_id: number;
  reward: readonly ItemAmount[];
  /** What waits there for who has passed it. */
  pass_reward: readonly ItemAmount[] | '';
  /** What changes the battle, rows of `fb_secret_skill`. */
  skill: readonly number[] | '';
  mapid: string;
  /** What a team should be worth here. */
  fighting_power: number;
}

/** The season, or the next one. Times are in milliseconds. */
interface SnowSecretSeasonData {
  startTime?: number;
  endTime?: number;
  /** By map: how many floors were passed. */
  passMap?: Record<number, number>;
  /** The floors whose reward was claimed. */
  rewardList?: readonly number[];
}

export enum PassReward {
  none = 0,
  waiting = 1,
  received = 2,
}

interface Point {
  x: number;
  y: number;
}

const FEATURE = 107;
const SCENE = BATTLE_SCENE.SNOWSECRET;
const SCREEN = 'mainScene/prefabs/pveSnowSecret/pveSnowSecret';
const ROUTES = 'game.snowSecretHandler.';
/** The path: from floor to floor, and how far it swings up and down. */
const [FIRST, STEP, SWING] = [180, 210, 120];

const record = seasonRecord('snowSecretSeasonData', 'on_snowsecret_change', () => {
  Invoke.Event.emit(Event.SNOW_SECRET_UPDATE);
  Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
  ReminderProxy.changeValue(Red.snowSecret);
});

/** The snow secret, maps with paths of floors that open for a season. */
@ofPlayer
export class pveSnowSecretHelper {
  static getStartTime = (): number => record.startTime ?? 0;
  static getEndTime = (): number => record.endTime ?? 0;

  static isOpen(): boolean {
    const now = Invoke.userData.getServerTime();
    return pveSnowSecretHelper.getStartTime() <= now && now < pveSnowSecretHelper.getEndTime();
  }

  // ---- Floors

  static getFloor(floorId: number): SecretFloor | null {
    return Invoke.Config.getRowInfo('fb_secret_lev', 'floor_id', floorId);
  }

  static getMaxFloor(type: number): number {
    return Invoke.Config.getRowAttr('fb_secret_type', 'type', type, 'max_floor') ?? 0;
  }

  static getFloorIdByTypeAndLevel(type: number, floor: number): number {
    const row = Invoke.Config.getRow('fb_secret_lev', { key: 'type', value: type, key2: 'floor', value2: floor });
    return row?.getValFromColName('floor_id') ?? 0;
  }

  /** Where the player stands: behind the last floor that was passed, or on the last of all. */
  static getCurrentLevelByType(type: number): number {
    return Math.min(pveSnowSecretHelper.getMaxFloor(type), (record.passMap?.[type] ?? 0) + 1);
  }

  static getCurrentFloorIdByType(type: number): number {
    return pveSnowSecretHelper.getFloorIdByTypeAndLevel(type, pveSnowSecretHelper.getCurrentLevelByType(type));
  }

  static isPassByFloorId(floorId: number): boolean {
    const row = pveSnowSecretHelper.getFloor(floorId);
    return row !== null && row.floor <= (record.passMap?.[row.type] ?? 0);
  }

  static getFloorBuffList(floorId: number): readonly number[] {
    return pveSnowSecretHelper.getFloor(floorId)?.skill || [];
  }

  // ---- Rewards on the way

  static getPassLevelReward(floorId: number): readonly ItemAmount[] {
    return pveSnowSecretHelper.getFloor(floorId)?.pass_reward || [];
  }

  /** Rewards are claimed by their floor. */
  static getPassLevelRewardId = (floorId: number): number => floorId;

  static getRewardStateByFloorId(floorId: number): PassReward {
    if (pveSnowSecretHelper.getPassLevelReward(floorId).length === 0) return PassReward.none;
    return record.rewardList?.includes(floorId) ? PassReward.received : PassReward.waiting;
  }

  /** The first floor of a map behind which a reward waits for the player. */
  static getClaimableLevel(type: number): number | undefined {
    const floors = Invoke.Config.getRowInfos('fb_secret_lev', 'type', type);
    const { isPassByFloorId, getRewardStateByFloorId } = pveSnowSecretHelper;
    return floors.find(({ floor_id: id }) => isPassByFloorId(id) && getRewardStateByFloorId(id) === PassReward.waiting)
      ?.floor;
  }

  // ---- The map

  /** From the left edge of the map and the middle of its height. */
  static getFloorPosition(type: number, floor: number): Point {
    return { x: FIRST + STEP * (floor - 1), y: Math.round(SWING * Math.sin(1.3 * floor + type)) };
  }

  /** The way to a floor, from the one before or from the edge. */
  static getLinePositions(type: number, floor: number): [start: Point, end: Point] {
    const end = pveSnowSecretHelper.getFloorPosition(type, floor);
    return [floor > 1 ? pveSnowSecretHelper.getFloorPosition(type, floor - 1) : { x: 0, y: end.y }, end];
  }

  // ---- Requests

  static battleStart(request: { floorId: number }, failed: () => void): void {
    askOr(`${ROUTES}battleStart`, request, undefined, failed);
  }

  static battleEnd(
    request: { uuid: string; mapId: string },
    done: (settlement: Settlement) => void,
    failed: Parameters<typeof askOr>[3],
  ): void {
    askOr<Settlement>(`${ROUTES}battleEnd`, request, ({ result }) => done(result ?? {}), failed);
  }

  static getLevReward(request: { id: number }, done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>(`${ROUTES}getLevReward`, request, (result) => done(result?.rewards ?? []));
  }
}

ReminderProxy.registerCommand(Red.snowSecret, (type?: number) => {
  if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE) || !pveSnowSecretHelper.isOpen()) return 0;
  const types = type ? [type] : Invoke.Config.getRowInfos('fb_secret_type').map((map) => map.type);
  return types.some(pveSnowSecretHelper.getClaimableLevel) ? 1 : 0;
});

modeStates[SCENE] = () => {
  const isOpen = pveSnowSecretHelper.isOpen();
  return { isOpen, until: isOpen ? pveSnowSecretHelper.getEndTime() : pveSnowSecretHelper.getStartTime() };
};

battleModes[SCENE] = {
  start({ pveSceneParam: { pveFloor: floorId = 0 } = {} }: CurEmbattleParam, failed) {
    pveSnowSecretHelper.battleStart({ floorId }, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    pveSnowSecretHelper.battleEnd({ uuid, mapId }, settled, failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};
