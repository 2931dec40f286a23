import { beforeEach, expect, it, vi } from 'vitest';
import { type Node, tap } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { asToastPrefab, type ToastOptions } from './asToastPrefab';

const PREFAB = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';

beforeEach(() => stage(PREFAB));

const ask = (options: ToastOptions, confirmed?: () => void, cancelled?: () => void): Promise<Node> =>
  open(PREFAB, 'Canvas', (node) => node.getComponent(asToastPrefab)!.init('{0}', ['?'], options, confirmed, cancelled));
const press = (dialog: Node, name: string): void => tap(dialog.getComponent(asToastPrefab)!.$ui[name]);

it('asks no more that day when the player wants so, and has agreed', async () => {
  const [confirmed, cancelled] = [vi.fn(), vi.fn()];
  const first = await ask({ saveKey: 'price' }, confirmed, cancelled);
  press(first, '_toggleSilent');
  press(first, '_btnL');
  expect([cancelled.mock.calls.length, asToastPrefab.isSilent('price')]).toEqual([1, false]);
  const second = await ask({ saveKey: 'price' }, confirmed, cancelled);
  press(second, '_toggleSilent');
  press(second, '_btnR');
  expect([confirmed.mock.calls.length, asToastPrefab.isSilent('price')]).toEqual([1, true]);
});

it('counts the time in its text down', async () => {
  vi.useFakeTimers();
  const dialog = await ask({ countdown: 61_000, noCancel: true });
  const { _labTip } = dialog.getComponent(asToastPrefab)!.$ui;
  expect(_labTip.$i18nLabel.params).toEqual(['00:01:01']);
  run(2);
  expect(_labTip.$i18nLabel.params).toEqual(['00:00:59']);
  vi.useRealTimers();
});
