/*
 * Draws one chapter in the list, with its lock and the player's mark. All cells share one Passage:
 * the new chapter's cell plays the opening, sets aniIsEnd and emits an event, on which the cells
 * update and the mark changes place. The go button saves the chapter first and then opens the
 * transition, which emits HANGUP_MAP_CHANGE once the screen is dark.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, type TrackEntry } from '@/engine';
import { tween } from '@/engine/tween';
import '@/player/headPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ChapterRow } from '../core/mainLineTables';
import { nextChapterHelper } from '../core/nextChapterHelper';
import type { mapTransition } from './mapTransition';

/** What all chapters of the list know: they are drawn anew as they scroll in. */
export interface Passage {
  curChapter: number;
  /** The new chapter is unlocked. */
  aniIsEnd: boolean;
}

const PICTURES = 'mainScene/img/nextChapter/';
const TURN = 0.2;
const DIM = 76;

/** A chapter of the main line. */
@component('nextChapterPrefabItem')
export class nextChapterPrefabItem extends DizaView<ChapterRow, Passage> {
  /**
   * The running unlock animation, by which show recognises that a redraw must not start it again.
   */
  private opening: TrackEntry | null = null;

  start(): void {
    Invoke.Event.on(Event.NEXT_CHAPTER_UNLOCK_ANI_END, this.onUnlocked, this);
    super.start();
  }

  protected show({ chapter, big_chapter_name, chapter_name }: ChapterRow): void {
    const { curChapter, aniIsEnd } = this.other!;
    this.$ui._txtChapter.$i18nLabel.init(big_chapter_name, [chapter]);
    this.$ui._txtChapterName.$i18nLabel.init(chapter_name);
    // With curChapter 3 the mark is on chapter 2 until the unlocking ends, and on 3 afterwards.
    this.showMarker(chapter === (aniIsEnd ? curChapter : curChapter - 1));
    const isNew = chapter === curChapter && !aniIsEnd;
    // Lists draw their cells again at will.
    if (isNew && this.opening && this.opening === this.$ui._spine.$Skeleton.getCurrent(0)) return;
    // The new chapter is first drawn locked too, since unlock needs the spine visible and replaces
    // its looping 'stand' on the same track.
    this.draw(isNew || chapter > curChapter);
    if (isNew) this.unlock();
  }

  private showMarker(isHere: boolean): void {
    const { _bgCureent, _imgHead } = this.$ui;
    _bgCureent.active = _imgHead.active = isHere;
    // Undoes the scale of 0 that a finished turn leaves behind.
    _bgCureent.scaleY = _imgHead.scaleX = 1;
    const { flag, headFrame, userId } = Invoke.userData.getUserInfo();
    if (isHere) this.$ui._headPrefab.$headPrefab.setData({ flag, headFrame, userId });
  }

  private draw(isLocked: boolean): void {
    const { _bg, _txtChapterName, _bgTitle, _nodeLock, _imgIcon, _btnGo, _spine } = this.$ui;
    const { chapter, sceneid } = this.data!;
    _bg.opacity = isLocked ? DIM : 255;
    _txtChapterName.active = _bgTitle.active = !isLocked;
    _nodeLock.active = _spine.active = isLocked;
    _btnGo.active = !isLocked && chapter === this.other!.curChapter;
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${sceneid}${isLocked ? '_lock' : ''}`, _imgIcon.$Sprite);
    if (isLocked) _spine.$Skeleton.setAnimation(0, 'stand', true);
  }

  private unlock(): void {
    this.$ui._nodeLock.active = false;
    this.opening = this.$ui._spine.$Skeleton.setAnimation(0, 'start', false);
    const done = () => {
      // Set before the event, because the listeners draw by this flag.
      this.other!.aniIsEnd = true;
      Invoke.Event.emit(Event.NEXT_CHAPTER_UNLOCK_ANI_END);
    };
    // Without an animation nothing would ever complete, and the list would stay blocked, so the
    // end is told at once.
    if (this.opening) this.opening.onComplete = done;
    else done();
  }

  /** The player's mark goes over to the new chapter. */
  private onUnlocked(): void {
    this.updateUI();
    const { curChapter } = this.other!;
    const { _bgCureent, _imgHead } = this.$ui;
    const turn = (node: Node, axis: 'scaleX' | 'scaleY', to: 0 | 1) => {
      // The old chapter's mark was hidden by the redraw and must be visible to be seen shrinking.
      node.active = true;
      node[axis] = 1 - to;
      tween(node)
        .to(TURN, { [axis]: to })
        .start();
    };
    // With curChapter 3, cell 3 grows to 1 and cell 2 shrinks to 0; the others find no goal and
    // stay as drawn.
    const goal = { [curChapter]: 1, [curChapter - 1]: 0 }[this.data!.chapter] as 0 | 1 | undefined;
    if (goal === undefined) return;
    turn(_bgCureent, 'scaleY', goal);
    turn(_imgHead, 'scaleX', goal);
  }

  _onBtnGoTouchEnd(): void {
    nextChapterHelper.saveSwitchChapter(() => this.leave());
  }

  /**
   * Runs after the server's reply, when the cell may already be gone.
   */
  @isComponentValid()
  private leave(): void {
    openScreen<mapTransition>('mainScene/prefabs/nextChapter/mapTransition', 'Canvas', () =>
      Invoke.Event.emit(Event.HANGUP_MAP_CHANGE),
    );
  }
}
