/*
 * Shows one chapter of the main line as a wide scrolling map, with one dot for each group of
 * stages and the player's figure beside the dot that holds the current thread id. The start
 * registers the listeners, moves the panels out of view and asks for the state; then the chapter
 * opens, and the loaded picture or a timeout lets the panels back in. A finished event either
 * opens the next chapter or refreshes dots, figure and branches in place. Positions are scaled by
 * mainScale, so a new window size places everything again from the same stage rows.
 */
import { groupBy } from 'es-toolkit';
import { StorageName } from '@/core/Constants';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum as Event, eventOf } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import {
  type Component,
  component,
  DESIGN,
  type Node,
  type NodeData,
  NodeEvent,
  Prefab,
  ScrollEvent,
  view,
} from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemNum';
import { UnlockManager } from '@/player/UnlockManager';
import { ROAD_FEATURE } from '@/tasks/road/growthRoad';
import { clickTips } from '@/ui/overlays/clickTips';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { eventOfId } from '../core/MainLineRules';
import { type FinishEventInfo, mainLineHelper } from '../core/mainLineHelper';
import { type StageRow, StageType } from '../core/mainLineTables';
import { nextChapterHelper } from '../core/nextChapterHelper';
import '../core/principalLineManager';
import { stageEvents } from '../core/stageEvents';
import { startChallenge, tellGuide } from './challenge';
import { offerFirstPay } from './firstPayOffer';
import './mainLineDotItem2';
import './mainLineNewWorldPrefab';
import type { mainLineEventDetail1Prefab } from './mainLineEventDetail1Prefab';
import { layMap } from './mapPicture';

const FOLDER = 'mainScene/prefabs/mainLinePrefab/';
/**
 * Each name serves both as the file below FOLDER and as the component looked up on the loaded
 * panel. The order counts: initTaskUI places the first one beside the holder.
 */
const PANELS = ['mainLineMiniPrefab', 'mainLineMaxPrefab'];
/**
 * The stored number that makes initTaskUI call setPos on the panels; with any other number they
 * stay as loaded.
 */
const FOLDED = 2;
const LOAD_MS = 2000;
/**
 * The pause before the first new branch appears, and between one branch and the next.
 */
const BEAT = 0.6;
/** The last type of event that tells the tutorial itself. */
const LAST_TOLD = 2;

/** The map of a chapter: the player walks from dot to dot and begins their events. */
@component('mainLinePrefab')
export class mainLinePrefab extends Diza {
  /**
   * buildDots takes this as set, so it must be there before the first chapter opens.
   */
  mainLineDotItem: NodeData | null = null;

  /**
   * The chapter on show, which can be an earlier one than presentChapter() tells.
   */
  chapterId = 1;
  allChapterArr: StageRow[] = [];
  /** The chapter's stages by their place on the map. */
  mainLineChapterObj: Record<number, StageRow[]> = {};
  /**
   * Dots are sorted by the type of their group's first stage; the branches are kept apart because
   * setBranchItem decides whether they can be seen.
   */
  node_mapDotNode: Node[] = [];
  branch_mapDotNode: Node[] = [];
  /** Branches that wait to appear, and those that have. */
  branch_mapDotActionNode: Node[] = [];
  /**
   * Branches that have been shown, by id. The record outlives a change of chapter, so coming back
   * to a map doesn't play their appearance again.
   */
  isPlayAction: Record<number, boolean> = {};

  /** How far the panels were moved out of the window. */
  initUIViewPos = { topLeftValue: 0, topRightValue: 0, node_chapterTopValue: 0, node_chapterButtomValue: 0 };
  /** The way from another map is still shown: the panels wait. */
  isLightAnim = false;
  timeoutID: ReturnType<typeof setTimeout> | undefined;
  openChapterId?: number;
  newworldObj?: object;
  /** The map is as high as the window, which is higher on tablets. */
  mainScale = view.height / DESIGN.height;
  private pointer: Node | undefined;

  /** For those who come from the new world's map, with what they know of the way. */
  setData(chapter?: number, newWorldRecord?: object): void {
    // Read only when the state has arrived; left undefined, the present chapter opens.
    this.openChapterId = chapter;
    this.newworldObj = newWorldRecord;
    if (!newWorldRecord) return;
    const { _ani, _blackMask, _scrollView } = this.$ui;
    _ani.active = true;
    _ani.setScale(1.5, 1.5, 1);
    _blackMask.active = false;
    tween(_scrollView)
      .delay(0.1)
      .call(() => _scrollView.setScale(0.6, 0.6, 1))
      .to(0.55, { scale: 1 }, 'sineIn')
      .start();
  }

  /** Before the start, which moves them. */
  onLoad(): void {
    const { _topLeft, _topRight, _node_chapterTop, _node_mapInfo } = this.$ui;
    for (const part of [_topLeft, _node_chapterTop, _node_mapInfo]) this.fitScreenDiggingLeft(part);
    this.fitScreenDiggingRight(_topRight);
  }

  /**
   * The listeners and the moved panels come before the request, because with a thread id at hand
   * requestData opens the map in the same call. restoreFrame would then find no stored distances
   * if enter ran later.
   */
  start(): void {
    Invoke.mainLineData.setBackChapterState(false);
    mainLineHelper.release();
    this.listen();
    this.enter();
    this.$ui._newWorld.$mainLineNewWorldPrefab.setData(this);
    this.$ui._itemNumGold.$itemNum.setData({ id: GOLD });
    this.$ui._itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    const people = `mainScene/img/tradePrefab/people/${Invoke.userData.getUserInfo().gender}`;
    Invoke.Loader.loadSpriteFrame(people, this.$ui._people.$Sprite);
    this.requestData();
  }

  private listen(): void {
    Invoke.Event.on(Event.switch_principalLine, this.onMainLine, this);
    Invoke.Event.on(Event.MAINLINECLICKITEM, this.lookAhead, this);
    Invoke.Event.on(Event.CHAPTER_REWARD_GUIDE, this.pointToGo, this);
    Invoke.Event.on(eventOf.guideUnlock(ROAD_FEATURE), this.initTaskUI, this);
    // A touch that ends a drag is no tap on a dot.
    const { _scrollView } = this.$ui;
    // The outer call fixes the flag, and the inner function is the handler that sets it in the
    // shared mainLineData.
    const drag = (isMoving: boolean) => () => {
      Invoke.mainLineData.mainLineMapMove = isMoving;
    };
    _scrollView.on(ScrollEvent.Began, drag(true), this);
    _scrollView.on(ScrollEvent.Released, drag(false), this);
    _scrollView.on(NodeEvent.SizeChanged, () => this.scheduleOnce(this.fitWindow), this);
  }

  /**
   * The panel is lifted by 80 while invisible, and the goal is reckoned from the lifted place, so
   * it ends where it was laid out: from y 300 up to 380, then back to 300.
   */
  private enter(): void {
    const { _topLeft } = this.$ui;
    _topLeft.opacity = 0;
    _topLeft.y += 80;
    tween(_topLeft)
      .delay(0.4)
      .set({ opacity: 255 })
      .to(0.3, { y: _topLeft.y - 80 })
      .start();
    this.openViewUIAnimPos();
  }

  /** After an event that failed the state is no longer here. */
  private requestData(): void {
    const open = () => {
      this.openChapter(this.openChapterId ?? this.presentChapter());
      nextChapterHelper.offer();
    };
    // With a thread id the map opens at once, otherwise when fetchState calls back.
    if (Invoke.mainLineData.getThreadId()) open();
    else mainLineHelper.fetchState(open);
  }

  private presentChapter(): number {
    return Invoke.PrincipalLineMgr.GetCurChapterLev()[0];
  }

  /**
   * fetchState may call back after the screen was closed, so the call passes through this
   * decorator.
   */
  @isComponentValid()
  private openChapter(chapter: number): void {
    // Nobody waits for the picture, but the promise's body runs at once. _content therefore has
    // the new chapter's width before updateMainLineMap scrolls it.
    void this.preloadLineMapNode(chapter);
    this.updateMainLineMap(chapter);
  }

  // ---- The map

  updateMainLineMap(chapter: number): void {
    // The order matters: showFrame and initTaskUI compare chapterId with the present chapter, and
    // the figure, the branches and the scrolling search the dots that buildDots has made.
    this.chapterId = chapter;
    this.allChapterArr = Invoke.PrincipalLineMgr.GetChapterEvent(chapter);
    this.showFrame();
    this.buildDots();
    this.updatePeoplePos();
    this.setBranchItem();
    this.scrollToCurrent();
    this.initTaskUI();
  }

  private showFrame(): void {
    const { _txtChapter, _txtChapterName, _btnLast, _btnNext, _btnGo } = this.$ui;
    const row = Invoke.Config.getRowInfo('principal_renown_chapter', 'chapter', this.chapterId);
    _txtChapter.$i18nLabel.init(row?.big_chapter_name ?? '', [this.chapterId]);
    _txtChapterName.$i18nLabel.init(row?.chapter_name ?? '');
    const present = this.presentChapter();
    // With the player in chapter 5, chapter 3 shows both arrows and no go button; chapter 5 shows
    // only the way back and, unless the main line is at its end, the go button.
    _btnLast.active = this.chapterId > 1;
    _btnNext.active = this.chapterId < present;
    _btnGo.active = this.chapterId === present && !Invoke.mainLineData.isAtEnd();
  }

  private buildDots(): void {
    // Goes over a copy, since destroying a dot may change the list of children.
    for (const dot of [...this.$ui._node_mapDot.children]) dot.destroy();
    this.node_mapDotNode = [];
    this.branch_mapDotNode = [];
    this.mainLineChapterObj = groupBy(this.allChapterArr, ({ group }) => group);
    const prefab = Prefab.within(this.mainLineDotItem!);
    // An object with number keys lists them in ascending order, while a Map keeps the order of the
    // rows. Groups 7, 3, 7 thus give the dots 7 and 3, and index counts in that order.
    const groups = new Map(this.allChapterArr.map(({ group }) => [group, this.mainLineChapterObj[group]]));
    for (const [index, rows] of [...groups.values()].entries()) {
      const [first] = rows;
      const dot = prefab.instantiate();
      dot.name = `dot_${first.id}`;
      this.$ui._node_mapDot.addChild(dot);
      dot.$mainLineDotItem2.setData(first, index, rows);
      (first.type === StageType.branch ? this.branch_mapDotNode : this.node_mapDotNode).push(dot);
      // Comes after setData, because the position is read from the dot's data.
      this.place(dot);
    }
  }

  /**
   * In a window 1.2 times the design height, a dot at [500, 200] stands at 600, 240 and is drawn
   * 1.2 times as large.
   */
  private place(dot: Node): void {
    const [x, y] = dot.$mainLineDotItem2.data.pos;
    dot.setScale(this.mainScale, this.mainScale, 1);
    dot.setPosition(x * this.mainScale, y * this.mainScale);
  }

  private fitWindow(): void {
    if (this.node_mapDotNode.length === 0) return;
    const { _scrollView, _content } = this.$ui;
    // The point of the map in the middle of the window, without scale, so it must be taken before
    // mainScale changes. A content x of -900 at scale 1.5 gives 600; at scale 2 the map is then
    // centred on 1200.
    const middle = -_content.x / this.mainScale;
    this.mainScale = view.height / DESIGN.height;
    // Lays the tiles at the new scale and sets the new content width, which the scrolling below
    // relies on.
    void this.preloadLineMapNode(this.chapterId);
    for (const dot of [...this.node_mapDotNode, ...this.branch_mapDotNode]) this.place(dot);
    this.updatePeoplePos();
    _scrollView.$ScrollView.scrollToOffset({ x: middle * this.mainScale - _scrollView.width / 2, y: 0 });
  }

  /** The dot whose group has the stage. */
  private dotOf(threadId: number | undefined): Node | undefined {
    // Any stage of a group leads to the same dot. An undefined id, or a stage of another chapter,
    // finds none.
    const dots = [...this.node_mapDotNode, ...this.branch_mapDotNode];
    return dots.find(({ $mainLineDotItem2 }) => $mainLineDotItem2.datas.some(({ id }) => id === threadId));
  }

  private currentDot(): Node | undefined {
    return this.dotOf(Invoke.mainLineData.getThreadId());
  }

  updatePeoplePos(): void {
    const { _people, _content } = this.$ui;
    const dot = this.currentDot();
    // The figure is hidden while the player looks at a chapter without the current stage.
    _people.active = dot !== undefined;
    if (!dot) return;
    const { x, y } = _content.toLocal(dot.worldPosition);
    _people.setPosition(x - 60, y + 10);
  }

  /** Shows the branches that are open. One that opens below the list of events waits until that is closed. */
  setBranchItem(): void {
    const { branchMap } = Invoke.mainLineData.getMainLineInfo();
    this.branch_mapDotActionNode = [];
    for (const dot of this.branch_mapDotNode) {
      const id = dot.$mainLineDotItem2.getDataById();
      // Only a 0 in branchMap means open; a missing entry or another number hides the dot.
      const isOpen = branchMap?.[id] === 0;
      // An open branch not shown before is held back only while getAction() is truthy. Otherwise
      // it appears at once and is marked as shown.
      const isNew = isOpen && mainLineHelper.getAction() && !this.isPlayAction[id];
      dot.active = isOpen && !isNew;
      if (isNew) this.branch_mapDotActionNode.push(dot);
      else if (isOpen) this.isPlayAction[id] = true;
    }
    if (this.branch_mapDotActionNode.length === 0) return;
    Invoke.Event.emit(Event.NEW_WORLD_PLAY_ACTION);
    this.scheduleOnce(this.showNextBranch, BEAT);
  }

  private showNextBranch(): void {
    const dot = this.branch_mapDotActionNode.shift();
    // An empty queue ends the chain here, and so does a dot that was destroyed meanwhile.
    if (!dot?.isValid) return;
    // Marked before it plays, so that a setBranchItem in between keeps it visible and doesn't
    // queue it again.
    this.isPlayAction[dot.$mainLineDotItem2.getDataById()] = true;
    this.scrollTo(dot);
    dot.$mainLineDotItem2.playAction();
    this.scheduleOnce(this.showNextBranch, BEAT);
  }

  private scrollToCurrent(): void {
    // A chapter without the current stage opens at its first dot. Zero seconds make it a jump.
    const dot = this.currentDot() ?? this.node_mapDotNode[0];
    if (dot) this.scrollTo(dot, 0);
  }

  /** New side roads are shown first. */
  private followPlayer(): void {
    const dot = this.currentDot();
    if (dot && this.branch_mapDotActionNode.length === 0) this.scrollTo(dot);
  }

  private scrollTo(dot: Node, seconds = 0.3): void {
    const { _scrollView } = this.$ui;
    // Brings the dot to the middle: x 1000 in a view 1280 wide asks for the offset 360.
    _scrollView.$ScrollView.scrollToOffset({ x: dot.x - _scrollView.width / 2, y: 0 }, seconds);
  }

  /** Settles when the picture is there, or after a while without it. */
  preloadLineMapNode(chapter: number): Promise<void> {
    const { _node_mapPic, _content } = this.$ui;
    return new Promise((settled) => {
      // May run twice, by the timer and by a late picture. The second time the promise is already
      // settled and restoreFrame finds distances of zero.
      const done = () => {
        clearTimeout(this.timeoutID);
        if (!this.isLightAnim) this.restoreFrame();
        settled();
      };
      clearTimeout(this.timeoutID);
      // Set before layMap, so that a picture that is there at once finds a timer to clear. A
      // chapter without tiles gets no call from layMap and settles through this timer alone.
      this.timeoutID = setTimeout(done, LOAD_MS);
      _content.width = layMap(_node_mapPic, chapter, this.mainScale, done);
    });
  }

  onDestroy(): void {
    clearTimeout(this.timeoutID);
    // The flag is shared, and a screen closed in the middle of a drag would leave it set.
    Invoke.mainLineData.mainLineMapMove = false;
  }

  // ---- The frame around it

  openViewUIAnimPos(): void {
    if (!this.node.isValid) return;
    const { _topRight, _node_chapterTop, _node_chapterButtom } = this.$ui;
    // The distances are overwritten, not added up, so each call needs a restoreFrame before the
    // next one.
    const out = this.initUIViewPos;
    out.topRightValue = _topRight.height + 20;
    out.node_chapterTopValue = _node_chapterTop.height + 20;
    out.node_chapterButtomValue = _node_chapterButtom.height + 20;
    _topRight.y += out.topRightValue;
    _node_chapterTop.y += out.node_chapterTopValue;
    _node_chapterButtom.y -= out.node_chapterButtomValue;
  }

  @isComponentValid()
  private restoreFrame(): void {
    const { _topRight, _node_chapterTop, _node_chapterButtom } = this.$ui;
    const out = this.initUIViewPos;
    const back = (panel: Node, by: number) =>
      by &&
      tween(panel)
        .to(0.3, { y: panel.y + by }, 'quadOut')
        .start();
    // The upper panels come down and the lower one rises, each by its stored distance.
    back(_topRight, -out.topRightValue);
    back(_node_chapterTop, -out.node_chapterTopValue);
    back(_node_chapterButtom, out.node_chapterButtomValue);
    // Later loads, as on each change of chapter, then leave the panels where they are.
    out.topRightValue = out.node_chapterTopValue = out.node_chapterButtomValue = 0;
  }

  /** The tasks of the main line, which the player may have folded away. */
  initTaskUI(): void {
    const { _node_mapInfo } = this.$ui;
    const isShown =
      this.chapterId === this.presentChapter() && UnlockManager.getInstance().isUnlockByCfgId(ROAD_FEATURE);
    // Hidden on earlier chapters and until the feature is unlocked; the unlock event calls this
    // method again.
    _node_mapInfo.active = isShown;
    if (!isShown) return;
    const isFolded = StorageEx.getInt(StorageName.MAINLINEACTION) === FOLDED;
    for (const name of PANELS) {
      Invoke.Loader.loadPrefabOnce(FOLDER + name, _node_mapInfo, (panel) => {
        // Sets the panel against the left edge of the holder if both are anchored in the middle:
        // widths of 400 and 200 give x -300.
        if (name === PANELS[0]) panel.setPosition(-(_node_mapInfo.width + panel.width) / 2, 0);
        if (isFolded) panel.getComponent<Component & { setPos(): void }>(name)!.setPos();
      });
    }
  }

  // ---- Events

  private onMainLine(what: string, info?: Partial<FinishEventInfo>): void {
    if (what === 'closeEventUIAnimate') mainLineHelper.release();
    if (what !== 'finishMainEvent') return;
    // A new chapter needs a whole new map; within a chapter the dots are kept and only updated.
    if (info?.chapterNext) {
      this.openChapter(this.presentChapter());
      nextChapterHelper.offer();
    } else {
      this.showFrame();
      this.updateChapterNextNode(info);
      this.updatePeoplePos();
      // Fills the queue of new branches that followPlayer checks, so it has to come first.
      this.setBranchItem();
      this.followPlayer();
    }
    this.passChapterShowFirstRecharge();
  }

  updateChapterNextNode(info?: Partial<FinishEventInfo>): void {
    // When no dot holds the current stage, the last one on the main way is updated instead.
    const current = this.currentDot() ?? this.node_mapDotNode.at(-1);
    // The stage just finished and the current one may share a dot; the set updates it once.
    for (const dot of new Set([this.dotOf(info?.oThreadId), current])) dot?.$mainLineDotItem2.updateUI();
  }

  /** A place that the player hasn't reached shows what waits there. */
  private lookAhead(threadId: number): void {
    const dot = this.dotOf(threadId);
    if (!dot) return;
    const { $ui, eventDatas, eventIndex } = dot.$mainLineDotItem2;
    openScreen<mainLineEventDetail1Prefab>(
      `${FOLDER}mainLineEventDetail1Prefab`,
      'Canvas',
      threadId,
      $ui._sp.$Sprite,
      eventDatas,
      eventIndex,
    );
  }

  passChapterShowFirstRecharge(): void {
    offerFirstPay();
  }

  /** Begins the event of the present stage without the list. */
  nextBattle(): void {
    const threadId = Invoke.mainLineData.getThreadId();
    const stage = this.allChapterArr.find(({ id }) => id === threadId);
    if (!stage) return;
    const events = stageEvents(stage);
    // The empty object stands in when no event has the present index, so eventId is undefined and
    // nothing begins.
    const { eventId } = events.eventDatas.find(({ indexPos }) => indexPos === events.eventIndex) ?? {};
    if (!eventId) return;
    // An unknown event counts as type 0. Types up to 2 skip this call, and 3 is the first to make
    // it.
    if ((eventOfId(eventId)?.event_type ?? 0) > LAST_TOLD) tellGuide();
    startChallenge({ ...events, stage, isList: false, taken: () => {} });
  }

  // ---- Buttons

  /** Rewards that are still missing lie ahead. */
  private pointToGo(): void {
    // The go button is active only on the present chapter, so that one is opened first.
    if (this.chapterId !== this.presentChapter()) this.openChapter(this.presentChapter());
    // Repeated events keep the one pointer until the button is tapped.
    this.pointer ??= clickTips.add({ parent: this.$ui._btnGo });
  }

  _onBtnGoTouchEnd(): void {
    this.pointer?.destroy();
    this.pointer = undefined;
    this.nextBattle();
  }

  _onBtnLastTouchEnd(): void {
    // No bounds are checked here: showFrame hides this button on chapter 1, and the next button
    // from the present chapter on.
    this.openChapter(this.chapterId - 1);
  }

  _onBtnNextTouchEnd(): void {
    this.openChapter(this.chapterId + 1);
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(Event.switch_main, 'home');
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
