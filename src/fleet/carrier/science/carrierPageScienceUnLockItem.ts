/*
 * Fills one entry of the preview list by way of `showSkillText`, using only the id from its data.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './scienceIconPrefab';
import { showSkillText } from './skillText';

/** A skill of a tech that isn't active yet. */
@component('carrierPageScienceUnLockItem')
export class carrierPageScienceUnLockItem extends DizaView<{ index: number; id: number }> {
  protected show({ id }: { id: number }): void {
    const ui = this.$ui;
    showSkillText(id, {
      icon: ui._scienceIconPrefab,
      name: ui._txt_science_name,
      kind: ui._txt_science_mainSkill,
      desc: ui._txt_science_exptail,
      coolDown: ui._txt_science_cool,
      power: ui._txt_science_cost,
    });
    // Has to follow `showSkillText`, which has just shown or hidden the cool-down; the two
    // backgrounds copy that.
    ui._img_science_bg_cool.active = ui._img_carrierPower.active = ui._txt_science_cool.active;
  }
}
