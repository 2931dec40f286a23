/*
 * Exercises the quick entry button and its menu through taps and events on a stage that is set up
 * again before each test. The jump spy stands in for real navigation, so a tap shows up as a
 * recorded id. The menu exists only after a press and the wait in `loaded`, so anything that reads
 * it has to come after those two steps.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '@/features';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { GuideManager } from '../guide/GuideManager';
import { QUICK_ENTRIES } from './quickEntries';
import { quickEntryPrefab } from './quickEntryPrefab';
import { quickJumpPrefab } from './quickJumpPrefab';

const jump = vi.spyOn(JumpManager, 'jump').mockReturnValue();
let entry: quickEntryPrefab;

beforeEach(async () => {
  // 'rank' gets no jump row, and the first test expects its button to stay hidden because of that.
  const places = QUICK_ENTRIES.filter(({ key }) => key !== 'rank');
  // Only 'wonderAct' points to the level 8 condition below; the tests count on it being offered in
  // the menu but locked.
  const unlockOf = (key: string) => (key === 'wonderAct' ? 11 : 0);
  useTables({
    jump: places.map(({ key, jump }) => ({ id: jump, unlock_id: unlockOf(key), prefabPath: 'cmdOpen://home' })),
    system_open: [{ id: 11, condition: 'level=8' }],
  });
  await stage('mainScene/prefabs/quickEntryPrefab', 'mainScene/prefabs/quickJumpPrefab/quickJumpPrefab');
  entry = (await open('mainScene/prefabs/quickEntryPrefab')).getComponent(quickEntryPrefab)!;
});

const press = () => tap(entry.$ui._img_mu_right);
/**
 * The timer lets the pending load finish, and the run afterwards gives the menu its start, which
 * sets up buttons and dots.
 */
const loaded = async () => {
  await new Promise((next) => setTimeout(next));
  run(0.1);
};
const menu = () => entry.$ui._node_jump.children[0].getComponent(quickJumpPrefab)!;

test('impatient taps load one menu, which opens and folds from then on', async () => {
  // Three taps switch the holder on, off and on again, so the count must be odd for the menu to be
  // visible after loading. Only the first tap requests the prefab.
  press();
  press();
  press();
  await loaded();
  // What is still to come is not offered.
  expect([menu().$ui._img_rank.active, menu().$ui._img_bag.active]).toEqual([false, true]);
  expect(entry.$ui._node_jump.children).toHaveLength(1);
  expect(menu().node.activeInHierarchy).toBe(true);
  tap(menu().$ui._img_bag);
  expect(jump).toHaveBeenLastCalledWith(1);
  expect([menu().node.activeInHierarchy, entry.$ui._node_close.active]).toEqual([false, false]);
  // The menu is already a child here, so this tap reopens it without another load.
  press();
  expect(menu().node.activeInHierarchy).toBe(true);
});

test('red dots follow what the badges have counted, once the way there is open', async () => {
  // Asking for the count makes the proxy run the new command; the event then has the button read
  // the result.
  const count = (red: Red) => {
    ReminderProxy.registerCommand(red, () => 3);
    ReminderProxy.getReminderCount(red);
    Invoke.Event.emit(EventKeyEnum.QUICKENTRYPREFAB);
  };
  count(Red.MonthSignRed);
  expect(entry.$ui._img_red.active).toBe(false);
  count(Red.MailUnread);
  expect(entry.$ui._img_red.active).toBe(true);
  // No other badge of the city counts the station.
  ReminderProxy.registerCommand(Red.DispatchIsReceiveRed, () => 1);
  // The recount must precede the press, because the menu reads its dots when it starts.
  ReminderProxy.changeAllReminder();
  press();
  await loaded();
  const isMarked = (key: string) => menu().$ui[`_img_${key}`].getChildByName('img_red')!.active;
  expect(['mail', 'kongjianz', 'wonderAct', 'shop'].map(isMarked)).toEqual([true, true, false, false]);
});

test('the tutorial leaves no way past it', () => {
  const shown = () => entry.$ui._img_mu_right.active;
  const tutorial = GuideManager.create(1);
  Invoke.Event.emit(EventKeyEnum.QUICKENTRYPREFAB);
  expect(shown()).toBe(false);
  // No event is emitted here by the test, so ending the tutorial must itself bring the button
  // back.
  tutorial.guideEnd();
  expect(shown()).toBe(true);
});

test.each([
  [BATTLE_PROCESS.embattle_battle, 'task', 1],
  [BATTLE_PROCESS.embattle_battle, 'mu_fhuidat_anniu', 1],
  [BATTLE_PROCESS.embattle_battle, 'kongjianz', 1],
  [BATTLE_PROCESS.battleVideo, 'task', 0],
  [BATTLE_PROCESS.embattle_battle, 'wonderAct', 0],
])('who leaves a battle (process %d) by "%s" saves its progress %d times', async (process, key, saves) => {
  const saveProgress = vi.spyOn(BattlingDataMgr, 'setCurPlayBattleProgress');
  BattleStateMgr.setPlayingBattleScene(BATTLE_SCENE.MAIN);
  BattleStateMgr.setBattleProcess(process);
  const heard: string[] = [];
  Invoke.Event.on(EventKeyEnum.switch_main, (view) => heard.push(view), heard);
  Invoke.Event.on(EventKeyEnum.battleMain_destroy, () => heard.push('battle ends'), heard);
  press();
  await loaded();
  // Drops whatever was heard or jumped to before the tap, so the expectations below cover the tap
  // alone.
  heard.length = 0;
  jump.mockClear();
  tap(menu().$ui[`_img_${key}`]);
  // The way to the station does the rest by itself, and what is locked leads out of no battle.
  expect(heard).toEqual(['kongjianz', 'wonderAct'].includes(key) ? [] : ['home', 'battle ends']);
  expect(saveProgress).toHaveBeenCalledTimes(saves);
  // 'mu_fhuidat_anniu' is the home button and no entry, so its expected list is empty: it leaves
  // the battle without a jump.
  expect(jump.mock.calls).toEqual(QUICK_ENTRIES.filter((one) => one.key === key).map((one) => [one.jump]));
  // The array also served as the owner of both listeners, so this removes the two together.
  Invoke.Event.removeAll(heard);
  BattleStateMgr.setPlayingBattleScene(0);
  saveProgress.mockRestore();
});
