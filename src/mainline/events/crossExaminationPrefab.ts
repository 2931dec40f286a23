/*
 * Leads the player through an inquiry: a disguise, then perhaps a question, then perhaps a battle.
 * The same three buttons serve both choices, and _isAnser decides whether a tap is a disguise or
 * an answer. Each result is shown with a three-second countdown, after which _isWin and _isFair
 * decide between closing, fighting and asking the question. init starts afresh, while
 * anserResultLayer goes on from the torture record in the main-line data.
 */
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component, hex, type Node, TouchType } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { eventOfId } from '../core/MainLineRules';
import { mainLineHelper } from '../core/mainLineHelper';
import './disguiseItem';
import { EventScreen, type PlayedEvent } from './EventScreen';
import { type Disguise, disguiseOf, drawQuestion } from './inquiryRules';

interface Inquiry extends PlayedEvent {
  threadId: number;
}

const PROFESSIONS = [1, 2, 3] as const;
const SECONDS = 3;
/** What the server is told: that a disguise was chosen, or an answer given. */
const [DISGUISE, ANSWER] = [1, 2];
const [RIGHT, WRONG] = [1, 2];
/** The inquiry is lost: the player has to fight. */
const EXPOSED = 2;
const GOOD = hex('#B9DF1B');
const BAD = hex('#ff3131');

/** Player against guards: a disguise, if that fails a question, and if that is answered wrong a battle. */
@component('crossExaminationPrefab')
export class crossExaminationPrefab extends EventScreen<Inquiry> {
  _data: Disguise[] = [];
  /**
   * No tab is open yet; with 0 here the first selectTab(0) would be taken for a repeat and do
   * nothing.
   */
  _selectIndex = -1;
  /** The chosen profession. */
  _type = 1;
  /** A question waits for its answer. */
  _isAnser = false;
  /**
   * The number of the button with the right answer. It is 0 until a question is drawn, which no
   * button matches.
   */
  _isWinIndex = 0;
  _isWin = false;
  /**
   * Set once the player is exposed: the way on, and also the way out, is the fight.
   */
  _isFair = false;
  _time = SECONDS;

  start(): void {
    // The keys are 0 to 2, the indexes of the tabs, while the professions themselves count from 1.
    for (const i of PROFESSIONS.keys()) this.tab(i).on(TouchType.End, (event) => this.onTagTouchEnd(event, i), this);
  }

  /** The player comes for the first time. */
  init(info: Inquiry): void {
    this.showEvent(info);
    this.getCamouflageData();
  }

  /** The inquiry goes on where it was left. */
  anserResultLayer(info: Inquiry): void {
    this.showEvent(info);
    // A passed disguise leaves whether at 1, a wrong answer leaves clear at EXPOSED. With neither,
    // the question is still open.
    const { whether, clear } = Invoke.mainLineData.getTorture();
    // The line was lost before the guards' answer counted.
    if (whether === 1) this.showPassed();
    else if (clear === EXPOSED) this.showExposed();
    else this.showuestions();
  }

  private showEvent(info: Inquiry): void {
    this.event = info;
    const { _title, _help, _camp, _tips, _resultLayer } = this.$ui;
    const event = eventOfId(info.id);
    _title.$i18nLabel.init(event?.event_name ?? '');
    _help.$i18nLabel.init(event?.event_desc ?? '');
    for (const node of [_camp, _tips, _resultLayer]) node.active = false;
  }

  /**
   * Each label lies under one of the buttons, so the first button that has a child of this name
   * supplies it. The name must exist.
   */
  private label(name: string): Node {
    return this.$ui._btnsLayer.children.map((button) => button.getChildByName(name)).find(Boolean)!;
  }

  // ---- The disguise

  getCamouflageData(): void {
    // The order follows PROFESSIONS, so profession 1 is at index 0; showSeenThrough counts on
    // that.
    this._data = PROFESSIONS.map(disguiseOf);
    for (const [i, { name }] of this._data.entries()) {
      this.label(`label${i}`).$i18nLabel.init(name);
      this.tab(i).getChildByName('name')!.$i18nLabel.init(name);
      const label = this.label(`persent${i}`);
      followCounts(label, () => {
        // Worked out anew instead of taken from _data, which keeps the chance from the time the
        // screen was opened.
        const { chance } = disguiseOf(PROFESSIONS[i]);
        // A chance of 2,000 is shown as 20.00%.
        label.$i18nLabel.init('4_thread19', [`${(chance / 100).toFixed(2)}%`]);
      });
    }
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'disguiseItem');
    this.selectTab(0);
  }

  private tab(index: number): Node {
    return this.$ui._tagLayer.getChildByName(`tag${index + 1}`)!;
  }

  private selectTab(index: number): void {
    if (index === this._selectIndex) return;
    this._selectIndex = index;
    for (const i of this._data.keys()) this.tab(i).getChildByName('sp1')!.active = i === index;
    this.$ui._scrollview.$ScrollViewE.initScrollview(this._data[index]?.items, 'disguiseItem');
  }

  onTagTouchEnd(_event: unknown, index: number): void {
    this.selectTab(index);
  }

  _onBtnTouchEnd(): void {
    this.$ui._tips.active = !this.$ui._tips.active;
  }

  private choose(index: number): void {
    if (this._isAnser) this.answer(index);
    else this.disguise(index);
  }

  private disguise(type: number): void {
    // Kept for later: the text of a failed disguise names this profession, and the question is
    // drawn for it.
    this._type = type;
    this.$ui._tips.active = false;
    this.report({ type: DISGUISE, index: type }, (torture) => {
      // Without a result nothing changes, and the buttons stay for another try.
      if (!torture) return;
      // Stored before the result is shown, so that a screen opened again goes on from here.
      Invoke.mainLineData.setTorture(torture);
      if (torture.whether === 1) this.showPassed();
      else this.showSeenThrough();
    });
  }

  private report(data: object, answered: (torture?: { whether?: number }) => void): void {
    // What is reported as id is the event's pos; its own id only serves to look up the texts.
    const { pos: id, branch } = this.event!;
    mainLineHelper.eventGatherHandle({ id, branch, ...data }, (_, torture) => {
      // The player may have closed the screen before the reply came, and the callbacks work on its
      // nodes.
      if (this.node.isValid) answered(torture);
    });
  }

  // ---- How it went

  private showResult(isWon: boolean, result: string, text: string, params: readonly string[] = []): void {
    const { _btnsLayer, _titleLabel, _btn, _resultLayer, _resultLabel, _resultTip, _desc } = this.$ui;
    for (const node of [_btnsLayer, _titleLabel, _btn]) node.active = false;
    _resultLayer.active = true;
    _resultLabel.$i18nLabel.init(result);
    _resultTip.$i18nLabel.init(isWon ? '4_thread21' : '4_thread22');
    _resultTip.$Label.color = isWon ? GOOD : BAD;
    _desc.$i18nLabel.init(text, params);
  }

  private showPassed(): void {
    // Set before the countdown, so that closing the screen early also ends the event as finished.
    this._isWin = true;
    this.showResult(true, '4_thread20', '4_thread25');
    this.$ui._timeNode.x = 55;
    this.finish();
    this.countDown();
  }

  private showSeenThrough(): void {
    // The name is itself a text key, as the tabs use it, so it is marked with LAN tags within the
    // other text.
    const name = `<LAN>${this._data[this._type - 1]?.name}</LAN>`;
    this.showResult(false, '4_thread23', '4_thread26', [name, name]);
    this.countDown();
  }

  private showExposed(): void {
    this._isFair = true;
    this.showResult(false, '6_principalline_10001', '4_thread27');
    this.countDown();
  }

  private countDown(): void {
    this._time = SECONDS;
    this.$ui._timeNode.$Label.string = `${SECONDS}`;
    this.schedule(this.tick, 1);
  }

  /**
   * The count goes from 3 to 2, 1 and 0, and at 0 the screen moves on as if its button had been
   * tapped.
   */
  private tick(): void {
    this._time--;
    this.$ui._timeNode.$Label.string = `(${this._time})`;
    if (this._time <= 0) this._onLevelBtnTouchEnd();
  }

  _onLevelBtnTouchEnd(): void {
    // A tap can come before the countdown is over; the ticks left would otherwise bring the player
    // here a second time.
    this.unschedule(this.tick);
    if (this._isWin) this.closeFinished();
    else if (this._isFair) this.fight();
    else this.showuestions();
  }

  // ---- The question

  showuestions(): void {
    const { _btnsLayer, _resultLayer, _titleLabel, _btn, _desc } = this.$ui;
    this._isAnser = true;
    _btnsLayer.active = true;
    for (const node of [_resultLayer, _titleLabel, _btn]) node.active = false;
    const question = drawQuestion(this._type);
    if (!question) return;
    _desc.$i18nLabel.init(question.desc);
    for (const [i, answer] of [question.answer1, question.answer2, question.answer3].entries()) {
      const label = this.label(`label${i}`);
      label.$i18nLabel.init(answer);
      label.y = -31;
      this.label(`persent${i}`).active = false;
    }
    this._isWinIndex = question.right_answer;
  }

  private answer(index: number): void {
    // The buttons pass 1 to 3, so the index is compared with right_answer without an offset.
    const isRight = index === this._isWinIndex;
    this.report({ type: ANSWER, index: 0, code: isRight ? RIGHT : WRONG }, () => {
      if (isRight) this.showPassed();
      else {
        // The other fields are kept and only clear is changed; anserResultLayer reads it and goes
        // to the battle instead of asking again.
        Invoke.mainLineData.setTorture({ ...Invoke.mainLineData.getTorture(), clear: EXPOSED });
        this.showExposed();
      }
    });
  }

  /** Who is found out has to get through by force. */
  private fight(): void {
    const { threadId, pos: id, branch } = this.event!;
    // Set before the battle opens, so that pop-ups wait for it.
    mainLineHelper.setProgress(true);
    CurEmbattleMgr.goMainEmbattle({ threadId, id, branch });
    this.node.destroy();
  }

  // ---- Buttons

  _onBtn1TouchEnd(): void {
    this.choose(1);
  }

  _onBtn2TouchEnd(): void {
    this.choose(2);
  }

  _onBtn3TouchEnd(): void {
    this.choose(3);
  }

  _onBtnCloseTouchEnd(): void {
    Invoke.mainLineData.setStartWayAllowState(true);
    // The same choice as after the countdown, except that a player with nothing decided leaves
    // instead of getting the question.
    if (this._isWin) this.closeFinished();
    else if (this._isFair) this.fight();
    else this.closeUnfinished();
  }
}
