/*
 * Sets up a picker with a maximum and a count, acts on it once, and expects the count and the text
 * in its box to agree. An action that starts with an underscore names a button to tap; other
 * actions are typed.
 */
import { CountPicker } from '@kit';
import { expect, it } from 'vitest';
import { tap } from '@/engine';
import { place } from '@/testing/stage';

it.each([
  ['one more', 5, 2, '_btnPlus', 3],
  ['no more than there are', 5, 5, '_btnPlus', 5],
  ['no fewer than one', 5, 1, '_btnMinus', 1],
  ['the most', 5, 1, '_btnMax', 5],
  ['the least', 5, 4, '_btnMin', 1],
  ['nothing where there is nothing', 0, 1, '_btnMin', 0],
  ['what is typed, whatever stands around it', 50, 1, 'a12b', 12],
  ['the most for more', 5, 1, '99', 5],
  ['the least for none', 5, 3, 'x', 1],
])('picks %s', (_, max, count, action, expected) => {
  const { $countPicker } = place(<CountPicker />, (node) => node.$countPicker.setData({ max, count }));
  const { _editCount } = $countPicker.$ui;
  if (action.startsWith('_')) tap($countPicker.$ui[action]);
  else {
    tap(_editCount);
    // Letter by letter, as keyboards do.
    for (let end = 1; end <= action.length; end++) _editCount.$EditBox.type(action.slice(0, end));
    // While the box has focus it keeps what was typed; leaving it writes the count, so "99" of at
    // most 5 turns into "5".
    _editCount.$EditBox.blur();
  }
  expect([$countPicker.count, _editCount.$EditBox.string]).toEqual([expected, `${expected}`]);
});
