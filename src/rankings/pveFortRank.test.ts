import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { PrefabParent } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import '@/modes/challenge/jigsaw/puzzleHelper';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveFARankPrefab } from './pveFARankPrefab';
import { pveFortRank } from './pveFortRank';
import type { RankEntry } from './rankList';
import { rankSingleReward } from './rankSingleReward';

const RANKING = 'mainScene/prefabs/rankPrefab/pveFortRank/pveFortRank';
const BANDS = 'mainScene/prefabs/pveFortressAssault/pveFARankPrefab';
const STARS = 5;

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

async function openRanking(type: number): Promise<pveFortRank> {
  await stage(RANKING);
  return addRanking(type);
}

async function addRanking(type: number, page: PrefabParent = 'Canvas'): Promise<pveFortRank> {
  const node = await open(RANKING, page, (ranking) => ranking.$pveFortRank.setData(type));
  const view = node.getComponent(pveFortRank)!;
  await vi.waitFor(() => expect(shown(view)).not.toHaveLength(0));
  run(0.1);
  return view;
}

const shown = (view: pveFortRank) => view.$ui._list.$ScrollViewE.getScrollviewDatas<RankEntry>();
const rowOf = (view: pveFortRank, place: number): Node => view.$ui._list.$ScrollViewE.getNodeItemByIndex(place)!;
const textOf = (view: pveFortRank, name: string): string => view.$ui[name].$Label.string;

test('players are liked until the likes of the day are used up', async () => {
  const view = await openRanking(STARS);
  const before = shown(view)[1].click!;
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const usedUp = vi.fn();
  Invoke.Event.on(EventKeyEnum.UPDATERANKZAN, usedUp, view);
  const like = () => tap(rowOf(view, 1).findDescendant('_btnZan')!);
  for (let given = 1; given <= 5; given++) {
    like();
    await vi.waitFor(() => expect(textOf(view, '_nuumLimit')).toBe(`${given}/5`));
    run(0.5);
  }
  expect([shown(view)[1].click, usedUp.mock.calls]).toEqual([before + 5, [[STARS]]]);
  like();
  expect(toast).toHaveBeenLastCalledWith('4_MA28');
});

test('places of honour wait for somebody only once the ranking is known', async () => {
  await stage(RANKING);
  const request = vi.spyOn(Invoke.Net, 'request').mockImplementation(() => {});
  const view = (await open(RANKING, 'Canvas', (ranking) => ranking.$pveFortRank.setData(STARS))).getComponent(
    pveFortRank,
  )!;
  const waits = () => view.$ui._place1.findDescendant('_rankNull')!.active;
  const before = waits();
  expect(view.$ui._likes.active).toBe(false);
  const answer = request.mock.calls.find(([route]) => route === 'game.rankHandler.getRankList')![2]!;
  answer({ code: 200, result: { rank: 0, rankList: [] } });
  expect([before, waits()]).toEqual([false, true]);
  view.setData(4);
  expect(waits()).toBe(false);
});

test('where nobody can be liked, no likes are left either', async () => {
  const ofArena = 34;
  const view = await openRanking(ofArena);
  expect(view.$ui._likes.active).toBe(false);
});

test('of two rankings the one that was asked for last is shown', async () => {
  const view = await openRanking(STARS);
  const { type, result } = { type: 700, result: shown(view) };
  view.setData(4);
  view.setData(type);
  await vi.waitFor(() => expect(shown(view)).not.toBe(result));
  // Nobody has as little combat.
  await vi.waitFor(() => expect(shown(view)[0].integral).toBeLessThan(1_000));
  expect(view.$ui._likes.active).toBe(false);
});

test('who likes himself in one ranking still sees his place in the others', async () => {
  const [stars, combat] = [await openRanking(STARS), await addRanking(4, engine.scene)];
  const own = (view: pveFortRank) => ['_labMyRank', '_labMyScore', '_labMyLikes'].map((name) => textOf(view, name));
  const [before, score] = [own(combat), textOf(stars, '_labMyScore')];
  const { userId } = Invoke.userData.getUserInfo();
  const entry = shown(stars).find((one) => one.userId === userId)!;
  entry.click = 99;
  Invoke.Event.emit(EventKeyEnum.PVEFORTRANK, entry);
  expect([own(combat), own(stars).slice(1)]).toEqual([before, [score, '99']]);
});

test('a ranking of guilds shows the place of the player’s own', async () => {
  const view = await openRanking(612);
  expect([textOf(view, '_labMyRank'), textOf(view, '_labName')]).toEqual(['1', Invoke.guildData.getData()?.name]);
  expect([view.$ui._headPrefab.active, view.$ui._guildBanner.active]).toEqual([false, true]);
});

test('the last band of a ranking has no end', async () => {
  const path = 'mainScene/prefabs/rankSinglePrefab/rankSingleReward';
  await stage(path);
  const popup = await open(path, 'Canvas', (node) =>
    node.getComponent(rankSingleReward)!.setData([
      { min_rank: 4, max_rank: 100, reward: [] },
      { min_rank: 101, max_rank: 0, reward: [] },
    ]),
  );
  run(0.1);
  const { $ScrollViewE: list } = popup.getComponent(rankSingleReward)!.$ui._bands;
  const places = [0, 1].map((band) => list.getNodeItemByIndex(band)!.findDescendant('_labRank')!.$Label.string);
  expect(places).toEqual(['4-100', '101 +']);
});

test('rewards of another ranking take the place of those shown, those of none leave them', async () => {
  await stage(BANDS);
  const popup = (await open(BANDS)).getComponent(pveFARankPrefab)!;
  const places = (type: string) => {
    popup.setData(type);
    return popup.$ui._bands.$ScrollViewE.getScrollviewDatas<{ max_rank: number }>().map((band) => band.max_rank);
  };
  expect(places('nothing')).toEqual([]);
  expect(places('trade').slice(0, 2)).toEqual([1, 10]);
  expect(places('pveTreasureHall').slice(0, 2)).toEqual([1, 10]);
  expect(places('puzzle_532')).toEqual([1, 3, 10, 100]);
});
