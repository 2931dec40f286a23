import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, type Node, type NodeData, Prefab, TouchType } from '@/engine';
import { tween } from '@/engine/tween';
import { ABYSS_REDS } from '@/guidance/navigation/areas';
import { pveAbyssHelper } from '@/modes/pve/abyss/pveAbyssHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { type ChapterTitle, chapterTitles } from './chapterTitles';
import '../screens/mainLineTop1Prefab';
import { newWorldHelper } from './newWorldHelper';
import './newWorldTitlePrefab';
import type { mainLinePrefab } from '../screens/mainLinePrefab';
import type { newWorldTipPrefab } from './newWorldTipPrefab';

const FOLDER = 'mainScene/prefabs/mainLinePrefab/';
const MAP = `${FOLDER}mainLinePrefab`;
const RECOVERY = `${FOLDER}newWorld/newWorldRecoveryPrefab`;
const TIP = `${FOLDER}newWorld/newWorldTipPrefab`;
/** Where the marker stands beside a title, and how large it is at rest. */
const BESIDE = { x: 5, y: -40 };
const REST = 0.65;
/** Places of chapters that are not in focus. */
const FAINT = 50;

/** The map of all chapters: the way to each of them, to the recovery and to the abyss. */
@component('newWorldPrefab')
export class newWorldPrefab extends FullScreen {
  title: NodeData | null = null;
  recoveryButton: NodeData | null = null;

  _chapterId = 0;
  /** The chapter to begin with, if not the present one. */
  _changeChapterId = 0;
  _unLockChapter = 0;
  _config: ChapterTitle[] = [];
  _selectNode: Node | null = null;
  _selectIndex = 0;
  /** A new chapter that waits to be presented. */
  _actionObj: object | null = null;
  /** The marker is on its way, and has yet to set out. */
  _isAction = false;
  _action = false;
  /** Units a second. */
  readonly _speed = 260;

  start(): void {
    Invoke.Event.on(EventKeyEnum.MAINLINEUPDATEMAP, this.onTurn, this);
    Invoke.Event.on(EventKeyEnum.notify_updateThreadProgress, this.followPlayer, this);
    const { _btnAbyss, _maskLayer } = this.$ui;
    _btnAbyss.$Reminder.refreshReminder(ABYSS_REDS);
    _maskLayer.active = false;
    for (const i of newWorldHelper.getNewWorldConfig().keys()) {
      this.$ui[`_btn${i + 1}`].on(TouchType.End, () => this.openUI(i), this);
    }
    this.findPlayer();
    const seen = StorageEx.getInt(seenKey(), this._chapterId);
    StorageEx.set(seenKey(), this._chapterId);
    const isNew = seen === this._chapterId - 1;
    if (isNew) this._changeChapterId = seen;
    this.initUI();
    if (isNew) this.setAni({});
  }

  private findPlayer(): void {
    [this._chapterId] = Invoke.PrincipalLineMgr.GetCurChapterLev();
    // What lies right behind the player has become a place to recover things.
    this._unLockChapter = this._chapterId - 1;
  }

  /** Who comes back from a chapter may have passed it. */
  private followPlayer(): void {
    if (this._isAction) return;
    this._changeChapterId = 0;
    this.findPlayer();
    this.initUI();
  }

  initUI(): void {
    const { _titleLayer } = this.$ui;
    for (const old of [..._titleLayer.children]) old.destroy();
    this._config = chapterTitles(this._changeChapterId || this._chapterId, this._unLockChapter);
    for (const [i, title] of this._config.entries()) {
      const node = this.add(this.title!, i, title);
      node.$newWorldTitlePrefab.setData(title, i);
      this.$ui[`_btn${i + 1}`].opacity = title.center ? 255 : FAINT;
      if (title.openRecovery) {
        node.active = false;
        this.add(this.recoveryButton!, i, title).name = `recovery${i}`;
      }
      if (!title.center) continue;
      this._selectNode = node;
      this._selectIndex = i;
      this.currentChapter();
    }
  }

  private add(data: NodeData, index: number, { pos }: ChapterTitle): Node {
    const node = Prefab.within(data).instantiate();
    node.name = `${index}`;
    this.$ui._titleLayer.addChild(node);
    node.setPosition(pos[0], pos[1]);
    node.on(TouchType.End, () => this.openUI(index), this);
    return node;
  }

  // ---- The marker

  private placeBeside(title: Node): { x: number; y: number } {
    const { x, y } = this.$ui._spLayer.toLocal(title.worldPosition);
    return { x: x + BESIDE.x, y: y + BESIDE.y };
  }

  private currentChapter(): void {
    const { _nowSp } = this.$ui;
    const { x, y } = this.placeBeside(this._selectNode!);
    _nowSp.setPosition(x, y);
    _nowSp.setScale(REST, REST, 1);
    this.$ui._chapterBar.$mainLineTop1Prefab.setData(this._config[this._selectIndex].chapter);
  }

  /** To the chapter before or behind, as far as the player has come. */
  private onTurn(what: unknown, chapter: number, step: number): void {
    if (what !== 'changeUI' || this._isAction) return;
    const index = this._config.findIndex((title) => title.chapter === chapter + step && title.opacity > 0);
    if (index < 0) return;
    this.setIndex(index);
    this.currentChapter();
  }

  /** Moves the focus to another title. */
  private setIndex(index: number): void {
    this._selectNode?.$newWorldTitlePrefab.setTitle(false);
    this._selectIndex = index;
    this._selectNode = this.$ui._titleLayer.getChildByName(`${index}`);
    this._selectNode?.$newWorldTitlePrefab.setTitle(true);
  }

  private walk(index: number): void {
    const { _nowSp } = this.$ui;
    this.setIndex(index);
    const target = this.placeBeside(this._selectNode!);
    const distance = Math.hypot(target.x - _nowSp.x, target.y - _nowSp.y);
    tween(_nowSp)
      .to(0.3, { scale: 1 }, 'sineIn')
      .to(distance / this._speed, target, 'sineInOut')
      .to(0.3, { scale: REST }, 'sineOut')
      .call(() => this.arrive(index))
      .start();
  }

  private arrive(index: number): void {
    this._isAction = false;
    this.currentChapter();
    this.$ui[`_btn${index + 1}`].opacity = 255;
    this.openUIEnd(index);
  }

  // ---- The way on

  openUI(index: number): void {
    const title = this._config[index];
    if (!title) return;
    if (title.opacity === 0) TooltipText.i18nShow('mainline_ahead');
    else if (!this._isAction) this.openUIEnd(index);
    else if (this._action) {
      this._action = false;
      if (index === this._selectIndex) this.arrive(index);
      else this.walk(index);
    }
  }

  openUIEnd(index: number, extra?: object): void {
    const { chapter, openRecovery } = this._config[index];
    if (openRecovery) this._onBtnRecoveryTouchEnd();
    else if (this._actionObj) {
      const action = this._actionObj;
      this._actionObj = null;
      this.$ui._maskLayer.active = false;
      openScreen<newWorldTipPrefab>(TIP, 'Canvas', chapter, extra ?? action);
    } else openScreen<mainLinePrefab>(MAP, 'TopFullScreen', chapter, extra);
  }

  /** Comes up from the dark, and with a record leads to the next chapter. */
  setAni(action?: object): void {
    this.node.opacity = 0;
    tween(this.node).to(0.2, { opacity: 255 }, 'cubicIn').start();
    if (!action) return;
    this.$ui._maskLayer.active = true;
    this._actionObj = action;
    this._isAction = this._action = true;
    this.scheduleOnce(() => {
      const next = this._config.findIndex(({ chapter }) => chapter === this._changeChapterId + 1);
      if (next >= 0) this.openUI(next);
      else this.$ui._maskLayer.active = false;
    }, 0.7);
  }

  // ---- Buttons

  _onBtnRecoveryTouchEnd(): void {
    openScreen(RECOVERY, 'TopFullScreen');
  }

  /** Leads to the chapter in focus. */
  _onBtnGateTouchEnd(): void {
    openScreen<mainLinePrefab>(MAP, 'TopFullScreen', this._config[this._selectIndex]?.chapter);
  }

  _onBtnAbyssTouchEnd(): void {
    pveAbyssHelper.openUI();
  }
}

const seenKey = (): string => `${Invoke.userData.getUserInfo().userId}_newWorldChapter`;
