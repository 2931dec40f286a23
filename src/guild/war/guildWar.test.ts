/*
 * Plays the guild war through the client's own screens against a demo server. A test that depends
 * on a stage first calls reach, which moves the demo's season and waits until the client holds the
 * record with the same id. Then it taps nodes or pushes changes, and checks the client's data, the
 * reminders and which nodes are active. Login happens once and the player is shared, while the
 * screens are staged anew and the spies restored for each test.
 */
import { goOn, skipTo, warOf } from '@demo/guildWar/war';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { guildWarBuildPrefab } from './guildWarBuildPrefab';
import { guildWarHelper } from './guildWarHelper';
import { WarStatus } from './season';
import { canAttack, type GuildWarMapCell, isOwn, keyOf, stateOf } from './warPoints';
import { warRecords } from './warRecords';
import { WAR_FOLDER } from './warScreens';
import { warTaskIds } from './warTasks';

const HOUR = 3_600_000;
const DETAILS = `${WAR_FOLDER}guildWarBuildDetailsPrefab`;

const demo = await useDemo();
const player = demo.player('tester', 1);
const ui = (screen: Node) => screen.getComponent(Diza)!.$ui;

beforeAll(async () => {
  await login();
  // The server counts as opened 30 days ago, in milliseconds: 30 × 86,400,000.
  openServerTimes.set(Invoke.userData.getGameId(), Date.now() - 30 * 86_400_000);
});
beforeEach(async () => {
  const screens = ['guildWarPrefab', 'guildWarMapPrefab', 'guildWarBuildDetailsPrefab', 'guildWarPreviewPrefab'];
  await stage('public/prefabs/getItems', 'mainScene/prefabs/headPrefab', ...screens.map((name) => WAR_FOLDER + name));
});
afterEach(() => vi.restoreAllMocks());

/** Has a season stand at a stage, and waits until the client knows. */
async function reach(status: WarStatus): Promise<void> {
  skipTo(player, status);
  await vi.waitUntil(() => Invoke.guildData.getGuildWarData()?.id === warOf(player).record.id);
}

/** Opens the map and makes all of its points. */
async function openMap(): Promise<guildWarBuildPrefab[]> {
  const screen = await open(`${WAR_FOLDER}guildWarMapPrefab`, 'TopFullScreen');
  // The points are collected after these steps, since one made later would be missing from the
  // array.
  run(3);
  return screen.getComponentsInChildren(guildWarBuildPrefab);
}

/**
 * Takes the first point that fits; when none does, the test fails as soon as it uses the result.
 */
const goal = (points: guildWarBuildPrefab[], fits: (cell: GuildWarMapCell) => boolean) =>
  points.find((point) => fits(point.getData()))!;

/** Moves the map to the point and taps it. */
function tapPoint({ node }: guildWarBuildPrefab): void {
  const map = node.parent!.parent!;
  // The opposite of the point's position brings it to the middle: a point at (120, -40) needs the
  // map at (-120, 40). The world position is read afterwards because the move changes it.
  map.$MapDrag.moveTo({ x: -node.x, y: -node.y });
  const { x, y } = node.worldPosition;
  map.$MapDrag.tapped!({ x, y });
}

test('an officer signs the guild up, and the red dot goes', async () => {
  await reach(WarStatus.signUp);
  expect(ReminderProxy.getReminderCount(Red.GuildWarSignUp)).toBe(1);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const { _btnGo } = ui(await open(`${WAR_FOLDER}guildWarPrefab`, 'TopFullScreen'));
  tap(_btnGo);
  // The sign-up is answered later, so the dot is checked only once the client's guild data has it.
  await vi.waitUntil(() => Invoke.guildData.getData()?.guildGVGData?.bSignUp);
  expect(ReminderProxy.getReminderCount(Red.GuildWarSignUp)).toBe(0);
  await vi.waitUntil(() => toast.mock.lastCall?.[0] === '7_guild104');
  // The same button is tapped with the guild signed up already, and has to answer with another
  // text.
  tap(_btnGo);
  expect(toast).toHaveBeenLastCalledWith('7_guild145');
});

test('rewards for tasks of the season call as long as it runs', async () => {
  await reach(WarStatus.census);
  const [done] = warTaskIds();
  // Exactly one task can be received, and that stays so to the end; what switches the reminder off
  // below is the missing season alone.
  vi.spyOn(Invoke.taskData, 'isEnableReceiveByTaskId').mockImplementation((id) => id === done);
  const isCalling = () => ReminderProxy.getReminderCount(Red.GuildWarTask) > 0;
  expect(isCalling()).toBe(true);
  vi.spyOn(guildWarHelper, 'getGuildWarSeason').mockReturnValue(null);
  expect(isCalling()).toBe(false);
});

test('a team is sent to attack a point beside those of the guild, and fights in the next stage', async () => {
  await reach(WarStatus.peaceOrders);
  const points = await openMap();
  const point = goal(points, canAttack);
  tapPoint(point);
  const details = await opened(DETAILS);
  // Looks the row up at each use, so the checks after the attack don't rely on a node found before
  // it.
  const firstTeam = () => details.findDescendant('guildWarClearItemPrefab')!;
  // Each try also steps the engine a little before it looks for the row.
  await vi.waitUntil(() => {
    run(0.1);
    return firstTeam();
  });
  await opened(DETAILS);
  tap(ui(firstTeam())._btnHit);
  const { id_x, id_y } = point.getData();
  await vi.waitUntil(() => Invoke.guildData.getGuildWarTeamData1(0));
  run(0.1);
  // The target is kept as strings, hence the templates: 12 is compared as '12'.
  expect(Invoke.guildData.getGuildWarTeamData1(0)!.data.data).toEqual({ id_x: `${id_x}`, id_y: `${id_y}` });
  expect(Invoke.guildData.getGuildWarTeamData(0)).toBe(1);
  const { _btnHit, _btnHited } = ui(firstTeam());
  expect([_btnHit.active, _btnHited.active]).toEqual([false, true]);
  // The mark and the arrow exclude each other: refreshJiantou takes the arrow away once warOver
  // has a picture for the cell.
  expect(point.node.getChildByName('_myWar')!.active).toBe(true);
  expect(point.node.getChildByName('_currentJiantou')!.active).toBe(false);

  // An earlier start puts the season 20 hours further on, 72,000,000 ms, and goOn lets the demo
  // catch up with it.
  warOf(player).season.start -= 20 * HOUR;
  goOn(player);
  await vi.waitUntil(() => isOwn(point.getData()));
  // The ground has the guild's colour now, the animation tells of a fight in this stage, and the
  // mark of the coming attack is gone.
  const looks = ['_map', '_ani', '_myWar'].map((name) => point.node.getChildByName(name)!.active);
  expect(looks).toEqual([true, true, false]);
  // Other fights may have left records too, so only this one is looked for.
  expect(warRecords()).toContainEqual({
    userId: player.userId,
    winFlag: 1,
    atkGuildId: 1001,
    strPos: keyOf(id_x, id_y),
  });
  expect(Invoke.guildData.getGuildWarTeamData2(0)?.num).toBe(1);
});

test('a conquered point opens the ways from there', async () => {
  await reach(WarStatus.peaceOrders);
  const points = await openMap();
  const goals = () => points.filter((point) => canAttack(point.getData()));
  // Kept from before the push, as goals works from the state of the moment and gives a longer or
  // other list later.
  const before = goals();
  const { id_x, id_y } = before[0].getData();
  const { guildId } = Invoke.guildData.getData()!;
  // Hands the first goal to the player's guild without any fight.
  await push(player, 'on_gvg_change', { mapDataMap: { map: { [keyOf(id_x, id_y)]: { guildId } } } });
  // In this test the name means the new goals and hides the imported function.
  const opened = goals().filter((point) => !before.includes(point));
  expect(opened).not.toEqual([]);
  expect(opened.filter(({ node }) => !node.getChildByName('_currentJiantou')!.active)).toEqual([]);
});

test('where nothing can be done, a point only tells about itself, and debris nothing at all', async () => {
  await reach(WarStatus.peaceOrders);
  const points = await openMap();
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  tapPoint(goal(points, ({ strategic_type }) => strategic_type === 8));
  expect(toast).toHaveBeenCalledWith('gvg_strategic_1');
  // Held by some guild, but not by the player's: the details open without the panel for sending
  // teams.
  tapPoint(goal(points, (cell) => Boolean(stateOf(cell).guildId) && !isOwn(cell)));
  expect(ui(await opened(DETAILS))._teamPanel.active).toBe(false);
});

test('the teams that can be sent are counted once they are known', async () => {
  // The question is caught and left open, so the test decides when the answer comes.
  const ask = vi.spyOn(guildWarHelper, 'getBattleDataList').mockReturnValue();
  const path = `${WAR_FOLDER}guildWarTeamPrefab`;
  await stage(path);
  const teams = await open(path, 'Canvas', (node) => node.$guildWarTeamPrefab.setData({} as GuildWarMapCell));
  await vi.waitUntil(() => ask.mock.lastCall);
  const isCounted = () => ui(teams)._teamNum.active;
  const before = isCounted();
  // Calls the callback that the screen has handed over. Even an empty answer makes the teams
  // known.
  ask.mock.lastCall![1]!({ code: 200, result: { battleDataArr: [] } });
  expect([before, isCounted()]).toEqual([false, true]);
});

test('teams that have no attack left still count where they can defend', async () => {
  await reach(WarStatus.peaceOrders);
  const path = `${WAR_FOLDER}guildWarTeamPrefab`;
  await stage(path);
  // Five teams with 3 fights each, which leaves none of them an attack.
  const spent = Object.fromEntries([0, 1, 2, 3, 4].map((team) => [team, 3]));
  await push(player, 'on_gvg_change', { mapDataMap: { garrisonCountMap: { [player.userId]: spent } } });
  const cells = Invoke.Config.getRowInfos('gvgMap');
  const teams = await open(path, 'Canvas', (node) => node.$guildWarTeamPrefab.setData(cells.find(canAttack)!));
  const { _teamNum } = ui(teams);
  await vi.waitUntil(() => _teamNum.active);
  const count = () => Number(_teamNum.$Label.string.match(/\d+/));
  const before = count();
  // The open screen gets a cell of the player's guild, and the same label has to change from 0 to
  // 1.
  teams.$guildWarTeamPrefab.setData(cells.find(isOwn)!);
  expect([before, count()]).toEqual([0, 1]);
});

test('any of the four cells of a big point leads to it', async () => {
  await reach(WarStatus.peaceOrders);
  const points = await openMap();
  const big = goal(points, ({ strategic_type }) => strategic_type === 7);
  const map = big.node.parent!.parent!;
  const { id_x, id_y } = big.getData();
  // Offsets from the middle of the point in its own coordinates, left, above, right and below;
  // toWorld turns them into what a tap reports.
  for (const [x, y] of [
    [-60, 0],
    [0, 30],
    [60, 0],
    [0, -30],
  ]) {
    map.$MapDrag.tapped!(big.node.toWorld({ x: x, y: y }));
    const { _buildPos } = ui(await opened(DETAILS));
    expect(_buildPos.$Label.string).toContain(`[${id_x}，${id_y}]`);
    // Closed before the next tap, or opened could find the screen of the last one and prove
    // nothing.
    LoaderManager.getInstance().findPrefabNode(DETAILS)!.destroy();
  }
  expect(keyOf(id_x, id_y)).toMatch(/^\d+-\d+$/);
});

test('whoever becomes an officer can answer those who want to be commanders', async () => {
  await reach(WarStatus.signUp);
  const path = `${WAR_FOLDER}guildWarRequstCommanderPrefab`;
  await stage(path);
  const become = (position: number) => push(player, 'on_guild_change', { userMap: { [player.userId]: { position } } });
  await become(4);
  const { _scrollview } = ui(await open(path));
  const list = _scrollview.$ScrollViewE;
  await vi.waitUntil(() => list.getScrollviewDatas().length > 0);
  run(0.5);
  // The row is fetched once and looked at twice, so the button has to appear in the open list
  // without a new start.
  const row = list.getNodeItemByIndex(0)!;
  const before = ui(row)._passBtn.active;
  await become(2);
  expect([before, ui(row)._passBtn.active]).toEqual([false, true]);
});
