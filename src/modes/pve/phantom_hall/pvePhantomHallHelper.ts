/*
 * Answers what the player has passed, claimed and may claim in the halls, sends the requests for
 * it, and plugs the halls into the battle, unlock and reminder systems. Everything derives from
 * the player's record and the config tables; the class keeps no state itself. New player data runs
 * through `tellProgress`, which passes the progress on and wakes the reminders. Battles go through
 * the entry in `battleModes`: started with hall and floor, ended with the battle's id, then
 * continued from the new progress.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer, onLoginData, onUserData } from '@/net/loginData';
import { nextFloor, phantomHalls as record } from '@/player/phantomHalls';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { unlockProgress } from '@/player/unlockProgress';
import { openWanted } from '@/ui/screens/openScreen';
import { pveHelper } from '../hub/pveHelper';

declare module '@/core/tables' {
  interface Tables {
    Virtual_drill_type: { type: number; name: string };
    Virtual_drill_floor: DrillFloor;
    Virtual_drill_gift: DrillGift;
    Virtual_drill_floor_reward: { type: number; floor: number; reward: readonly ItemAmount[] };
  }
}

interface DrillFloor {
  type: number;
  floor: number;
  fb_id: number;
  /** What the floor brings on each day. */
  reward: readonly ItemAmount[];
  /** The enemies, a group of table `npc`. */
  unit_id: number;
  mapid: string;
}

interface DrillGift {
  type: number;
  floor: number;
  gift: readonly ItemAmount[];
  original_price: readonly ItemAmount[];
  price: readonly ItemAmount[];
}

type Rewards = { rewards?: ItemAmount[] };

const SCENE = BATTLE_SCENE.PVE_VIR;
const FEATURE = 163;
/** The hall that is open to all units. */
export const FIRST_HALL = 1;
const SCREEN = 'mainScene/prefabs/pvePhantomHall/pvePhantomHall';
const ROUTES = 'game.virtualDrillHandler.';

// Registered before the class below exists. `tellProgress` uses that class, so it can only run
// once the module has been evaluated.
onUserData('virtualDrillData', tellProgress);
onLoginData('virtualDrillData', tellProgress);

/** Others open features and sell packs by it. */
function tellProgress(): void {
  // This hands over the next floor, not the count of passed ones. It comes before the event, so
  // that listeners find the new number already set.
  pveHelper.setVirtualDrillProgress(pvePhantomHallHelper.getPveProgress(FIRST_HALL));
  ReminderProxy.changeValue(Red.phantomHall);
  Invoke.Event.emit(Event.progress_virtual_drill_level);
}

/** The phantom hall: floors without end, in halls for all units or for some. */
@ofPlayer
export class pvePhantomHallHelper {
  static readonly getPveProgress = nextFloor;

  /**
   * The progress names the next floor: at 38, 37 floors are passed; at 1, none.
   */
  static getPassed = (type: number): number => pvePhantomHallHelper.getPveProgress(type) - 1;

  /** None behind the last one. */
  static getFloor(type: number, floor: number): DrillFloor | undefined {
    // A missing row is an expected answer here, since the progress points one behind the last
    // floor once all are passed.
    const key = { key: 'type', value: type, key2: 'floor', value2: floor, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('Virtual_drill_floor', key)?.getInfo();
  }

  /** The floor that is to be fought, or the last one when all are passed. */
  static getPresentFloor = (type: number): number =>
    pvePhantomHallHelper.getFloor(type, pvePhantomHallHelper.getPveProgress(type))?.floor ??
    pvePhantomHallHelper.getPassed(type);

  // ---- Rewards and gifts

  /** Each day brings the reward of the last floor that was won. */
  static getDayRewardFloor = (type: number): number => pvePhantomHallHelper.getPassed(type);

  static isReceiveDayReward = (type: number): boolean => record.dayRewardMap?.[type] ?? false;

  /**
   * By floor; an empty map stands for a hall in which nothing was bought.
   */
  static getGiftMapByType = (type: number): Readonly<Record<string, true>> => record.giftMap?.[type] ?? {};

  static isReceiveReward = (type: number, floor: number): boolean => record.rewardMap?.[type]?.[floor] ?? false;

  static receiveDayReward(request: { pveType: number }, done: (rewards: ItemAmount[]) => void): void {
    ask<Rewards>(`${ROUTES}receiveDayReward`, request, (result) => done(result?.rewards ?? []));
  }

  static buyGift(request: { pveType: number; pveLayer: number }, done: (rewards: ItemAmount[]) => void): void {
    ask<Rewards>(`${ROUTES}buyGift`, request, (result) => done(result?.rewards ?? []));
  }

  /** Claims the rewards of all floors that were reached. */
  static receiveLayerReward(request: { pveType: number }, done: (rewards: ItemAmount[]) => void): void {
    ask<Rewards>(`${ROUTES}receiveLayerReward`, request, (result) => {
      // Sent before `done`, so an open reward list is redrawn before the caller shows the items.
      Invoke.Event.emit(Event.VirtualDrill_receiveRewardSucc);
      done(result?.rewards ?? []);
    });
  }

  // ---- What there is to claim

  /** Only the first hall has rewards of the day. */
  static hasDayReward(type: number): boolean {
    // The members can be taken out of the class because they refer to it by name and not by
    // `this`.
    const { getDayRewardFloor, isReceiveDayReward } = pvePhantomHallHelper;
    return type === FIRST_HALL && getDayRewardFloor(type) > 0 && !isReceiveDayReward(type);
  }

  static hasFloorReward(type: number): boolean {
    const { getPassed, isReceiveReward } = pvePhantomHallHelper;
    // One reached and unclaimed row is enough. With 37 floors passed, an unclaimed reward of floor
    // 30 counts and that of floor 45 does not.
    return Invoke.Config.getRowInfos('Virtual_drill_floor_reward').some(
      (row) => row.type === type && row.floor <= getPassed(type) && !isReceiveReward(type, row.floor),
    );
  }
}

const hall = pvePhantomHallHelper;

const start = (pveType: number, pveLayer: number, done: Answered | undefined, failed: Answered): void =>
  askOr(`${ROUTES}battleStart`, { pveType, pveLayer }, done, failed);
/**
 * Taken from the last parameter of `askOr`, so that both stay in step; `& {}` removes undefined
 * from it.
 */
type Answered = Parameters<typeof askOr>[3] & {};

battleModes[SCENE] = {
  // A line-up without scene parameters starts floor 1 of the first hall.
  start({ pveSceneParam: { pveSubType = FIRST_HALL, pveFloor = 1 } = {} }: CurEmbattleParam, failed) {
    start(pveSubType, pveFloor, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    // An answer without a result still settles the battle, with an empty settlement.
    askOr<Settlement>(`${ROUTES}battleEnd`, { uuid, mapId }, ({ result }) => settled(result ?? {}), failed);
  },
  hasNext({ pveInfo }) {
    const { pveSubType = 0, pveFloor = 0 } = pveInfo ?? {};
    return hall.getFloor(pveSubType, pveFloor + 1) !== undefined;
  },
  next({ pveInfo }, answered) {
    if (!pveInfo) return false;
    // Takes the floor from the progress, not from the place that was just fought, so the victory
    // must be recorded first: after floor 38 the progress is 39. `answered` serves for success and
    // failure alike, so the caller hears back either way.
    start(pveInfo.pveSubType, hall.getPveProgress(pveInfo.pveSubType), answered, answered);
    return true;
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

// Unlocks count passed floors, one less than the progress given to `pveHelper`: 37 when the next
// floor is 38.
unlockProgress(Event.progress_virtual_drill_level, () => ({ virtualDrill: [hall.getPassed(FIRST_HALL)] }));

ReminderProxy.registerCommand(Red.phantomHall, (type?: number) => {
  if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE)) return 0;
  // With a type the reminder speaks for one hall, as on its tab; without one, for all halls
  // together.
  const types = type ? [type] : Invoke.Config.getRowInfos('Virtual_drill_type').map((row) => row.type);
  return types.some((each) => hall.hasDayReward(each) || hall.hasFloorReward(each)) ? 1 : 0;
});
