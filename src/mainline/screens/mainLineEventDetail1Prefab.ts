/*
 * Shows one stage in a pop-up and lets the player begin it if it is the present stage or an open
 * branch. The row is looked up by id, while the icon and events are handed over by the caller, so
 * they are stored before the refresh that draws them.
 */
import { throttle } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Sprite } from '@/engine';
import type { StageRow } from '../core/mainLineTables';
import type { StageEventEntry } from '../core/stageEvents';
import { StageView } from './StageView';

const PRESS_MS = 500;

/** One stage in a pop-up, for those who look ahead on the map. */
@component('mainLineEventDetail1Prefab')
export class mainLineEventDetail1Prefab extends StageView {
  sprite: Sprite | null = null;

  /** The dot that was tapped has the icon and the events. */
  setData(threadId: number, sprite: Sprite, eventDatas: StageEventEntry[], eventIndex: number): void {
    [this.sprite, this.eventDatas, this.eventIndex] = [sprite, eventDatas, eventIndex];
    this.row = Invoke.Config.getRowInfo('principal_chapter', 'id', threadId);
    this.refresh();
  }

  protected show(stage: StageRow): void {
    this.showStage(stage);
    // Takes the picture that the given sprite has at this moment; without a sprite the icon stays
    // empty.
    this.$ui._sp.$Sprite.spriteFrame = this.sprite?.spriteFrame ?? null;
    const { threadId, branchMap } = Invoke.mainLineData.getMainLineInfo();
    // A branch is open while its entry is 0; a missing entry doesn't count as open.
    const canStart = stage.id === threadId || branchMap?.[stage.id] === 0;
    this.$ui._btnChallenge.active = canStart;
    this.$ui._labAhead.active = !canStart;
  }

  protected showLock({ lev_limit }: StageRow): void {
    const { _txt_chapterLock } = this.$ui;
    _txt_chapterLock.active = this.isLockStartWay;
    if (this.isLockStartWay) _txt_chapterLock.$i18nLabel.init('7_newWorld29', [Invoke.userData.getLevel(), lev_limit]);
  }

  @throttle(PRESS_MS)
  _onBtnChallengeTouchEnd(): void {
    // The pop-up hands over its own removal as the callback.
    this.challenge(false, () => this.node.destroy());
  }

  _onNode_maskTouchEnd(): void {
    this.node.destroy();
  }
}
