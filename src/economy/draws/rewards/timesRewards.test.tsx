/*
 * Checks showWay in units of cells: with 50 draws the second middle lies at 1.5, and half the way
 * from 30 to 70 adds 0.5.
 */
import { Bar, ItemList } from '@kit';
import { expect, it } from 'vitest';
import { place } from '@/testing/stage';
import { showWay } from './timesRewards';

it.each([
  [0, 0],
  [10, 0.5],
  [30, 1.5],
  [50, 2],
  [99, 2.5],
])('after %i draws the bar reaches %f cells', (draws, cells) => {
  const list = place(<ItemList name="steps" columns={5} lines={1} />);
  const bar = place(<Bar name="way" anchorX={0} />);
  showWay(bar, list, [10, 30, 70], draws);
  expect((bar.width * bar.$ProgressBar.progress) / list.$ScrollViewE.itemSpace).toBeCloseTo(cells);
});
