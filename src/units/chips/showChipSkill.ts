import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import './ChipManager';

/** Shows the picture of a chip's skill, with a mark on rare ones; without a skill there is neither. */
export function showChipSkill(icon: Node, rare: Node, skill: number | undefined, level = 1): void {
  const { Chip, Loader } = Invoke;
  icon.active = Boolean(skill);
  rare.active = Boolean(skill && Chip.GetRareByChipId(skill));
  if (skill) Loader.loadSpriteFrame(Chip.GetChipSkillIconPath(skill, level), icon.$Sprite);
}
