import { expect, test } from 'vitest';
import { EmojTool } from './EmojTool';

test.each([
  ['a😀b', 'a&#128512;b'],
  ['中文 é', '中文 é'],
  ['lone \ud83d unit', 'lone \ud83d unit'],
  ['&#65; &#9999999;', '&#65; &#9999999;'],
])('%j travels as %j and comes back', (text, sent) => {
  expect(EmojTool.encode(text)).toBe(sent);
  expect(EmojTool.decode(sent)).toBe(text);
});

test('structured values are copied with their keys and texts encoded', () => {
  const value = { '😀': [1, { text: 'x😀"' }], lone: '\ud83d' };
  const sent = EmojTool.encodeJson(value);
  expect(sent).toEqual({ '&#128512;': [1, { text: 'x&#128512;"' }], lone: '\ud83d' });
  expect(EmojTool.decodeJson(sent)).toEqual(value);

  const cycle: { self?: unknown } = {};
  cycle.self = cycle;
  expect(EmojTool.encodeJson(cycle)).toBe(cycle);
  expect(EmojTool.encodeJson(undefined)).toBeUndefined();
});

test('an entity counts as one character, and emoji can be taken out', () => {
  expect(EmojTool.getLength('a&#128512;b')).toBe(3);
  expect(EmojTool.deleteEmoticon('😀x😀')).toBe('x');
});
