import { union } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { type Annihilation, scoreName } from '@/battle/ui/results/annihilation';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { PlayerHead } from '@/player/headPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { userRecord } from '../hub/modeRecord';
import { type FirstClear, type FirstClearer, isWaiting } from '../hub/pveMArankReward';
import { modeStates } from '../hub/timedModes';

declare module '@/core/tables' {
  interface Tables {
    fb_madestroy_type: { type: number; open_day: readonly number[] };
    fb_madestroy_lev: AnnihilationLevel;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    annihilationData: AnnihilationData;
  }
}

interface AnnihilationLevel {
  id: number;
  type: number;
  floor: number;
  boss_name: string;
  drop_desc: string;
  boss_weakdesc_main: string;
  boss_weakdesc: string;
  boss_restraindesc: string;
  /** The races that have the better of the boss, and the worse. */
  camp_weak: number;
  camp_restrain: number;
  /** The enemies, a group of table `npc`. */
  unit_id: number;
  reward: readonly ItemAmount[];
  first_reward: readonly ItemAmount[] | '';
  first_server_reward: readonly ItemAmount[] | '';
  /** 0: any grade leads to the next floor, not only the best. */
  score_lev: number;
  mapid: string;
}

/** What the server keeps of the player. */
interface AnnihilationData {
  /** By boss: the grade of each floor, 1 for "SSS" to 5 for "B". */
  battleInfo?: Record<number, readonly number[]>;
  /** The levels whose first clear was claimed. */
  rewardsRecode?: readonly number[];
  /** Today's tries. */
  battleNum?: number;
  /** More of them that cost nothing. */
  battleNumExt?: number;
}

/** Who has cleared a level with little power. */
export interface LeastPower extends PlayerHead {
  nickname?: Written;
  teamPower: number;
  uuid: string;
}

const FEATURE = 108;
const MORE_TRIES = 15;
const BEST = 1;
const SCENE = BATTLE_SCENE.PVE_ANNI;
const SCREEN = 'mainScene/prefabs/pveMAwarPrefab/pveMAwarPrefab';

const record = userRecord('annihilationData', changed);

function changed(): void {
  ReminderProxy.changeValue(Red.PVEMAWAR);
  Invoke.Event.emit(Event.REFRESH_PVEMA);
  Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
}

/** What a reply has settled counts at once, before any push says so. */
function learn(delta: AnnihilationData): void {
  Object.assign(record, delta);
  changed();
}

const ROUTES = 'game.annihilationBattleHandler.';

/** Annihilation: bosses that take turns by the day of the week, each with floors that are graded by their rounds. */
@ofPlayer
export class pveMAHelper {
  private static clearers: FirstClearer[] | null = null;

  static getList = (): Readonly<AnnihilationData> => record;

  // ---- Tries

  static getFreeNum(): number {
    const [free = 0] = setting<number>('free_time_day');
    const { userData, Config } = Invoke;
    const privilege = userData.is15DayPrivilegeTime()
      ? (Config.get('chargePrivilege')?.getRow(0)?.getValFromColName('ma_elimination_extra_chance') ?? 0)
      : 0;
    return free + userData.getVipRightValue(MORE_TRIES) + Number(privilege) + Math.max(0, record.battleNumExt ?? 0);
  }

  /** The tries of today that cost nothing. */
  static getTriesLeft(): number {
    return Math.max(0, pveMAHelper.getFreeNum() - (record.battleNum ?? 0));
  }

  /** What a further try costs. */
  static getTicket(): ItemAmount | undefined {
    return setting<ItemAmount>('ticket_itemid')[0];
  }

  /** Whether there is a try left, for nothing or for a ticket. */
  static canTry(): boolean {
    const ticket = pveMAHelper.getTicket();
    return pveMAHelper.getTriesLeft() > 0 || (ticket !== undefined && Invoke.Bag.getPropertyCount(ticket.id) > 0);
  }

  /** The floor from which on tries can be made without a battle. */
  static getSweepFloor = (): number => setting<number>('sweep_open_lev')[0] ?? 1;

  /** Tickets don't count. */
  static getSweepDataRed(floor: number): 0 | 1 {
    return floor >= pveMAHelper.getSweepFloor() && pveMAHelper.getTriesLeft() > 0 ? 1 : 0;
  }

  // ---- Floors

  static levelsOf = (type: number): AnnihilationLevel[] =>
    Invoke.Config.getRowInfos('fb_madestroy_lev').filter((level) => level.type === type);

  /** The one behind the last floor that was passed. */
  static getCurrentLevel(type: number): AnnihilationLevel | undefined {
    const levels = pveMAHelper.levelsOf(type);
    const grades = record.battleInfo?.[type] ?? [];
    if (grades.length >= levels.length) return levels.at(-1);
    return levels[pveMAHelper.getPassed(type)?.floor ?? 0];
  }

  /** The last floor that was passed, which sweeps go through, and the best grade that the player has reached there. */
  static getPassed(type: number): { floor: number; grade: string } | null {
    const levels = pveMAHelper.levelsOf(type);
    const grades = record.battleInfo?.[type] ?? [];
    const last = grades.findLastIndex((grade, i) => grade === BEST || levels[i]?.score_lev === 0);
    return last < 0 ? null : { floor: last + 1, grade: scoreName(grades[last]) };
  }

  /** By the day that begins with the daily refresh. */
  static isOpen(days: readonly number[]): boolean {
    return days.includes(Invoke.userData.getServerRefreshMoment().day() || 7);
  }

  // ---- First clears

  static getFirstDatas(type: number): FirstClear[] {
    return pveMAHelper.levelsOf(type).map(({ id, floor, boss_name, first_reward, first_server_reward }) => ({
      id,
      lv: floor,
      title: ['4_MA21', [floor, `<LAN>${boss_name}</LAN>`]],
      first_reward: (first_reward || [])[0],
      first_server_reward: (first_server_reward || [])[0],
      bReceive: record.rewardsRecode?.includes(id) ?? false,
      userInfo: pveMAHelper.clearers?.find((clearer) => clearer.id === id),
    }));
  }

  static isFirstKnown = (): boolean => pveMAHelper.clearers !== null;

  static getFirstDataRed(): 0 | 1 {
    const types = Invoke.Config.getRowInfos('fb_madestroy_type');
    return types.some(({ type }) => pveMAHelper.getFirstDatas(type).some(isWaiting)) ? 1 : 0;
  }

  // ---- Requests

  static battleStart(request: { type: number; floor: number }, failed: () => void): void {
    askOr(`${ROUTES}battleStart`, request, undefined, failed);
  }

  static battleEnd(
    request: { uuid: string; mapId: string },
    done: (settlement: Settlement & Annihilation) => void,
    failed: Parameters<typeof askOr>[3],
  ): void {
    askOr<Settlement & Annihilation>(`${ROUTES}battleEnd`, request, ({ result }) => done(result!), failed);
  }

  static sweep(request: { type: number }, done: (rewards: ItemAmount[]) => void): void {
    const battleNum = (record.battleNum ?? 0) + 1;
    ask<{ rewards?: ItemAmount[] }>(`${ROUTES}sweep`, request, (result) => {
      learn({ battleNum: Math.max(battleNum, record.battleNum ?? 0) });
      done(result?.rewards ?? []);
    });
  }

  /** Asks who was the first to clear each level. */
  static getFirstData(done: () => void): void {
    ask<{ annihilationList?: FirstClearer[] }>(`${ROUTES}getFirstData`, {}, (result) => {
      pveMAHelper.clearers = result?.annihilationList ?? [];
      done();
    });
  }

  static getFirstReward(id: number, done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>(`${ROUTES}getFirstReward`, { id }, (result) => {
      learn({ rewardsRecode: union(record.rewardsRecode ?? [], [id]) });
      done(result?.rewards ?? []);
    });
  }

  static getMinPowerList(request: { stageId: number }, done: (list: LeastPower[]) => void): void {
    ask<{ annihilationClearList?: LeastPower[] }>(`${ROUTES}getMinPowerList`, request, (result) =>
      done(result?.annihilationClearList ?? []),
    );
  }
}

const setting = <T>(name: string): readonly T[] =>
  (Invoke.Config.getRowAttr('fb_madestroy_config', 'name', name, 'value') ?? []) as unknown as readonly T[];

battleModes[SCENE] = {
  start({ pveSceneParam: { pveSubType: type = 1, pveFloor: floor = 1 } = {} }: CurEmbattleParam, failed) {
    pveMAHelper.battleStart({ type, floor }, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    pveMAHelper.battleEnd({ uuid, mapId }, settled, failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

modeStates[SCENE] = () => ({ tries: { free: pveMAHelper.getFreeNum(), used: record.battleNum ?? 0 } });

ReminderProxy.registerCommand(Red.PVEMAWAR, () =>
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? pveMAHelper.getTriesLeft() : 0,
);
// Both bring more tries.
for (const right of ['vip', 'privilegeTime'] as const) recountWith(right, Red.PVEMAWAR);
