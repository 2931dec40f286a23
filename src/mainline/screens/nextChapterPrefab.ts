import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { Chapters } from '../core/nextChapterHelper';
import './nextChapterPrefabItem';
import type { Passage } from './nextChapterPrefabItem';

/** So many chapters stay in sight before the present one. */
const IN_SIGHT = 2;

/** All chapters in a row; the one that was just reached is unlocked, and the player goes there. */
@component('nextChapterPrefab')
export class nextChapterPrefab extends DizaView<Chapters> {
  start(): void {
    Invoke.Event.on(Event.NEXT_CHAPTER_UNLOCK_ANI_END, this.release, this);
    Invoke.Event.on(Event.HANGUP_MAP_CHANGE, this._onBtnBackTouchEnd, this);
    super.start();
  }

  protected show({ curChapter, list }: Chapters): void {
    const chapters = this.$ui._scrollView.$ScrollViewE;
    const present = list.findIndex(({ chapter }) => chapter === curChapter);
    const passage: Passage = { curChapter, aniIsEnd: false };
    chapters.initScrollview([], 'nextChapterPrefabItem');
    chapters.setScrollviewDatas(list, passage);
    chapters.scrollToIndex(Math.max(0, present - IN_SIGHT));
    // Without the chapter nothing would be unlocked, and the screen stay blocked.
    this.$ui._touchBlock.active = present >= 0;
  }

  private release(): void {
    this.$ui._touchBlock.active = false;
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
