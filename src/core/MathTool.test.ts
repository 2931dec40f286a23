/*
 * Checks the colour, pick, tier, sorting and equation helpers of `MathTool`, and the placeholders
 * of `SystemTool`, on small fixed inputs.
 */
import { expect, test, vi } from 'vitest';
import { MathTool } from './MathTool';
import { SystemTool } from './SystemTool';

test.each(['#2A2926', '2a2926'])('%s is a colour', (text) => {
  expect(MathTool.hexToRgb(text)).toEqual({ r: 42, g: 41, b: 38, a: 255 });
});

// Three digits, eight digits, a letter beyond F and no digits at all.
test.each(['#FFF', '#2A2926FF', '2A292G', ''])('"%s" is none', (text) => {
  expect(MathTool.hexToRgb(text)).toBeNull();
});

test('a random pick holds nothing twice and ends on repeated elements', () => {
  const list = [1, 2, 3, 4, 5];
  // `toBe` asks for the very same array, not a copy.
  expect(MathTool.randomPick(list, 5)).toBe(list);
  expect(new Set(MathTool.randomPick(list, 2)).size).toBe(2);
  // Only two distinct values exist, so the count of 3 is cut to 2; otherwise the drawing loop
  // would never end.
  expect(MathTool.randomPick([1, 1, 1, 2], 3).sort()).toEqual([1, 2]);
});

// Level 11 opens its tier; 15 after 9 has jumped over that opening, while 15 after 12 was already
// inside. 25 lies in no tier.
test.each([
  [11, 11, 'silver', true],
  [15, 9, 'silver', true],
  [15, 12, 'silver', false],
  [25, 20, '', false],
])('level %i after %i is of rank "%s"', (level, previous, rank, isShowBig) => {
  const rest = { description: '', resourceBig: '', resourceSmall: '', wingsBig: '', wingsSmall: '' };
  const tiers = [
    { levelRange: [1, 10], rank: 'bronze', ...rest },
    { levelRange: [11, 20], rank: 'silver', ...rest },
  ] as const;
  expect(MathTool.getLevelRankConfig(tiers, level, previous)).toEqual({ rank, isShowBig, ...rest });
});

test('records are sorted by numbers, numeric texts and names', () => {
  const stars = [{ star: '10' }, { star: 9 }, { star: '2' }];
  // As plain texts "10" would come before "2".
  expect(stars.sort(MathTool.asc('star')).map(({ star }) => star)).toEqual(['2', 9, '10']);
  const names = [{ info: { name: 'a' } }, { info: { name: 'b' } }];
  expect(names.sort(MathTool.desc('info.name'))[0].info.name).toBe('b');
});

test('a record without the field counts as equal, and is reported', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Undefined minus 1 is NaN and the two aren't both texts, hence the report.
  expect(MathTool.asc('info.level')({}, { info: { level: 1 } })).toBe(0);
  expect(error).toHaveBeenCalledOnce();
  error.mockRestore();
});

test('equations keep further signs in their value', () => {
  expect(MathTool.getEquationObj('name="a=b"')).toEqual({ key: 'name', val: 'a=b' });
  expect(MathTool.getEquationObj('name')).toBeUndefined();
});

test('placeholders are filled in order, whatever the values hold', () => {
  // The "{1}" brought in by the first value is filled in the second round; "$&" stays literal.
  expect(SystemTool.formatString('{0}/{1} {0} {2}', ['{1}$&', 5])).toBe('5$&/5 5$& {2}');
});
