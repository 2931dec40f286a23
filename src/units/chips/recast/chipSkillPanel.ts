import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showAttributes } from '../chipAttributes';
import { describeSkill } from '../primarySkills';
import { showChipSkill } from '../showChipSkill';

declare module '@/engine/core/node' {
  interface Node {
    readonly $chipSkillPanel: chipSkillPanel;
  }
}

interface PanelOf {
  chip: number;
  skills: readonly number[];
  levels: readonly number[];
  /** What recasting has brought: its empty places keep a picture. */
  isResult: boolean;
}

const NO_SKILL = '$bundleRes/public/img/chipSkillIcon/chipIcon_Lv0';

/** The skills of a chip before or after it is recast, and what it gives in both cases. */
@component('chipSkillPanel')
export class chipSkillPanel extends DizaView<PanelOf> {
  protected show({ chip, skills, levels, isResult }: PanelOf): void {
    for (const place of [0, 1]) {
      this.showSkill(place, skills[place], levels[place] ?? 0, isResult);
      this.part('_txt_noSkill', place).active = isResult && skills.length === 0;
    }
    showAttributes(this.$ui._attrs, chip);
  }

  private part(name: string, place: number): Node {
    return this.$ui[name + place];
  }

  private showSkill(place: number, skill: number | undefined, level: number, isResult: boolean): void {
    const icon = this.part('_icon', place);
    const [name, description] = [this.part('_labSkill', place), this.part('_labDesc', place)];
    showChipSkill(icon, this.part('_rare', place), skill, level);
    name.active = description.active = Boolean(skill);
    if (skill) {
      const words = [`Lv.${level}  `, `<LAN>${Invoke.Chip.GetItemSkillName(skill)}</LAN>`];
      name.$i18nLabel.init('3_commonAllParams', words);
      describeSkill(description, skill, level);
    } else if (isResult) {
      icon.active = true;
      Invoke.Loader.loadSpriteFrame(NO_SKILL, icon.$Sprite);
    }
  }
}
