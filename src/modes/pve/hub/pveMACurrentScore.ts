/*
 * Turns the current round into a grade and stamps its picture on the screen. Each round event
 * leads through `updateBattleInfo` to `setData`, which keeps the grade; `show` draws it only once
 * the opening delay is over. A grade that arrives earlier waits in the field until `open`.
 */
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { gradeAfter } from '@/battle/ui/results/grades';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

const PICTURES = 'battleScene/img/battleScore/score_';
/** Seconds until the first grade appears. */
const OPENING = 1;

/** Lies over a battle that is graded by its rounds and shows the grade that it would bring now. */
@component('pveMACurrentScore')
export class pveMACurrentScore extends Diza {
  private scene?: BATTLE_SCENE;
  private grade = '';
  private isOpen = false;

  setType(scene: BATTLE_SCENE): void {
    this.scene = scene;
    if (this.isStarted) this.updateBattleInfo();
  }

  start(): void {
    this.$ui._tip.active = false;
    Invoke.Event.on(EventKeyEnum.battle_set_round, this.updateBattleInfo, this);
    this.scheduleOnce(() => this.open(), OPENING);
    this.updateBattleInfo();
  }

  private updateBattleInfo(): void {
    // Without battle data, round 1 is assumed.
    const round = BattleInfoMgr.getCurPlayBattleData()?.getCurRound() ?? 1;
    const grade = gradeAfter(round, this.scene);
    // Rounds without a grade leave the last one standing.
    if (grade) this.setData(grade);
  }

  setData(grade: string): void {
    // Keeps the stamp from being played again in every round that brings the same grade.
    if (grade === this.grade) return;
    this.grade = grade;
    if (this.isOpen) this.show();
  }

  /** Shows what the grade has become until then. */
  private open(): void {
    this.isOpen = true;
    if (this.grade) this.show();
  }

  private show(): void {
    const { _imgScore } = this.$ui;
    Invoke.Loader.loadSpriteFrame(PICTURES + this.grade, _imgScore.$Sprite);
    // A stamp still in motion would go on changing the scale and opacity that are set next.
    stopTweens(_imgScore);
    // Starts at six times the size and nearly transparent, then lands at normal size within half a
    // second.
    _imgScore.setScale(6, 6, 6);
    _imgScore.opacity = 50;
    tween(_imgScore).to(0.5, { scale: 1, opacity: 255 }, 'cubicIn').start();
  }

  // ---- What the grade depends on

  _onHelpTouchStart(): void {
    this.$ui._tip.active = true;
  }

  _onHelpTouchEnd(): void {
    this.$ui._tip.active = false;
  }

  /**
   * A touch can finish with a cancel instead of an end; without this the tip would stay open.
   */
  _onHelpTouchCancel(): void {
    this.$ui._tip.active = false;
  }
}
