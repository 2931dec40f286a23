import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { DAY, HOUR } from '@/core/TimeTool';
import { ask, askOr } from '@/net/ask';
import { afterLogin } from '@/net/loginSteps';
import type { RewardsReply } from '@/pay/netPayHelper';
import { newPrivilegeHelper, PRIVILEGTYPE } from '@/pay/newPrivilegeHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { askToOpen } from '@/ui/askToOpen';
import { openWanted } from '@/ui/screens/openScreen';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** The hours of the server's day at which the exchanges begin anew. */
    gold_resetting_time: readonly number[];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    midasData: MidasData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    gold: {
      id: number;
      num: number;
      /** 0 for free exchanges. */
      consume: readonly ItemAmount[] | 0;
      /** Young roles have more exchanges: up to which day, and how many. */
      open_server_num: readonly [lastDay: number, more: number];
    };
    /** By the player's level; a column for each exchange. */
    gold_income: { id: number } & Record<`type_income${number}`, ItemAmount[]>;
  }
}

interface MidasData {
  /** When the exchanges last began anew, in milliseconds. */
  flushTime?: number;
  /** The exchanges used since then; below 0 the free ones call for nobody. */
  freeNum?: number;
  buyNumOne?: number;
  buyNumTwo?: number;
}

/** An exchange on offer, and what it brings this player. */
export interface Exchange {
  id: number;
  num: number;
  consume: readonly ItemAmount[] | 0;
  gold_income: ItemAmount[];
}

const EXCHANGE = 1013;
/** The VIP right to more gold, in ten-thousandths. */
const MORE_GOLD = 22;

const rowOf = (id: number) => Invoke.Config.getRowInfo('gold', 'id', id);

/** The exchange of items for gold. */
export class midasPrefabHelper {
  private static stopTimer = (): void => {};

  static get midasData(): MidasData | undefined {
    return Invoke.userData.getUserInfo().midasData;
  }

  // ---- What is on offer

  /** Every amount is multiplied by this. */
  static getVipAdd(): number {
    return 1 + Invoke.userData.getVipRightValue(MORE_GOLD) / 10_000;
  }

  static geOpenServerNum(id: number): number {
    const [lastDay = 0, more = 0] = rowOf(id)?.open_server_num || [];
    return Invoke.userData.getCreateUserDays() <= lastDay ? more : 0;
  }

  static getFreeTimes(): number {
    const { num: privileged } = newPrivilegeHelper.getValueByKey(PRIVILEGTYPE.MIDASFREE);
    return (rowOf(1)?.num ?? 0) + midasPrefabHelper.geOpenServerNum(1) + privileged;
  }

  static getFreeNum(): number {
    const { midasData } = midasPrefabHelper;
    return midasData ? midasPrefabHelper.getFreeTimes() - (midasData.freeNum ?? 0) : 0;
  }

  static getFreeDataRed(): number {
    return Number(midasPrefabHelper.getFreeNum() > 0);
  }

  /** How often the player can still exchange. */
  static getBuyNum(id: number): number {
    const { freeNum = 0, buyNumOne = 0, buyNumTwo = 0 } = midasPrefabHelper.midasData ?? {};
    if (id === 1) return midasPrefabHelper.getFreeTimes() - freeNum;
    const num = rowOf(id)?.num ?? 0;
    if (id !== 2 && id !== 3) return num;
    return num + midasPrefabHelper.geOpenServerNum(id) - (id === 2 ? buyNumOne : buyNumTwo);
  }

  static getConfig(): Exchange[] {
    const income = Invoke.Config.getRowInfo('gold_income', 'id', Invoke.userData.getLevel());
    const factor = midasPrefabHelper.getVipAdd();
    return Invoke.Config.getRowInfos('gold').map(({ id, num, consume }, i) => ({
      id,
      num,
      consume: consume || 0,
      gold_income: (income?.[`type_income${i + 1}`] ?? []).map((item) => ({
        id: item.id,
        num: Math.round(item.num * factor),
      })),
    }));
  }

  // ---- Requests

  static getGold(data: { type: number }, done: (reply: RewardsReply) => void): void {
    askOr('game.midasHandler.getGold', data, (reply) => done(reply as RewardsReply));
  }

  /** Has the server count the exchanges anew; what changed comes with the player record. */
  static flush(done?: () => void): void {
    ask('game.midasHandler.flush', {}, done);
  }

  // ---- When they begin anew

  private static getResets(): number[] {
    const day = Invoke.userData.getServerMoment().startOf('day').valueOf();
    return (publicValue('gold_resetting_time') ?? [0]).map((hour) => day + hour * HOUR);
  }

  private static getLast(): number {
    return midasPrefabHelper.midasData?.flushTime ?? 0;
  }

  /** When the exchanges begin anew. */
  static getFlushTime(): number {
    const now = Invoke.userData.getServerTime();
    const last = midasPrefabHelper.getLast();
    const times = midasPrefabHelper.getResets();
    return times.find((time) => time > now && time > last) ?? (times[0] ?? now) + DAY;
  }

  /** Whether a reset has passed that the server hasn't applied yet. */
  static isFlush(): boolean {
    const now = Invoke.userData.getServerTime();
    const last = midasPrefabHelper.getLast();
    const today = midasPrefabHelper.getResets();
    // Before the first one of a day, the last one of the day before still counts.
    return [...today.map((time) => time - DAY), ...today].some((time) => time > last && time <= now);
  }

  /** Counts the red dot again at each reset. */
  static setTime(): void {
    midasPrefabHelper.stopTimer();
    const wait = midasPrefabHelper.getFlushTime() - Invoke.userData.getServerTime();
    const timer = setTimeout(() => {
      midasPrefabHelper.changeRed();
      midasPrefabHelper.setTime();
    }, wait);
    midasPrefabHelper.stopTimer = () => clearTimeout(timer);
  }

  static changeRed(): void {
    ReminderProxy.changeValue(Red.FREEMIDAS);
    Invoke.Event.emit(EventKeyEnum.MIDASFLUSH);
  }

  static openExchange(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(EXCHANGE)) return;
    askToOpen((isWanted) =>
      midasPrefabHelper.flush(() => isWanted() && openWanted('mainScene/prefabs/midasPrefab/midasPrefab', 'Canvas')),
    );
  }
}

ReminderProxy.registerCommand(Red.FREEMIDAS, () => {
  if (!UnlockManager.getInstance().isUnlockByCfgId(EXCHANGE)) return 0;
  if (midasPrefabHelper.isFlush()) return 1;
  return (midasPrefabHelper.midasData?.freeNum ?? 0) < 0 ? 0 : midasPrefabHelper.getFreeDataRed();
});
Invoke.Event.on(EventKeyEnum.change_userData, (delta) => {
  if ('midasData' in delta) midasPrefabHelper.changeRed();
});
afterLogin(13, () => {
  midasPrefabHelper.flush();
  midasPrefabHelper.setTime();
});
