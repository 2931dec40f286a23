/*
 * Runs `retrieval` over one list that holds a duplicate, which only the empty query keeps.
 */
import { expect, test } from 'vitest';
import { retrieval } from './Search';

const names = ['吕布', '王伟', 'Alice', '王伟', '李王明', '阿 龙'];

test.each([
  ['', undefined, names],
  ['王', undefined, ['王伟', '李王明']],
  ['王', 1, ['王伟']],
  ['wang', undefined, ['王伟', '李王明']],
  ['lvbu', undefined, ['吕布']],
  ['lb', undefined, ['吕布']],
  ['ce', undefined, ['Alice']],
  [' ', undefined, ['阿 龙']],
  ['xyz', undefined, []],
])('"%s" (at most %s) finds %j', (query, limit, found) => {
  expect(retrieval(names, query, limit)).toEqual(found);
});
