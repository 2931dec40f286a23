/*
 * Checks the relic rules and screens against a demo server that holds one player. The rules tests
 * fill the bag with own, wait for the push and then read reminders, bonuses and grid rows
 * directly. The screen tests tap buttons by node name and wait for the windows or labels that
 * follow. Bag and relics live in that one player for the whole run, so the tests depend on their
 * order: what one buys or awakens, the later ones find done.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, place, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import stars from '../../../assets/mainScene/prefabs/remains/remainsStarsPrefab';
import { getRemainsSpecAdd, getSpecialAddBattle } from './relicBonuses';
import { getUpJobLevCost } from './relicJobs';
import { getSpecialAdd } from './relicLines';
import { RelicType } from './relicTables';
import { remainsHelper } from './remainsHelper';
import { sumGeneral } from './remainsPreviewPrefab';

const FOLDER = 'mainScene/prefabs/remains/';
/**
 * map returns a plain string[], so the cast tells the compiler that there are exactly three paths.
 */
const [SCREEN, DEVELOP, JOBS] = ['remainsPrefab', 'remainsUpStarPrefab', 'remainsUpJob'].map((one) => FOLDER + one) as [
  string,
  string,
  string,
];
const [STARRED, AWAKENED, GAINED] = [
  `${FOLDER}remainsUpStarSuccPrefab`,
  `${FOLDER}remainsAwaken`,
  'public/prefabs/getItems',
];
/** Awakened, at its highest star, on the way there, and not owned. */
const [MEDAL, KEY, GEAR, CHART] = [8103, 8104, 8105, 8106];
/**
 * The items that the tests hand out to make relics and job levels affordable or not.
 */
const [DUST, LIGHT] = [8301, 8302];

const demo = await useDemo();
const player = demo.player('tester', 1);
/**
 * The names are keys of $ui on the screen's Diza component, so a renamed node in a prefab breaks
 * the tests that use it.
 */
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const text = (screen: Node, name: string): string => nodeOf(screen, name).$Label.string;
const red = (type: Red, param?: unknown): number => ReminderProxy.getReminderCount(type, param);
/**
 * Sets the counts rather than adding to them: the first test goes from 5000 to 1 and expects the
 * hints to vanish. Wait for the result, since the client learns of the new bag only through the
 * push.
 */
const own = (items: Record<number, number>): Promise<void> => {
  const propMap = Object.fromEntries(
    Object.entries(items).map(([id, num]) => [id, { id: Number(id), idAlias: id, num }]),
  );
  player.changeBag({ propMap });
  return push(player, 'test', {});
};

beforeAll(() => login());

describe('rules', () => {
  it('a relic is worth a hint while its next step can be paid for', async () => {
    await own({ [DUST]: 5000, [LIGHT]: 20 });
    const hints = () => [MEDAL, KEY, GEAR, CHART].map((id) => red(Red.PILOTBAG_UPLEVUPSTARUNLOCK, id));
    // The awakened relic stays at 0 however full the bag is, because getNextCost returns an empty
    // list for it and getCostRed needs at least one item. The others have an awakening, a star and
    // the relic itself to pay for.
    expect(hints()).toEqual([0, 1, 1, 1]);
    await own({ [DUST]: 1, [LIGHT]: 1 });
    expect(hints()).toEqual([0, 0, 0, 0]);
    // Without a type the reminder covers both kinds of relics.
    const types = [undefined, RelicType.general, RelicType.exclusive];
    const ofTypes = () => types.map((type) => red(Red.PILOTBAG_ALLREMINDER, type));
    expect(ofTypes()).toEqual([0, 0, 0]);
    // The level of a job is cheaper than any relic, and belongs to the exclusive ones.
    await own({ [DUST]: 20, [LIGHT]: 1 });
    expect(ofTypes()).toEqual([1, 0, 1]);
    // The bag is left full because the tests below pay for relics, stars and an awakening from it.
    await own({ [DUST]: 5000, [LIGHT]: 100 });
  });

  it('general relics add by race, exclusive ones to their unit alone', () => {
    // In this test the name hides the helper that fills the bag. Both units are of race 1, so the
    // general relics give them the same and only an exclusive relic can set them apart.
    const own = getRemainsSpecAdd({ id: 20405, race: 1 });
    const other = getRemainsSpecAdd({ id: 20401, race: 1 });
    const [exclusive] = Invoke.pilotData.getDatasById(8203);
    expect(exclusive).toBeDefined();
    expect(own).not.toEqual(other);
    // No unit has the id 0, so this asks for the general part alone; being equal shows that 20401
    // gains nothing from exclusive relics.
    expect(getRemainsSpecAdd({ id: 0, race: 1 })).toEqual(other);
    // The third attribute of each general relic is for one race.
    expect(getRemainsSpecAdd({ id: 0, race: 5 })).not.toEqual(other);
    expect(other.damage).toBe(0.01);
  });

  it('privileges of one kind add up in their scene', () => {
    // A scene without privileges gives an empty object, not null.
    expect(getSpecialAddBattle(99)).toEqual({});
    expect(getSpecialAddBattle(1)).toEqual({ hp_max_per: 1000 });
  });

  it('what comes with the awakening waits for it', () => {
    // The line that belongs to the awakening is the last of the list, after those of the stars.
    const last = (isAwakened: boolean) => getSpecialAdd(8107, 5, isAwakened).at(-1);
    expect(last(false)).toMatchObject({ awakenTag: true, bAwaken: false, params: [5, '<LAN>pilot_15</LAN>'] });
    expect(last(true)).toMatchObject({ bAwaken: true, params: [5, '<LAN>pilot_14</LAN>'] });
  });

  it('the grid has four relics in a line, and a heading for each group', () => {
    const rows = remainsHelper.getPilotTypeData(RelicType.exclusive);
    // Jobs follow JOB_ORDER, not their numbers. Each appears once because no job here has more
    // than four relics; a fifth would start a second row with the same quality.
    expect(rows.map(({ quality }) => quality)).toEqual([3, 2, 1, 4, 5]);
    const general = remainsHelper.getPilotTypeData();
    // Qualities go from high to low, and 178 is the height of a line with a heading. Of the nine
    // relics three are owned, so this must run before the screen test that obtains CHART.
    expect(general.map(({ quality, height, all, haveNum }) => [quality, height, all, haveNum])).toEqual([
      [7, 178, 1, 0],
      [6, 178, 2, 0],
      [5, 178, 2, 0],
      [4, 178, 2, 2],
      [3, 178, 2, 1],
    ]);
  });

  it('the overview has every attribute of every race', () => {
    const all = sumGeneral();
    expect(all).toHaveLength(36);
    expect(all.filter(({ num }) => num > 0).length).toBeGreaterThan(3);
  });
});

// Way 0 keeps all three slots and fills as many as there are stars. Way 1 shows a single empty
// slot for 0 stars, and three filled ones for 4 stars with the awakening.
it.each([
  [0, 2, false, [true, true, true], [true, true, false]],
  [1, 0, false, [true, false, false], [false, false, false]],
  [1, 4, true, [true, true, true], [true, true, true]],
])('stars in the way %i: %i', (userType, count, isAwakened, slots, shown) => {
  const row = place(stars, ({ $remainsStarsPrefab }) => {
    $remainsStarsPrefab.userType = userType;
    $remainsStarsPrefab.setStar(count, isAwakened);
  });
  const places = ['_star_gray', '_star_gray1', '_star_gray2'].map((name) => nodeOf(row, name));
  expect(places.map(({ active }) => active)).toEqual(slots);
  expect(places.map((slot) => slot.getChildByName('star')!.active)).toEqual(shown);
});

describe('screens', () => {
  beforeEach(() => stage(SCREEN, DEVELOP, JOBS, STARRED, AWAKENED, GAINED));

  it('begins with the relic that was asked for', async () => {
    const screen = await open(SCREEN, 'TopFullScreen', (node) =>
      node
        .getComponent<Diza & { setData(opening: object): void }>('remainsPrefab')!
        .setData({ selectType: 2, selectId: 8209 }),
    );
    expect(remainsHelper.getPilotDataByLine_List()?.id).toBe(8209);
    // Exclusive relics come with the button for job levels, general ones with the one for the
    // overview.
    expect([nodeOf(screen, '_btnJobLevel').active, nodeOf(screen, '_btnZonglan').active]).toEqual([true, false]);
    screen.destroy();
    // The selection is reset in onDestroy, so the engine gets a moment to run it.
    run(0.1);
    expect(remainsHelper.getPilotByLine_List()).toEqual([0, 0]);
  });

  it('relics are obtained, get stars and awaken', async () => {
    const screen = await open(SCREEN, 'TopFullScreen', (node) =>
      node.getComponent<Diza & { setData(opening: object): void }>('remainsPrefab')!.setData({ selectId: CHART }),
    );
    press(screen, '_btnManufacture');
    press(await opened(GAINED), '_title');
    // The button goes once the relic has a record, which takes the server's answer and a redraw.
    await vi.waitFor(() => expect(nodeOf(screen, '_btnManufacture').active).toBe(false));
    press(screen, '_btnStarUp');
    press(await opened(DEVELOP), '_btnUp');
    press(await opened(STARRED), '_mask');
    expect(remainsHelper.getPilotSerDataById(CHART)?.star).toBe(1);

    // KEY already has its highest star, so the same button that added a star above now awakens.
    const develop = await open(DEVELOP, 'Canvas', (node) =>
      node.getComponent<Diza & { setData(relic: unknown): void }>('remainsUpStarPrefab')!.setData(
        remainsHelper
          .getPilotTypeData()
          .flatMap(({ data }) => data)
          .find(({ id }) => id === KEY),
      ),
    );
    press(develop, '_btnUp');
    await opened(AWAKENED);
    expect(remainsHelper.getPilotSerDataById(KEY)?.bAwaken).toBe(true);
  });

  it('jobs are raised, and all jobs together as far as the lowest one', async () => {
    // Replaces the toast, so that the refusal at the end can be read from the call.
    const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
    const screen = await open(JOBS);
    expect(text(screen, '_labTotalLv0')).toBe('Lv.4');
    press(screen, '_btnUp');
    await vi.waitFor(() => expect(text(screen, '_labTotalLv0')).toBe('Lv.5'));
    press(screen, '_job1');
    // The push arrives while the window is open, so the cost has to follow the bag without a new
    // tap.
    await own({ [getUpJobLevCost(1)[0].id]: 777 });
    expect(nodeOf(screen, '_richCost').$RichText.string).toContain('777');
    press(screen, '_job0');
    // Job 1 was not raised in between, so this second step for all jobs is refused with a toast.
    press(screen, '_btnUp');
    expect(toast).toHaveBeenLastCalledWith('1_remains_9', ['3']);
  });
});
