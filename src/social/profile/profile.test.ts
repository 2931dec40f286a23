/*
 * Plays the profile screens against a demo server with one player, who logs in once for all tests.
 * What a test saves stays with that player, so steps within a test build on each other. Helpers
 * open a screen, find its nodes by name and type into its fields; messages to the player are
 * observed through a spy.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { checkPhone } from './personalBindPhonePrefab';

const FOLDER = 'mainScene/prefabs/personalSetting/';
const REWARDS = 'public/prefabs/getItems';
const RENAME_CARD = 1104;

const demo = await useDemo();
const player = demo.player('tester', 1);
const told = vi.spyOn(TooltipText, 'i18nShow');

beforeAll(() => login());
// Forgets the recorded messages but keeps the spy, and removes the fake SDK, so that neither
// reaches the next test.
afterEach(() => {
  told.mockClear();
  globalThis.vorlaMiniSDK = undefined;
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const type = (screen: Node, name: string, text: string) => {
  nodeOf(screen, name).$EditBox.type(text);
};

/**
 * The screen must be staged before it can be opened; the short run lets the engine advance before
 * nodes are used.
 */
async function show(name: string): Promise<Node> {
  await stage(FOLDER + name, REWARDS);
  const screen = await open(FOLDER + name);
  run(0.2);
  return screen;
}

test('the first change of the name is free, the next ones take the item, and bad names stay out', async () => {
  const rename = async (name: string) => {
    const screen = await show('personalNamePrefab');
    const isPriced = nodeOf(screen, '_price').active;
    type(screen, '_editName', name);
    tap(nodeOf(screen, '_btnSave'));
    return { isPriced, isOpen: screen.isValid };
  };
  // A blank within the name is refused. The popup stays open and the free change isn't used up, as
  // the next attempt is still unpriced.
  expect(await rename('Nova Star')).toEqual({ isPriced: false, isOpen: true });
  expect(told).toHaveBeenLastCalledWith('6_creatorole_10002');
  expect(await rename('Nova·Star')).toEqual({ isPriced: false, isOpen: false });
  // The popup closes before the server has answered, so the new name has to be waited for.
  await vi.waitFor(() =>
    expect(Invoke.userData.getUserInfo()).toMatchObject({ nickname: 'Nova·Star', renameCount: 1 }),
  );
  expect(await rename('Nova·Star')).toEqual({ isPriced: true, isOpen: false });
  // As long as the name of a new role can be.
  expect(await rename('Vega'.repeat(4))).toEqual({ isPriced: true, isOpen: false });
  // Sixteen characters were typed, and twelve of them are left in the saved name.
  await vi.waitFor(() => expect(Invoke.userData.getUserInfo().nickname).toBe('VegaVegaVega'));
  expect(player.count(RENAME_CARD)).toBe(0);
  // Without the item, the price is what the player hears of first.
  expect(await rename('')).toEqual({ isPriced: true, isOpen: true });
  expect(told).toHaveBeenLastCalledWith('1_reversi_10040');
});

test('a gift code is sent without blanks, once a second, and never logged', async () => {
  const logged = vi.spyOn(logger, 'request');
  const screen = await show('cdKeyPrefab');
  tap(nodeOf(screen, '_btnSend'));
  type(screen, '_editCode', ' WELCOME ');
  // Of the three taps, the first has no code and the third comes within the same second, so one
  // request is expected.
  tap(nodeOf(screen, '_btnSend'));
  tap(nodeOf(screen, '_btnSend'));
  (await opened(REWARDS)).destroy();
  expect(screen.isValid).toBe(true);
  const requests = logged.mock.calls.filter((call) => String(call[1]).includes('codeReceive'));
  expect(requests).toHaveLength(1);
  expect(JSON.stringify(requests[0].slice(1))).not.toContain('WELCOME');
});

test('up to six units stand in the showcase, in the order of choosing', async () => {
  const card = (screen: Node, index: number) => nodeOf(screen, '_list').$ScrollViewE.getNodeItemByIndex(index)!;
  const showPicker = async () => {
    const screen = await show('personalRobotSelPrefab');
    // The cards need both the server's answer and engine time, so every attempt advances the
    // engine a little.
    await vi.waitFor(() => {
      run(0.1);
      expect(card(screen, 0)).toBeTruthy();
    });
    return screen;
  };
  const saved = () => player.data.userData.commonCountData?.atkAndDefMap?.['999-1'];
  const ids = Invoke.Card.GetAllHeroList().map(({ idAlias }) => idAlias);

  const first = await showPicker();
  // The taps choose 1, 0, 2, 3, 4 and 5, which makes six. Card 6 is then refused with the one
  // message, and the second tap on 0 removes it, leaving 1 to 5.
  for (const index of [1, 0, 2, 3, 4, 5, 6, 0]) tap(card(first, index));
  expect(told.mock.calls).toEqual([['1_personalSet_100025']]);
  tap(nodeOf(first, '_btnConfirm'));
  await vi.waitFor(() => expect(saved()).toMatchObject([{ heroIdAliasList: [1, 2, 3, 4, 5].map((i) => ids[i]) }]));

  // Opening the screen again shows that the choice comes back from the server: 0 was removed and 1
  // was kept.
  const second = await showPicker();
  expect([0, 1].map((i) => card(second, i).getChildByName('selectSp')!.active)).toEqual([false, true]);
  // Tapping all five again empties the choice, which must be saved as an empty list.
  for (const index of [1, 2, 3, 4, 5]) tap(card(second, index));
  tap(nodeOf(second, '_btnConfirm'));
  await vi.waitFor(() => expect(saved()).toEqual([]));
});

test('a portrait is saved for the tab that it was chosen on', async () => {
  const { bust, mainPage } = player.data.userData;
  const screen = await show('personalHeadPrefab');
  tap(nodeOf(screen, '_toggle2'));
  run(0.2);
  const list = nodeOf(screen, '_portraits').$ScrollViewE;
  // Picks an owned portrait that isn't the current one, so that saving really changes something.
  // The ids are numbers but the saved value is a string, hence the conversion.
  const place = list
    .getScrollviewDatas<{ id: number; isOwned: boolean }>()
    .findIndex(({ id, isOwned }) => isOwned && `${id}` !== mainPage);
  const { id } = list.getScrollviewDatas<{ id: number }>()[place];
  tap(list.getNodeItemByIndex(place)!);
  tap(nodeOf(screen, '_btnSave'));
  // The portrait of the other tab must keep its old value.
  await vi.waitFor(() => expect(player.data.userData).toMatchObject({ bust, mainPage: `${id}` }));
});

test('a phone is sent one code a minute; a number of another account leads to the transfer', async () => {
  // The fake SDK answers at once, within the call itself.
  const sendSMS = vi.fn((_phone: string, answer: (reply: object) => void) => answer({ data: { expires_in: 300 } }));
  globalThis.vorlaMiniSDK = { sendSMS } as unknown as typeof globalThis.vorlaMiniSDK;
  await stage(`${FOLDER}personalBindPhonePrefab`, `${FOLDER}personalTransferPhonePrefab`);
  const screen = await open(`${FOLDER}personalBindPhonePrefab`);
  run(0.1);
  tap(nodeOf(screen, '_btnSend'));
  expect(told).toHaveBeenLastCalledWith('6_wc_10006');
  type(screen, '_editPhone', '13800000000');
  tap(nodeOf(screen, '_btnSend'));
  tap(nodeOf(screen, '_btnSend'));
  expect(sendSMS).toHaveBeenCalledTimes(1);

  const now = Invoke.userData.getServerTime();
  // One millisecond past the minute allows the next code; the engine has to run while the clock is
  // changed for the screen to notice.
  const clock = vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(now + 60_001);
  run(0.3);
  clock.mockRestore();
  // This error makes the screen close and the transfer screen open in its place.
  sendSMS.mockImplementation((_phone, answer) => answer({ error: { id: 40017 } }));
  tap(nodeOf(screen, '_btnSend'));
  expect(screen.isValid).toBe(false);
  await opened(`${FOLDER}personalTransferPhonePrefab`);
});

// The refused numbers differ from the valid one in a single respect: the second digit, a comma in
// place of a digit, or a length of ten.
test.each([
  ['13800000000', true],
  ['12800000000', false],
  ['1,800000000', false],
  ['1380000000', false],
])('%s is a phone number: %s', (phone, expected) => expect(checkPhone(phone)).toBe(expected));
