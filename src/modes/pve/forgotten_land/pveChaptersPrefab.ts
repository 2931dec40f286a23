import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import type { ChapterCell } from './chapterTables';
import { pveForgottenLandHelper } from './pveForgottenLandHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.PVEST_CLICK_ITEM]: [choice: { chapterId: number }];
  }
}

const OPEN = hex('#fefefe');
const LOCKED = hex('#959595');
/** How many chapters before the shown one stay in sight. */
const BEFORE = 3;

/** All chapters in a strip; a tap on one tells of it with `PVEST_CLICK_ITEM`. */
@component('pveChaptersPrefab')
export class pveChaptersPrefab extends Diza {
  private cells: readonly ChapterCell[] = [];
  private selected = 0;

  start(): void {
    Invoke.Event.on(EventKeyEnum.PVEST_RED, this.reFreshRed, this);
    this.updateUI();
  }

  setData(cells: readonly ChapterCell[], selected: number): void {
    [this.cells, this.selected] = [cells, selected];
    if (this.isStarted) this.updateUI();
  }

  private updateUI(): void {
    const click = (chapterId: number) => this.click(chapterId);
    this.$ui._scrollviewLevel.$ScrollViewE.setScrollviewDatas(this.cells, click);
  }

  click(chapterId: number): void {
    const cell = this.cells.find(({ chapter_id }) => chapter_id === chapterId);
    if (!cell || cell.lock || chapterId === this.selected) return;
    this.selected = chapterId;
    for (const one of this.cells) one.open = one === cell;
    this.updateUI();
    Invoke.Event.emit(EventKeyEnum.PVEST_CLICK_ITEM, { chapterId });
  }

  /** Brings the shown chapter into sight. */
  setScrollviewIndex(): void {
    const index = this.cells.findIndex(({ chapter_id }) => chapter_id === this.selected) + 1;
    this.$ui._scrollviewLevel.$ScrollViewE.scrollToIndex(Math.max(0, index - BEFORE));
  }

  reFreshRed(): void {
    this.updateUI();
  }
}

/** A chapter with its stars. */
@component('pveLevelPrefab')
export class pveLevelPrefab extends DizaView<ChapterCell, (chapterId: number) => void> {
  protected show({ chapter_id, star, open, lock, rewards }: ChapterCell): void {
    const { _rewardsel, _reward, _lock, _level, _levelItemStarbg, _num, _levelItemBgsel } = this.$ui;
    _level.$Label.string = `${chapter_id}`.padStart(2, '0');
    _level.$Label.color = lock ? LOCKED : OPEN;
    _num.$RichText.string = `<b><color=#ffea00>${star}</color><color=#8ba5ba>/30</color></b>`;
    _levelItemBgsel.active = open;
    _rewardsel.active = Boolean(rewards[30]);
    _reward.active = !rewards[30] && !lock;
    _levelItemStarbg.active = !lock;
    _lock.active = lock;
    this.showRed();
  }

  showRed(): void {
    const { chapter_id = 0, isPaying = false } = this.data ?? {};
    this.$ui._redNode.active = isPaying || pveForgottenLandHelper.getRewardsDataRed(chapter_id) === 1;
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.(this.data.chapter_id);
  }
}
