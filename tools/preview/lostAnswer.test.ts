import { expect, test, vi } from 'vitest';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { type Node, tap } from '@/engine';
import { waveBattleHelper } from '@/modes/challenge/activity/waveBattleHelper';
import { waveChallengeHelper } from '@/modes/challenge/activity/waveChallengeHelper';
import { connectorHelper } from '@/net/connectorHelper';
import { socketClient } from '@/net/protocol/SocketClient';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { paidTwice } from './lostAnswers';
import { close, demo, enterCity, enterGame, goDeaf, hearAgain, open, opened, run, screens } from './play';

const DRAWS = 'ActivityPrefab/buildPrefab/';

await enterGame();
const player = demo.player('demo', 1);

/** The server does what is asked, but nobody hears of it. */
async function tapOnBrokenLine(button: Node, route: string): Promise<void> {
  player.session = undefined;
  demo.disturb(route, { delay: 1e9, times: 1 });
  tap(button);
  await run(0.5, 2);
  socketClient.disconnect();
  await run(12, 40);
}

test.each([
  [`${DRAWS}buildActivityLimitPrefab`, '_wishTen', 'game.activityHandler.handle', '_drawcardNum'],
  [`${DRAWS}buildTimesRewardsPrefab`, '_btnReceive', 'game.activityHandler.receiveDrawReward', '_title'],
  ['carrierPrefab/reinforce/reinforceBase/reinforceBase', '_btnUp', 'game.reinforceHandler.baseLevelUp', '_labLevel'],
  ['CardDetails/cardEquip/equipPromoteReformPrefab', '_btn_all', 'game.equipHandler.forgeSoul', '_txt_count'],
  ['pveSpaceWarp/pveSweepPrefab', '_qure', 'game.fortHandler.sweep', '_labSweeps'],
])('%s shows what was done when the line broke', async (path, button, route, label) => {
  const textOf = (node: Node | null) => node!.findDescendant(label)!.$Label.string;
  const screen = await open(`mainScene/prefabs/${path}`);
  const before = textOf(screen);
  await tapOnBrokenLine(screen!.findDescendant(button)!, route);
  const after = textOf(screen);
  await close();
  expect(after).toBe(textOf(await open(`mainScene/prefabs/${path}`)));
  expect(after).not.toBe(before);
  await close();
});

test('a purchase that was done but is never answered is over once nobody waits for it any more', async () => {
  const under = (await open('mainScene/prefabs/bagPrefab/itemUse'))!;
  const screen = (await open('mainScene/prefabs/shopPrefab/shopBuyPrefab'))!;
  demo.disturb('game.shopHandler.buy', { delay: 1e9, times: 1 });
  tap(screen.findDescendant('_btnBuy')!);
  await run(11, 40);
  expect(screen.isValid).toBe(true);
  await run(2, 10);
  expect([screen.isValid, under.isValid]).toEqual([false, true]);
  await close();
});

test('so is one that is answered later', async () => {
  const screen = (await open('mainScene/prefabs/shopPrefab/shopBuyPrefab'))!;
  goDeaf();
  tap(screen.findDescendant('_btnBuy')!);
  await run(13, 40);
  expect(screen.isValid).toBe(true);
  await hearAgain(false);
  expect(screen.isValid).toBe(false);
});

test.each([
  ['CardDetails/cardEquip/equipPromoteReplaceBlessPrefab', '_btnSure', 'game.equipHandler.selectBlessing'],
  ['huntPrefab/huntTreasure/huntTreasurePrefab', '_btnSelect', 'game.huntHandler.selectTreasure'],
  ['bagPrefab/itemRealAddress', '_btnOk', 'game.bagHandler.use'],
])('%s is over once that was done when the line broke', async (path, button, route) => {
  vi.spyOn(TASDKManager, 'Ta_track_item_address').mockReturnValue(true);
  const screen = (await open(`mainScene/prefabs/${path}`))!;
  const delivery = { _editBoxName: 'Ann', _editBoxPhone: '13912345678', _editBoxAddress: 'Pier 9' };
  for (const [box, text] of Object.entries(delivery)) {
    const node = screen.findDescendant(box);
    if (node) node.$EditBox.string = text;
  }
  await tapOnBrokenLine(screen.findDescendant(button)!, route);
  expect(screen.isValid).toBe(false);
});

test('what is typed stays after a lost connection, whatever was gained meanwhile', async () => {
  const screen = (await open('mainScene/prefabs/personalSetting/cdKeyPrefab'))!;
  const box = screen.findDescendant('_editCode')!.$EditBox;
  box.string = 'WELCOME';
  await tapOnBrokenLine(screen.findDescendant('_btnSend')!, 'game.exchangeHandler.codeReceive');
  expect([screen.isValid, box.string]).toEqual([true, 'WELCOME']);
});

/** A run of the wave assistance, of which a day has only a few. */
async function openLineUp(): Promise<Node> {
  waveBattleHelper.goEmbattle(waveChallengeHelper.getActivityId());
  await run(2, 8);
  const lineUp = opened().find(({ name }) => name === 'embattle')!;
  tap(lineUp.findDescendant('_btn_quick_add_hero')!);
  await run(1, 4);
  return lineUp;
}

test('a battle goes on that has begun without an answer, and none that was given up without one', async () => {
  const RUN = 'game.activityHandler.handle';
  const tries = (): number => waveChallengeHelper.getChallengeNum(waveChallengeHelper.getActivityId());
  const before = tries();
  const lineUp = await openLineUp();
  let isLost = false;
  connectorHelper.onRequest((route) => {
    if (route !== RUN || isLost) return;
    isLost = true;
    goDeaf();
  });
  tap(lineUp.findDescendant('_btn_go_battle')!);
  await run(2, 8);
  await hearAgain(true);
  expect([BattleStateMgr.isPlayingBattle(), tries()]).toEqual([false, before - 1]);
  tap(lineUp.findDescendant('_btn_go_battle')!);
  await run(3, 12);
  expect([BattleStateMgr.isPlayingBattle(), tries()]).toEqual([true, before - 1]);
  // Stories and tutorials follow new battles only.
  expect(BattleStateMgr.getBattleProcess()).toBe(BATTLE_PROCESS.embattle_battle);

  demo.disturb(RUN, { delay: 1e9, times: 1 });
  BattleSceneEndMgr.quitCurPlayBattle();
  await run(13, 40);
  waveBattleHelper.goEmbattle(waveChallengeHelper.getActivityId());
  await run(3, 12);
  expect(BattleStateMgr.isPlayingBattle()).toBe(false);

  demo.disturb(RUN, { delay: 1e9, times: 1 });
  tap((await openLineUp()).findDescendant('_btn_go_battle')!);
  await run(15, 60);
  expect(BattleStateMgr.isPlayingBattle()).toBe(true);
  await close();
  await enterCity();
});

const EXCEPTIONS: Record<string, string> = {
  DimensionWarShop: 'An answer leaves it open or closes it: it has a button for each.',
  commanderPrefab: 'The page around it fetches the levels.',
  tradePrefab: 'The figure stands where the die has led it.',
  militaryCollegeSkillUpgradePrefab: 'The page behind it hands over the next level.',
};

const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

test.each(screens().filter(isTried))('on %s nobody pays twice because an answer got lost', async (path) => {
  expect(await paidTwice(path)).toEqual({});
});
