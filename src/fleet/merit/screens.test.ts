/*
 * Plays through the merit and captain screens by tapping their nodes, with a demo player behind
 * them. A test changes that player, waits for a push so that the client knows, and then checks
 * what the screens show and what the user data holds. All tests share the one player, so what one
 * leaves behind is there for the next.
 */
import { EMPTIED } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { Label, type Node, tap } from '@/engine';
import { ChatShareType, chatHelper } from '@/social/chat/chatHelper';
import { CHAT, openPrivateChat } from '@/social/chat/privateChat';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { meritoriousCaptainHelper } from './meritoriousCaptainHelper';

const FOLDER = 'mainScene/prefabs/carrierPrefab/';
const MERIT = `${FOLDER}meritorious/meritoriousPrefab`;
const TITLES = `${FOLDER}meritoriousPeopleUp/`;
const CAPTAIN = `${FOLDER}carrierCaptain/carrierTeamCaptainPrefab`;
const LEVEL_UP = 'mainScene/prefabs/CardDetails/cardProperty/card_level_up';
const PROFILE = 'mainScene/prefabs/personalSetting/personalHeadPrefab';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
const player = demo.player('tester', 1);
/**
 * Awaited after changeUser, since a screen opened earlier would still be drawn from the old user
 * data.
 */
const heard = () => push(player, 'test', {});
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const text = (screen: Node, name: string): string => nodeOf(screen, name).$Label.string;
/**
 * Replaced for the whole run, so messages are checked by their text keys and arguments.
 */
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

beforeAll(() => login());
beforeEach(async () => {
  // Forgets the calls of the test before but keeps the replacement.
  toast.mockClear();
  // Only the middle of each name: PeopleUp becomes meritoriousPeopleUpPrefab.
  const dialogs = ['CaptainUnlock', 'CaptainTaskList', 'CaptainTitle', 'CaptainSkill', 'PeopleUp', 'PeopleList'];
  await stage(MERIT, CAPTAIN, LEVEL_UP, REWARDS, ...dialogs.map((name) => `${TITLES}meritorious${name}Prefab`));
});

test('the step to a new rank brings its honour, and from one level on also a tactic', async () => {
  // Two steps short of level 20. Rank 10 was already taken, so opening the screen claims nothing
  // and the later reward belongs to the step.
  player.changeUser({ meritoriousData: { level: 19, upNum: 8, exchangeArr: [5, 10] } });
  await heard();
  const screen = await open(MERIT, 'TopFullScreen');
  run(0.5);
  press(screen, '_btnUp');
  // The second tap has to wait for this, or it would start from the state before the first step.
  await vi.waitFor(() => expect(text(screen, '_labProgress')).toBe('9/10'));
  expect(toast).toHaveBeenCalledWith('1_reversi_10035');
  press(screen, '_btnUp');
  await vi.waitFor(() => expect(text(screen, '_labProgress')).toBe('0/10'));
  (await opened(REWARDS)).destroy();
  // The server has added 20 after the claim.
  expect(Invoke.userData.getUserInfo().meritoriousData?.exchangeArr).toEqual([5, 10, 20]);
  run(0.1);
  // Closing the level-up pop-up is what brings the tactic.
  press(await opened(LEVEL_UP), '_mask');
  await opened(`${TITLES}meritoriousCaptainUnlockPrefab`);
});

test('the captain claims the tasks, names the title, and then has the skill', async () => {
  const screen = await open(CAPTAIN, 'TopFullScreen');
  await heard();
  press(screen, '_btnSkill');
  const tasks = await opened(`${TITLES}meritoriousCaptainTaskListPrefab`);
  // Hidden as long as a reward is outstanding; the claim below takes the last one.
  expect(nodeOf(tasks, '_btnActive').active).toBe(false);
  run(0.1);
  press(nodeOf(tasks, '_scrollview').$ScrollViewE.getNodeItemByIndex(0)!, '_btnReceive');
  await vi.waitFor(() => expect(nodeOf(tasks, '_btnActive').active).toBe(true));
  (await opened(REWARDS)).destroy();
  run(0.1);
  press(tasks, '_btnActive');
  run(5);

  const title = await opened(`${TITLES}meritoriousCaptainTitlePrefab`);
  const save = (name: string): void => {
    nodeOf(title, '_editbox').$EditBox.string = name;
    press(title, '_btn_save');
  };
  // One character is too few, as the message gives 2 and 5 as the limits.
  save('星');
  expect(toast).toHaveBeenLastCalledWith('7_meritorious18', ['2', '5']);
  // Three characters are within the limits, so here it is the space that is refused.
  save('星 港');
  expect(toast).toHaveBeenLastCalledWith('6_creatorole_10002');
  // Two characters just suffice. The dialog closes later, not with the tap, hence the wait.
  save('星港');
  await vi.waitFor(() => expect(title.isValid).toBe(false));
  // The new title can be worn at once.
  const profile = await opened(PROFILE);
  run(0.1);
  expect(profile.getComponentsInChildren(Label).map(({ string }) => string)).toContain('星港');
  profile.destroy();

  // The same button led to the task list before; with the tasks done and the title named it opens
  // the skill.
  press(screen, '_btnSkill');
  const skill = await opened(`${TITLES}meritoriousCaptainSkillPrefab`);
  // Read before the tap, because the check is for one level more, whatever the demo starts with.
  const { skillLevel: level = 0 } = Invoke.userData.getUserInfo();
  press(skill, '_btnUp');
  await vi.waitFor(() => expect(Invoke.userData.getUserInfo().skillLevel).toBe(level + 1));

  // Another name costs something, the same one doesn't.
  press(skill, '_btnTitle');
  const again = await opened(`${TITLES}meritoriousCaptainTitlePrefab`);
  // The spy lets calls through and only counts them. Saving the unchanged name closes the dialog
  // at once and sends nothing.
  const rename = vi.spyOn(meritoriousCaptainHelper, 'setTitleName');
  press(again, '_btn_save');
  expect([again.isValid, rename.mock.calls]).toEqual([false, []]);
});

test('an invitation that somebody has sent is accepted in the chat, and makes the bond', async () => {
  const screen = await open(`${TITLES}meritoriousPeopleUpPrefab`);
  const bound = () => text(nodeOf(screen, '_meritoriousPeopleUpItemPrefab'), '_nickName');
  const [mentor, name] = [930_003, 'Vega'];
  // No name means no bond yet, so the name that appears later comes from the accepted invitation.
  expect(bound()).toBe('');
  openPrivateChat({ userId: mentor, name, headIcon: '21401', headFrame: '1' });
  const chat = await opened(CHAT);
  run(0.5);
  // The invitation is the first message of this chat, and tapping its text asks for confirmation.
  tap(nodeOf(chat, '_messages').$ScrollViewE.getNodeItemByIndex(0)!.findDescendant('_text')!);
  press(await opened('public/prefabs/Confirm'), '_btnR');
  await vi.waitFor(() => expect(bound()).toBe(name));
  chat.destroy();
  // Takes the bond back, or the shared player would still have it in the next test.
  player.changeUser({ inheritData: { inheritUserMap: EMPTIED } });
  await heard();
});

test('an invitation goes out as a private message; who has accepted is no candidate any more', async () => {
  // One level below 20, where the first test gets the tactic: heirs are refused, but looking for
  // somebody to inherit from is possible.
  player.changeUser({ meritoriousData: { level: 19 } });
  await heard();
  const screen = await open(`${TITLES}meritoriousPeopleUpPrefab`);
  press(screen, '_inheritor');
  expect(toast).toHaveBeenLastCalledWith('meritorious_inherit_tips5');
  press(nodeOf(screen, '_meritoriousPeopleUpItemPrefab'), '_head');
  const list = await opened(`${TITLES}meritoriousPeopleListPrefab`);
  const { $ScrollViewE } = nodeOf(list, '_scrollvew');
  await vi.waitFor(() => expect($ScrollViewE.getScrollviewDatas()).toHaveLength(8));
  run(0.1);

  const send = vi.spyOn(chatHelper, 'sendMsgByPrivate').mockReturnValue();
  // The same user is invited twice: both messages must go out, yet the stored chat partners may
  // list the user just once.
  for (const _ of [1, 2]) {
    press($ScrollViewE.getNodeItemByIndex(0)!, '_btnInvite');
    (await opened(CHAT)).destroy();
  }
  const [user] = $ScrollViewE.getScrollviewDatas<{ userId: number; nickname: string }>();
  const invitation = { type: ChatShareType.MERITORIOUS, info: { name: user.nickname, type: 1 } };
  // The link has 8 characters of scheme and 32 more before the JSON, so parsing begins at index
  // 40.
  expect(send.mock.calls.map(([to, link]) => [to, JSON.parse(link.slice('share://'.length + 32))])).toEqual([
    [user.userId, invitation],
    [user.userId, invitation],
  ]);
  const partners = StorageEx.getObject<{ userId: number }[]>(`user_${player.userId}_prvateChat`)!;
  expect(partners.filter(({ userId }) => userId === user.userId)).toHaveLength(1);

  // Stands for the user's acceptance. The player can inherit from one person at most, so the list
  // has to close by itself.
  player.changeUser({ inheritData: { inheritUserMap: { [user.userId]: user as never } } });
  await heard();
  expect(list.isValid).toBe(false);
});

test('an honour that could not be claimed after the last step comes with the next look', async () => {
  // Rank 60 is reached but not among those taken. No step is bought here, so the claim can only
  // come from opening the screen.
  player.changeUser({ meritoriousData: { level: 60, upNum: 0, exchangeArr: [5, 10, 20, 30, 40] } });
  await heard();
  await open(MERIT, 'TopFullScreen');
  await opened(REWARDS);
  expect(Invoke.userData.getUserInfo().meritoriousData?.exchangeArr).toContain(60);
});
