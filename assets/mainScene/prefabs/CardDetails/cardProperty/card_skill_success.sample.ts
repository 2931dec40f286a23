/*
 * Previews the skill result with three skills, fewer than its five slots, one of type 2 and two of
 * type 3.
 */
import { card_skill_success } from '@/units/results/card_skill_success';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(card_skill_success)!.setData({
    skill_data: [
      { skill_id: 201, lev: 4, type: 2 },
      { skill_id: 2021, lev: 3, type: 3 },
      { skill_id: 2022, lev: 2, type: 3 },
    ],
  }),
);
