import { component } from '@/engine';
import type { ChipRecord, ChipRow } from '@/units/gear/chipData';
import { type Choice, SkillChoice } from './SkillChoice';
import type { ChosenSlot } from './skillSlots';

/** Chooses a primary skill of a chip. */
@component('chipUpStarSelectSkill')
export class chipUpStarSelectSkill extends SkillChoice {
  protected choiceFor({ primarySkill, primarySkill2 }: ChipRecord, row: ChipRow, slot: ChosenSlot): Choice {
    const isSecond = slot === 'primarySkill2';
    const pool = (isSecond ? row.skill2 : row.skill) || [];
    return {
      pos: isSecond ? 2 : 1,
      current: isSecond ? primarySkill2 : primarySkill,
      candidates: pool.filter((skill) => skill !== primarySkill && skill !== primarySkill2),
      price: row.resetting,
      question: '5_chip_24',
    };
  }
}
