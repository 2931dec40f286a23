/*
 * Shows a robot's step and the bonus that it gives to levels and stars, now and after the next
 * step. Without a cost there is no next step, so its half is hidden and the current half moves to
 * the middle.
 */
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import { RobotTab } from './RobotTab';

/** Takes a companion robot a step further: its levels and stars then count for more. */
@component('pibroUpStep')
export class pibroUpStep extends RobotTab {
  protected show(): void {
    const { robot } = this;
    const { _labStep, _bgCur, _bgNext, _imgNext, _btnUp } = this.$ui;
    const cost = pibroHelper.getCostUpStep(robot);
    this.showPrice(cost);
    _labStep.$i18nLabel.init('1_pibroUp_9', [recordOf(robot)?.step ?? 0]);
    _bgNext.active = _imgNext.active = cost !== null;
    _bgCur.x = cost ? -Math.abs(_bgNext.x) : 0;
    this.showBonus('_labLvAttrAdd', '_labStarAttrAdd', false);
    this.showBonus('_labNextLvAttrAdd', '_labNextStarAttrAdd', true);
    _btnUp.$Reminder.refreshReminder(Red.PibroUpStep, robot);
  }

  private showBonus(ofLevels: string, ofStars: string, isNext: boolean): void {
    // The helper's figure is in ten-thousandths, so dividing by 100 gives percent; 1250 becomes
    // 12, as fractions are cut off. Levels and stars share this one bonus.
    const percent = Math.floor(pibroHelper.getPibroStepAttr(this.robot, isNext) / 100);
    this.$ui[ofLevels].$i18nLabel.init('1_pibroUp_19', [percent]);
    this.$ui[ofStars].$i18nLabel.init('1_pibroUp_20', [percent]);
  }

  _onBtnUpTouchEnd(): void {
    this.develop(pibroHelper.getCostUpStep(this.robot), pibroHelper.stepUp);
  }
}
