/*
 * Runs a jigsaw attempt from the shuffled list to the result screen. A piece pulled from the list
 * is a copy on the drag layer until it is dropped on a cell; from then on `puzzleHelper` records
 * where it lies and which others it joins, and this class moves the nodes to match. Each drop on a
 * cell goes through `settle`, which clears covered pieces and checks for the end. The clock starts
 * with the server's reply to the start and stops before the result is sent.
 */
import { shuffle } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, type Node, type NodeTouchEvent, type TouchPoint, TouchType, type Vec2 } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { Confirm } from '@/ui/overlays/Confirm';
import { offerRetry } from '@/ui/overlays/offerRetry';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager } from '@/ui/screens/PopupManager';
import { type Cell, puzzleCfgMgr } from './puzzleCfgMgr';
import { PICTURES, puzzleDebris } from './puzzleDebris';
import { type DebrisDrag, type DebrisEntry, ITEM_HEIGHT } from './puzzleDebrisItem';
import { type PuzzleResult, puzzleHelper } from './puzzleHelper';
import type { puzzleSucc } from './puzzleSucc';

const RESULT = 'mainScene/prefabs/ActivityPrefab/puzzle/puzzleSucc';
const TICK = 0.1;

/** What a finger moves on the board. */
interface Held {
  /**
   * Compared by identity, so a second finger can neither move nor drop the piece.
   */
  touch: TouchPoint;
  piece: puzzleDebris;
  /** Where it holds the piece. */
  grip: Vec2;
  /**
   * Fixed when the piece is picked up; new neighbours are looked for after the drop.
   */
  group: ReadonlySet<number>;
}

/** One attempt at a picture, against the clock: pieces go from the list to the board, and join there. */
@component('puzzle')
export class puzzle extends Diza implements DebrisDrag {
  private activityId = 0;
  private group = 0;
  /**
   * One for each piece, in shuffled order, for the whole attempt. A piece on the board keeps its
   * entry at height 0, so the others keep their index.
   */
  private entries: DebrisEntry[] = [];
  private pulled: { entry: DebrisEntry; copy: Node } | null = null;
  private held: Held | null = null;
  private isStartPuzzle = false;
  private startTime = 0;
  private isEndPuzzle = false;

  setGroup(activityId: number, group: number): void {
    [this.activityId, this.group] = [activityId, group];
    // Data may come before or after `start`; whichever is later begins the attempt, as `begin`
    // needs both the group and the list.
    if (this.isStarted) this.begin();
  }

  start(): void {
    const { _list, _board, _btnLook, _preview } = this.$ui;
    _preview.active = false;
    // Asked by index on refresh, so a change of an entry's height shows in the list without new
    // data.
    _list.$ScrollViewE.initScrollview([], 'puzzleDebrisItem', (index) => this.entries[index]?.height ?? ITEM_HEIGHT);
    // A piece is moved, not tapped.
    _board.click_sound = '';
    _board.on(TouchType.Start, this.pickUp, this);
    _board.on(TouchType.Move, this.moveHeld, this);
    for (const type of [TouchType.End, TouchType.Cancel]) {
      _board.on(type, this.drop, this);
      _btnLook.on(type, () => this.look(false), this);
    }
    _btnLook.on(TouchType.Start, () => this.look(true), this);
    PopupManager.getInstance().holdWhileOpen(this.node);
    if (this.group) this.begin();
  }

  onDestroy(): void {
    // These tweens run on plain entries, not on nodes, and would go on refreshing a list that is
    // gone.
    for (const entry of this.entries) stopTweens(entry);
    puzzleHelper.clearDebris();
  }

  private begin(): void {
    const { _list, _board, _preview } = this.$ui;
    const { width, height } = puzzleCfgMgr.getPuzzleSize(this.group);
    for (const node of [_board, _preview]) node.transform!.setSize(width, height);
    Invoke.Loader.loadSpriteFrame(PICTURES + this.group, _preview.$Sprite);
    puzzleHelper.clearDebris();
    this.entries = shuffle(puzzleCfgMgr.getDebrisIdsByGroup(this.group)).map((id) => ({ id, height: ITEM_HEIGHT }));
    _list.$ScrollViewE.setScrollviewDatas(this.entries, this);
    this.showTime(0);
    this.sendStart();
  }

  private look(isShown: boolean): void {
    this.$ui._preview.active = isShown;
  }

  // ---- The clock

  private sendStart(): void {
    const started = (): void => {
      if (!this.isValid) return;
      this.isStartPuzzle = true;
      // Counted from the reply, so waiting for the server or for a retry costs the player no time.
      this.startTime = Invoke.userData.getServerTime();
      this.schedule(this.tick, TICK);
      // The player may have been faster than the reply.
      this.checkComplete();
    };
    // The server's count of starts, compared before and after to find out whether a lost request
    // did arrive.
    const attempts = (): number => puzzleHelper.getState(this.activityId).timesMap?.[this.group] ?? 0;
    const before = attempts();
    // If only the answer was lost, another start would cost another attempt.
    const retry = (): void => (attempts() > before ? started() : this.sendStart());
    puzzleHelper.sendStartPuzzle(this.activityId, this.group, started, () => offerRetry(this, retry));
  }

  private get elapsed(): number {
    return Invoke.userData.getServerTime() - this.startTime;
  }

  /**
   * A property rather than a method, so that `unschedule` gets the same function that `schedule`
   * got.
   */
  private readonly tick = (): void => this.showTime(this.elapsed);

  private showTime(ms: number): void {
    this.$ui._labTime.$Label.string = TimeTool.getStrmmssSS(ms);
  }

  private checkComplete(): void {
    if (this.isEndPuzzle || !puzzleHelper.checkComplete(this.group)) return;
    // All pieces can be right before the start is confirmed. The attempt can't end yet; `started`
    // checks again once it is.
    if (!this.isStartPuzzle) {
      TooltipText.i18nShow('5_puzzle_6', undefined, 2);
      return;
    }
    // Set before anything is sent: it blocks further dragging and a second ending while the reply
    // is on its way.
    this.isEndPuzzle = true;
    this.unschedule(this.tick);
    // Measured once, so a retry sends the same time however long the player waits.
    const time = this.elapsed;
    this.showTime(time);
    TASDKManager.Ta_track_puzzle_time({ time, give_up: false });
    this.sendEndPuzzle(time);
  }

  private sendEndPuzzle(time: number): void {
    const { activityId, group } = this;
    const ended = ({ result }: { result: PuzzleResult }): void => {
      openScreen<puzzleSucc>(RESULT, 'Canvas', result);
      if (this.isValid) this.node.destroy();
    };
    // A text of both records, so a change inside them is noticed even if the objects stay the
    // same.
    const counted = (): string => {
      const { bestMap, taskMap } = puzzleHelper.getState(activityId);
      return JSON.stringify([bestMap, taskMap]);
    };
    const before = counted();
    // Read before sending, as the new time may replace it in the state.
    const userBestTime = puzzleHelper.getState(activityId).bestMap?.[group];
    // If only the answer was lost, the server takes no second one.
    const retry = (): void =>
      counted() === before ? this.sendEndPuzzle(time) : ended({ result: { curTime: time, userBestTime } });
    puzzleHelper.sendEndPuzzle(activityId, group, time, ended, () => offerRetry(this, retry));
  }

  _onBtnCloseTouchEnd(): void {
    if (this.isEndPuzzle) {
      this.node.destroy();
      return;
    }
    if (this.isStartPuzzle) TASDKManager.Ta_track_puzzle_time({ time: this.elapsed, give_up: true });
    Confirm.show({ strTip: '5_puzzle_7', cbClickR: () => this.isValid && this.node.destroy() });
  }

  // ---- From the list

  onStartDragDebrisItem(entry: DebrisEntry, touch: TouchPoint): void {
    // One piece at a time; further fingers on the list are ignored until this one is dropped.
    if (this.pulled || this.isEndPuzzle) return;
    const copy = puzzleDebris.create(entry.id);
    this.$ui._dragLayer.addChild(copy);
    entry.isHeld = true;
    this.pulled = { entry, copy };
    this.$ui._list.$ScrollViewE.refresh();
    this.onMoveDragDebrisItem(touch);
  }

  onMoveDragDebrisItem({ location }: TouchPoint): void {
    if (!this.pulled) return;
    const { entry, copy } = this.pulled;
    const { x, y } = this.$ui._dragLayer.toLocal(location);
    copy.setPosition(x, y);
    // The place closes when the finger first leaves the list. From then on the height differs from
    // `ITEM_HEIGHT`, so later moves don't start the tween again.
    if (entry.height === ITEM_HEIGHT && !this.isOverList(location)) this.setCell(entry, 0);
  }

  onEndDragDebrisItem({ location }: TouchPoint): void {
    if (!this.pulled) return;
    const { entry, copy } = this.pulled;
    this.pulled = null;
    copy.destroy();
    entry.isHeld = false;
    const { x, y } = this.$ui._board.toLocal(location);
    // The finger decides the cell here, while `drop` goes by the middle of the piece.
    const cell = puzzleCfgMgr.getPuzzleDestPosBypXY(this.group, x, y);
    if (cell) this.addDebris(entry, cell);
    else this.setCell(entry, ITEM_HEIGHT);
  }

  private isOverList(place: Vec2): boolean {
    return this.$ui._list.transform!.contains(place);
  }

  /** Opens or closes the place of a piece in the list. */
  private setCell(entry: DebrisEntry, height: number): void {
    const onUpdate = (): void => this.$ui._list.$ScrollViewE.refresh();
    // A piece that is dropped soon after leaving the list may still be closing; two tweens would
    // pull its height both ways.
    stopTweens(entry);
    tween(entry)
      .to(height ? 0.2 : 0.3, { height }, { onUpdate })
      .start();
    onUpdate();
  }

  private addDebris(entry: DebrisEntry, { line, list, x, y }: Cell): void {
    const node = puzzleDebris.create(entry.id);
    node.setPosition(x, y);
    this.$ui._board.addChild(node);
    this.setCell(entry, 0);
    puzzleHelper.addDebris(entry.id, this.group, line, list, node);
    // A new piece counts as a group of 1, so it flashes as soon as it has joined any other.
    this.settle(puzzleHelper.getConnectDebrisMap(entry.id, line, list), 1);
  }

  /** Back from the board into the list. */
  private takeBack(id: number): void {
    // The node is reached through the record, so it has to go first.
    puzzleHelper.getDebris(id)!.node.destroy();
    puzzleHelper.delDebris(id);
    this.setCell(this.entries.find((entry) => entry.id === id)!, ITEM_HEIGHT);
  }

  /**
   * What lay wrong beneath these pieces goes back, as nobody would find it. Those that have found others flash; the last
   * one that is put right ends the attempt.
   */
  private settle(group: ReadonlySet<number>, before: number): void {
    // Comes before the check for the end, so no covered piece is still on record then.
    for (const id of puzzleHelper.getCoveredDebris(group)) this.takeBack(id);
    for (const id of group) {
      if (group.size > before) puzzleHelper.getDebris(id)!.node.$puzzleDebris.playConnectAnim();
      puzzleHelper.checkDebrisDestPos(id);
    }
    this.checkComplete();
  }

  // ---- On the board

  private pickUp({ touch }: NodeTouchEvent): void {
    if (this.held || this.isEndPuzzle) return;
    // Goes from the topmost piece down. Pieces that already lie right are passed over, so a loose
    // one under the finger is still found.
    const piece = [...this.$ui._board.children]
      .reverse()
      .flatMap((node) => node.getComponent(puzzleDebris) ?? [])
      .find(({ id, node }) => node.transform!.contains(touch.location) && puzzleHelper.isEnableMove(id));
    if (!piece) return;
    const { curLine, curList } = puzzleHelper.getDebris(piece.id)!;
    const { x, y } = piece.node.toLocal(touch.location);
    const group = puzzleHelper.getConnectDebrisMap(piece.id, curLine, curList);
    // Lifts the whole group above the rest, so it isn't hidden while it moves.
    for (const id of group) puzzleHelper.getDebris(id)!.node.siblingIndex = -1;
    this.held = { touch, piece, grip: { x, y }, group };
  }

  private moveHeld({ touch }: NodeTouchEvent): void {
    if (this.held?.touch !== touch) return;
    const { piece, grip, group } = this.held;
    const { x, y } = this.$ui._board.toLocal(touch.location);
    const limit = puzzleHelper.getConnectDebrisPosLimit(piece.id, group);
    // Taking off the grip keeps the piece from jumping to the finger: held at (20, -10) with the
    // finger at (100, 40), its middle goes to (80, 50).
    this.place(piece.id, group, puzzleHelper.posLimit({ x: x - grip.x, y: y - grip.y }, limit, group.size <= 1));
  }

  /** Puts a piece there, and the others that are joined to it beside it. */
  private place(id: number, group: ReadonlySet<number>, { x, y }: Vec2): void {
    // Right places serve as offsets: if this piece belongs at x = -225 and a member at -75, the
    // member is put 150 to its right.
    const own = puzzleCfgMgr.getDebrisDestPos(id);
    for (const member of group) {
      const at = puzzleCfgMgr.getDebrisDestPos(member);
      puzzleHelper.getDebris(member)!.node.setPosition(x + at.x - own.x, y + at.y - own.y);
    }
  }

  private drop({ touch, simulated }: NodeTouchEvent): void {
    if (simulated || this.held?.touch !== touch) return;
    const { piece, group } = this.held;
    this.held = null;
    const { id, node } = piece;
    const cell = puzzleCfgMgr.getPuzzleDestPosBypXY(this.group, node.x, node.y);
    if (cell) {
      this.place(id, group, cell);
      puzzleHelper.moveDebris(id, cell.line, cell.list, group);
      // Looked up after the move is recorded. The old size is passed along, so a group that found
      // nobody new doesn't flash.
      this.settle(puzzleHelper.getConnectDebrisMap(id, cell.line, cell.list), group.size);
    } else if (this.isOverList(touch.location)) {
      this.takeBack(id);
    } else {
      // The record still holds the cell from before the drag, so the group returns there.
      const { curLine, curList } = puzzleHelper.getDebris(id)!;
      this.place(id, group, puzzleCfgMgr.getPuzzleDestPos(this.group, curLine, curList));
    }
  }
}
