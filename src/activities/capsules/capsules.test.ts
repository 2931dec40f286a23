import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { activityRows } from '@/timed/activityRows';
import { ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { abountyBuyPrefab } from './abountyBuyPrefab';
import { abountyHelper } from './abountyHelper';
import { abountyShowCapsuleToysPrefab } from './abountyShowCapsuleToysPrefab';
import { REVEAL } from './CapsulePage';
import { setSkipsMachine } from './capsuleKinds';
import { HalloweenShopPrefab } from './capsuleShops';
import { christmasCapsuleToysPrefab } from './christmasCapsuleToysPrefab';
import { HalloweenDayPrefab } from './HalloweenDayPrefab';
import { HalloweenHelper } from './HalloweenHelper';

const MACHINE = 'mainScene/prefabs/ActivityPrefab/Halloween/HalloweenDayPrefab';
const WINTER = 'mainScene/prefabs/ActivityPrefab/christmas/christmasCapsuleToysPrefab';
const SHOP = 'mainScene/prefabs/ActivityPrefab/Abounty/abountyUpPrefab';
const BUY = 'mainScene/prefabs/ActivityPrefab/Abounty/abountyBuyPrefab';
const TOY_SHOP = 'mainScene/prefabs/ActivityPrefab/Halloween/HalloweenShopPrefab';
const REWARDS = 'public/prefabs/getItems';
const TOYS = 5361;
const WINTER_TOYS = 5363;

const coins = () => Invoke.Bag.getPropertyCount(1921);

const demo = await useDemo();
beforeAll(() => login());

const BOUNTY = 'mainScene/prefabs/ActivityPrefab/Abounty/abountyPrefab';

test('a machine draws once for two taps, and again from its capsules; its draws count towards the rewards', async () => {
  await stage(MACHINE, REVEAL);
  setSkipsMachine(TOYS, true);
  const page = await open(MACHINE, 'Canvas', (node) => node.getComponent(HalloweenDayPrefab)!.setActivityId(TOYS));
  run(0.1);
  const before = HalloweenHelper.getState(TOYS).totalCount!;
  const draw = page.findDescendant('_wishTen')!;
  tap(draw);
  tap(draw);
  const reveal = await opened(REVEAL);
  run(0.5);
  expect(ReminderProxy.getReminderCount(Red.CapsuleToys, TOYS)).toBe(1);
  tap(reveal.findDescendant('_again')!);
  await vi.waitFor(() => expect(HalloweenHelper.getState(TOYS).totalCount).toBe(before + 20));
});

test('who leaves a machine that is asked for capsules still gets them, and can draw again later', async () => {
  await stage(MACHINE, REVEAL);
  setSkipsMachine(TOYS, false);
  const page = await open(MACHINE, 'Canvas', (node) => node.getComponent(HalloweenDayPrefab)!.setActivityId(TOYS));
  const drawn = () => HalloweenHelper.getState(TOYS).totalCount!;
  const before = drawn();
  for (const count of [1, 2]) {
    tap(page.findDescendant('_wishOne')!);
    page.active = false;
    (await opened(REVEAL)).destroy();
    page.active = true;
    run(0.5);
    expect(drawn()).toBe(before + count);
  }
});

test('the draws until the grand prize don’t tell what is in the capsules before these have come', async () => {
  await stage(MACHINE, REVEAL);
  setSkipsMachine(TOYS, false);
  const page = await open(MACHINE, 'Canvas', (node) => node.getComponent(HalloweenDayPrefab)!.setActivityId(TOYS));
  run(0.1);
  const sure = () => page.findDescendant('_drawcardNum')!.$Label.string;
  const before = sure();
  const drawn = HalloweenHelper.getState(TOYS).totalCount;
  tap(page.findDescendant('_wishOne')!);
  await vi.waitUntil(() => HalloweenHelper.getState(TOYS).totalCount !== drawn);
  await vi.waitUntil(() => page.findDescendant('_mask')!.active);
  run(0.1);
  expect(sure()).toBe(before);
  run(4);
  (await opened(REVEAL)).destroy();
  expect(sure()).not.toBe(before);
});

test.each([TOYS, WINTER_TOYS])('the free pack of the day calls to machine %i until it is taken', (machine) => {
  const [free] = activityRows(machine, 'event_gacha_pack');
  const state = vi.spyOn(HalloweenHelper, 'getState');
  const callsAfter = (taken: number): number => {
    state.mockReturnValue({ packBuyCountMap: { [free.payid]: taken } });
    return ReminderProxy.getReminderCount(Red.CapsuleToys, machine);
  };
  expect([0, 1].map(callsAfter)).toEqual([1, 0]);
  state.mockRestore();
});

test('only the machine that is asked draws again', async () => {
  await stage(MACHINE, BOUNTY, REVEAL);
  for (const id of [TOYS, abountyHelper.getActivity()!.activityId]) setSkipsMachine(id, true);
  await open(BOUNTY);
  const page = await open(MACHINE, 'Canvas', (node) => node.getComponent(HalloweenDayPrefab)!.setActivityId(TOYS));
  run(0.1);
  tap(page.findDescendant('_wishOne')!);
  const reveal = await opened(REVEAL);
  run(0.5);
  const counts = () => [HalloweenHelper.getState(TOYS).totalCount!, coins()];
  const [drawn, paid] = counts();
  setSkipsMachine(TOYS, false);
  tap(reveal.findDescendant('_again')!);
  await vi.waitFor(() => expect(counts()[0]).toBe(drawn + 1));
  run(4);
  (await opened(REVEAL)).destroy();
  expect(counts()).toEqual([drawn + 1, paid - 1]);
});

test('the machine of the winter festival hands out each prize at once', async () => {
  await stage(WINTER, REWARDS);
  const page = await open(WINTER, 'Canvas', (node) =>
    node.getComponent(christmasCapsuleToysPrefab)!.setActivityId(WINTER_TOYS),
  );
  run(0.1);
  tap(page.findDescendant('_wishTen')!);
  const rewards = await opened(REWARDS);
  expect(rewards.findDescendant('_items')!.$ScrollViewE.getScrollviewDatas()).toHaveLength(10);
  rewards.destroy();
});

test('the capsules of the bounty are opened before the next draw', async () => {
  await stage(BOUNTY, REVEAL);
  setSkipsMachine(abountyHelper.getActivity()!.activityId, true);
  tap((await open(BOUNTY)).findDescendant('_wishTen')!);
  const reveal = await opened(REVEAL);
  run(2);
  const { _oneKeyBtn, _buttons, _blockBtn } = reveal.getComponent(abountyShowCapsuleToysPrefab)!.$ui;
  // The first time there is no way around them.
  expect([_buttons.active, _oneKeyBtn.active]).toEqual([false, false]);
  for (const capsule of [...reveal.findDescendant('_capsules')!.children]) {
    tap(capsule);
    run(0.5);
    if (reveal.findDescendant('_blockMask')!.active) {
      run(3);
      tap(_blockBtn);
      run(0.5);
    }
  }
  expect(_buttons.active).toBe(true);
});

test('capsules that are opened by hand while all are being opened end up open, too', async () => {
  await stage(REVEAL);
  const { activityId } = abountyHelper.getActivity()!;
  const rewards = [1002, 1103, 1103, 1002].map((id) => ({ id, num: 1 }));
  const reveal = await open(REVEAL, 'Canvas', (node) =>
    node.getComponent(abountyShowCapsuleToysPrefab)!.setData({ activityId, num: 10, rewards }),
  );
  run(1);
  const { _capsules, _oneKeyBtn, _buttons, _blockBtn } = reveal.getComponent(abountyShowCapsuleToysPrefab)!.$ui;
  const places = [..._capsules.children];
  tap(_oneKeyBtn);
  tap(places[2]);
  for (let i = 0; i < 2; i++) {
    run(3);
    tap(_blockBtn);
    run(1);
  }
  expect([_buttons.active, _capsules.children]).toEqual([true, places]);
});

test('a draw beneath another page keeps its capsules closed, whatever is opened above', async () => {
  await stage(REVEAL, MACHINE);
  const { activityId } = abountyHelper.getActivity()!;
  const reveal = (id: number) =>
    open(REVEAL, 'Canvas', (node) =>
      node.getComponent(abountyShowCapsuleToysPrefab)!.setData({ activityId, num: 1, rewards: [{ id, num: 1 }] }),
    );
  const beneath = await reveal(1002);
  const shown = (name: string) => [beneath, above].map((node) => node.findDescendant(name)!.active);
  await open(MACHINE, 'TopFullScreen');
  const above = await reveal(1103);
  run(1);
  tap(above.findDescendant('_capsules')!.children[0]);
  expect(shown('_blockMask')).toEqual([false, true]);
  run(3);
  tap(above.findDescendant('_blockBtn')!);
  run(1);
  expect(shown('_buttons')).toEqual([false, true]);
  Invoke.Event.emit(EventKeyEnum.itemInfoOther_close);
  expect([beneath.isValid, above.isValid]).toEqual([true, false]);
});

test.each([
  [30, 10],
  [4, 10],
  [0, 0],
])('with %i diamond draws left, ten are %i', async (left, drawn) => {
  await stage(BOUNTY, REVEAL);
  const { activityId } = abountyHelper.getActivity()!;
  const before = 30 - left;
  const state = { dayLotteryCount: before };
  demo.player('tester', 1).changeUser({ activityData: { [`${ActivityType.abounty}-${activityId}`]: state } });
  const count = () => abountyHelper.getState().dayLotteryCount;
  await vi.waitFor(() => expect(count()).toBe(before));
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  tap((await open(BOUNTY)).findDescendant('_wishTen')!);
  if (drawn) await opened(REVEAL);
  expect(count()).toBe(before + drawn);
  expect(toast.mock.calls).toEqual(drawn ? [] : [['ABounty_16']]);
  toast.mockRestore();
});

test('the stock of the bounty is shared: what others take is gone for the player', () => {
  const [grand] = Invoke.Config.getRowInfos('ABountyExchange');
  expect(abountyHelper.getStock(grand)).toBe(1);
  abountyHelper.mergeBagData({ exchangeCountMap: { [grand.id]: 9 } });
  expect(abountyHelper.getStock(grand)).toBe(0);
});

test('who cannot pay a single one of the goods is told what is missing', async () => {
  await stage(BUY);
  const good = { price: 9_999, constId: 1921, exChangeId: 1103, otherData: { activityId: 0, id: 2, count: 0 } };
  const dialog = await open(BUY, 'Canvas', (node) => node.getComponent(abountyBuyPrefab)!.setData(good as never));
  const { _btnBuy, _labCost } = dialog.getComponent(abountyBuyPrefab)!.$ui;
  const explain = vi.spyOn(itemInfoPrefab, 'show').mockReturnValue();
  tap(_btnBuy);
  expect([_labCost.$Label.string, explain.mock.calls]).toEqual(['9999', [[{ id: 1921, idAlias: '' }]]]);
  explain.mockRestore();
});

test('an exchange can be made as often as the player can pay it', async () => {
  await stage(SHOP, REWARDS);
  const { activityId } = abountyHelper.getActivity()!;
  const dialog = await open(SHOP, 'Canvas', (node) => {
    node
      .getComponent<InstanceType<typeof import('./abountyUpPrefab').abountyUpPrefab>>('abountyUpPrefab')!
      .setData(activityId);
  });
  run(0.1);
  const row = dialog.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0)!;
  const [had, paid] = [coins(), Invoke.Bag.getPropertyCount(1001)];
  row.findDescendant('_countPicker')!.$countPicker.pick(2);
  tap(row.getChildByName('_btn')!);
  await opened(REWARDS);
  await vi.waitFor(() => expect([coins(), Invoke.Bag.getPropertyCount(1001)]).toEqual([had + 4, paid - 20]));

  // Whoever taps on at what has come asks for no more of it.
  const owned = vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(0);
  const refused = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  expect(tapOn(row.getChildByName('_btn')!, refused)).toEqual([0, 0, 1]);
  owned.mockRestore();
  refused.mockRestore();
});

test('the dialog of an exchange begins with what was picked in the shop, which then begins anew', async () => {
  await stage(TOY_SHOP, BUY, REWARDS);
  const shop = await open(TOY_SHOP, 'Canvas', (node) => node.getComponent(HalloweenShopPrefab)!.setData(TOYS));
  run(0.1);
  const row = shop.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(2)!;
  const { $countPicker: picker } = row.findDescendant('_countPicker')!;
  picker.pick(3);
  tap(row.getChildByName('_btn')!);
  const dialog = await opened(BUY);
  run(0.1);
  expect(dialog.findDescendant('_countPicker')!.$countPicker.count).toBe(3);
  tap(dialog.findDescendant('_btnBuy')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(picker.count).toBe(1);
});
