/*
 * Checks that ownTeam turns chosen and default chip skills into the effects of the right units.
 */
import { expect, test } from 'vitest';
import { World } from '../../../world';
import { chipSkill } from '../../units/chipSkills';
import { ownTeam } from './simulate';

test('units fight with the chip skills that were chosen for them, and the usual ones in other slots', () => {
  const player = new World().player('demo');
  const list = [{ heroIdAliasList: ['20401', '21401'] }];
  player.changeUser({ commonCountData: { atkAndDefMap: { '526-1': list } } });
  const { heroes } = ownTeam(player, [20401, 21401], { 20401: { 1: 6102, 3: 6104 } });
  const skills = (...ids: number[]) => ids.flatMap((id) => chipSkill(id));
  // Unit 20401 has chosen slots 1 and 3, so slot 2 keeps its first skill, 6102. Unit 21401 chose
  // nothing and gets the first of all three.
  expect(heroes.map(({ effects }) => effects)).toEqual([skills(6102, 6102, 6104), skills(6101, 6102, 6103)]);
});
