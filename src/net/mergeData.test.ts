/*
 * Merges deltas into small stores and inspects the store itself, as `mergeData` works in place and
 * returns nothing.
 */
import { expect, test } from 'vitest';
import { DELETED, mergeData } from './mergeData';

test.each([
  ['records merge', { m: { x: 1 } }, { m: { y: 2 } }, { m: { x: 1, y: 2 } }],
  ['lists replace', { list: [1, 2, 3] }, { list: [4] }, { list: [4] }],
  ['empty records replace', { m: { x: 1 } }, { m: {} }, { m: {} }],
  ['null replaces', { n: 5, m: { x: 1 } }, { n: null, m: null }, { n: null, m: null }],
  ['a record takes the place of a value', { m: 5 }, { m: { x: { y: 1 } } }, { m: { x: { y: 1 } } }],
  ['marked keys go', { a: { b: 1, c: 2 } }, { a: { c: DELETED, d: DELETED } }, { a: { b: 1 } }],
  ['marked keys go from new records', {}, { a: { b: 1, c: DELETED } }, { a: { b: 1 } }],
  ['marked places of lists become empty', {}, { list: [DELETED], m: [{ x: DELETED }] }, { list: Array(1), m: [{}] }],
  ['marks that were there before go too', { a: { b: DELETED } }, { c: 1 }, { a: {}, c: 1 }],
])('%s', (_, target, delta, merged) => {
  mergeData(target, delta);
  // Strict, because `toEqual` would take a key left at undefined for a deleted one.
  expect(target).toStrictEqual(merged);
});

test('a deletion is carried out in a store that has taken others before', () => {
  const bag = { propMap: {} };
  mergeData(bag, { propMap: { 5: { num: 1 }, 6: { num: 2 } } });
  // The first merge has marked `bag` as free of `DELETED`, so no sweep follows this one: `merge`
  // itself has to drop 5 and keep `old` out of the new record 7.
  mergeData(bag, { propMap: { 5: DELETED, 7: { num: 3, old: DELETED } } });
  expect(bag).toStrictEqual({ propMap: { 6: { num: 2 }, 7: { num: 3 } } });
});

test('a delta cannot reach the prototype of all objects', () => {
  // `JSON.parse` makes `__proto__` a key of its own, which an object literal would not.
  mergeData({}, JSON.parse('{"__proto__": {"hacked": 1}, "a": {"__proto__": {"hacked": 1}}}'));
  expect({}).not.toHaveProperty('hacked');
});
