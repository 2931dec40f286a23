import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { gameInfo } from './gameInfo';
import { gamePreview } from './gamePreview';
import { gamePreviewHelper } from './gamePreviewHelper';
import { gamePreviewItem } from './gamePreviewItem';

await useDemo();
const PREVIEW = 'mainScene/prefabs/gamePreview/gamePreview';
const INFO = 'mainScene/prefabs/gamePreview/gameInfo';

beforeAll(async () => {
  await login();
  await vi.waitFor(() => expect(Invoke.taskData.getTaskByTaskId(8101)).toBeDefined());
  await stage(PREVIEW, INFO);
});

test('a waiting reward comes first, a taken one last, and the reward is given', async () => {
  const given = vi.spyOn(getItems, 'show').mockReturnValue();
  const ids = () => gamePreviewHelper.getList(1).map(({ id }) => id);
  expect(ids()).toEqual([2, 3, 1]);
  expect([undefined, 1, 2].map((type) => gamePreviewHelper.getRewardCount(type))).toEqual([2, 2, 0]);

  const { $ui } = (await open(PREVIEW)).getComponent(gamePreview)!;
  const list = $ui._scrollview.$ScrollViewE;
  const row = (index: number) => list.getNodeItemByIndex(index)!.getComponent(gamePreviewItem)!;
  tap(row(0).$ui._btnOpen);
  run(0.1);
  expect([row(0).node.height, row(1).node.height]).toEqual([172 + 2 * 90, 172]);
  expect(row(0).$ui._tasks.children.filter((task) => task.active)).toHaveLength(2);

  tap(row(0).$ui._btnReceive);
  await vi.waitFor(() => expect(given).toHaveBeenCalled());
  expect(given.mock.calls[0][0].getItemList).toContainEqual({ id: 1102, num: 2 });
  expect(ids()).toEqual([3, 1, 2]);
});

test('the handbook measures each text once and shows the chosen subject', async () => {
  const { $ui } = (await open(INFO)).getComponent(gameInfo)!;
  const texts = $ui._texts.$ScrollViewE;
  run(0.2);
  const [first, second] = texts.getScrollviewDatas<{ name: string; height: number; resetH: boolean }>();
  expect(first).toMatchObject({ name: 'preview_tips_1_0', height: 184, resetH: true });
  expect(second.resetH).toBe(true);
  expect(texts.getNodeItemByIndex(1)!.height).toBe(second.height);
  const refreshed = vi.spyOn(texts, 'refreshScrollview');
  const subject = (index: number) => $ui._subjects.$ScrollViewE.getNodeItemByIndex(index)!;
  tap(subject(0));
  expect(refreshed).not.toHaveBeenCalled();
  tap(subject(2));
  run(0.1);
  expect(texts.getScrollviewDatas()).toEqual([expect.objectContaining({ name: 'preview_tips_3_0' })]);
});
