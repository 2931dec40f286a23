import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { pibroHelper } from './pibroHelper';

const FOLDER = 'mainScene/prefabs/pibro/';
const PREFABS = ['pibroSelect', 'pibroInfo', 'pibroUp', 'pibroUpLv', 'pibroUpStrong', 'pibroReset'];
const [PIP, FIREFLY] = ['pb_9801', 'pb_9803'];

await useDemo();
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const robot = (key = PIP) => Invoke.pibroData.getDataByIdAlias(key)!;
const unit = () => Invoke.heroData.getDataByIdAlias('h_1')!;
const show = (name: string, data: object): Promise<Node> =>
  open(FOLDER + name, 'Canvas', (node) =>
    node.getComponent<{ setData(data: object): void } & Diza>(name)!.setData(data),
  );

beforeAll(() => login());
beforeEach(() => stage(...PREFABS.map((name) => FOLDER + name), 'public/prefabs/getItems'));

const strong = (...strongAttrLev: number[]) => Invoke.pibroData.modifyData({ ...robot(), strongAttrLev });

test.each([
  ['nothing yet', [0, 0, 0, 0, 0], 0, 5],
  ['exactly a threshold', [5, 0, 0, 0, 0], 5, 10],
  ['everything', [10, 10, 10, 10, 10], 50, 50],
])('the groups together bring more from a next total level on: %s', (_, levels, reached, next) => {
  const before = robot().strongAttrLev;
  strong(...levels);
  expect([pibroHelper.getStrongResonanceLv(PIP), pibroHelper.getStrongResonanceNextLv(PIP)]).toEqual([reached, next]);
  strong(...before);
});

it('a robot is built from its parts and goes with a unit, which gets stronger by it', async () => {
  const hint = () => ReminderProxy.getReminderCount(Red.MainHeroPibroByHeroIdAlias, 'h_1');
  expect(hint()).toBe(1);
  const list = await show('pibroSelect', { heroIdAlias: 'h_1' });
  tap(nodeOf(list, '_scrollview').$ScrollViewE.getNodeItemByIndex(2)!);
  const info = await opened(`${FOLDER}pibroInfo`);
  tap(nodeOf(info, '_btnMerge'));
  (await opened('public/prefabs/getItems')).destroy();
  run(0.1);
  const before = unit().combat!;
  tap(nodeOf(info, '_btnWear'));
  await vi.waitUntil(() => unit().pibroIdAlias === FIREFLY);
  await vi.waitFor(() => {
    run(0.1);
    expect(unit().combat).toBeGreaterThan(before + pibroHelper.getPibroCombat(FIREFLY));
  });
  expect([robot(FIREFLY).heroIdAlias, nodeOf(info, '_btnDrop').active]).toEqual(['h_1', true]);
  tap(nodeOf(info, '_btnDrop'));
  await vi.waitUntil(() => unit().pibroIdAlias === '');
});

it('a robot rises on its tabs, and gives back what that took', async () => {
  const screen = await show('pibroUp', { pibroIdAlias: PIP });
  const button = (name: string): Promise<Node> =>
    vi.waitUntil(() => {
      run(0.6);
      return nodeOf(screen, '_content')
        .children.find((panel) => panel.active)
        ?.findDescendant(name);
    });
  const { level, star } = robot();
  tap(await button('_btnUp'));
  await vi.waitUntil(() => robot().level === level + 1);
  tap(nodeOf(screen, '_pibroUpStrong'));
  tap(await button('_btnUp'));
  await vi.waitUntil(() => pibroHelper.getStrongTotalLevel(PIP) === 9);
  tap(nodeOf(screen, '_btnReset'));
  tap(nodeOf(await opened(`${FOLDER}pibroReset`), '_qure'));
  await vi.waitUntil(() => robot().level === 1);
  expect([robot().star, pibroHelper.getStrongTotalLevel(PIP)]).toEqual([star, 0]);
});
