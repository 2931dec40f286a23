/*
 * Drives the city overlay through server pushes, emitted events and simulated time, then reads
 * what its nodes show. The login happens once, while the prefab is opened anew before each test,
 * so `city` and `$ui` belong to the current instance. Nothing here sets the player's data back in
 * between, so the order of the tests matters: the one that reads guild messages stands before the
 * one that leaves the guild.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { redGiftHelper } from '@/activities/general/redGift/redGiftHelper';
import { onBagChange } from '@/bag/bagChange';
import { EnumLanguage } from '@/core/EnumLanguage';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { base1Prefab } from './base1Prefab';

/**
 * Empty, because isInAdventure only asks whether the parent has a component of this name. Adding
 * it to the parent is enough to put the overlay over the adventure.
 */
@component('adventurePrefab')
class adventurePrefab extends Diza {}

const PATH = 'mainScene/prefabs/basePrefab';
const demo = await useDemo();
/**
 * Keeps toasts from really showing. The mockClear after each test forgets the recorded calls but
 * leaves the replacement in place.
 */
const toasts = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
let city: Node;
let $ui: Record<string, Node>;

const text = (name: string): string => ($ui[name].look as unknown as { string: string }).string;
/**
 * Keeps the order of the names it is given, so the result can be compared with a plain list.
 */
const shown = (...names: string[]): string[] => names.filter((name) => $ui[name].active);
const change = (body: object) => push(demo.player('tester', 1), 'on_user_change', body);

beforeAll(() => login());
beforeEach(async () => {
  await stage(PATH);
  city = await open(PATH);
  $ui = city.getComponent(base1Prefab)!.$ui;
});
afterEach(() => toasts.mockClear());

test('every figure follows what the server pushes', async () => {
  // Taken before the bag changes, because only the direction is checked below, not an exact total.
  const combat = Number(text('_txt_combat'));
  await change({ nickname: 'Ann', level: 63, levelExp: 0, vip: 7 });
  expect([text('_nickName'), text('_level'), text('_vipLevel'), $ui._ProgressBar.$ProgressBar.progress]).toEqual([
    'Ann',
    'Lv.63',
    '7',
    0,
  ]);
  onBagChange({ heroMap: { h_1: { level: 1 } } } as never);
  expect(Number(text('_txt_combat'))).toBeLessThan(combat);
});

test('each offer shows as long as there is something in it', async () => {
  const offers = ['_btn_chaozhisouchong', '_btn_mrcz', '_btn_tehuilibao', '_btn_tehuilibao3'];
  expect(shown(...offers)).toEqual(offers);
  // Progress alone removes nothing: with two entries in the first recharge and two days in the
  // daily one, all four offers stay.
  await change({ fristRechargeData: { 2: { exchargeArr: [1, 2] } }, dailyRechargeMap: { 1: 1, 2: 1 } });
  expect(shown(...offers)).toEqual(offers);
  // A third entry, four daily deals and a purchase of both gifts 101 and 102 use up three offers.
  // Gift 301 isn't touched, so the button of entrance 3 remains.
  await change({
    fristRechargeData: { 2: { exchargeArr: [1, 2, 3] } },
    dailyDealData: { exchangeArr: [1, 2, 3, 4] },
    giftMap: { 101: { buyCount: 1 }, 102: { buyCount: 1 } },
  });
  expect(shown(...offers)).toEqual(['_btn_tehuilibao3']);
});

test('a gift counts down within the day and takes its button along', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  // That is 25 hours and half a second in milliseconds. The countdown drops the whole day and the
  // fraction, which leaves 01:00:00.
  const end = Invoke.userData.getServerTime() + 90_000_500;
  await change({ giftMap: { 301: { time: end, buyCount: 0 } } });
  expect(text('_specialTime3')).toBe('01:00:00');
  vi.useRealTimers();
  const clock = vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(end + 1);
  // No push comes here: one simulated second lets the scheduled tickGifts run, and it finds the
  // gift a millisecond past its end.
  run(1);
  expect(shown('_btn_tehuilibao3')).toEqual([]);
  // The spied object is shared, so a clock left standing would reach into the tests that follow.
  clock.mockRestore();
});

test('over the adventure the first gifts give way', async () => {
  const soon = Invoke.userData.getServerTime() + 9e6;
  await change({ giftMap: { 101: { time: soon, buyCount: 0 }, 301: { time: soon } } });
  expect(shown('_btn_tehuilibao', '_btn_tehuilibao3')).toHaveLength(2);
  city.parent!.addComponent(adventurePrefab);
  city.getComponent(base1Prefab)!.setShowType('mainLine');
  // setShowType redraws only what depends on the show type. The gift buttons notice the new parent
  // component on the next full update.
  city.getComponent(base1Prefab)!.updateUI();
  expect(shown('_btn_tehuilibao', '_btn_tehuilibao3', '_btnReversi', '_btnBase', '_btnGamePreview')).toEqual([
    '_btn_tehuilibao3',
    '_btnBase',
  ]);
});

test('counts the red envelopes that the player can still grab', () => {
  const { userId } = Invoke.userData.getUserInfo();
  const activity = {
    activityId: 7,
    type: ActivityType.redGift,
    tag: ActivityTag.welfare,
    name: '',
    dataList: { sum: 1 },
  };
  ActivityHelper.ChangeActivityList({ activityList: [activity] });
  const envelope = (areaType: number, ...grabbers: unknown[]) => ({
    userId: 5,
    areaType,
    recordMap: Object.fromEntries(grabbers.map((grabber, i) => [i, { userId: grabber }])),
  });
  // Two of the five count. The player has already grabbed from c, d has five grabbers, and b
  // differs from a in nothing but its areaType.
  const envelopes = {
    a: envelope(1),
    b: envelope(2),
    c: envelope(1, userId),
    d: envelope(1, 1, 2, 3, 4, 5),
    e: envelope(1, 1),
  };
  redGiftHelper.mergeBagData({ 7: { redEnvolopeMap: envelopes } } as never);
  expect([shown('_btn_redGift'), text('_redCount')]).toEqual([['_btn_redGift'], '2']);
});

const say = (type: number, content: string, nickname = 'Ann') =>
  Invoke.Event.emit(EventKeyEnum.MAINPAGECHATNEWS, { type, id: 1, content, senderInfo: { userId: 3, nickname } });
/**
 * Reads the lines in the order of the children, which is their order on the screen. Real tags are
 * stripped, whereas an escaped `&lt;` survives and can be checked.
 */
const lines = (): string[] =>
  $ui._contentChat.children.filter((line) => line.active).map((line) => line.$RichText.string.replace(/<[^>]*>/g, ''));

test('the newest chat lines stand last, and what players write is no markup', () => {
  say(3, 'unknown');
  // Six messages for five lines: the sixth takes the place of the first, so 2 to 6 remain.
  for (const content of ['1', '2', '3', '4', '5', '6']) say(5, content);
  // The sender's name stands before the content, so only the last character is compared.
  expect(lines().map((line) => line.at(-1))).toEqual(['2', '3', '4', '5', '6']);
  say(4, '<LAN>city_pve</LAN><size=90>', '<b>');
  // Nickname and content must both arrive escaped. A tag that was still real would have been
  // stripped by `lines` and be absent here.
  expect(lines().at(-1)).toContain('&lt;b>：&lt;LAN>city_pve&lt;/LAN>&lt;size=90>');
});

test('what members of the guild share stands there in words, in the language that is chosen', () => {
  expect(lines().join()).toContain('Kestrel 邀请加入深渊队伍');
  expect(lines().join()).not.toContain('share://');
  // No message is sent in between: lines that already stand there have to change their language by
  // themselves.
  Invoke.i18n.setLanguage(EnumLanguage.EN);
  expect(lines().join()).toContain('Kestrel looks for members');
  // The language is shared by the whole file, and later tests look for Chinese text.
  Invoke.i18n.setLanguage(EnumLanguage.CN);
});

test('what was said in a guild goes with it', async () => {
  await push(demo.player('tester', 1), 'on_user_change', { guildId: 0 });
  // A line from elsewhere must still be there, otherwise an empty chat would pass the next check.
  expect(lines().join()).toContain('北境猎手');
  expect(lines().join()).not.toContain('[公会]');
});

test('the chat goes on where it was when the city opens again', async () => {
  const message = { type: 5, id: 900, content: 'still here', createTime: Date.now(), senderInfo: { userId: 3 } };
  await push(demo.player('tester', 1), 'on_chat_msg', message);
  // With the old nodes gone, the line can only come back from the stored messages.
  city.destroy();
  $ui = (await open(PATH)).getComponent(base1Prefab)!.$ui;
  expect(lines().at(-1)).toContain('still here');
});

test('the newest line is in sight, however long it is', () => {
  for (const length of [10, 300, 60]) {
    say(5, '字'.repeat(length));
    // Covers the 0.1 seconds that updateMsgRecordShow waits, and the step after it in which cut
    // lines are hidden.
    run(0.2);
    const newest = $ui._contentChat.children.findLast((line) => line.active)!.transform!.worldRect;
    const view = $ui._contentChat.parent!.transform!.worldRect;
    // The y axis points up, so `y + height` is the upper edge, where the line begins. The 0.1
    // allows for rounding.
    expect(newest.y + newest.height).toBeLessThanOrEqual(view.y + view.height + 0.1);
    expect(newest.y + newest.height).toBeGreaterThan(view.y);
    // A line taller than the view can't show its lower edge as well, so this holds for the shorter
    // ones only.
    if (newest.height < view.height) expect(newest.y).toBeGreaterThanOrEqual(view.y - 0.1);
  }
});

test('half a line is never seen, even if one wraps later, with the font that comes after the login', () => {
  for (const _ of 'abcde') say(5, '字');
  run(1);
  const lines = $ui._contentChat.children;
  // Set directly on the label, past showMessage, so that only the size change of the content can
  // cause a new placement.
  lines.at(-2)!.$RichText.string = '字'.repeat(30);
  run(1);
  const view = $ui._contentChat.parent!.transform!.worldRect;
  const seen = lines.filter(({ opacity }) => opacity > 0).map((line) => line.transform!.worldRect);
  // Allows the same one unit of overhang as hideCutLines does.
  expect(seen.every(({ y, height }) => y + height <= view.y + view.height + 1)).toBe(true);
});
