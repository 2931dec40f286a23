import { expect, test } from 'vitest';
import { PropertyMgr } from './PropertyMgr';

const properties = new PropertyMgr();

test('keys go from the form of the tables to that of units and back', () => {
  expect(properties.objToUpperCase({ hp_max_per: 1, atk: 2, addHp: 3 })).toEqual({ hpMaxPer: 1, atk: 2, addHp: 3 });
  for (const key in properties.propertyShowData) expect(properties.toLowerCase(properties.toUpperCase(key))).toBe(key);
});

test.each([
  ['hp_max', 1234.9, '1234.9', '1234'],
  ['add_atk', '50', '50', '50'],
  ['crit', 1234, '12.34%', '12.3%'],
  ['crit', '1500', '15%', '15%'],
  ['crit', 8, '0.08%', '0.1%'],
  ['crit', 0, '0%', '0%'],
])('%s %s reads %s, or %s where it was summed up', (key, value, text, summed) => {
  expect(properties.getDatasByAttrRate(key, value)).toBe(text);
  expect(properties.getDatasByAttrRate_pro(key, value)).toBe(summed);
});
