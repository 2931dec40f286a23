import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { assets, Node, type Prefab, providePrefabs } from '@/engine';
import { PopupManager, type PopupReport, PopupType } from './PopupManager';

const popups = PopupManager.getInstance();
const shown: string[] = [];
let top: Node;
let isBusy = false;
popups.holdWhile(() => isBusy);

const queue = (type: PopupType, name = PopupType[type]) =>
  popups.addPopupList(type, (report) => {
    shown.push(name);
    top = new Node(name);
    report(top);
  });
const pass = (ms: number) => vi.advanceTimersByTime(ms);

beforeEach(() => {
  vi.useFakeTimers();
  shown.length = 0;
});
afterEach(() => vi.useRealTimers());

it('shows one at a time, the most important first, equals in their order', () => {
  queue(PopupType.openServerSign);
  queue(PopupType.duelTips, 'duel 1');
  queue(PopupType.duelTips, 'duel 2');
  queue(PopupType.unlockPopup);
  pass(1000);
  expect(shown).toEqual(['unlockPopup']);
  for (let i = 0; i < 3; i++) {
    top.destroy();
    pass(100);
  }
  expect(shown).toEqual(['unlockPopup', 'duel 1', 'duel 2', 'openServerSign']);
  top.destroy();
  pass(100);
  expect(vi.getTimerCount()).toBe(0);
});

it('waits until the player is free', () => {
  isBusy = true;
  queue(PopupType.firstPay);
  pass(5000);
  expect(shown).toEqual([]);
  isBusy = false;
  pass(100);
  expect(shown).toEqual(['firstPay']);
  top.destroy();

  const game = new Node('game');
  popups.holdWhileOpen(game);
  queue(PopupType.battleEnd);
  pass(5000);
  expect(shown).toEqual(['firstPay']);
  game.destroy();
  pass(100);
  expect(shown).toEqual(['firstPay', 'battleEnd']);
  top.destroy();
});

it('leaves the player free while a screen that comes by itself is fetched', async () => {
  let arrive = (_module: { default: object }): void => {};
  providePrefabs({ '/assets/offer.tsx': () => new Promise((done) => (arrive = done)) });
  const opened = vi.spyOn(LoaderManager.getInstance(), 'loadPrefab').mockReturnValue();
  popups.addScreen(PopupType.firstPay, 'offer');
  await vi.advanceTimersByTimeAsync(5000);
  expect(opened).not.toHaveBeenCalled();
  isBusy = true;
  arrive({ default: {} });
  await vi.advanceTimersByTimeAsync(1000);
  expect(opened).not.toHaveBeenCalled();
  isBusy = false;
  pass(100);
  expect(opened).toHaveBeenCalledWith('offer', 'Canvas', expect.anything(), expect.anything());
  opened.mock.lastCall![3]!();
  opened.mockRestore();
});

it.each<[string, (report: PopupReport) => void, number]>([
  ['has nothing to show after all', (report) => report(null), 100],
  ['never reports', () => {}, 30_100],
])('goes on after one that %s', (_, open, wait) => {
  popups.addPopupList(PopupType.unlockPopup, open);
  queue(PopupType.funPopUp);
  pass(100);
  expect(shown).toEqual([]);
  pass(wait);
  expect(shown).toEqual(['funPopUp']);
  top.destroy();
});

it('greets players in the city, while other pop-ups reach them everywhere', () => {
  const loader = LoaderManager.getInstance();
  const opened = vi.spyOn(loader, 'loadPrefab').mockReturnValue();
  const screens = vi.spyOn(loader, 'getScreens').mockReturnValue([new Node('page')]);
  vi.spyOn(assets, 'peek').mockReturnValue({} as Prefab);
  popups.addScreen(PopupType.funPopUp, 'greeting', { inCity: true });
  popups.addScreen(PopupType.specialGiftPopup, 'offer');
  pass(5000);
  expect(opened.mock.calls.map(([path]) => path)).toEqual(['offer']);
  opened.mock.lastCall![3]!();
  screens.mockReturnValue([]);
  pass(100);
  expect(opened.mock.calls.map(([path]) => path)).toEqual(['offer', 'greeting']);
  opened.mock.lastCall![3]!();
  vi.restoreAllMocks();
});
