import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { poolState } from '@/economy/draws/activity/activityPool';
import type { Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/economy/draws/drawTypes';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.BUILD_TIMES_REWARD]: [pool: { id: number; activityId: number }];
  }
}

/** An activity, and its pool of which numbers of draws are rewarded. */
export interface TimesRecord {
  activityId: number;
  summonId: number;
}

/** A number of draws that is rewarded. */
export interface TimesRewardEntry {
  activityId: number;
  summonId: number;
  times: number;
  curTimes: number;
  isGet: boolean;
  bEnableGet: boolean;
  reward: readonly ItemAmount[];
}

/** All steps of a pool, from the fewest draws to the most. */
export function timesRewards({ activityId, summonId }: TimesRecord): TimesRewardEntry[] {
  const { totalCount: curTimes = 0, exchangeMap = {} } = poolState(activityId);
  return Invoke.Config.getRowInfos('summonReward', 'id', summonId)
    .toSorted((a, b) => a.needed_times - b.needed_times)
    .map(({ needed_times: times, reward }) => {
      const isGet = Boolean(exchangeMap[times]);
      return { activityId, summonId, times, curTimes, isGet, bEnableGet: curTimes >= times && !isGet, reward };
    });
}

/** How much of a bar below the cells is full: it reaches the middle of the last cell that was reached, and beyond. */
export function timesProgress(steps: readonly number[], curTimes: number, space: number): number {
  const reached = steps.filter((times) => times <= curTimes).length;
  const middle = (cells: number) => Math.max(0, cells * space - space / 2);
  const whole = middle(steps.length);
  if (!whole) return 0;
  const from = steps[reached - 1] ?? 0;
  const span = (steps[reached] ?? 0) - from;
  const beyond = span > 0 ? ((middle(reached + 1) - middle(reached)) * (curTimes - from)) / span : 0;
  return (middle(reached) + beyond) / whole;
}

/** The same on a bar that begins where the row of rewards does, and ends under the middle of the last one. */
export function showWay(bar: Node, { $ScrollViewE }: Node, steps: readonly number[], reached: number): void {
  const { itemSpace } = $ScrollViewE;
  bar.width = Math.max(0, steps.length - 0.5) * itemSpace;
  bar.$ProgressBar.progress = timesProgress(steps, reached, itemSpace);
}

/** Claims what has been reached; the server knows which steps these are. */
export function receiveDrawReward({ summonId: id, activityId }: TimesRewardEntry): void {
  const args = { id, activityId };
  connectorHelper.request<{ rewards?: ItemAmount[] }>(
    'game.activityHandler.receiveDrawReward',
    args,
    ({ code, result }) => {
      if (code !== 200) return;
      getItems.show({ getItemList: result?.rewards });
      for (const red of [Red.buildLimit10, Red.buildLimitCount]) ReminderProxy.changeValue(red);
      Invoke.Event.emit(EventKeyEnum.BUILD_TIMES_REWARD, args);
    },
  );
}

export const isSamePool = (a: { id: number; activityId: number }, b: TimesRecord | null | undefined): boolean =>
  Number(a.id) === Number(b?.summonId) && Number(a.activityId) === Number(b?.activityId);
