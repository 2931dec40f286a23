import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '@/features';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type NodeData, providePrefabs, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { navigationPrefab } from './navigationPrefab';

const BAR = 'mainScene/prefabs/navigationPrefab';
const AREAS = ['guildPrefab/guildListPrefab', 'guildPrefab/guildPrefab', 'mainLinePrefab/mainLinePrefab'];
const page: NodeData = {};
const pages = AREAS.map((path) => [`/assets/mainScene/prefabs/${path}.tsx`, async () => ({ default: page })]);
providePrefabs(Object.fromEntries(pages));

let isLoggedIn = true;
vi.spyOn(Invoke.Net, 'isLogin').mockImplementation(() => isLoggedIn);
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
let openFeature = 0;
vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockImplementation((id) => id === openFeature);
let bar: navigationPrefab;

beforeEach(async () => {
  useTables({
    system_open: [
      { id: 118, condition: 'level=14', icon: '', text: 'tip_118' },
      { id: 248, condition: 'level=40', icon: '', text: 'tip_248' },
    ],
  });
  Invoke.userData.setUserInfo({ userId: 77, level: 1, guildId: 0 }, false);
  await stage(BAR);
  bar = (await open(BAR)).$navigationPrefab;
});
afterEach(() => {
  isLoggedIn = true;
  openFeature = 0;
});

const screens = () => Invoke.Loader.getNodeTop()!.children.map(({ name }) => name);
const goTo = async (button: string) => {
  tap(bar.$ui[button]);
  await new Promise((next) => setTimeout(next));
  run(0.2);
};

test('an area takes the place of the one before; guests of no guild choose one first', async () => {
  openFeature = 118;
  await goTo('_btnGuild');
  expect(screens()).toEqual(['guildListPrefab']);
});

test('the guild’s members go straight in', async () => {
  openFeature = 118;
  Invoke.userData.getUserInfo().guildId = 5;
  await goTo('_btnGuild');
  expect(screens()).toEqual(['guildPrefab']);
});

test.each([
  ['_btnGuild', 'tip_118', '14'],
  ['_btnMilitary', 'tip_248', '40'],
])('what can’t be entered (%s) leaves the player and the mark where they are', async (button, tip, level) => {
  bar.switch('_btnMujian');
  await goTo(button);
  expect(toast).toHaveBeenLastCalledWith(tip, [level]);
  expect(screens()).toEqual(['navigationPrefab']);
  expect([bar.$ui._btnMujian, bar.$ui[button]].map(({ $Toggle }) => $Toggle.isChecked)).toEqual([true, false]);
});

test('an unfinished battle goes before the main line', async () => {
  const resume = vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValueOnce(true);
  await goTo('_btnReversi');
  expect(resume).toHaveBeenCalledWith(BATTLE_SCENE.MAIN);
  expect(screens()).toEqual(['navigationPrefab']);
  await goTo('_btnReversi');
  expect(screens()).toEqual(['mainLinePrefab']);
});

test('red dots come with the login, once, and count each activity by its id', async () => {
  isLoggedIn = false;
  await stage(BAR);
  bar = (await open(BAR)).$navigationPrefab;
  const activity = { activityId: 9, type: ActivityType.weekGift, tag: ActivityTag.limitTimeActivity, name: '' };
  vi.spyOn(ActivityHelper, 'getLimitTimeActivityList').mockReturnValue([{ ...activity, dataList: {} }]);
  const counted = vi.fn((id?: number) => (id === 9 ? 1 : 0));
  ReminderProxy.registerCommand(Red.WeekGift, counted);
  ReminderProxy.registerCommand(Red.MailUnread, () => 2);
  const home = vi.spyOn(bar.$ui._btnHall.$Reminder, 'setRedCount');
  expect(counted).not.toHaveBeenCalled();
  isLoggedIn = true;
  Invoke.Event.emit(EventKeyEnum.login_succ);
  Invoke.Event.emit(EventKeyEnum.login_succ);
  expect(home.mock.calls).toEqual([[3]]);
});
