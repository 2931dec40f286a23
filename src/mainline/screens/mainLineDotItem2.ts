/*
 * Draws one dot of the chapter map and answers taps on it. setData stores the group's stages, and
 * drawing waits until the node has started; from then on each setData draws at once. A redraw
 * reads the events, compares the group with the player's place, adds the look of a branch where
 * needed and ends with the icon and the level lock. A tap on a reached dot opens the list of its
 * stages, while one on a dot ahead emits its stage id.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { type StageRow, StageType } from '../core/mainLineTables';
import {
  chkChapterEventAllowAction,
  placeOf,
  placeOfPlayer,
  type StageEventEntry,
  type StageEvents,
  stageEvents,
  stageIcon,
} from '../core/stageEvents';
import './mainLineEventListPrefab';
import type { mainLineEventListPrefab } from './mainLineEventListPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MAINLINECLICKITEM]: [threadId: number];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $mainLineDotItem2: mainLineDotItem2;
  }
}

const PICTURES = '$bundleRes/public/img/mainLine/newWorld/';
const GLOW = 'spine/uiSpine/UI_0138_jd';
const LIST = 'mainScene/prefabs/mainLinePrefab/mainLineEventListPrefab';
const AHEAD = hex('#7b7b7b');
const REACHED = hex('#FFFFFF');

/** A place on the chapter's map, which stands for a group of stages. */
@component('mainLineDotItem2')
export class mainLineDotItem2 extends Diza {
  /** The group's first stage, which names the place. */
  data!: StageRow;
  index = 0;
  datas: readonly StageRow[] = [];
  threadId = 0;
  eventDatas: StageEventEntry[] = [];
  eventIndex = 1;
  isLockStartWay = false;
  type = StageType.main;
  /**
   * Set by showPlace and read when the dot is tapped, so a tap follows the state that was last
   * drawn.
   */
  private isAhead = false;
  /** A branch that is still to appear. */
  private isNew = false;

  setData(data: StageRow, index: number, datas: readonly StageRow[]): void {
    this.data = data;
    this.index = index;
    this.datas = datas;
    this.threadId = data.id;
    this.type = data.type;
    this.updateUI();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.progress_user_level, this.updateLockStarWay, this);
    this.updateUI();
  }

  updateUI(): void {
    // A call before start loses nothing, because the data is already stored and start draws it.
    if (!this.isStarted) return;
    ({ eventDatas: this.eventDatas, eventIndex: this.eventIndex } = stageEvents(this.data));
    this.$ui._txt_chapterNum.$i18nLabel.init(this.getDataByGroupName());
    this.showPlace();
    if (this.type === StageType.branch) this.showBranch();
    else Invoke.Loader.loadSpriteFrame(`${PICTURES}zhuxian_bg`, this.$ui._bg.$Sprite);
    this.setImg();
    this.updateLockStarWay();
  }

  /** Behind the player, around them or ahead. */
  private showPlace(): void {
    const { _bg, _sp, _gou, _img_mainLineUnlock, _txt_chapterNum } = this.$ui;
    const present = placeOfPlayer();
    // The last stage decides whether the group is passed and the first whether it is ahead. For
    // stages 5 to 7 and a player on 6, neither holds and the dot is the present one. The group
    // must not be empty.
    const isPassed = present > placeOf(this.datas.at(-1)!.id);
    this.isAhead = present < placeOf(this.threadId);
    _sp.active = !isPassed;
    _gou.active = isPassed;
    _img_mainLineUnlock.active = this.isAhead;
    const tint = this.isAhead ? AHEAD : REACHED;
    _bg.$Sprite.color = _sp.$Sprite.color = tint;
    _txt_chapterNum.$Label.color = tint;
  }

  private showBranch(): void {
    const { _bg, _sp, _gou, _txt_chapterNum } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`${PICTURES}zhixian_bg`, _bg.$Sprite);
    _txt_chapterNum.active = false;
    // An entry of 0 marks a branch that is open. Any other value, or no entry at all, keeps the
    // tick and icon as showPlace left them, which is why this runs after it.
    if (Invoke.mainLineData.getMainLineInfo().branchMap?.[this.threadId] !== 0) return;
    _gou.active = false;
    _sp.active = true;
    Invoke.Loader.loadSpineSkeleton(GLOW, this.$ui._ani.$Skeleton, () => this.glow());
  }

  private glow(): void {
    const { _sp, _bg, _ani } = this.$ui;
    // A new branch plays its entrance once, with icon and background hidden until it ends. If no
    // animation could be set, the code goes straight to the resting state, so they can't stay
    // hidden.
    const run = this.isNew ? _ani.$Skeleton.setAnimation(0, 'run', false) : null;
    _sp.active = _bg.active = !run;
    const stay = () => {
      // Cleared here so that later redraws skip the entrance.
      this.isNew = false;
      _sp.active = _bg.active = true;
      _ani.$Skeleton.setAnimation(0, 'stand', true);
    };
    if (run) run.onComplete = stay;
    else stay();
  }

  setImg(): void {
    Invoke.Loader.loadSpriteFrame(stageIcon(this.data), this.$ui._sp.$Sprite);
  }

  updateLockStarWay(): void {
    // Reaching the limit is enough: with a limit of 30, level 29 is locked and level 30 is not.
    this.isLockStartWay = Invoke.userData.getLevel() < this.data.lev_limit;
  }

  chkChapterEventAllowAction(eventId: number, slot: 1 | 2 | 3): number {
    return chkChapterEventAllowAction(this.data, eventId, slot);
  }

  getDataByIndex = (): number => this.index;
  getDataByGroupName = (): string => this.data.group_name;
  getDataById = (): number => this.threadId;

  getEvensData(): StageEvents & { threadId: number } {
    const { threadId, eventDatas, eventIndex } = this;
    return { threadId, eventDatas, eventIndex };
  }

  /** A branch appears. */
  playAction(): void {
    // Must be set before the redraw, since glow reads it at the end of that path.
    this.isNew = true;
    this.node.active = true;
    this.updateUI();
  }

  _onBgTouchEnd(): void {
    if (this.eventDatas.length === 0) return;
    // While the flag is set, the touch is used up by clearing it and opens nothing; the next one
    // counts.
    if (Invoke.mainLineData.mainLineMapMove) Invoke.mainLineData.mainLineMapMove = false;
    else if (this.isAhead) Invoke.Event.emit(EventKeyEnum.MAINLINECLICKITEM, this.threadId);
    else openScreen<mainLineEventListPrefab>(LIST, 'Canvas', this.datas);
  }
}
