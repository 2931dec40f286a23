/*
 * Shows the guide page by page, with title and text from the rows of colstarStrategy, and asks for
 * the reading reward as soon as it opens. PagedHelp does the paging and calls textOf and showText,
 * which look up the row by the page's index.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Help } from '@/ui/overlays/Help';
import { PagedHelp } from '@/ui/screens/PagedHelp';
import { pvpColstarNet } from './pvpColstarNet';

declare module '@/core/tables' {
  interface Tables {
    /** The pages of the guide to the star-map war. */
    colstarStrategy: { title: string; txt: string };
  }
}

/** The picture book of the star-map war; whoever opens it first is rewarded. */
@component('pvpColstarHelp')
export class pvpColstarHelp extends PagedHelp {
  start(): void {
    super.start();
    // Safe to repeat at each opening: pvpColstarNet sends nothing once bStrategyReward is set.
    pvpColstarNet.receiveStrategyReward();
  }

  protected textOf(page: number): string {
    // A page without a row keeps the text that the label already has.
    return Invoke.Config.getRowInfos('colstarStrategy')[page]?.txt ?? this.$ui._desc.$i18nLabel.string;
  }

  protected showText(): void {
    super.showText();
    const page = Invoke.Config.getRowInfos('colstarStrategy')[this.$ui._pageView.$PageView.pageIndex];
    if (page) this.$ui._labPage.$i18nLabel.init(page.title);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnBackTouchEnd(): void {
    AudioMgr.getInstance().playSound('common_quit');
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    AudioMgr.getInstance().playSound('common_quit');
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'colstar_tips1', isI18nText: true });
  }

  /** A tap beside the book reads on. */
  _onMaskTouchEnd(): void {
    // The index counts from 0: of 4 pages, index 2 still turns to 3, and a tap at 3 closes the
    // book.
    const { pageIndex, pageCount } = this.$ui._pageView.$PageView;
    if (pageIndex < pageCount - 1) this.turn(1);
    else this.node.destroy();
  }
}
