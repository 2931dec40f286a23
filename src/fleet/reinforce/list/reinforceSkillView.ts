/*
 * Shows the skill and up to three buffs of a robot as they are at its highest star, whatever star
 * the player has reached. Once the texts are filled in, the scroll area is fitted to them.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { reinforceHelper } from '../reinforceHelper';
import { showRobotSkill } from './robotSkill';

const BUFFS = [0, 1, 2];
const HIGHEST = 350;

/** What a robot does at its highest star. */
@component('reinforceSkillView')
export class reinforceSkillView extends PopupView<{ reinforceId: number }> {
  protected show({ reinforceId }: { reinforceId: number }): void {
    const star = reinforceHelper.getMaxStarById(reinforceId);
    showRobotSkill(this.$ui, reinforceId, star);
    const query = { key: 'id', value: reinforceId, key2: 'star', value2: star, isAllowRowNull: true } as const;
    // Without a row all labels are undefined, so every buff box is hidden.
    const { buff_label, buff_desc, buff_desc_value } =
      Invoke.Config.getRow('reinforce_lev_desc', query)?.getInfo() ?? {};
    for (const i of BUFFS) {
      const label = buff_label?.[i];
      this.$ui[`_bgBuff${i}`].active = Boolean(label);
      if (!label) continue;
      this.$ui[`_labBuffLabel${i}`].$i18nLabel.init(label);
      this.$ui[`_labBuffDesc${i}`].$i18nLabel.init(buff_desc?.[i] ?? '', buff_desc_value?.[i] || []);
    }
    // Puts the fitting off until after this call, when the new texts can have been laid out.
    this.scheduleOnce(() => this.fit(), 0);
  }

  /** The texts are as high as they need to be only when they have been laid out. */
  private fit(): void {
    const { _scroll, _content } = this.$ui;
    // Takes the smallest of the three, so the area can shrink but never grow: 400, 350 and 280
    // give 280. Longer content is left to scrolling.
    _scroll.height = Math.min(_scroll.height, HIGHEST, _content.height);
  }
}
