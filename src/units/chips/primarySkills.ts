import { Invoke } from '@/core/services';
import { type Color, hex, type Node } from '@/engine';
import './ChipManager';

const ICONS = '$bundleRes/public/chipSkillMin/';
const [FIRST_TYPE, SECOND_TYPE] = [hex('#d84587'), hex('#00a2ff')];

/** The type of a primary skill, 1 or 2; 0 for others. */
export const primaryType = (skill: number): number =>
  Invoke.Config.getRowAttr('tactics_skill_type', 'skill', skill, 'type', true, true) ?? 0;

export const primaryIcon = (skill: number): string => `primary_type${primaryType(skill)}`;
export const primaryColor = (skill: number): Color => (primaryType(skill) === 1 ? FIRST_TYPE : SECOND_TYPE);

/** Shows what kind of skill of a developed chip it is. */
export function showSkillKind(icon: Node, name: string): void {
  Invoke.Loader.loadSpriteFrame(ICONS + name, icon.$Sprite);
}

/** Describes a skill as it is at its first level, or at another. */
export function describeSkill(label: Node, skill: number, level = 1): void {
  const { string, params } = Invoke.Chip.GetItemSkillDescription(skill, level);
  label.$i18nLabel.init(string, params);
}

/** Names a skill, followed by a colon. */
export function nameSkill(label: Node, skill: number): void {
  label.$i18nLabel.init('3_commonAllParams', [`<LAN>${Invoke.Chip.GetItemSkillName(skill)}</LAN>`, ':']);
}
