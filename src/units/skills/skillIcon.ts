import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';
import '../data/heroSkills';

/** Shows the picture of a skill. */
export function showSkillIcon(sprite: Sprite, skill: number): void {
  const icon = Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'icon');
  if (icon) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/skillico/${icon}`, sprite);
}
