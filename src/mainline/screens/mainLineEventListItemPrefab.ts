/*
 * Draws one stage in the list of events and begins its event from the button. show reads the
 * events, then showMain or showBranch picks one of three parts: the mask, the challenge button or
 * the lock. showLock adds the level limit and the feature that the stage opens; it looks at
 * whether the button is active, so that choice must have been made before.
 */
import { throttle } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { type StageRow, StageType } from '../core/mainLineTables';
import { placeOf, placeOfPlayer, stageEvents, stageIcon } from '../core/stageEvents';
import { StageView } from './StageView';

declare module '@/core/tables' {
  interface Tables {
    /** Features that open when a stage is passed, named beside it. */
    system_open_prin_show: { condition: string; sys_name: string };
  }
}

/** One press starts one event, whichever cell it is on. */
const PRESS_MS = 500;
const BUTTON = { x: 213.659, y: -24, aboveText: -4 };

/** A stage in the list of events. */
@component('mainLineEventListItemPrefab')
export class mainLineEventListItemPrefab extends StageView {
  setData(stage: StageRow): void {
    this.row = stage;
    this.refresh();
  }

  protected show(stage: StageRow): void {
    ({ eventDatas: this.eventDatas, eventIndex: this.eventIndex } = stageEvents(stage));
    this.showStage(stage);
    this.setImg(stage);
    if (stage.type === StageType.branch) this.showBranch(stage);
    else this.showMain(stage);
  }

  setImg(stage: StageRow): void {
    Invoke.Loader.loadSpriteFrame(stageIcon(stage), this.$ui._sp.$Sprite);
  }

  private showMain({ id, chapter, lev }: StageRow): void {
    // The sign alone matters: below 0 the stage is passed, at 0 it is the present one, above 0 it
    // is locked.
    const ahead = placeOf(id) - placeOfPlayer();
    this.showState(ahead < 0 ? '_listItemMask' : ahead === 0 ? '_btnChallenge' : '_btnLock');
    this.$ui._challengeLb.$i18nLabel.init('new_button_desc1');
    if (ahead <= 0) return;
    const [, shown] = Invoke.MainLineManager.GetChapterNameLevShow(chapter, lev);
    // Names the stage before this one: in chapter 8, a shown number of 8 gives 8-7.
    this.$ui._LockLb.$i18nLabel.init('7_newWorld31', [`${chapter}-${shown - 1} `]);
  }

  private showBranch({ id }: StageRow): void {
    const isOpen = Invoke.mainLineData.getMainLineInfo().branchMap?.[id] === 0;
    // A branch has no locked look; unless its entry is 0, it gets the mask.
    this.showState(isOpen ? '_btnChallenge' : '_listItemMask');
    // Has to follow showState, which turns the chapter number on again.
    this.$ui._txt_chapterNum.active = false;
    this.$ui._challengeLb.$i18nLabel.init('new_button_desc2');
  }

  private showState(shown: string): void {
    // All three are set on every draw, so nothing remains from the stage that the cell showed
    // before.
    for (const name of ['_listItemMask', '_btnChallenge', '_btnLock']) this.$ui[name].active = name === shown;
    this.$ui._txt_chapterNum.active = true;
  }

  protected showLock({ chapter, lev, lev_limit }: StageRow): void {
    const { _btnChallenge, _txt_chapterLevelLock, _txt_chapterLock } = this.$ui;
    // The limit is told only where the player could otherwise begin.
    const isLocked = _btnChallenge.active && this.isLockStartWay;
    _txt_chapterLevelLock.active = isLocked;
    if (isLocked) _txt_chapterLevelLock.$i18nLabel.init('new_desc1', [lev_limit]);
    // The button moves up from -24 to -4 to leave room for the text, and back when there is none.
    _btnChallenge.setPosition(BUTTON.x, isLocked ? BUTTON.aboveText : BUTTON.y);

    // Chapter 8 and level 4 give chapters=8|4, which must match the table's text exactly.
    const condition = `chapters=${chapter}|${lev}`;
    const feature = Invoke.Config.getRowAttr('system_open_prin_show', 'condition', condition, 'sys_name', true);
    _txt_chapterLock.active = Boolean(feature);
    if (feature) _txt_chapterLock.$i18nLabel.init('7_newWorld32', [`<LAN>${feature}</LAN>`]);
  }

  @throttle(PRESS_MS)
  _onBtnChallengeTouchEnd(): void {
    // The cell has nothing to close; the list decides for itself once the event is finished.
    this.challenge(true, () => {});
  }
}
