/*
 * Fills a view with a merit skill's name, description and effect cell, then with the skill that
 * follows it, if there is one. `show` hands `next_skill` to `showNext`, which finds the row, sizes
 * the background and compares the player's merit level with the one the next skill needs. A tap on
 * the mask destroys the node.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/DizaView';
import { meritoriousHelper } from '../meritoriousHelper';
import type { MeritSkill } from './meritoriousEffectPrefab';

const HEIGHT = 280;
const HEIGHT_WITH_NEXT = 450;
const [REACHED, LOCKED] = ['#000000', '#ff3131'];

/** Explains a merit skill, and what follows it. */
@component('meritoriousSkillDetailsPrefab')
export class meritoriousSkillDetailsPrefab extends DizaView<MeritSkill> {
  protected show(skill: MeritSkill): void {
    const { _txt_skillName, _txt_skilltype, _txt_skilldes, _meritoriousEffectPrefab } = this.$ui;
    _txt_skillName.$i18nLabel.string = skill.name;
    _txt_skilltype.$i18nLabel.string = '1_carrier_10024';
    _txt_skilldes.$i18nLabel.string = skill.desc;
    _meritoriousEffectPrefab.$meritoriousEffectPrefab.setData({ ...skill, isActive: true, isHideLev: true });
    this.showNext(skill.next_skill);
  }

  private showNext(id: number): void {
    const { _img_tactics_bg, _baseAttr, _txt_next_skillTips, _txt_next_skilldes } = this.$ui;
    // An id of 0 means that nothing follows, so no row is looked up.
    const next = id ? Invoke.Config.getRowInfo('meritorious_skill', 'skill_id', id) : null;
    _baseAttr.active = next !== null;
    _img_tactics_bg.height = next ? HEIGHT_WITH_NEXT : HEIGHT;
    if (!next) return;
    const { level = 0 } = meritoriousHelper.getSerData();
    // Reaching the level exactly is enough: level 4 against `unlock_lev` 5 gives a red (4/5),
    // level 5 a black (5/5).
    const color = level < next.unlock_lev ? LOCKED : REACHED;
    const progress = `<color=${color}>(${level}/${next.unlock_lev})</color>`;
    _txt_next_skillTips.$i18nLabel.init('tactics_nextskill_tips', [`<LAN>${next.name}</LAN>`, progress]);
    _txt_next_skilldes.$i18nLabel.string = next.desc;
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
