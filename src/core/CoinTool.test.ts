import { afterEach, expect, test } from 'vitest';
import { device } from '@/engine/platform/device';
import { CoinTool } from './CoinTool';

const { language } = device;
afterEach(() => {
  device.language = language;
});

test.each([
  [99_999, '99999', '99999', '10万', '9.99万', '9.999万', '9.99万'],
  [123_456, '123 K', '123K', '12.3万', '12.3万', '12.34万', '12.34万'],
  [12_345_678, '12345 K', '12345K', '1235万', '1.23千万', '1234万', '1234.56万'],
  [123_456_789, '123 M', '123M', '1.2亿', '1.23亿', '1.234亿', '1.23亿'],
  [10_500, '10500', '10500', '1.1万', '1.05万', '1.05万', '1.05万'],
  [12_000, '12000', '12000', '1.2万', '1.2万', '1.2万', '1.2万'],
])('%i on a Chinese device', (n, carry, overLength, carryExp, carry4, carry1, carry2) => {
  device.language = 'zh-CN';
  expect([CoinTool.carry(n), CoinTool.overLength(n)]).toEqual([carry, overLength]);
  expect(CoinTool.carryExp(n)).toBe(carryExp);
  expect([CoinTool.carry4(n), CoinTool.carry1(n), CoinTool.carry2(n)]).toEqual([carry4, carry1, carry2]);
});

test.each([
  [999_999, 999_999],
  [1_000_000, '1000K'],
  [1_234_567, '1234K'],
  [10_000_000, '10M'],
  [12_345_678, '12.34M'],
  [123_456_789, '123.4M'],
  [1_234_567_890, '1234M'],
  [123_456_789_012, '123456M'],
])('%i on any other device', (n, text) => {
  device.language = 'en-US';
  expect([CoinTool.carryInEn(n), CoinTool.carryExp(n), CoinTool.carry2(n)]).toEqual([text, text, text]);
});

test.each([
  [999, '999'],
  [1000, '1K'],
  [12_345, '12.34K'],
  [1_234_567, '1234K'],
  [100_000_000, '100000K'],
  [1_234_567_890, '1234567K'],
])('%i damage is written %s', (damage, text) => expect(CoinTool.damage(damage)).toBe(text));

test('whole amounts are grouped, and no number reads 0', () => {
  device.language = 'zh-CN';
  expect([999, 1000, 1_234_567.8, Number.NaN].map(CoinTool.carry3)).toEqual(['999', '1,000', '1,234,567', '0']);
  expect([CoinTool.carry4(Number.NaN), CoinTool.carry1(Number.NaN)]).toEqual(['0', '0']);
});
