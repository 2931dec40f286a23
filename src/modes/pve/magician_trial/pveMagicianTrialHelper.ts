import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { userRecord } from '../hub/modeRecord';

declare module '@/core/tables' {
  interface Tables {
    fb_battle_type: { type: number; name: string };
    fb_battle_lev: TrialLevel;
    fb_battle_config: { name: string; value: readonly number[] | readonly ItemAmount[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    wizardTrialBattleData: WizardTrialData;
  }
}

interface TrialLevel {
  type: number;
  floor: number;
  name: string;
  reward: readonly ItemAmount[];
  /** The enemies, a group of table `npc`. */
  unit_id: number;
  mapid: string;
}

/** By the boss. */
interface WizardTrialData {
  /** The furthest floor that was won. */
  floorMap?: Record<number, number>;
  /** Today's sweeps. */
  sweepMap?: Record<number, number>;
}

const FEATURE = 101;
const SCENE = BATTLE_SCENE.WIZARDTRIAL_BATTLE;
const SCREEN = 'mainScene/prefabs/pveMagicianTrial/pveMagicianTrial';
const ROUTES = 'game.wizardTrialHandler.';
/** Sweeps of several bosses at once. */
export const ALL = 2;

const record = userRecord('wizardTrialBattleData', () => ReminderProxy.changeValue(Red.pveMagicianTrialNoticeByType));
const opened = onceADay('magicianTrialSweep');

/** The magician trial: bosses with floors, one after the other, and sweeps of what was won. */
@ofPlayer
export class pveMagicianTrialHelper {
  /** How many sweeps are chosen, by boss. */
  static typeMap: Record<number, number> = {};

  static getTypes = () => Invoke.Config.getRowInfos('fb_battle_type');

  /** None behind the last floor. */
  static getLevel(type: number, floor: number): TrialLevel | undefined {
    const key = { key: 'type', value: type, key2: 'floor', value2: floor, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('fb_battle_lev', key)?.getInfo();
  }

  /** The floor that is to be fought: the last one again when all are won. */
  static getFloorByType(type: number): number {
    const won = record.floorMap?.[type] ?? 0;
    return pveMagicianTrialHelper.getLevel(type, won + 1) ? won + 1 : Math.max(1, won);
  }

  /** Whether that floor was won already: its reward comes once. */
  static isCleared(type: number): boolean {
    return pveMagicianTrialHelper.getFloorByType(type) === record.floorMap?.[type];
  }

  static getTypeFloorReward(type: number, floor: number): ItemAmount[] {
    const rewards = pveMagicianTrialHelper.getLevel(type, floor)?.reward ?? [];
    return rewards.map(({ id, num }) => ({ id, num: Number.parseInt(`${num}`, 10) || 0 }));
  }

  // ---- Sweeps

  static get sweepBuyNum(): number {
    return Object.values(pveMagicianTrialHelper.typeMap).reduce((sum, count) => sum + count, 0);
  }

  static resetSweepBuyNum(): void {
    pveMagicianTrialHelper.typeMap = {};
  }

  /** How many sweeps of a boss are left today; there are none before the first victory. */
  static getSweepBuyNum(type: number): number {
    if (!record.floorMap?.[type]) return 0;
    const [free] = setting<number>('boss_free_num');
    const [more] = setting<number>('boss_buy_num');
    return Math.max(0, (free ?? 0) + (more ?? 0) - (record.sweepMap?.[type] ?? 0));
  }

  static setSweepBuyNum(type: number, count: number): void {
    pveMagicianTrialHelper.typeMap[type] = count;
  }

  static saveTodayOpen(): void {
    opened.done();
    ReminderProxy.changeValue(Red.pveMagicianTrialNoticeByType);
  }

  static getSweepCost(): ItemAmount {
    return setting<ItemAmount>('sweep_cost')[0] ?? { id: 0, num: 0 };
  }

  // ---- Requests

  static battleStart(request: { type: number; floor: number }, failed: () => void): void {
    askOr(`${ROUTES}battleStart`, request, undefined, failed);
  }

  static battleEnd(
    request: { uuid: string; mapId: string },
    done: (settlement: Settlement) => void,
    failed: Parameters<typeof askOr>[3],
  ): void {
    askOr<Settlement>(`${ROUTES}battleEnd`, request, ({ result }) => done(result ?? {}), failed);
  }

  static battleAllSweep(
    request: { mode: typeof ALL; typeMap: Readonly<Record<number, number>> },
    done: (rewards: ItemAmount[]) => void,
  ): void {
    ask<{ rewards?: ItemAmount[] }>(`${ROUTES}battleAllSweep`, request, (result) => done(result?.rewards ?? []));
  }
}

const setting = <T extends number | ItemAmount>(name: string): readonly T[] =>
  (Invoke.Config.getRowAttr('fb_battle_config', 'name', name, 'value') ?? []) as readonly T[];

battleModes[SCENE] = {
  start({ pveSceneParam: { pveSubType: type = 1, pveFloor: floor = 1 } = {} }: CurEmbattleParam, failed) {
    pveMagicianTrialHelper.battleStart({ type, floor }, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    pveMagicianTrialHelper.battleEnd({ uuid, mapId }, settled, failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

/** Of one boss, or of all of them. As all sweeps have a price, they call until the player has looked at them today. */
ReminderProxy.registerCommand(Red.pveMagicianTrialNoticeByType, (type?: number) => {
  if (!UnlockManager.getInstance().isUnlockByCfgId(FEATURE) || opened.isDone) return 0;
  const types = type ? [type] : pveMagicianTrialHelper.getTypes().map((row) => row.type);
  return types.some((each) => pveMagicianTrialHelper.getSweepBuyNum(each) > 0) ? 1 : 0;
});
