import { expect, test } from 'vitest';
import type { Node } from '@/engine';
import { showSingleScore } from './singleScore';

const label = () => {
  const shown = {
    active: true,
    text: [] as unknown[],
    $i18nLabel: { init: (...text: unknown[]) => (shown.text = text) },
  };
  return shown;
};

test.each([
  ['cracks_21', 31, ['cracks_22', [2, 1]], true],
  ['cracks_21', 30, ['cracks_22', [1, 30]], true],
  ['cracks_21', 0, ['cracks_22', [1, 0]], true],
  ['Virtual_7', 12, ['Virtual_7', [12]], false],
  ['4_wish111', 12, ['4_wish111', [12, 0]], false],
  ['7_thunder28', 12, ['7_thunder28', [12, 0]], false],
  ['7_activity12', 12, ['12', []], true],
])('a score counted as %s of %d', (scoreName, integral, text, isNamed) => {
  const [name, score] = [label(), label()];
  showSingleScore(name as unknown as Node, score as unknown as Node, { integral }, { scoreName });
  expect([score.text, name.active]).toEqual([text, isNamed]);
});
