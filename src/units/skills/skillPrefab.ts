import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { GetHeroSkillArryById, GetHeroSkillLv } from '../data/heroSkills';
import type { SkillDetails, skill_details } from './skill_details';
import { showSkillIcon } from './skillIcon';

declare module '@/engine/core/node' {
  interface Node {
    readonly $skillPrefab: skillPrefab;
  }
}

/** A skill of a unit or of a monster. */
export interface SkillOf {
  heroID: number;
  /** Its place among the unit's skills; not needed with `skillId`. */
  index?: number;
  skillId?: number;
  hero_level?: number;
  /** Counts instead of `hero_level` unless 0. */
  sync_level?: number;
  hero_star?: number;
  isMonster?: boolean;
  showName?: boolean;
}

const [OPEN, CLOSED] = [hex('#ffffff'), hex('#4b4b4b')];

/**
 * A skill's picture with its level; a tap explains it. The kit has it as `SkillIcon`.
 *
 *     icon.$skillPrefab.setData({ heroID, index: 0, hero_level: unit.level, hero_star: unit.star });
 */
@component('skillPrefab')
export class skillPrefab extends DizaView<SkillOf> {
  private get skill(): number {
    const { heroID, skillId, index = 0 } = this.data!;
    return skillId || GetHeroSkillArryById(heroID)[index] || 0;
  }

  private get unitLevel(): number {
    const { hero_level = 1, sync_level } = this.data!;
    return sync_level || hero_level;
  }

  protected show({ heroID, hero_star = 1, isMonster = false, showName = false }: SkillOf): void {
    const { skill } = this;
    if (!heroID || !skill) return;
    const { _icon, _imgLv, _labLv, _imgName, _labName } = this.$ui;
    const level = isMonster ? null : GetHeroSkillLv(heroID, hero_star, this.unitLevel, skill);
    showSkillIcon(_icon.$Sprite, skill);
    _icon.$Sprite.color = level === 0 ? CLOSED : OPEN;
    _imgLv.active = Boolean(level);
    _labLv.$Label.string = `${level ?? ''}`;
    const label = showName && Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'label', false, true);
    _imgName.active = Boolean(label);
    if (label) _labName.$i18nLabel.init(label);
  }

  _onIconTouchEnd(): void {
    const { heroID, hero_star, isMonster } = this.data ?? {};
    if (!heroID || !this.skill) return;
    const details: SkillDetails = { SkillID: this.skill, heroID, level: this.unitLevel, star: hero_star, isMonster };
    openScreen<skill_details>('public/prefabs/cardSkill/skill_details', 'Canvas', details);
  }
}
