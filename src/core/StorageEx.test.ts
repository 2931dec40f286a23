/*
 * Writes values through `StorageEx` and reads them back by each getter, including damaged records
 * and failed writes. The tests share one storage and reuse keys, so it is emptied before each.
 */
import { isNumber } from 'es-toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { storage } from '@/engine/platform/storage';
import { StorageEx } from './StorageEx';

beforeEach(() => StorageEx.removeAll());

// The fallbacks are "none", 7 and true. Only NaN brings them out, since its text is read as
// absent. Undefined is stored as an empty text, which is present: the string is "", the integer
// NaN and the flag false.
test.each([
  { value: 5, text: '5', int: 5, flag: false, object: 5 },
  { value: 12.7, text: '12.7', int: 12, flag: false, object: 12.7 },
  { value: Number.NaN, text: 'none', int: 7, flag: true, object: undefined },
  { value: '', text: '', int: Number.NaN, flag: false, object: undefined },
  { value: true, text: 'true', int: Number.NaN, flag: true, object: true },
  { value: null, text: 'null', int: Number.NaN, flag: false, object: null },
  { value: { a: [1] }, text: '{"a":[1]}', int: Number.NaN, flag: false, object: { a: [1] } },
  { value: undefined, text: '', int: Number.NaN, flag: false, object: undefined },
])('$value is read back as each type', ({ value, text, int, flag, object }) => {
  expect(StorageEx.set('key', value)).toBe(true);
  expect(StorageEx.getString('key', 'none')).toBe(text);
  expect(StorageEx.getInt('key', 7)).toBe(int);
  expect(StorageEx.getBoolean('key', true)).toBe(flag);
  expect(StorageEx.getObject('key')).toEqual(object);
});

// A list is no map and a map no list, so each gives an empty result when read as the other.
test.each([
  // what is stored, what is left of it as a list and as a map of numbers
  [[1, 'a', null, 2], [1, 2], {}],
  [{ a: 1, b: 'x', c: null }, [], { a: 1 }],
  ['text', [], {}],
  [null, [], {}],
])('of %j only what fits is read', (value, list, map) => {
  StorageEx.set('key', value);
  expect([StorageEx.getList('key', isNumber), StorageEx.getMap('key', isNumber)]).toEqual([list, map]);
});

test('damaged records count as absent', () => {
  StorageEx.set('gifts', '{"a":');
  expect(StorageEx.getObject('gifts')).toBeUndefined();
});

test('what could not be stored is not reported as stored', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Only the first write fails in storage. The second is refused for its empty key before storage
  // or logger is reached, which is why one error is expected.
  vi.spyOn(storage, 'setItem').mockReturnValueOnce(false);
  expect([StorageEx.set('full', 1), StorageEx.set('', 1)]).toEqual([false, false]);
  expect(console.error).toHaveBeenCalledOnce();
});
