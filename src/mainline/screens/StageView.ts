import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { Diza } from '@/ui/screens/Diza';
import type { StageRow } from '../core/mainLineTables';
import type { StageEventEntry } from '../core/stageEvents';
import { startChallenge } from './challenge';

/** What shows a stage with its rewards, and lets the player begin its event. */
export abstract class StageView extends Diza {
  threadId = 0;
  eventDatas: StageEventEntry[] = [];
  /** The slot of the event that the button starts. */
  eventIndex = 1;
  isLockStartWay = false;
  protected row: StageRow | null = null;

  start(): void {
    for (const event of [Event.MAINLINESCROLLVIEWSELECT, Event.MAINLINEEVENTSELECT] as const) {
      Invoke.Event.on(event, this.onSelect, this);
    }
    Invoke.Event.on(Event.progress_user_level, this.updateLockStarWay, this);
    this.refresh();
  }

  protected refresh(): void {
    if (!this.isStarted || !this.row) return;
    this.show(this.row);
    this.updateLockStarWay();
  }

  protected abstract show(stage: StageRow): void;

  private onSelect(what?: string): void {
    if (what === 'updateLockStarWay') this.updateLockStarWay();
  }

  /** The player's level has changed, or may have. */
  @isComponentValid()
  updateLockStarWay(): void {
    if (!this.row) return;
    this.isLockStartWay = Invoke.userData.getLevel() < this.row.lev_limit;
    this.showLock(this.row);
  }

  protected abstract showLock(stage: StageRow): void;

  protected showStage({ id, chapter, lev }: StageRow): void {
    this.threadId = id;
    const { _txt_chapterNum, _scrollView } = this.$ui;
    _txt_chapterNum.$i18nLabel.string = Invoke.MainLineManager.GetChapterNameLevShow(chapter, lev).join('-');
    const rewards = Invoke.MainLineManager.GetChapterLevReward(chapter, lev);
    const icons = explained(rewards);
    _scrollView.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
  }

  protected challenge(isList: boolean, taken: () => void): void {
    const { row: stage, eventDatas, eventIndex } = this;
    if (stage) startChallenge({ stage, eventDatas, eventIndex, isList, taken });
  }
}
