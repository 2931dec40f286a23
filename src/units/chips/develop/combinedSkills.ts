import type { ChipRow } from '@/units/gear/chipData';

/** The combined skills that two types of primary skills make possible. */
export function combinedSkills({ skill_type, cp_skill }: ChipRow, types: readonly [number, number]): readonly number[] {
  const [low, high] = [Math.min(...types), Math.max(...types)];
  const place = (skill_type || []).findIndex(([first, second]) => first === low && second === high);
  return (cp_skill || [])[place] ?? [];
}
