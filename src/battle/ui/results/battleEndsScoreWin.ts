import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { GRADES, gradeOf } from './grades';
import { explainPassItem, passItem, showScore } from './scoreBar';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndsScoreWin: battleEndsScoreWin;
  }
}

interface Rounds {
  round: number;
}

const ABYSS = [1, 1, 1, 0.67, 0.67, 0.47, 0.47, 0.47, 0.34, 0.34, 0.34, 0.34, 0.21, 0.21, 0.21];
const THUNDER = [1, 1, 1, 1, 1, 0.67, 0.67, 0.67, 0.47, 0.47, 0.34, 0.34, 0.21, 0.21, 0.21];
const ABYSS_ROUNDS = ['12', '8', '5', '3'];

/** Grades a battle by the rounds that it took. */
@component('battleEndsScoreWin')
export class battleEndsScoreWin extends Diza {
  private settlementInfo: Rounds | null = null;
  private type = '';

  setData(settlement: Rounds | null, type: string): void {
    this.settlementInfo = settlement;
    this.type = type;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    ReminderProxy.registerReminder(this, Red.pveAbyssFlipRewardCount, () => this.offerCards());
    this.updateUI();
  }

  onDestroy(): void {
    ReminderProxy.removeReminder(this);
  }

  private updateUI(): void {
    if (!this.settlementInfo) return;
    const isAbyss = this.type === 'abyss';
    const { round } = this.settlementInfo;
    const grade = gradeOf(isAbyss ? 'abyssBattleScore' : 'thunderSpaceScore', round);
    for (const [i, text] of ABYSS_ROUNDS.entries()) this.$ui[`_labRound${i + 1}`].$Label.string = isAbyss ? text : '';
    // Each of the team has fought, and the rewards lie on cards.
    this.$ui._labLast.active = isAbyss;
    this.$ui._imgIconPassScore.active = passItem() > 0;
    this.offerCards();
    showScore(this.$ui, round, GRADES[grade], isAbyss ? ABYSS : THUNDER);
  }

  /** As long as one is to be turned. */
  private offerCards(): void {
    const waiting = ReminderProxy.getReminderCount(Red.pveAbyssFlipRewardCount);
    this.$ui._btnCards.active = this.type === 'abyss' && waiting > 0;
  }

  _onBtnCardsTouchEnd(): void {
    openScreen('mainScene/prefabs/pveAbyss/pveAbyssFlipPrefab', 'Canvas');
  }

  _onImgIconPassScoreTouchEnd(): void {
    explainPassItem();
  }
}
