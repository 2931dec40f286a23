import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { unitChanged } from '@/units/unitNews';
import { type BlessContext, skillIn } from './blessing';
import { equipPromoteHelper } from './equipPromoteHelper';
import { showBlessSkill } from './equipSkills';

/** Compares a slot's skill with one that a blessing offers, and exchanges them. */
@component('equipPromoteReplaceBlessPrefab')
export class equipPromoteReplaceBlessPrefab extends Popup {
  private context: BlessContext | null = null;
  private skill = 0;
  private place = 0;

  /** `place` is that of the offered skill among all that are offered. */
  setData(context: BlessContext, skill: number, place: number): void {
    this.context = context;
    this.skill = skill;
    this.place = place;
    this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.isStarted || !this.context) return;
    const { equipData, blessPos } = this.context;
    for (const [i, skill] of [skillIn(equipData, blessPos), this.skill].entries()) {
      const [icon, name, text] = ['_img_skillIco', '_txt_skillName', '_txt_skillAttr'].map(
        (one) => this.$ui[one + (i + 1)],
      );
      showBlessSkill([icon, name, text], skill);
    }
  }

  _onBtnSureTouchEnd(): void {
    const { equipData, blessPos } = this.context!;
    const choice = { idAlias: equipData.idAlias, slotPos: blessPos - 1, selectPos: this.place };
    equipPromoteHelper.equipPromoteSelectBlessing(choice, () => {
      Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTEBLESS);
      this.settle();
    });
  }

  @isComponentValid()
  private settle(): void {
    unitChanged(this.context!.equipData.toHeroIdAlias ?? '');
    this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
