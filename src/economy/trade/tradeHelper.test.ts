import { beforeEach, expect, it, test } from 'vitest';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import { useTables } from '@/testing/tables';
import { moveSteps } from './moveSteps';
import { type TradeRecord, tradeHelper } from './tradeHelper';
import { shortMoney } from './tradePrefab';

const NOW = Date.now();

beforeEach(() => {
  clearPlayer();
  useTables({
    trade_config: [
      { name: 'dice_round', value: [10] },
      { name: 'bag', value: [50] },
    ],
    chargePrivilege: [{ id: 1, extra_trade_refresh: 2 }],
    trade_event: [{ id: 3, desc: 'news', label_desc: '', citySignType: 1 }],
  });
});

const show = (state: Partial<TradeRecord>): void => tradeHelper.setChangeData(tradeHelper.getSerData(), state);

it.each([
  [10, 0, 1, true],
  [11, 0, 0, false],
  [12, 2, 1, true],
  [99, 0, 0, false],
])('lap %i with %i extra ones: %i left', (curRound, rewardRound, left, canMove) => {
  show({ curRound, rewardRound });
  expect([tradeHelper.getLapsLeft(), tradeHelper.canMove()]).toEqual([left, canMove]);
});

test('the privilege adds to the laps in all, not to those that are left', () => {
  Invoke.userData.getUserInfo().privilegeTime = NOW + 60_000;
  expect([tradeHelper.getLapTotal(), tradeHelper.getLapsLeft()]).toEqual([12, 10]);
  Invoke.userData.getUserInfo().privilegeTime = 0;
});

test('an event that is over is gone with the next state', () => {
  show({ eventMap: { 7: { eventId: 3 } }, priceMap: { 7: [] } });
  expect(tradeHelper.getValidEventData()).toEqual([{ id: 7, desc: 'news', goods: [] }]);
  show({ eventMap: {} });
  expect(tradeHelper.getValidEventData()).toEqual([]);
});

test('a city bids for the goods that it deals in', () => {
  show({
    priceMap: { 7: [{ goodsId: 1, curPrice: 120, percent: 0 }] },
    goodsMap: { a: { goodsId: 1, num: 5, price: 100 }, b: { goodsId: 2, num: 3, price: 10 } },
  });
  expect(tradeHelper.getHoldings(7)).toMatchObject([
    { saleId: 'a', currentPrice: 120, profitAndLoss: 100, profitAndLossRate: 0.2 },
  ]);
  expect(tradeHelper.getWarehouseRoom()).toBe(42);
});

test('the way follows the squares, and ends where the lap does', () => {
  const reward = { rewardType: 0, rewardStep: 0, rewardArr: [] };
  const result = { latticeRewardMap: { 1: { ...reward, lastLatticeId: 22 }, 22: { ...reward, lastLatticeId: 20 } } };
  const latticeMap = { 1: { type: 1, subType: 0 }, 22: { type: 2, subType: 3 } };
  expect(moveSteps(result, { ...tradeHelper.getSerData(), latticeMap })).toMatchObject([
    { cellId: 22, type: 2, subType: 3 },
    { cellId: 1, type: 1 },
  ]);
});

it.each([
  [950, '950'],
  [123_456, '123 K'],
])('%i coins show as %s', (count, text) => {
  expect(shortMoney(count)).toBe(text);
});
