import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { MINUTE } from '@/core/TimeTool';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import '../core/mainLineData';

declare module '@/core/tables' {
  interface Tables {
    online_reward: OnlineReward;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** All the time that the player was online, in milliseconds; moves when the server says so. */
    totalOnlineTime: number;
  }
}

export interface OnlineReward {
  id: number;
  /** Seconds online. */
  time: number;
  reward: readonly ItemAmount[];
}

export enum OnlineState {
  claimable,
  waiting,
  claimed,
}

/** Rewards for time that was spent online. */
export class onlineRewardHelper {
  static get_online_time(): number {
    return Invoke.userData.getUserInfo().totalOnlineTime ?? 0;
  }

  static getList(): OnlineReward[] {
    const rows: OnlineReward[] = [];
    Invoke.Config.forEachTable('online_reward', (row) => {
      rows.push(row.getInfo());
    });
    return rows;
  }

  /** What a button to the rewards shows; null when all are claimed. */
  static getButtonShowReward(): ItemAmount | null {
    return unclaimed()[0]?.reward[0] ?? null;
  }

  static isGetAll = (): boolean => unclaimed().length === 0;

  static isCanGetReward(): boolean {
    const online = onlineRewardHelper.get_online_time();
    return unclaimed().some(({ time }) => time * 1000 < online);
  }

  /** The time to the next reward, and how long it takes as a whole; in milliseconds. */
  static getRewardTime(): [remaining: number, span: number] {
    const online = onlineRewardHelper.get_online_time();
    let span = 0;
    for (const { time } of unclaimed()) {
      const due = time * 1000;
      span = Math.max(span, due);
      if (due > online) return [due - online, span];
    }
    return [0, span];
  }

  /** In seconds. */
  static get_max_time(): number {
    return Math.max(0, ...onlineRewardHelper.getList().map(({ time }) => time));
  }

  static getRewardState(id: number, minutes = 0): OnlineState {
    if (isClaimed(id)) return OnlineState.claimed;
    const time = Invoke.Config.getRowAttr('online_reward', 'id', id, 'time') ?? 0;
    const online = minutes || Math.floor(onlineRewardHelper.get_online_time() / MINUTE);
    return online >= Math.floor(time / 60) ? OnlineState.claimable : OnlineState.waiting;
  }

  static receiveOnlineReward(callback: (reply: RouteResponse<{ rewards?: ItemAmount[] }>) => void): void {
    Invoke.Net.request<{ rewards?: ItemAmount[] }>('game.threadHandler.receiveOnlineReward', {}, (reply) => {
      if (reply.code === 200) callback(reply);
    });
  }
}

ReminderProxy.registerCommand(Red.onlineReward, () => Number(onlineRewardHelper.isCanGetReward()));
recountWith('totalOnlineTime', Red.onlineReward);
EventManager.Event.on(EventKeyEnum.notify_updateThreadProgress, () => ReminderProxy.changeValue(Red.onlineReward));

const isClaimed = (id: number): boolean => id in (Invoke.mainLineData.getMainLineInfo().onlineRewardMap ?? {});
const unclaimed = (): OnlineReward[] => onlineRewardHelper.getList().filter(({ id }) => !isClaimed(id));
