/*
 * Shows a skill of a tactic, either with its level or with the tactic level that unlocks it. Each
 * successful `updateIcon` ends in the locked look, so `isActiveTactics(true)` has to follow
 * `setItemId` for an unlocked skill.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $carrierIconTacticsEffect: carrierIconTacticsEffect;
  }
}

/** The icon of a skill that a tactic has; the kit has it as `TacticsSkillIcon`. */
@component('carrierIconTacticsEffect')
export class carrierIconTacticsEffect extends Diza {
  private skillId = 0;
  private pos = 1;

  setItemId(skillId: number, pos = 1): void {
    this.skillId = skillId;
    this.pos = pos;
    this.updateIcon();
  }

  getItemId(): number {
    return this.skillId;
  }

  getPos(): number {
    return this.pos;
  }

  updateIcon(): void {
    const skill = this.skillId ? Invoke.Carrier.getDatasByTacticsSkill(this.skillId) : null;
    // With id 0 or a skill that is not found, the former picture, texts and lock state stay, while
    // `getItemId` already gives the new id.
    if (!skill) return;
    const { _img_icon, _txt_unlock, _txt_skillLv } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/tacticsSkillIcon/${skill.icon}`, _img_icon.$Sprite);
    _txt_unlock.$i18nLabel.init('1_tactics_10006', [skill.unlock_tactics_lev]);
    _txt_skillLv.$Label.string = `Lv.${skill.skill_lev}`;
    this.isActiveTactics(false);
  }

  isActiveTactics(unlocked: boolean): void {
    const { _txt_unlock, _img_bg_mask, _txt_skillLv, _img_bg_lv } = this.$ui;
    _txt_skillLv.active = _img_bg_lv.active = unlocked;
    _txt_unlock.active = _img_bg_mask.active = !unlocked;
  }
}
