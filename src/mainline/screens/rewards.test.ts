import { beforeEach, expect, it, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/net/netHelper';
import { firstPayHelper } from '@/economy/gifts/firstPay/firstPayHelper';
import { UnlockManager } from '@/player/UnlockManager';
import { stageRow } from '@/testing/mainLine';
import { useTables } from '@/testing/tables';
import { hangupHelper } from '../city/hangupHelper';
import type { ThreadData } from '../core/mainLineData';
import { nextChapterHelper } from '../core/nextChapterHelper';
import { chapterRewardHelper, RewardType } from './chapterRewardHelper';
import { offerFirstPay } from './firstPayOffer';
import { OnlineState, onlineRewardHelper } from './onlineRewardHelper';

const NOW = Date.UTC(2026, 0, 10, 4);
const HOUR = 3_600_000;
const GOLD = [{ id: 2, num: 100 }];

beforeEach(() => {
  vi.useFakeTimers({ now: NOW, toFake: ['Date'] });
  useTables({
    principal_chapter: [1, 2, 3, 4].map((lev) => stageRow(1, lev)).concat(stageRow(2, 1), stageRow(2, 2)),
    principal_chapter_reward: [
      { id: 10102, type: RewardType.heroWay, reward: GOLD },
      { id: 10103, type: RewardType.common, reward: GOLD },
      { id: 10101, type: RewardType.common, reward: GOLD },
      { id: 10201, type: RewardType.common, reward: GOLD },
    ],
    online_reward: [
      { id: 1, time: 30, reward: GOLD },
      { id: 2, time: 90, reward: GOLD },
      { id: 3, time: 600, reward: GOLD },
    ],
    space_station_config: [
      { name: 'hook_max_time', value: [4 * 3600] },
      { name: 'hook_reward_time', value: [600] },
      { name: 'speed_up_max_free', value: [1] },
    ],
    hangup_lev: [],
    system_open: [{ id: 94, condition: '' }],
  });
});

function be(threadData: ThreadData, more: object = {}): void {
  Invoke.userData.clearUserInfo();
  Invoke.userData.setUserInfo({ userId: 1, threadData, ...more });
}

it.each([
  ['before its stage', 10101, {}, { canGet: false, shortLev: 2 }],
  ['on its stage', 10102, {}, { canGet: false, shortLev: 1 }],
  ['behind its stage', 10103, {}, { canGet: true, shortLev: 0 }],
  ['with all claimed', 10202, { 10102: 1, 10103: 1, 10101: 1, 10201: 1 }, null],
])('the next reward for stages %s', (_case, threadId, chapterRewardMap, expected) => {
  be({ threadId, chapterRewardMap });
  const info = chapterRewardHelper.getShowInfo();
  if (expected) expect(info).toMatchObject(expected);
  else expect(info).toBeNull();
  expect(chapterRewardHelper.getChapterRewardRed()).toBe(expected?.canGet ? 1 : 0);
});

test('rewards that wait come first, claimed ones last', () => {
  be({ threadId: 10104, chapterRewardMap: { 10101: 1 } });
  expect(chapterRewardHelper.getRewardList(RewardType.common).map(({ info }) => info.id)).toEqual([
    10103, 10201, 10101,
  ]);
});

it.each([
  [70, {}, [20, 90], true],
  [10, {}, [20, 30], false],
  [700, { 1: 1 }, [0, 600], true],
  [700, { 1: 1, 2: 1, 3: 1 }, [0, 0], false],
])('after %i seconds online', (seconds, onlineRewardMap, [remaining, span], canClaim) => {
  be({ onlineRewardMap }, { totalOnlineTime: seconds * 1000 });
  expect(onlineRewardHelper.getRewardTime()).toEqual([remaining * 1000, span * 1000]);
  expect(onlineRewardHelper.isCanGetReward()).toBe(canClaim);
});

test('a time counts as reached with its minute', () => {
  be({ onlineRewardMap: { 1: 1 } }, { totalOnlineTime: 61_000 });
  const { claimed, claimable, waiting } = OnlineState;
  expect([1, 2, 3].map((id) => onlineRewardHelper.getRewardState(id))).toEqual([claimed, claimable, waiting]);
});

it.each([
  ['on the first stage of a new chapter', 10201, undefined, true],
  ['once it was taken', 10201, 2, false],
  ['on the second stage', 10202, undefined, false],
  ['in the first chapter', 10101, undefined, false],
])('the way to another chapter %s', (_case, threadId, mainLineSwitchChapter, expected) => {
  be({ threadId }, { clientData: { mainLineSwitchChapter } });
  expect(nextChapterHelper.isNeedSwitchChapter()).toBe(expected);
});

/** The server then tells this of the space station. */
function produce(workShipMap: object): void {
  const request = vi.spyOn(Invoke.Net, 'request');
  request.mockImplementation((_route, _data, callback) => callback?.({ code: 200, result: { workShipMap } } as never));
  hangupHelper.getList();
  request.mockRestore();
}

it.each([
  ['nothing before the first time', 0, 0, false],
  ['what the clock says', NOW - HOUR, HOUR, true],
  ['no more than fits', NOW - 9 * HOUR, 4 * HOUR, true],
])('the station gathers %s', (_case, receiveTime, elapsed, isWorthOpening) => {
  be({ threadId: 10101 });
  const told = vi.fn();
  Invoke.Event.once(EventKeyEnum.HANGUP_UPDATE, told);
  produce({ receiveTime });
  expect(told).toHaveBeenCalled();
  expect([hangupHelper.getCappedElapsed(), hangupHelper.isWorthOpening()]).toEqual([elapsed, isWorthOpening]);
});

test('privileges give speed-ups for as long as they last, and used ones never count below none', () => {
  useTables({
    space_station_config: [
      { name: 'hook_reward_time', value: [600] },
      { name: 'speed_up_max_free', value: [1] },
    ],
    chargePrivilege2: [{ id: 2, right: [11, 3, 12, 5] }],
  });
  produce({ freeNum: 2 });
  const leftUntil = (effectiveTime: number) => {
    be({}, { privilegeData: { 2: { effectiveTime } } });
    return hangupHelper.getLeaveFreeNum();
  };
  expect([leftUntil(NOW), leftUntil(NOW - 1)]).toEqual([2, 0]);
});

test('the gifts for a first purchase are offered once, on their stage', () => {
  useTables({ principal_chapter: [stageRow(2, 10), stageRow(2, 11)] });
  vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(true);
  const popUp = vi.spyOn(firstPayHelper, 'popUp').mockReturnValue();
  const offersOn = (threadId: number) => {
    be({ threadId });
    offerFirstPay();
    return popUp.mock.calls.length;
  };
  expect([10210, 10211, 10211].map(offersOn)).toEqual([0, 1, 1]);
});
