/*
 * Grades the player by total combat and shows the outcome in three stages: the invitation with its
 * deadline, the effect, and the result. Each stage names the nodes it needs, and show turns the
 * rest of its list off. The heights saved at the start must be those of rest, because reveal moves
 * the dialog and the grade and showResult puts them back there.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, Label, LabelOutline } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { playOnce } from '@/ui/motion/playOnce';
import { FullScreen } from '@/ui/screens/FullScreen';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import { huntRules } from './huntRules';

const PICTURES = 'mainScene/img/huntPrefab/huntGradePrefab/';
const EFFECT = '$bundleRes/public/spine/hunt_grading';
/** By grade, of which nobody has the first: the effect, and how long it lasts. */
const EFFECTS = ['skill0', 'skill0', 'skill1', 'skill2', 'skill3', 'skill3'];
/**
 * In seconds, with the same index as the effects; both lists need an entry for each grade.
 */
const LONG = [0, 2.333, 3, 4, 5, 5];

const AWAY = 720;
const SLIDE = 0.2;
/** The grade shows so long before the effect is over, at this height. */
const BEFORE_END = 1;
const HEIGHT = 100;

/** Grades the player at the beginning of a period. */
@component('huntGradePrefab')
export class huntGradePrefab extends FullScreen {
  private dialogY = 0;
  private gradeY = 0;

  start(): void {
    const { _dialog, _imgGrade, _speceTime } = this.$ui;
    // Taken before anything moves; later the nodes may stand elsewhere.
    this.dialogY = _dialog.y;
    this.gradeY = _imgGrade.y;
    this.show(['_txtTitle', '_txtTitle1', '_speceTime', '_btnGrade']);
    const end = Invoke.userData.getServerMomentBy(huntRules.getSettling());
    _speceTime.$i18nLabel.init('hunt_gradeTime', [end.format('MM.DD HH:mm')]);
  }

  /** Of all that comes and goes. */
  private show(names: readonly string[]): void {
    const steps = ['_txtTitle', '_txtTitle1', '_txtTitle2', '_txtTitle3', '_speceTime', '_btnGrade'];
    // Only nodes listed here are switched. A new one that comes and goes must be added, or it
    // stays as it was in each stage.
    for (const name of [...steps, '_gradeAni', '_imgGrade', '_grade', '_btnConfirm']) {
      this.$ui[name].active = names.includes(name);
    }
  }

  /** Who was graded without hearing of it sees the result. */
  _onBtnGradeTouchEnd(): void {
    // A grade that already counts is read from the record, with no second request.
    if (huntData.getIsGrade()) this.reveal();
    else huntNet.gradeLevel(Invoke.userData.getPlayerTotalCombat(), () => this.reveal());
  }

  @isComponentValid()
  private reveal(): void {
    const { _dialog, _imgGrade, _spine_effect3 } = this.$ui;
    const grade = huntData.getHuntInfo()!.gradeLev;
    this.show(['_txtTitle2', '_gradeAni']);
    _imgGrade.y = HEIGHT;
    Invoke.Loader.loadSpriteFrame(PICTURES + huntRules.getGradeImg(grade), _imgGrade.$Sprite);
    // For grade 2, which lasts 3 seconds, the dialog slides for 0.2 and waits 3 - 1 - 0.2 = 1.8,
    // so the grade appears after 2 seconds, one before the end.
    tween(_dialog)
      .to(SLIDE, { y: this.dialogY - AWAY })
      .delay(LONG[grade] - BEFORE_END - SLIDE)
      .call(() => {
        _imgGrade.active = true;
        // Appears at 1.8 times its size and shrinks to normal within a tenth of a second.
        _imgGrade.setScale(1.8, 1.8, 1);
        tween(_imgGrade).to(0.1, { scale: 1 }).start();
      })
      .start();
    // The result waits for the effect itself, not for the tweens, which are timed only by the
    // table.
    playOnce(_spine_effect3, EFFECT, EFFECTS[grade], () => this.showResult());
  }

  @isComponentValid()
  private showResult(): void {
    const { gradeLev: grade, gradeMinLev: level } = huntData.getHuntInfo()!;
    const { _dialog, _imgGrade, _img_bg_grade, _txtGradeLevel, _txtTitle3 } = this.$ui;
    // Tweens still running would move or scale the nodes again after they were put back.
    for (const node of [_dialog, _imgGrade]) stopTweens(node);
    _dialog.y = this.dialogY;
    _imgGrade.y = this.gradeY;
    _imgGrade.setScale(1, 1, 1);
    this.show(['_imgGrade', '_grade', '_btnConfirm', '_txtTitle3']);
    Invoke.Loader.loadSpriteFrame(PICTURES + huntRules.getGradeBg(grade), _img_bg_grade.$Sprite);
    _txtGradeLevel.getComponent(Label)!.string = String(level);
    _txtGradeLevel.getComponent(LabelOutline)!.color = hex(huntRules.getGradeOutLineColor(grade));
    _txtTitle3.$i18nLabel.init('9_hunt_55', [huntRules.getGradeColorValue(grade), huntRules.getGradeTxt(grade, level)]);
  }

  _onBtnConfirmTouchEnd(): void {
    // Listeners hear of the end while the screen still exists.
    Invoke.Event.emit(EventKeyEnum.HUNT_GRADE_END);
    this.node.destroy();
  }
}
