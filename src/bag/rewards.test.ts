import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { engine, type Node, tap, touchInput } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { login, push, showNotices } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Confirm } from '@/ui/overlays/Confirm';
import { PopupManager, type PopupReport, PopupType } from '@/ui/screens/PopupManager';
import { getItems } from './getItems';
import { rewardReview } from './rewardReview';
import { tipsPrefab } from './tipsPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const REWARDS = 'public/prefabs/getItems';
const REVIEW = 'public/prefabs/rewardReview';
const ITEM = 'public/prefabs/itemInfo/itemInfoOtherPrefab';

showNotices();
beforeAll(() => login());
beforeEach(async () => void (await stage(REWARDS, REVIEW, ITEM)));

const counts = (screen: Node) =>
  screen
    .findDescendant('_items')!
    .$ScrollViewE.getScrollviewDatas<{ num: number }>()
    .map(({ num }) => num);
const tenAndFive = [
  { id: 2, num: 10 },
  { id: 3, num: 1 },
  { id: 2, num: 5 },
];

function queuePopup() {
  const popup = vi.fn((report: PopupReport) => report(null));
  PopupManager.getInstance().addPopupList(PopupType.firstPay, popup);
  return popup;
}

test('equal rewards are joined unless they were drawn one by one', async () => {
  getItems.show({ getItemList: tenAndFive });
  const joined = await opened(REWARDS);
  expect(counts(joined)).toEqual([15, 1]);
  joined.destroy();
  getItems.show({ getItemList: tenAndFive, isNoMerge: true });
  expect(counts(await opened(REWARDS))).toEqual([10, 1, 5]);
});

test('what follows the rewards runs once, after a tap, after their time, or at once without any', async () => {
  const cbClick = vi.fn();
  getItems.show({ getItemList: [], cbClick });
  expect(cbClick).toHaveBeenCalledTimes(1);

  getItems.show({ getItemList: tenAndFive, cbClick });
  const screen = await opened(REWARDS);
  tap(screen.findDescendant('_title')!);
  expect([cbClick.mock.calls.length, screen.isValid]).toEqual([2, false]);

  getItems.show({ getItemList: tenAndFive, showTime: 1, cbClick });
  await opened(REWARDS);
  run(0.5);
  expect(cbClick).toHaveBeenCalledTimes(2);
  run(0.5);
  expect(cbClick).toHaveBeenCalledTimes(3);
});

test('quick taps leave the rewards that they have brought until these have been seen, and no longer', async () => {
  getItems.show({ getItemList: tenAndFive });
  const screen = await vi.waitUntil(() => Invoke.Loader.findPrefabNode(REWARDS));
  const isOpenAfter = (seconds: number): boolean => {
    run(seconds);
    touchInput.press(1, screen.worldPosition);
    touchInput.release(1, screen.worldPosition);
    return screen.isValid;
  };
  expect([0.05, 0.05, 0.1].map(isOpenAfter)).toEqual([true, true, false]);
});

test('rewards out of the blue show, also while others do, and pop-ups wait for both', async () => {
  getItems.show({ getItemList: tenAndFive });
  const first = await opened(REWARDS);
  await push(player, 'on_back_items', { dropArr: [{ id: 3, num: 7 }] });
  await vi.waitFor(() => expect(first.parent!.children.filter(({ name }) => name === 'getItems')).toHaveLength(2));
  const second = first.parent!.children.at(-1)!;
  const popup = queuePopup();
  for (const screen of [second, first]) {
    PopupManager.getInstance().checkPopup();
    expect(popup).not.toHaveBeenCalled();
    screen.destroy();
  }
  PopupManager.getInstance().checkPopup();
  expect(popup).toHaveBeenCalledOnce();
});

test.each<[string, string, () => void]>([
  ['rewards', REWARDS, () => getItems.show({ getItemList: tenAndFive })],
  ['a question', 'public/prefabs/Confirm', () => Confirm.show({ strTip: '?' })],
  ['one in the main scene', 'mainScene/prefabs/commonPrefab/tipsPrefab', () => tipsPrefab.show({ strTip: '?' })],
  ['a notice', 'mainScene/prefabs/assemblingPrefab/asToastPrefab', () => asToastPrefab.show('?')],
])('%s keeps pop-ups away until the player has left it beneath another page', async (_, path, show) => {
  show();
  await opened(path);
  const popup = queuePopup();
  PopupManager.getInstance().checkPopup();
  expect(popup).not.toHaveBeenCalled();
  await open(REVIEW, 'TopFullScreen');
  PopupManager.getInstance().checkPopup();
  expect(popup).toHaveBeenCalledOnce();
});

test('rewards out of the blue wait to be seen, though their page closes, and another covers them and is left', async () => {
  const page = await open(REVIEW, 'TopFullScreen');
  await push(player, 'on_back_items', { dropArr: [{ id: 3, num: 7 }] });
  const rewards = await opened(REWARDS);
  Invoke.Loader.closeWithDialogs(page);
  await open(REVIEW, 'TopFullScreen');
  Invoke.Loader.nodeTopDestroyExcept([]);
  run(0.3);
  expect([rewards.isValid, rewards.opacity]).toEqual([true, 255]);
  tap(rewards.findDescendant('_title')!);
  expect(rewards.isValid).toBe(false);
});

test('a review asks with one button or two, and a tap beside it answers nothing', async () => {
  const [cbClickL, cbClickR] = [vi.fn(), vi.fn()];
  rewardReview.show({ rewards: tenAndFive, bOneBtn: true, cbClickL, cbClickR });
  const review = await opened(REVIEW);
  const { _btnL, _btnR } = review.getComponent(rewardReview)!.$ui;
  expect([_btnL.active, _btnR.x]).toEqual([false, 0]);
  tap(_btnR);
  expect([cbClickL.mock.calls.length, cbClickR.mock.calls.length, review.isValid]).toEqual([0, 1, false]);

  rewardReview.show({ rewards: tenAndFive, cbClickL, cbClickR });
  const other = await opened(REVIEW);
  const mask = other.findDescendant('_mask')!;
  // Its middle is covered by the dialog.
  mask.x = mask.width;
  tap(mask);
  expect(other.isValid).toBe(false);
  expect([cbClickL.mock.calls.length, cbClickR.mock.calls.length]).toEqual([0, 1]);
});

test('what a modal dialog shows is explained above it', async () => {
  rewardReview.show({ rewards: tenAndFive, isModal: true });
  const layer = engine.scene.findDescendant('_nodeModal')!;
  const review = await vi.waitUntil(() => layer.getChildByName('rewardReview'));
  run(0.3);
  tap(review.findDescendant('_items')!.$ScrollViewE.getNodeItemByIndex(0)!);
  await vi.waitUntil(() => layer.getChildByName('itemInfoOtherPrefab'));
});
