import { useDemo } from '@demo/testing';
import { orderBy } from 'es-toolkit';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ask } from '@/net/ask';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { HeroRecord } from '../data/HeroRecord';
import type { assemblingPrefab } from './assemblingPrefab';
import { refundOf } from './refund';

const FOLDER = 'mainScene/prefabs/assemblingPrefab/';
const ALTAR = 'mainScene/prefabs/heroAltar/heroAltar';
const [SALVAGE, FRAME] = [1071, 1072];
const PILOT = 'js_9701';

const demo = await useDemo();
const player = demo.player('tester', 1);
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
let centre: Node;

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  await stage(...['assemblingPrefab', 'asDisassemblePrefab', 'asToastPrefab'].map((name) => FOLDER + name));
  centre = await open(`${FOLDER}assemblingPrefab`, 'TopFullScreen');
});

const panel = (): Node => nodeOf(centre, '_panel').children[0];
const touch = (idAlias: string): void =>
  centre.getComponent<assemblingPrefab>('assemblingPrefab')!.tap(Invoke.heroData.getDataByIdAlias(idAlias)!);
const refund = (id: number) =>
  nodeOf(panel(), '_scrollviewLeft')
    .$ScrollViewE.getScrollviewDatas<{ id: number; num: number }>()
    .find((item) => item.id === id)?.num;

test('all common units but the kept ones are chosen at once, and taken apart for what was promised', async () => {
  const [fighting, waiting] = ['h_901', 'h_902'].map((idAlias) => ({ ...player.data.bagData.heroMap.h_12, idAlias }));
  player.changeBag({
    heroMap: { h_9: { lock: 1 }, h_10: { level: 20 }, h_12: { pilotIdAlias: PILOT }, h_901: fighting, h_902: waiting },
    pilotMap: { [PILOT]: { heroIdAlias: 'h_12' } },
  });
  const relief = [{ type: 1, positionLevel: 3, idAliasList: ['h_902'] }, null];
  const atkAndDefMap = { '30-1': [null, { heroIdAliasList: ['h_901'], otherExSkillList: relief }] };
  player.changeUser({ friendHelpData: { heroMap: { h_11: {} } }, commonCountData: { atkAndDefMap } });
  await push(player, 'test', {});
  centre.getComponent<assemblingPrefab>('assemblingPrefab')!.updataUI();
  run(0.3);
  tap(nodeOf(panel(), '_upLevel'));
  run(0.1);
  // Of the six units of few stars one is locked, another one trained, friends have a third, and two are in a war.
  const promised = refund(SALVAGE)!;
  expect(promised).toBe(5);
  tap(nodeOf(panel(), '_upOneLevel'));
  await vi.waitUntil(() => !Invoke.heroData.getDataByIdAlias('h_12'));
  expect(Invoke.heroData.getDataByIdAlias('h_11')).toBeTruthy();
  expect(Invoke.pilotData.getDataByIdAlias(PILOT)!.heroIdAlias).toBe('');
  expect(Invoke.Bag.getPropertyCount(SALVAGE)).toBe(promised);
  await vi.waitUntil(() => refund(SALVAGE) === undefined);
});

test('units that a team needs are marked before they are chosen', () => {
  run(0.1);
  const list = nodeOf(centre, '_scrollview').$ScrollViewE;
  const marked = [...list.getCellMap().entries()].flatMap(([place, cell]) =>
    cell.findDescendant('_img_queue')!.active ? list.getScrollviewDatas<HeroRecord>()[place].idAlias : [],
  );
  expect(marked).toEqual(expect.arrayContaining(['h_901', 'h_902', 'h_1']));
  expect(marked).not.toContain('h_9');
});

test.each([
  ['friends have the unit', 'h_11', '9_friendhelp_22'],
  ['nothing is chosen', '', '4_wish73'],
])('the player is told when %s', (_, idAlias, words) => {
  if (idAlias) touch(idAlias);
  else tap(nodeOf(panel(), '_upOneLevel'));
  expect(toast.mock.calls).toEqual([[words]]);
});

test('a locked unit is asked about, and stays chosen until it gets a star or is locked again', async () => {
  touch('h_9');
  const question = await opened(`${FOLDER}asToastPrefab`);
  tap(nodeOf(question, '_btnR'));
  await vi.waitUntil(() => !Invoke.heroData.getDataByIdAlias('h_9')!.lock);
  const { star } = Invoke.heroData.getDataByIdAlias('h_9')!;
  for (const change of [{ star: star + 1 }, { lock: 1 }] as const) {
    touch('h_9');
    run(0.1);
    expect(refund(SALVAGE)).toBeGreaterThan(0);
    player.changeBag({ heroMap: { h_9: change } });
    await push(player, 'test', {});
    run(0.1);
    expect(refund(SALVAGE)).toBeUndefined();
  }
});

test('a centre beneath the altar and the one in it take apart what is ticked in each', async () => {
  run(0.1);
  touch('h_15');
  const altar = await open(ALTAR, 'TopFullScreen');
  const upper = await vi.waitUntil(() => {
    run(0.05);
    return altar.findDescendant('_upOneLevel') && altar.getComponentInChildren<assemblingPrefab>('assemblingPrefab')!;
  });
  upper.tap(Invoke.heroData.getDataByIdAlias('h_16')!);
  // Both look at their units again.
  await push(player, 'test', {});
  player.gain([{ id: FRAME, num: 1 }]);
  await push(player, 'test', {});
  run(0.1);
  const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  tap(altar.findDescendant('_upOneLevel')!);
  altar.destroy();
  tap(nodeOf(panel(), '_upOneLevel'));
  const sent = request.mock.calls.map(([, data]) => data);
  request.mockRestore();
  expect(sent).toEqual([{ heroIds: ['h_16'] }, { heroIds: ['h_15'] }]);
});

test('a unit goes back to its first star for what its stars have taken', async () => {
  const preview = await open(`${FOLDER}asInitPreviewPrefab`, 'Canvas', (node) =>
    node
      .getComponent<{ init(...unit: unknown[]): void } & Diza>('asInitPreviewPrefab')!
      .init(Invoke.heroData.getDataByIdAlias('h_6'), { _freeTime: 5, type: 1 }),
  );
  tap(nodeOf(preview, '_qure'));
  await vi.waitUntil(() => Invoke.heroData.getDataByIdAlias('h_6')!.star === 4);
  expect(Invoke.Bag.getPropertyCount(FRAME)).toBeGreaterThan(0);
});

test('a strong unit gives back what was promised, with all that its refit, remake and cores have cost', async () => {
  const grown = {
    star: 12,
    reformLev: 7,
    repackMap: { 1: { 1: 3 } },
    exclusiveMap: { 1: { type: 1, exclusiveId: 3 } },
  };
  player.changeBag({ heroMap: { h_3: grown } });
  await push(player, 'test', {});
  const promised = refundOf([Invoke.heroData.getDataByIdAlias('h_3')!]);
  const { rewards } = await new Promise<{ rewards: ItemAmount[] }>((done) =>
    ask('game.assemblyCenterHandler.resolveHero', { heroIds: ['h_3'] }, done),
  );
  expect(orderBy(rewards, ['id'], ['asc'])).toEqual(promised);
  expect(promised.map(({ id }) => id)).toEqual(expect.arrayContaining([SALVAGE, 10_131, 10_133, 10_121]));
});
