/*
 * Runs the artifact screens and their rules against a demo server with one logged-in player. Most
 * tests change the player's bag or record there, push the change to the client, and then compare
 * what the helper or the screen reports. Shards and cores are refilled before each test, but
 * artifacts and the selection carry over from one test to the next, so a test that needs a certain
 * star or selection sets it itself.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { starGrowth } from '../pilot/starGrowth';
import { getSingleRevStudyAttr } from '../relic/relicAttributes';
import { revStudyHelper } from './revStudyHelper';

const FOLDER = 'mainScene/prefabs/revStudyPrefab/revStudy';
const [SCREEN, STAR, STARRED] = [`${FOLDER}Prefab`, `${FOLDER}UpStarPrefab`, `${FOLDER}StarSuccPrefab`];
const REWARDS = 'public/prefabs/getItems';
const [SHARD, CORE] = [8601, 8602];
/** On the way, at the highest star and level, and not owned. */
const [BELL, SIGN, SWORD] = [8611, 8616, 8612];

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
/**
 * Sets the two amounts outright instead of adding to them; await it, since the client learns of
 * the change through the push.
 */
const own = (shards: number, cores: number): Promise<void> => {
  const item = (id: number, num: number) => ({ [id]: { id, idAlias: String(id), num } });
  player.changeBag({ propMap: { ...item(SHARD, shards), ...item(CORE, cores) } });
  return push(player, 'test', {});
};

beforeAll(() => login());
beforeEach(() => own(5000, 50));

it('an artifact is worth a hint while something of it can be paid for', async () => {
  const hints = () =>
    [BELL, SIGN, SWORD].map((id) => ReminderProxy.getReminderCount(Red.NEWPILOTBAG_UPLEVUPSTARUNLOCK, id));
  const all = () => ReminderProxy.getReminderCount(Red.NEWPILOTBAG_ALLREMINDER);
  // The total counts kinds of action (unlock, star, level) and not artifacts, so it is 3 although
  // two artifacts have a hint.
  expect([hints(), all()]).toEqual([[1, 0, 1], 3]);
  await own(50, 0);
  expect([hints(), all()]).toEqual([[1, 0, 0], 1]);
  await own(1, 0);
  expect([hints(), all()]).toEqual([[0, 0, 0], 0]);
});

it('begins with what can be had, else with what the player wants to see', async () => {
  const rows = revStudyHelper.getAllPilotDatas();
  expect(rows.slice(0, 5).map(({ id }) => id)).toEqual([BELL, 8613, 8614, SIGN, SWORD]);
  // Nothing is wanted yet, so the first artifact that can be unlocked wins: the sword at index 4.
  expect(revStudyHelper.setPilotByIndexNormal(rows)).toBe(4);
  revStudyHelper.setPilotById(SIGN);
  // The wanted one stands before the sword and is met first.
  expect(revStudyHelper.setPilotByIndexNormal(rows)).toBe(3);
  revStudyHelper.setPilotById(0);
  await own(1, 0);
  // With one shard nothing can be unlocked, which leaves the first owned artifact.
  expect(revStudyHelper.setPilotByIndexNormal(rows)).toBe(0);
});

it('special bonuses grow in steps, up to a limit', async () => {
  const steps = async (loginDayCount: number) => {
    player.changeUser({ loginDayCount });
    await push(player, 'test', {});
    const { haveNum, maxNum } = revStudyHelper.getPilotSpecAdd({ id: BELL, star: 3 });
    return [haveNum, maxNum, revStudyHelper.getSpecAddOfAll().def ?? 0];
  };
  // Without login days the bell adds no step, so this is the share of the other artifacts.
  const [, , others] = (await steps(0)) as [number, number, number];
  // One step takes ten login days: 29 days make 2 steps of 30, which adds 60.
  expect(await steps(29)).toEqual([2, 15, others + 2 * 30]);
  // The count itself runs on to 50, but the sum stops at 15 steps, which adds 450.
  expect(await steps(500)).toEqual([50, 15, others + 15 * 30]);
});

it('a new star shows what it has brought, and the last one ends the matter', async () => {
  await stage(SCREEN, STAR, STARRED);
  const screen = await open(SCREEN, 'TopFullScreen');
  const list = nodeOf(screen, '_scrollview').$ScrollViewE;
  tap(list.getNodeItemByIndex(0)!);
  run(0.1);
  tap(nodeOf(screen, '_btnStarUp'));
  const dialog = await opened(STAR);
  // Reads the record afresh at each call, so that the checks see the star after the raise.
  const bell = () => Invoke.revStudyData.getDataByIdAlias(`af_${BELL}`)!;
  for (const star of [4, 5]) {
    // Has to be taken before the tap, while the bell still has the lower star.
    const promised = starGrowth('artifact', bell(), star).next;
    tap(nodeOf(dialog, '_btnUpStar'));
    const result = await opened(STARRED);
    expect(bell()).toMatchObject({ star });
    expect(getSingleRevStudyAttr(bell())).toEqual(promised);
    // The dialog outlives the step to star 4 and closes with star 5, the last one.
    expect(dialog.isValid).toBe(star < 5);
    result.destroy();
  }
  // The screen behind redraws in its own time, so the check is repeated until the button is gone.
  await vi.waitFor(() => expect(nodeOf(screen, '_btnStarUp').active).toBe(false));
});

it('another star is promised to help only where there is one', async () => {
  const LEVEL = `${FOLDER}StrongUpPrefab`;
  await stage(LEVEL);
  const said = async (id: number): Promise<string> => {
    const all = revStudyHelper.getAllPilotDatas();
    // The dialog is opened without an artifact and takes it from the shared list and index, so
    // both must be set first.
    revStudyHelper.setAllPilotsDatas(all);
    revStudyHelper.setPilotByIndex(all.findIndex((row) => row.id === id));
    const dialog = await open(LEVEL);
    const { active, $i18nLabel } = nodeOf(dialog, '_labMax');
    dialog.destroy();
    return active ? $i18nLabel.string : '';
  };
  // The level is far above what 3 stars allow, while more stars are still to come; the sign has
  // neither stars nor levels left.
  player.changeBag({ artifactMap: { [`af_${BELL}`]: { star: 3, level: 999 } } });
  await push(player, 'test', {});
  expect([await said(BELL), await said(SIGN)]).toEqual(['revStudy_capped', 'command_complete']);
});

it('a new artifact is shown as such, and another one as what it becomes', async () => {
  await stage(SCREEN, REWARDS);
  const shown = async () => {
    const rewards = await opened(REWARDS);
    const items = nodeOf(rewards, '_items').$ScrollViewE.getScrollviewDatas<ItemAmount>();
    rewards.destroy();
    return items;
  };
  revStudyHelper.setPilotById(SWORD);
  const screen = await open(SCREEN, 'TopFullScreen');
  const attack = () => nodeOf(screen, '_attr1').$attrLine.data?.value;
  // Before it is built, the sword shows the values it would have at star 1.
  const promised = attack();
  tap(nodeOf(screen, '_btnManufacture'));
  expect(await shown()).toEqual([{ id: SWORD, num: 1 }]);
  // The bond that it completes was promised, too.
  expect(attack()).toBe(promised);
  revStudyHelper.setPilotById(0);
  getItems.show({ getItemList: [{ id: BELL, num: 2 }] });
  // Artifacts that the player already has turn into shards, 180 for each of the two.
  expect(await shown()).toEqual([{ id: SHARD, num: 360 }]);
});

it('a star that a bond waits for is promised with what the bond adds', async () => {
  // Puts the bell at the given star and the sword at star 3, so that the bell alone decides about
  // the bond.
  const give = async (bell: number) => {
    player.changeBag({ artifactMap: { [`af_${BELL}`]: { star: bell }, [`af_${SWORD}`]: { star: 3 } } });
    await push(player, 'test', {});
    return Invoke.revStudyData.getDataByIdAlias(`af_${BELL}`)!;
  };
  player.gain([{ id: SWORD, num: 1 }]);
  // The promise is worked out at star 2, before the next line moves the bell to star 3.
  const promised = starGrowth('artifact', await give(2), 3).next;
  expect(promised).toEqual(getSingleRevStudyAttr(await give(3)));
});
