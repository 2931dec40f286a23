import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

declare module '@/core/tables' {
  interface Tables {
    fb_fort_skill: { skill_id: number; name: string; desc: string; quality: number; icon: string };
  }
}

const FRAMES = 'mainScene/img/pveFortressAssault/selectSkillColor/color_';
const ICONS = '$bundleRes/public/skillico/';

type Nodes = Readonly<Record<'_itemname' | '_itemtext' | '_color' | '_icon', Node>>;

/** A skill that helps a run through a fort, on a `FortSkill` of the kit. */
export function showFortSkill(ui: Record<string, Node>, skillId: number): void {
  const { _itemname, _itemtext, _color, _icon } = ui as Nodes;
  const skill = Invoke.Config.getRowInfo('fb_fort_skill', 'skill_id', skillId);
  _itemname.$i18nLabel.init(skill?.name ?? '');
  _itemtext.$i18nLabel.init(skill?.desc ?? '');
  if (!skill) return;
  Invoke.Loader.loadSpriteFrame(FRAMES + skill.quality, _color.$Sprite);
  Invoke.Loader.loadSpriteFrame(ICONS + skill.icon, _icon.$Sprite);
}
