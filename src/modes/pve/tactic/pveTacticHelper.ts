import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { type HeroGear, lineUpModes } from '@/formation/lineUpModes';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { PlayerHead } from '@/player/headPrefab';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import '@/units/data/heroData';
import { seasonRecord } from '../hub/modeRecord';

declare module '@/net/loginData' {
  interface LoginData {
    tacticExerciseData: TacticData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    tactic_lev: TacticLevel;
    tactic_lev_reward: TacticBox;
    tactic_rank: { min_rank: number; max_rank: number; reward: readonly ItemAmount[] };
    /** Where the enemies of a floor become weaker, and by how many percent. */
    tactic_weaken: { id: number; num: readonly number[]; weaken: readonly number[] };
  }
}

export interface TacticLevel {
  lev: number;
  /** 1, or 2 for floors on which units fight without robots and pilots. */
  type: number;
  /** Whom each queue meets, groups of table `npc`. */
  npc_group1: number | '';
  npc_group2: number | '';
  npc_group3: number | '';
  reward: readonly ItemAmount[];
  mapid: string;
}

export interface TacticBox {
  id: number;
  floor: number;
  reward: readonly ItemAmount[];
}

export interface TacticFirstPassUser extends PlayerHead {
  userId: number;
  nickname: Written;
  comabt: number;
  passTimestamp: number;
}

interface TacticData {
  /** After it no floor can be fought any more. */
  settlementTime?: number;
  endTime?: number;
  /** The highest floor that was passed. */
  floor?: number;
  /** The floors whose boxes were claimed. */
  boxList?: readonly number[];
  firstPassMap?: Record<number, TacticFirstPassUser>;
  /** By floor: how many players have passed it. */
  passCountMap?: Record<number, number>;
  equipOrderArr?: readonly EquipOrder[];
}

/** For each place of a queue: which unit of the main line's first team lends its gear. */
export type EquipOrder = readonly number[];

const SCENE = BATTLE_SCENE.PVE_TACTIC;
const FEATURE = 1110;
const SCREEN = 'mainScene/prefabs/pveTactic/pveTactic';
const ROUTES = 'game.tacticExerciseHandler.';
const QUEUES = 3;
const PLACES = 5;

const record = seasonRecord('tacticExerciseData', 'on_tactic_exercise_change', () =>
  ReminderProxy.changeValue(Red.pveTactic),
);

const opened = onceADay('pveTactic');
const skipKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_tacticSkip`;

/** The tactic exercise: a season's ladder of floors, each fought with three queues at once. */
@ofPlayer
export class pveTacticHelper {
  static saveTodayOpen(): void {
    opened.done();
    ReminderProxy.changeValue(Red.pveTactic);
  }

  static getTimeInfo(): { settlementTime: number; endTime: number } {
    return { settlementTime: record.settlementTime ?? 0, endTime: record.endTime ?? 0 };
  }

  // ---- Floors

  static getLevel(floor: number): TacticLevel | null {
    return Invoke.Config.getRowInfo('tactic_lev', 'lev', floor, true);
  }

  static getCurFloor = (): number => record.floor ?? 0;

  static isPassMaxFloor(): boolean {
    return pveTacticHelper.getLevel(pveTacticHelper.getCurFloor() + 1) === null;
  }

  static getCurChallengeFloor = (): number => pveTacticHelper.getCurFloor() + 1;

  static getFirstPassUserInfo = (floor: number): TacticFirstPassUser | undefined => record.firstPassMap?.[floor];

  static getPassCount = (floor: number): number => record.passCountMap?.[floor] ?? 0;

  /** By how many percent the enemies of a floor are weaker now, and at most. */
  static getWeakening(floor: number): { num: readonly number[]; weaken: readonly number[]; now: number; most: number } {
    const { num = [], weaken = [] } = Invoke.Config.getRowInfo('tactic_weaken', 'id', floor, true) ?? {};
    const reached = num.findLastIndex((least) => pveTacticHelper.getPassCount(floor) >= least);
    return { num, weaken, now: weaken[reached] ?? 0, most: weaken.at(-1) ?? 0 };
  }

  static isSaveSkip = (): boolean => StorageEx.getInt(skipKey(), 0) === 1;

  static saveSkip(isSkipping: boolean): void {
    StorageEx.set(skipKey(), isSkipping ? 1 : 0);
  }

  // ---- Boxes

  static isReceiveLevReward = (floor: number): boolean => record.boxList?.includes(floor) ?? false;

  static getWaitingBoxes(): TacticBox[] {
    const passed = pveTacticHelper.getCurFloor();
    return Invoke.Config.getRowInfos('tactic_lev_reward').filter(
      ({ floor }) => floor <= passed && !pveTacticHelper.isReceiveLevReward(floor),
    );
  }

  /** Claims all boxes that were reached. */
  static receiveLevReward(done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewardArr?: ItemAmount[] }>(`${ROUTES}receiveLevReward`, {}, (result) => done(result?.rewardArr ?? []));
  }

  // ---- Gear

  static getEquipOrderArr(): EquipOrder[] {
    const usual = Array.from({ length: PLACES }, (_, place) => place);
    return Array.from({ length: QUEUES }, (_, queue) => record.equipOrderArr?.[queue] ?? usual);
  }

  static setEquipOrderArr(request: { equipOrderArr: EquipOrder[] }, done: () => void): void {
    ask(`${ROUTES}setEquipOrderArr`, request, done);
  }

  /** Who lends the gear for a place. */
  static getLender(order: EquipOrder, place: number): string | null {
    const [first] = battleDataHelper.getBattleData({ mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN });
    return first?.heroIdAliasList[order[place] ?? place] ?? null;
  }

  static getMainHeroInfo(order: EquipOrder, place: number): HeroGear | null {
    const lender = pveTacticHelper.getLender(order, place);
    const unit = lender && Invoke.heroData.getDataByIdAlias(lender);
    if (!unit) return null;
    const { wearEquipMap, wearChipMap, driverIdAlias, pibroIdAlias } = unit;
    return { wearEquipMap, wearChipMap, driverIdAlias, pibroIdAlias };
  }

  // ---- Battles

  static challenge(
    request: { mapId: string; bSkip: 0 | 1 },
    done?: (result: { bWin?: boolean; rewardArr?: ItemAmount[] }) => void,
    failed?: () => void,
  ): void {
    askOr<{ bWin?: boolean; rewardArr?: ItemAmount[] }>(
      `${ROUTES}challenge`,
      request,
      ({ result }) => done?.(result ?? {}),
      failed,
    );
  }
}

export const tacticMapId = (floor: number, bSkip: 0 | 1): string => `${SCENE}_${floor}_${bSkip}`;

battleModes[SCENE] = {
  start({ pveSceneParam: { pveFloor = 1 } = {} }: CurEmbattleParam, failed) {
    pveTacticHelper.challenge({ mapId: tacticMapId(pveFloor, 0), bSkip: 0 }, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    askOr<Settlement>(`${ROUTES}battleEnd`, { uuid, mapId }, ({ result }) => settled(result ?? {}), failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

lineUpModes.tacticGear = (queueId, place) =>
  pveTacticHelper.getMainHeroInfo(pveTacticHelper.getEquipOrderArr()[queueId - 1] ?? [], place);

/** A box waits, or the player hasn't looked in today although there is a floor to fight. */
ReminderProxy.registerCommand(Red.pveTactic, () => {
  if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return 0;
  const canFight = Invoke.userData.getServerTime() < pveTacticHelper.getTimeInfo().settlementTime;
  const isNew = canFight && !opened.isDone && !pveTacticHelper.isPassMaxFloor();
  return isNew || pveTacticHelper.getWaitingBoxes().length > 0 ? 1 : 0;
});
