import '@/units/data/exSkillRow';
import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';

/** Shows an extra skill: large on buttons, or as lists have it. */
export function showExSkillIcon(sprite: Sprite, exId: number, kind: 'bz' | 'icon'): void {
  const name = Invoke.Config.getRowAttr('ex_skill', 'ex_id', exId, 'skill_icon')?.replace('skill_icon', '') ?? '';
  Invoke.Loader.loadSpriteFrame(`mainScene/img/varkonExPrefab/exskill_${kind}/${name}`, sprite);
}
