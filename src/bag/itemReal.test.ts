import { useDemo } from '@demo/testing';
import { afterAll, beforeAll, expect, it, test, vi } from 'vitest';
import { AppConst } from '@/core/AppConst';
import { tap } from '@/engine';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { login } from '@/testing/login';
import { open, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type Delivery, faultOf } from './delivery';
import { itemReal } from './itemReal';
import { itemRealAddress } from './itemRealAddress';

const demo = await useDemo();
const player = demo.player('tester', 1);
const POP_UP = 'mainScene/prefabs/bagPrefab/itemReal';
const FORM = 'mainScene/prefabs/bagPrefab/itemRealAddress';
const FIGURE = 9001;
const ANN: Delivery = { name: 'Ann', phone: '13912345678', address: 'Pier 9' };

beforeAll(async () => {
  await login();
  await stage(POP_UP, FORM);
});
afterAll(() => {
  Object.assign(AppConst, { TA_SDK_IS_USE: false });
  TASDKManager.ta = null;
});

it.each<[Partial<Delivery>, string | null]>([
  [{}, null],
  [{ phone: '16212345678' }, null],
  [{ name: '', phone: '' }, '5_itemReal_6'],
  [{ phone: '', address: '' }, '5_itemReal_7'],
  [{ phone: '139123456789' }, '5_itemReal_9'],
  [{ phone: '23912345678' }, '5_itemReal_9'],
  [{ phone: '14212345678', address: '' }, '5_itemReal_9'],
  [{ address: '' }, '5_itemReal_8'],
])('finds in a delivery with %j the fault %s', (changes, fault) => {
  expect(faultOf({ ...ANN, ...changes })).toBe(fault);
});

test('an item is posted: its address goes to the delivery service alone, and the item is used', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const track = vi.fn();
  Object.assign(AppConst, { TA_SDK_IS_USE: true });
  TASDKManager.ta = { identify() {}, login() {}, start() {}, track };
  const logged = vi.spyOn(console, 'log');

  const popUp = await open(POP_UP, 'Canvas', (node) =>
    node.getComponent(itemReal)!.setData({ id: FIGURE, idAlias: `${FIGURE}`, num: 1, useType: 16 }),
  );
  tap(popUp.getComponent(itemReal)!.$ui._btnUse);
  expect(popUp.isValid).toBe(false);
  const form = await open(FORM, 'TopNotWait', (node) => node.getComponent(itemRealAddress)!.setData(FIGURE));
  const { $ui } = form.getComponent(itemRealAddress)!;
  $ui._editBoxName.$EditBox.string = '  ';
  tap($ui._btnOk);
  expect(toast).toHaveBeenLastCalledWith('5_itemReal_6');

  $ui._editBoxName.$EditBox.string = ` ${ANN.name} `;
  $ui._editBoxPhone.$EditBox.string = ANN.phone;
  $ui._editBoxAddress.$EditBox.string = ANN.address;
  Object.assign(AppConst, { TA_SDK_IS_USE: false });
  tap($ui._btnOk);
  expect(toast).toHaveBeenLastCalledWith('itemReal_stays');
  Object.assign(AppConst, { TA_SDK_IS_USE: true });
  tap($ui._btnOk);
  await vi.waitFor(() => expect(form.isValid).toBe(false));
  expect(toast).toHaveBeenLastCalledWith('5_itemReal_10');
  expect(track).toHaveBeenCalledExactlyOnceWith('item_address', expect.objectContaining({ item_id: FIGURE, ...ANN }));
  expect(player.count(FIGURE)).toBe(0);
  expect(JSON.stringify(logged.mock.calls)).not.toContain(ANN.phone);
});
