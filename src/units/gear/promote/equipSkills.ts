import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/units/gear/equipData';
import type { SkillDescRow } from '@/units/data/heroSkills';
import '@/player/userData';

declare module '@/core/tables' {
  interface Tables {
    equip_skill_desc: { id: number; icon: string; name: string; desc: string };
  }
}

const ICONS = '$bundleRes/public/heroReformIcon/';

type Desc = Pick<SkillDescRow, 'name' | 'icon' | 'base_desc' | 'value_desc'>;

const UNKNOWN: Desc = { icon: '1000', name: '', base_desc: '', value_desc: [] };

/** How a skill of equipment describes itself. */
export function skillDesc(skill: number): Desc {
  const row = Invoke.Config.getRow('skill_desc', { key: 'id', value: skill, isAllowRowNull: true });
  return row?.getObj(['icon', 'name', 'base_desc', 'value_desc']) ?? UNKNOWN;
}

export const skillLevel = (skill: number): number =>
  Invoke.Config.getRowAttr('equip_skill_group', 'skill_id', skill, 'skill_lv', true, true) ?? 0;

/** What the skill does at a level, in words; its own one if none is given. */
export function skillText(skill: number, level = skillLevel(skill)): string {
  const { base_desc, value_desc } = skillDesc(skill);
  return Invoke.i18n._getLabel(base_desc, Invoke.equipData.getSkillAttrParam(value_desc || [], level));
}

/** What explains the skill on its own. Skills of suits may only have the row from which pieces tell them. */
export function skillTip(skill: number): { icon: string | number; name: string; desc: string | (() => string) } {
  const row = Invoke.Config.getRowInfo('equip_skill_desc', 'id', skill, true);
  return row ?? { ...skillDesc(skill), desc: () => skillText(skill) };
}

export function showSkillIcon(node: Node, icon: string | number): void {
  Invoke.Loader.loadSpriteFrame(ICONS + icon, node.$Sprite);
}

/** Shows a blessing skill in three nodes: its picture, its name with its level, and what it does. */
export function showBlessSkill([icon, name, text]: readonly [icon: Node, name: Node, text: Node], skill: number): void {
  const desc = skillDesc(skill);
  showSkillIcon(icon, desc.icon);
  if (desc.name) name.$i18nLabel.init('10_equipPromote_10026', [`<LAN>${desc.name}</LAN>`, skillLevel(skill)]);
  else name.$i18nLabel.init('');
  text.$i18nLabel.init(() => skillText(skill));
}
