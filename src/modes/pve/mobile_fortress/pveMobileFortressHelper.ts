import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import type { WorldDamageRow } from '@/battle/ui/effects/battleBossHurt';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { whenDayTurns } from '@/player/whenDayTurns';
import { openWanted } from '@/ui/screens/openScreen';
import { type FirstClear, type FirstClearer, isWaiting } from '../hub/pveMArankReward';
import { modeStates } from '../hub/timedModes';

declare module '@/core/tables' {
  interface Tables {
    fb_worlboss_type: { type: number; open_day: readonly number[]; boss_name: string };
  }
}

declare module '@/battle/ui/effects/battleBossHurt' {
  interface WorldBossRow {
    id: number;
    boss_name: string;
    boss_weakdesc: string;
    boss_restraindesc: string;
    max_hurt: number;
    first_reward: readonly ItemAmount[] | '';
    first_server_reward: readonly ItemAmount[] | '';
    /** What the floor adds to attributes. */
    buff_atr_show: readonly Readonly<Record<string, number>>[] | '';
  }
}

/** What the server says of a boss and of the player's battles against it. */
interface FortressData {
  /** Today's battles; -1 until the server has said so. */
  battleNum: number;
  battleTime?: number;
  /** The floor at which the boss stands. */
  floorId?: number;
  maxHurt?: number;
  /** The tiers of damage whose reward was paid. */
  reward?: readonly number[];
  /** The levels whose first clear was claimed. */
  firstReward: number[];
}

const FEATURE = 105;
const BETTER_REWARDS = 196;
const SCENE = BATTLE_SCENE.PVE_FORTRESS;
const SCREEN = 'mainScene/prefabs/pveMobileFortressPrefab/pveMobileFortressPrefab';
const ROUTES = 'game.fortressHandler.';

/** The mobile fortress: bosses that take turns by the day of the week, fought for damage. */
@ofPlayer
export class pveMobileFortressHelper {
  static serData: FortressData = { battleNum: -1, firstReward: [] };
  /** The screen was opened; its dot has done its work for that day. */
  static isRedFirst = false;
  private static clearers: Record<number, readonly FirstClearer[]> | null = null;

  // ---- Bosses and floors

  /** Today's boss, by the day that begins with the daily refresh. */
  static getFbWorldBossType(): number {
    const weekday = Invoke.userData.getServerRefreshMoment().day() || 7;
    const types = Invoke.Config.getRowInfos('fb_worlboss_type');
    return types.findLast(({ open_day }) => open_day.includes(weekday))?.type ?? 1;
  }

  static levelsOf = (type: number) => Invoke.Config.getRowInfos('fb_worldboss_lev').filter((row) => row.type === type);
  static getLevel = (type: number, floor: number) =>
    pveMobileFortressHelper.levelsOf(type).find((row) => row.floor === floor);

  // ---- Battles and damage

  static getFreeNum = (): number =>
    Number(Invoke.Config.getRowAttr('fb_worldboss_config', 'name', 'free_time_day', 'value')?.[0] ?? 0);
  /** Today's battles; -1 until the server has said how many there were. */
  static getBattleNum(): number {
    const { battleNum = 0, battleTime = 0 } = pveMobileFortressHelper.serData;
    return battleTime < TimeTool.getLastDayServerRefreshTime() ? Math.min(battleNum, 0) : battleNum;
  }

  static getBattlesLeft = (): number =>
    Math.max(0, pveMobileFortressHelper.getFreeNum() - Math.max(0, pveMobileFortressHelper.getBattleNum()));

  /** The ladder of the fortress; other groups of the table belong to the boss campaign. */
  static getTiers(isInBattle = false): WorldDamageRow[] {
    const isBetter = !isInBattle && UnlockManager.getInstance().isUnlockByCfgId(BETTER_REWARDS);
    const rows = Invoke.Config.getRowInfos(isBetter ? 'fb_world_damage2' : 'fb_world_damage');
    return rows.filter(({ group }) => group === rows[0].group);
  }

  /** Only the first battle of the day is reminded of. */
  static getSweepDataRed = (): 0 | 1 => (pveMobileFortressHelper.getBattleNum() > 0 ? 0 : 1);

  // ---- First clears

  static getFirstDatas(type: number): FirstClear[] {
    const levels = pveMobileFortressHelper.levelsOf(type);
    const { firstReward } = pveMobileFortressHelper.serData;
    return levels.map(({ id, floor, max_hurt, first_reward, first_server_reward }, i) => ({
      id,
      lv: floor,
      title: levels[i + 1] ? ['7_FORTRESS1', [max_hurt, levels[i + 1].floor]] : ['fortress_last', [floor]],
      first_reward: (first_reward || [])[0],
      first_server_reward: (first_server_reward || [])[0],
      bReceive: firstReward.includes(id),
      userInfo: pveMobileFortressHelper.clearers?.[type]?.find((clearer) => clearer.id === id),
    }));
  }

  static isFirstKnown = (): boolean => pveMobileFortressHelper.clearers !== null;

  static getFirstDataRed(): 0 | 1 {
    const types = Invoke.Config.getRowInfos('fb_worlboss_type');
    return types.some(({ type }) => pveMobileFortressHelper.getFirstDatas(type).some(isWaiting)) ? 1 : 0;
  }

  /** The floor behind the last one that anybody has cleared. */
  static getReachedFloor(type: number): number {
    const clears = pveMobileFortressHelper.getFirstDatas(type);
    const last = clears.findLastIndex(({ userInfo }) => userInfo);
    return clears[Math.min(last + 1, clears.length - 1)]?.lv ?? 1;
  }

  // ---- Requests

  static getList(request: { type: number }, done?: (data: FortressData) => void): void {
    ask<FortressData | undefined>(`${ROUTES}getList`, request, (data) => {
      if (!data) return;
      const known = { ...data, firstReward: [...(data.firstReward ?? [])] };
      pveMobileFortressHelper.serData = known;
      ReminderProxy.changeValue(Red.PVEFORTRESS);
      Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
      done?.(known);
    });
  }

  static getFirstData(done: () => void): void {
    ask<{ list?: Record<number, FirstClearer[]> }>(`${ROUTES}getFirstData`, {}, (result) => {
      pveMobileFortressHelper.clearers = result?.list ?? {};
      done();
    });
  }

  static getFirstReward(stageId: number, done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>(`${ROUTES}getFirstReward`, { stageId }, (result) => {
      pveMobileFortressHelper.serData.firstReward.push(stageId);
      done(result?.rewards ?? []);
    });
  }
}

const fortress = pveMobileFortressHelper;

battleModes[SCENE] = {
  start({ pveSceneParam: { pveSubType: type = 1, pveFloor: floor = 1 } = {} }: CurEmbattleParam, failed) {
    askOr(`${ROUTES}battleStart`, { type, floor }, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    const done = ({ result }: { result?: Settlement }): void => {
      Invoke.Event.emit(Event.REFRESH_PVEMF);
      settled({ bWin: true, ...result });
    };
    askOr<Settlement>(`${ROUTES}battleEnd`, { uuid, mapId }, done, failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

modeStates[SCENE] = () => ({ tries: { free: fortress.getFreeNum(), used: Math.max(0, fortress.getBattleNum()) } });

const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(FEATURE);

ReminderProxy.registerCommand(Red.PVEFORTRESS, () =>
  isOpen() && fortress.getBattleNum() >= 0 && !fortress.isRedFirst ? fortress.getSweepDataRed() : 0,
);

whenDayTurns(fortress, () => {
  fortress.isRedFirst = false;
  ReminderProxy.changeValue(Red.PVEFORTRESS);
});

afterLogin(12, () => {
  if (isOpen()) fortress.getList({ type: fortress.getFbWorldBossType() });
});
