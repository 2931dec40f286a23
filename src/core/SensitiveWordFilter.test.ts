/*
 * Checks masking and detection together: a text counts as bad exactly when masking changes it.
 */
import { expect, test } from 'vitest';
import { SensitiveWordFilter } from './SensitiveWordFilter';

// Covers the longest match, a failed longer word, skipped characters and entries without
// ideographs.
test.each([
  [['甲乙', '甲乙丙'], '丁戊甲乙丙戊', '丁戊***戊'],
  [['甲乙丙丁', '乙丙'], '甲乙丙戊', '甲**戊'],
  [['甲乙丙', '甲'], '甲乙乙', '*乙乙'],
  [['甲乙'], '甲 乙 xxx', '* * xxx'],
  [['甲乙'], '甲x乙甲乙x甲', '*x***x甲'],
  [['甲乙'], '乙甲', '乙甲'],
  [['abc', '', '１'], 'abc１', 'abc１'],
  [[], '甲乙', '甲乙'],
])('with %j banned, %s becomes %s', (words, text, masked) => {
  const filter = new SensitiveWordFilter();
  // Must be forgotten after the second call.
  filter.regSensitiveWords(['旧']);
  filter.regSensitiveWords(words);
  expect(filter.replaceSensitiveWord(text)).toBe(masked);
  expect(filter.containsBadWords(text)).toBe(masked !== text);
  expect(filter.containsBadWords('旧')).toBe(false);
});
