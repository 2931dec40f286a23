/*
 * Runs the red envelope screens with the demo behind them: sending and grabbing, sending after the
 * guild is lost, the list of grabbers, and what a new login drops. Taps drive the screens, and
 * results are read from their nodes and from redGiftHelper. The tests share one login, so each
 * starts from what the earlier ones leave behind.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { redGiftHelper } from './redGiftHelper';
import { redGiftPrefab } from './redGiftPrefab';
import { redGiftSendDetailPrefab } from './redGiftSendDetailPrefab';

const at = (name: string): string => `mainScene/prefabs/ActivityPrefab/redGift/${name}`;
const [PANEL, GRAB, DETAIL, REWARDS] = [
  at('redGiftPrefab'),
  at('redGiftPreviewPrefab'),
  at('redGiftSendDetailPrefab'),
  'public/prefabs/getItems',
] as const;

const demo = await useDemo();
beforeAll(() => login());

const activityId = (): number => ActivityHelper.getActivityInfoByType(ActivityType.redGift)!.activityId;
/**
 * Keeps just the digits of a label, so that a check does not depend on the words around them: "1
 * left" gives "1".
 */
const words = (text: string | undefined): string => (text ?? '').replace(/\D/g, '');

test('who has paid for two envelopes sends two, and then grabs those of others', async () => {
  await stage(PANEL, GRAB, REWARDS);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(redGiftPrefab)!.setActivityId(activityId()));
  run(0.5);
  const send = panel.findDescendant('_btnSend')!;
  expect([redGiftHelper.getAllowance(activityId()), redGiftHelper.getRed(activityId())]).toEqual([2, 1]);
  // Each envelope sent takes one from the allowance of 2 and opens the preview. The first preview
  // is destroyed; the second stays open for the grabbing below.
  for (const left of [1, 0]) {
    tap(send);
    const grab = await opened(GRAB);
    expect(redGiftHelper.getAllowance(activityId())).toBe(left);
    if (left) grab.destroy();
    run(0.1);
  }
  expect(redGiftHelper.getRed(activityId())).toBe(0);

  const grab = await opened(GRAB);
  const list = grab.findDescendant('_scrollview')!.$ScrollViewE;
  const waiting = list.getScrollviewDatas().length;
  // With only two waiting, two grabs would empty the list anyway. With more, an empty list shows
  // that the limit was reached.
  expect(waiting).toBeGreaterThan(2);
  // 8 grabbed before and the two below reach the receive_limit, and then getGrabbable gives an
  // empty list however many envelopes still wait.
  const activityData = { [`${ActivityType.redGift}-${activityId()}`]: { receiveNum: 8 } };
  demo.player('tester', 1).changeUser({ activityData });
  // The second one is the last that the player may grab.
  for (const left of [waiting - 1, 0]) {
    tap(list.getNodeItemByIndex(0)!.getChildByName('_btnGrab')!);
    (await opened(REWARDS)).destroy();
    expect(list.getScrollviewDatas()).toHaveLength(left);
  }
  expect(grab.findDescendant('_img_noBag')!.$i18nLabel.string).toBe('redGift_enough');
  grab.destroy();
  run(0.1);
  tap(send);
  // The allowance is 0 by now, so the tap ends at the panel's first check.
  expect(toast).toHaveBeenLastCalledWith('9_hunt_98');
});

test('whoever has lost his guild sends it no envelope', async () => {
  await stage(PANEL);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  // An allowance of 1 gets the tap past the first check, so that the guild check behind it is the
  // one that answers.
  vi.spyOn(redGiftHelper, 'getAllowance').mockReturnValue(1);
  const sent = vi.spyOn(ActivityHelper, 'ActivityHelper_sendMsg').mockReturnValue();
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(redGiftPrefab)!.setActivityId(activityId()));
  run(0.5);
  tap(panel.findDescendant('_btnAllGuild')!);
  // The guild has to go after it was chosen. Without one from the start the choice would be
  // refused, the audience would stay at all, and the envelope would be sent.
  Invoke.userData.getUserInfo().guildId = 0;
  tap(panel.findDescendant('_btnSend')!);
  expect([toast.mock.lastCall, sent.mock.calls]).toEqual([['1_chat_100007'], []]);
  vi.restoreAllMocks();
});

test('an envelope tells who got some of it, by name', async () => {
  await stage(DETAIL);
  const envelope = redGiftHelper.getEnvelopes(activityId()).find(({ key }) => key === '1')!;
  const detail = await open(DETAIL, 'Canvas', (node) =>
    node.getComponent(redGiftSendDetailPrefab)!.setData({ envelope, activityId: activityId() }),
  );
  const list = detail.findDescendant('_scrollview')!.$ScrollViewE;
  // The rows come with the answer to a request for names, so the list is empty at first; false
  // makes waitUntil try again.
  const rows = await vi.waitUntil(() => {
    const found = list.getScrollviewDatas<{ nickname: string; num: number }>();
    return found.length > 0 && found;
  });
  // All four amounts are 88, so sorting by amount leaves the grabs in the order of recordMap.
  expect(rows.map(({ nickname, num }) => `${nickname} ${num}`)).toEqual([
    'Kestrel 88',
    '北辰 88',
    'Vega 88',
    '远日点 88',
  ]);
  // Four have grabbed and one grab is left, which fits an award_limit of 5.
  expect(words(detail.findDescendant('_labLeftNum')!.$Label.string)).toBe('1');
});

test('what the server has cleared away is gone after the next login', async () => {
  // `kept` is the demo's record of the player, while `known` lists the keys that the helper holds.
  // Keys are deleted from the first, and the login has to carry that over to the second.
  const kept = demo.player('tester', 1).data.activity565Data[activityId()].redEnvolopeMap;
  const known = (): string[] => Object.keys(redGiftHelper.getActivity565Data()[activityId()].redEnvolopeMap);
  const [first, ...others] = known();
  // With a single envelope nothing would be deleted, and the last check would pass without proving
  // anything.
  expect(others).not.toEqual([]);
  for (const key of others) delete kept[key];
  await login();
  expect(known()).toEqual([first]);
});
