/*
 * Shows one big chapter at a time and leads to the screen with its normal or its hidden chapters.
 * The player's data is asked for at the start, and the view stays out of sight until it has come.
 * From then on REFRESH_MEMORYCORRIDOR draws the screen again from the helper, which holds the
 * progress. The arrows change only which big chapter is on display, not where the player is.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import type { pveMemoryCorridorChapter } from './pveMemoryCorridorChapter';
import { BigChapterState, MemoryLine, pveMemoryCorridorHelper as memory } from './pveMemoryCorridorHelper';

const CHAPTER = 'mainScene/prefabs/pveMemoryCorridor/pveMemoryCorridorChapter';
const DARK = 1;

export const explainMemories = (): void =>
  Help.show({ strTitle: '13_pveMemoryCorridor1', isI18nTitle: true, strText: 'memory_tips', isI18nText: true });

/** The big chapters of the memory corridor, one at a time. */
@component('pveMemoryCorridor')
export class pveMemoryCorridor extends FullScreen {
  /**
   * The big chapter on display, which differs from the player's own after a turn of the arrows.
   */
  private shown = 1;

  start(): void {
    Invoke.Event.on(Event.REFRESH_MEMORYCORRIDOR, this.refresh, this);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    // `show` brings the view back, so no half-filled chapter is seen before the answer.
    this.$ui._view.active = false;
    this.$ui._btnBattle.$Reminder.refreshReminder(Red.memoryCorridor);
    askUntilKnown(this, (answered) => memory.getList({}, () => answered() && this.refresh()));
  }

  /**
   * Goes back to the big chapter where the player is, also when another one was being looked at.
   */
  private refresh(): void {
    this.shown = memory.getBigChapter(MemoryLine.common);
    // Who is through has no chapter to open: the dot would stay all day.
    if (memory.getStatusByBigChapter(this.shown) === BigChapterState.done) memory.saveTodayOpen();
    this.show();
  }

  private get row() {
    return Invoke.Config.getRowInfo('memory_big_chapter', 'big_chapter', this.shown);
  }

  private show(): void {
    const { row } = this;
    if (!row) return;
    const { max_chapter, hero_id } = row;
    const state = memory.getStatusByBigChapter(this.shown);
    // `getCompleteChapter` knows only the big chapter where the player is, so the others take
    // fixed numbers. With three chapters a closed one shows 0/3, a finished one 3/3, and the
    // current one with a single chapter done 1/3, its bar at a third.
    const counts = {
      [BigChapterState.closed]: 0,
      [BigChapterState.open]: memory.getCompleteChapter(),
      [BigChapterState.done]: max_chapter,
    };
    const { _view, _btnBattle, _completed, _notOpen, _labName, _labProgress, _bar, _hero } = this.$ui;
    _view.active = true;
    _btnBattle.active = state === BigChapterState.open;
    _completed.active = state === BigChapterState.done;
    _notOpen.active = state === BigChapterState.closed;
    GrayTool.grayNode(this.$ui._chapterView, state === BigChapterState.done, DARK);
    _labName.$i18nLabel.init(row.big_chapter_name);
    _labProgress.$Label.string = `${counts[state]}/${max_chapter}`;
    _bar.$ProgressBar.progress = counts[state] / max_chapter;
    // 0 stands for no hero; the node is then hidden and no skeleton is loaded.
    _hero.active = hero_id !== 0;
    if (hero_id) {
      const bones = Invoke.Config.getRowAttr('hero', 'id', hero_id, 'spineBones');
      Invoke.Loader.loadSpineSkeleton(`$bundleBattle/spine/heroSpine/${bones}`, _hero.$Skeleton);
      _hero.$Skeleton.setAnimation(0, 'idle', true);
    }
    // This depends on the player's whole progress, not on the big chapter on display.
    this.$ui._btnHidden.active = memory.hasOpenHide();
    this.$ui._btnLeft.active = this.shown > memory.getMinBigChapter();
    this.$ui._btnRight.active = this.shown < memory.getMaxBigChapter();
  }

  private turn(step: 1 | -1): void {
    // Held between the first and the last big chapter, so a further tap at either end stays where
    // it is.
    this.shown = Math.min(memory.getMaxBigChapter(), Math.max(memory.getMinBigChapter(), this.shown + step));
    this.show();
  }

  // ---- Buttons

  _onBtnLeftTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnRightTouchEnd(): void {
    this.turn(1);
  }

  _onBtnBattleTouchEnd(): void {
    openScreen<pveMemoryCorridorChapter>(CHAPTER, 'TopFullScreen', {
      big_chapter: this.shown,
      type: MemoryLine.common,
    });
  }

  /**
   * The hidden list runs across the big chapters, so the chapter screen goes by `type` here and
   * makes no use of `big_chapter` for it.
   */
  _onBtnHiddenTouchEnd(): void {
    openScreen<pveMemoryCorridorChapter>(CHAPTER, 'TopFullScreen', {
      big_chapter: this.shown,
      type: MemoryLine.hidden,
    });
  }

  _onNotOpenTouchEnd(): void {
    if (this.row) TooltipText.i18nShow(this.row.unlock_des);
  }

  _onBtnHelpTouchEnd(): void {
    explainMemories();
  }
}
