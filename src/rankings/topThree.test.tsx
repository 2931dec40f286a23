import { TopThree } from '@kit';
import { expect, test } from 'vitest';
import { place } from '@/testing/stage';
import type { RankEntry } from './rankList';
import { showTopThree } from './topThree';

test('places are vacant once it is known that nobody is there', () => {
  const podium = place(<TopThree />);
  const vacant = () => podium.children.map((one) => one.getChildByName('level')!.active);
  const before = vacant();
  const $ui = Object.fromEntries(podium.children.map((one) => [one.name, one]));
  showTopThree($ui, [{ rank: 1, nickname: 'Ann', integral: 5 } as RankEntry]);
  expect([before, vacant()]).toEqual([
    [false, false, false],
    [false, true, true],
  ]);
});
