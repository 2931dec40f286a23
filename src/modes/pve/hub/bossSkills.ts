import { reckon } from '@/core/formula';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { SkillDetails, skill_details } from '@/units/skills/skill_details';
import { showSkillIcon } from '@/units/skills/skillIcon';

/** Bosses are monsters unless they say otherwise. */
export type BossSkill = SkillDetails;

function showSkill({ _img, _skillName }: Record<string, Node>, skill: number): void {
  showSkillIcon(_img.$Sprite, skill);
  _skillName.$i18nLabel.init(Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'name') ?? '');
}

/** The skills of a boss, for lists of such cells. */
export const skillsOf = (skills: readonly number[] | null | undefined, heroID?: number): BossSkill[] =>
  (skills || []).map((SkillID) => ({ SkillID, heroID }));

/** A skill of a boss; a tap explains it. The kit has it as `BossSkill`. */
@component('pveSkillPrefab')
export class pveSkillPrefab extends DizaView<BossSkill> {
  protected show({ SkillID }: BossSkill): void {
    showSkill(this.$ui, SkillID);
  }

  _onBtnTouchEnd(): void {
    if (!this.data) return;
    const { SkillID, heroID, isMonster = true } = this.data;
    const grown = isMonster ? {} : { level: 100, star: 5 };
    openScreen<skill_details>('public/prefabs/cardSkill/skill_details', 'Canvas', {
      SkillID,
      heroID,
      isMonster,
      ...grown,
    });
  }
}

/** The same with what the skill does. */
@component('pveTreasureHallSkillPrefab')
export class pveTreasureHallSkillPrefab extends DizaView<BossSkill> {
  protected show({ SkillID, level = 1 }: BossSkill): void {
    showSkill(this.$ui, SkillID);
    const { base_desc = '', value_desc } = Invoke.Config.getRowInfo('skill_desc', 'id', SkillID) ?? {};
    const values = (value_desc || []).flatMap((entry) => Object.values(entry) as (number | string)[]);
    const params = values.map((value) => (typeof value === 'number' ? value : reckon(value, level)));
    this.$ui._skillDesc.$i18nLabel.init(base_desc, params.map(String));
  }
}
