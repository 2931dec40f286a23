import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap, typeInto } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { GuildGiftEntry } from '../core/GuildGifts';
import { guildHelper } from '../core/guildHelper';
import { claimGift } from './claimGift';
import { lookOf } from './guildWelfareDetailPrefab';

const FOLDER = 'mainScene/prefabs/guildPrefab/';
const WELFARE = `${FOLDER}guildWelfarePrefab`;
const DETAIL = `${FOLDER}guildWelfareDetailPrefab`;

const demo = await useDemo();
const player = demo.player('tester', 1);
const { userId } = player;
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const gifts = (): readonly GuildGiftEntry[] => Invoke.guildData.getGuildAllGift();

beforeAll(() => login());
beforeEach(() => stage(WELFARE, DETAIL, 'public/prefabs/getItems'));
afterEach(() => vi.restoreAllMocks());

test('a gift is bought with a message, and claimed with the others’', async () => {
  const screen = await open(WELFARE);
  run(0.2);
  const pay = vi.spyOn(netPayHelper, 'pay');
  tap(nodeOf(screen, '_give'));
  expect(pay).toHaveBeenLastCalledWith(expect.any(Number), undefined, { content: '祝公会蒸蒸日上！' });
  (await opened('public/prefabs/getItems')).destroy();
  typeInto(nodeOf(screen, '_editbox'), 'Hello');
  tap(nodeOf(screen, '_give'));
  (await opened('public/prefabs/getItems')).destroy();
  expect(gifts().map(({ content }) => content)).toContain('Hello');

  tap(nodeOf(screen, '_receive'));
  run(0.2);
  const [first] = gifts();
  tap(nodeOf(nodeOf(screen, '_luckyLayer'), '_gifts').$ScrollViewE.getNodeItemByIndex(0)!);
  const rewards = await opened('public/prefabs/getItems');
  run(1);
  tap(nodeOf(rewards, '_title'));
  const detail = await opened(DETAIL);
  expect(nodeOf(detail, '_claims').$ScrollViewE.getScrollviewDatas()).toContainEqual(
    expect.objectContaining({ receiverId: userId, uuid: first.uuid }),
  );
});

test('a gift that has run out while the page slept leaves the list', async () => {
  const screen = await open(WELFARE);
  tap(nodeOf(screen, '_receive'));
  run(0.2);
  const { $ScrollViewE: list } = nodeOf(nodeOf(screen, '_luckyLayer'), '_gifts');
  const [first, ...others] = gifts().toSorted((a, b) => a.expireTime - b.expireTime);
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(first.expireTime);
  run(1.1);
  expect(list.getScrollviewDatas()).toHaveLength(others.length);
});

test('a gift beyond what the player can have today does not ask to be claimed', async () => {
  player.changeUser({ guildGiftRecordMap: { dailyReceiveHeartGiftCount: 20 } });
  await vi.waitUntil(() => Invoke.userData.getUserInfo().guildGiftRecordMap?.dailyReceiveHeartGiftCount === 20);
  const screen = await open(WELFARE);
  tap(nodeOf(screen, '_receive'));
  run(0.2);
  const list = nodeOf(nodeOf(screen, '_luckyLayer'), '_gifts').$ScrollViewE;
  const rows = list.getScrollviewDatas<GuildGiftEntry>();
  const heart = list.getNodeItemByIndex(rows.findIndex(({ type, isGetRewards }) => type === 2 && !isGetRewards))!;
  expect(nodeOf(heart, '_labState').$i18nLabel.string).toBe('welfare_enough');
});

test('who chooses a pack sends no lucky gift from the same dialog beneath', async () => {
  const send = vi.spyOn(guildHelper, 'giveLuckyGift').mockReturnValue();
  await push(player, 'on_guild_change', { giftData: { luckyGiftNumMap: { [userId]: { 5: 1, 6: 1, 7: 1 } } } });
  const firstOf = (list: Node) => list.$ScrollViewE.getNodeItemByIndex(0)!;
  const beneath = await open(WELFARE);
  tap(nodeOf(beneath, '_lucky'));
  run(0.5);
  // Nothing opens twice in a row.
  (await open(DETAIL)).destroy();
  const screen = await open(WELFARE);
  tap(firstOf(nodeOf(screen, '_packs')));
  expect(send).not.toHaveBeenCalled();
  tap(nodeOf(screen, '_lucky'));
  run(0.5);
  tap(firstOf(nodeOf(nodeOf(screen, '_luckyLayer'), '_gifts')));
  expect(send).toHaveBeenCalledOnce();
});

test.each([
  [5, 0, '7_guild43'],
  [0, 20, '7_guild44'],
])('with %i packs bought by the player and %i by others', async (own, others, refusal) => {
  await push(player, 'on_guild_change', { giftData: { buyNumMap: { [userId]: { 1: own }, 5: { 1: others } } } });
  const screen = await open(WELFARE);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  tap(nodeOf(screen, '_give'));
  expect(toast).toHaveBeenCalledWith(refusal);
});

const HEART = { uuid: 'h', giftId: 1, type: 2 } as GuildGiftEntry;
const LUCKY = { uuid: 'l', giftId: 5, type: 1 } as GuildGiftEntry;

// The cap for hearts is reached, that for luck is not.
test.each([
  ['a heart', HEART, {}, '7_guild45'],
  ['a lucky gift', LUCKY, {}, 'receiveLuckyGift'],
  ['a lucky gift that was claimed as another', LUCKY, { [userId]: { giftId: 6 } }, 'receiveLuckyGift'],
  ['a claimed heart', HEART, { [userId]: { giftId: 1 } }, 'details'],
  ['a lucky gift that is all gone', LUCKY, { 1: {}, 2: {}, 3: {}, 4: {}, 5: {} }, 'details'],
])('with enough hearts for today, %s', async (_what, gift, claims, outcome) => {
  player.changeUser({ guildGiftRecordMap: { dailyReceiveHeartGiftCount: 20, dailyReceiveLuckyGiftCount: 0 } });
  const record = { [gift.uuid]: claims };
  await push(player, 'on_guild_data', { ...Invoke.guildData.getData(), giftData: { recordMap: record } });
  const way: string[] = [];
  vi.spyOn(TooltipText, 'i18nShow').mockImplementation((key) => void way.push(String(key)));
  vi.spyOn(guildHelper, 'receiveLuckyGift').mockImplementation(() => void way.push('receiveLuckyGift'));
  vi.spyOn(Invoke.Loader, 'loadPrefab').mockImplementation(() => void way.push('details'));
  claimGift(gift, () => {});
  expect(way).toEqual([outcome]);
});

test.each([
  [2, { id: 3, num: 6480 }, ['giftDiamonds3', 'diamonds']],
  [1, { id: 3, num: 3280 }, ['giftDiamonds2', 'lucky']],
  [2, { id: 2, num: 6480 }, ['giftGold', 'things']],
])('a gift of kind %i with %o has the look %o', (type, item, look) => {
  expect(lookOf(type, item)).toEqual(look);
});
