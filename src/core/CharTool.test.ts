import { expect, test } from 'vitest';
import { CharTool } from './CharTool';

test('wide characters count double, half-width forms once', () => {
  expect(['ab中', 'ｱ', '😀', ''].map(CharTool.strlen)).toEqual([4, 1, 4, 0]);
});

test.each([
  ['fits', 'fits'],
  ['abcdefghijk', 'abcdefg...'],
  ['<b>abcdefghijk</b>', '<b>abcdefg...</b>'],
  ['中文字符很长的', '中文字...'],
  ['$&$&$&$&$&$&', '$&$&$&$...'],
  ['abcdef😀😀😀', 'abcdef...'],
])('%s is cut to the width of ten letters', (string, cut) => {
  const label = { string, fontSize: 20 };
  CharTool.ssat(label, 100);
  expect(label.string).toBe(cut);
});

test('texts are cut by width, by count and into lines', () => {
  const text = 'abcdefghijklmnopqrstuvwxy';
  expect(CharTool.ssatString(text, 100, 20)).toBe('abcdefgh...');
  expect(CharTool.ssatStringNum(`<b>${text}</b>`, 8)).toBe('abcdefgh...');
  expect(CharTool.ssatStringNewLine(text, 10)).toBe('abcdefghij\nklmnopqrst\nuvwxy');
  expect(CharTool.ssatStringNewLine(text.slice(0, 20), 10)).toBe('abcdefghij\nklmnopqrst');
  expect(CharTool.ssatStringNewLine(text, 10, 12)).toBe('abcdefghij\nk...');
});

test('names change their case', () => {
  expect([CharTool.changeSmallHump('hero_star_up'), CharTool.changeBigHump('hero_star')]).toEqual([
    'heroStarUp',
    'HeroStar',
  ]);
});

test.each([
  [{ a: 1, b: { c: 2 } }, { b: { c: 2 }, a: 1 }, true],
  [{ a: 1, b: { c: 2 } }, { a: 1, b: { c: 3 } }, false],
  [{ a: { b: 1 } }, { a: null }, false],
  [{ a: 1 }, { a: 1, b: 2 }, false],
])('records compare value by value', (a, b, same) => {
  expect(CharTool.compareObject(a, b, false)).toBe(same);
});

test('random helpers stay in their range', () => {
  expect(CharTool.selectFrom(1, 1)).toBe(1);
  expect(CharTool.randomString(200)).toMatch(/^[0-9a-zA-Z]{200}$/);
});
