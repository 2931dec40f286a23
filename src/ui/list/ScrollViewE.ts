import { LoaderManager } from '@/core/loader/LoaderManager';
import { setAllRenderable2dEnable } from '@/core/loader/occlusion';
import { isFollowing } from '@/core/redrawing';
import {
  Component,
  component,
  engine,
  fault,
  Node,
  type NodeData,
  NodeEvent,
  Prefab,
  ScrollEvent,
  type ScrollView,
  Stage,
  touchInput,
  UITransform,
} from '@/engine';
import { stopTweens } from '@/engine/tween';
import { Lines } from './Lines';
import { enter, ScrollViewEActionType } from './ScrollViewEActionType';
import { ScrollViewEItem, type ScrollViewOtherInfo } from './ScrollViewEItem';

declare module '@/engine/core/node' {
  interface Node {
    readonly $ScrollViewE: ScrollViewE;
    /** On a cell: the index that it shows. */
    _cell_index_?: number;
    /** On a cell: only factories that ask for this type get it again. */
    cellType?: string;
    /** On a cell: what tells its record from others. */
    cellRecord?: unknown;
  }
}

type CountFunction<T> = (this: T, list: ScrollViewE) => number;
type SpaceFunction<T> = (this: T, index: number, list: ScrollViewE) => number;
type CellFunction<T> = (this: T, index: number, list: ScrollViewE) => Node | null;

/** What the list calls on the component of a row. */
interface Row extends Component {
  setData?(data: unknown, index: number, datas: readonly unknown[], otherInfo: unknown): void;
}

const isRow = (part: Component): part is Row => 'setData' in part;

interface Slot {
  x: number;
  y: number;
}

const DEFAULT_TYPE = 'default';
const DEFAULT_ITEM = 'ScrollViewEItem';
/** How far beyond the view cells are kept ready, at least. */
const MARGIN = 40;
const PARKED_X = -5000;

/**
 * A list, grid or strip of any length that only has cells for what is in sight; they are filled anew as they scroll
 * in. It stands beside a `ScrollView`; the kit's `List` brings both.
 *
 *     this.$ui._list.$ScrollViewE.setScrollviewDatas(friends);   // each row's setData(friend, index, …)
 *     this.$ui._tabs.$ScrollViewE.setDefaultItemDatas(names, {
 *       cbUpdateUI: ({ $ui }, name) => $ui._lab.$i18nLabel.init(name),
 *       cbClick: (_item, _name, index) => this.choose(index),
 *     });
 *
 * Everything may be called before the list has started and shows once it has. `refresh` shows changed data and keeps
 * the place, `refreshScrollview` also returns to the start. Changed settings count from the next refresh on.
 */
@component('ScrollViewE')
export class ScrollViewE extends Component {
  static readonly once = true;

  /** The row; in a prefab it is written out in place. */
  itemPrefab: Prefab | NodeData | null = null;
  /** Cells per line: columns of a vertical list, rows of a horizontal one. */
  itemCellCount = 1;
  /** How long a line is along the list, unless a function says so. */
  itemSpace = 100;
  paddintgL = 0;
  paddintgR = 0;
  paddintgT = 0;
  paddintgB = 0;
  /** The distance of cells that are too few for one line, which are then centred; 0 leaves them where they are. */
  singleLineCenterSpace = 0;
  /** From the right, or from the bottom. */
  reverse = false;
  /** Keeps rows that don't fill a reversed list at its start. */
  reverseNotFull = false;
  /** Centres the rows of a vertical list while they fit. */
  centerNotFullV = false;
  /** Centres the rows that don't fill the list, and in a vertical one every incomplete line. */
  center = false;
  /** The list is as long as its rows, up to `autoMaxSize` if that isn't 0. */
  autoSize = false;
  autoMaxSize = 0;
  /** Later cells lie over earlier ones. */
  cellSort = false;
  actionType = ScrollViewEActionType.NONE;
  /** A new list fills by so many cells at a time, with so many seconds in between. */
  intervalAdd = 10;
  interval = 0;
  /** Also what scrolls in later comes batch by batch, with its animation. */
  foreverIntervalAdd = false;
  /** Shifts the lines of a vertical list sideways, so that they stand on a slope. */
  skewAngle = 0;
  cellScale = 1;
  /** A child of the content that is always as large. */
  contentBg: Node | null = null;

  cellCount = 0;
  /** The cells by index, also those that have left the view and wait to be used again. */
  readonly cellMap = new Map<number, Node>();

  private _listDatas: readonly unknown[] = [];
  private _otherInfo: unknown;
  private target: unknown;
  private funCellCount: CountFunction<unknown> = () => this._listDatas.length;
  private funItemSpace: SpaceFunction<unknown> | null = null;
  private funCellRefresh: CellFunction<unknown> = (index) => this.fillCell(index);

  private _isStart = false;
  private _isLastHorizontal = false;
  private _isCellAction = false;
  private _isIntervalAddCell = false;
  private _lastAddCellTime = 0;
  private readonly delayResetCellIndexs: number[] = [];
  private _scrollToIndexArgs: [index: number, time?: number, attenuated?: boolean] | null = null;

  private lines = new Lines(0, 0);
  /** From the content's start to the first line. */
  private lead = 0;
  private isCentred = false;
  /** The indexes in sight: from `first` up to, but without, `last`. */
  private first = 0;
  private last = 0;
  /** Every index in sight has its cell in its place. */
  private isComplete = false;
  private isOutdated = false;
  /** The index that a factory is making a cell for. */
  private filling = -1;

  get scrollView(): ScrollView {
    return this.node.$ScrollView;
  }

  get view(): Node {
    return this.scrollView.view!;
  }

  get content(): Node {
    return this.scrollView.content!;
  }

  get viewUIT(): UITransform {
    return this.view.transform!;
  }

  get contentUIT(): UITransform {
    return this.content.transform!;
  }

  // ---- What it shows

  /** Rows whose component of that name gets `setData(data, index, datas, otherInfo)`, of lengths of their own. */
  initScrollview(
    datas: readonly unknown[] | null | undefined,
    itemComponent = DEFAULT_ITEM,
    spaceFn?: SpaceFunction<unknown> | null,
  ): void {
    this._listDatas = datas ?? [];
    this.setScrollview(
      () => this._listDatas.length,
      spaceFn ?? null,
      (index) => this.fillCell(index, itemComponent),
      null,
    );
  }

  /** Rows that the screen makes itself, with `dequeueCell`, `newCell` and `getItemPrefab`. */
  setScrollview<T>(
    countFn: CountFunction<T>,
    spaceFn: SpaceFunction<T> | null,
    cellFn: CellFunction<T>,
    target: T,
  ): void {
    this.funCellCount = countFn as CountFunction<unknown>;
    this.funItemSpace = spaceFn as SpaceFunction<unknown> | null;
    this.funCellRefresh = cellFn as CellFunction<unknown>;
    this.target = target;
    this.refreshScrollview();
  }

  /** Hands data to the rows, each of which draws its own; on the next frame if no refresh follows. */
  setScrollviewDatas(datas: readonly unknown[] | null | undefined, otherInfo?: unknown): void {
    this._listDatas = datas ?? [];
    this._otherInfo = otherInfo;
    this.isOutdated = true;
  }

  setDatas(datas: readonly unknown[] | null | undefined): void {
    this.setScrollviewDatas(datas);
  }

  getScrollviewDatas<T>(): readonly T[] {
    return this._listDatas as readonly T[];
  }

  getScrollviewOtherInfo<T>(): T {
    return this._otherInfo as T;
  }

  /** Rows that the screen draws by the callbacks in `otherInfo`. */
  setDefaultItemDatas<T>(datas: readonly T[] | null | undefined, otherInfo?: ScrollViewOtherInfo<T>): void {
    this._otherInfo = otherInfo;
    this.initScrollview(datas);
  }

  // ---- Redrawing

  /** Fills the rows in sight anew and stays where it is; `reinit` makes them as on the first day. */
  refresh(reinit = false): void {
    this.renew(reinit, false, isFollowing());
  }

  refreshScrollview(reinit = false): void {
    if (isFollowing()) this.refresh();
    else this.renew(reinit, true);
  }

  /** Brings the cells in line with the content's place and size; for screens that move the content themselves. */
  _onScrolling(): void {
    if (!this._isStart) return;
    this.measure();
    this.isComplete = false;
    this.showCells();
  }

  /** Shows no row until the next refresh, and returns the content to its start. */
  clearContent(): void {
    this.returnToStart();
    for (const cell of this.content.children) if (isCell(cell)) park(cell);
  }

  /** Brings a row to the start of the view, on the next frame; a list that is only drawn anew stays in its place. */
  scrollToIndex(index: number, time?: number, attenuated?: boolean): void {
    if (isFollowing() && this.cellCount > 0) return;
    const isWaiting = this._scrollToIndexArgs !== null;
    this._scrollToIndexArgs = [index, time, attenuated];
    if (this._isStart && !isWaiting) engine.nextFrame(() => this.scrollAsAsked());
  }

  // ---- For those who make cells

  getItemPrefab(): Prefab | null {
    const { itemPrefab } = this;
    if (itemPrefab === null || itemPrefab instanceof Prefab) return itemPrefab;
    this.itemPrefab = Prefab.within(itemPrefab);
    return this.itemPrefab;
  }

  /** A cell with its item in it, a used one if there is any. */
  takeCell(cellType = DEFAULT_TYPE): Node {
    const used = this.dequeueCell(cellType);
    if (used) return used;
    const cell = this.newCell(cellType);
    LoaderManager.getInstance().instantiatePrefab(this.getItemPrefab()!, cell);
    return cell;
  }

  /** A cell that is no longer needed, with its item in it; null if there is none. */
  dequeueCell(cellType = DEFAULT_TYPE): Node | null {
    let free: Node | null = null;
    for (const cell of this.content.children) {
      if (cell.cellType !== cellType || !this.isFree(cell)) continue;
      free ??= cell;
      // A row that shows the same again has its pictures already.
      if (cell._cell_index_ !== this.filling) continue;
      free = cell;
      break;
    }
    if (!free) return null;
    if (this.cellMap.get(free._cell_index_!) === free) this.cellMap.delete(free._cell_index_!);
    unpark(free);
    this.stopIntervalAdd();
    return free;
  }

  newCell(cellType = DEFAULT_TYPE): Node {
    const cell = new Node();
    cell.attach(UITransform);
    cell.cellType = cellType;
    cell.isScrollViewECell = true;
    cell.setScale(this.cellScale, this.cellScale, this.cellScale);
    // Out of sight, in case its row fails and it never gets a place.
    cell.x = PARKED_X;
    this.content.addChild(cell);
    return cell;
  }

  getCellMap(): ReadonlyMap<number, Node> {
    return this.cellMap;
  }

  /** The row of an index, if it has been made. */
  getNodeItemByIndex(index: number): Node | null {
    return this.cellMap.get(index)?.children[0] ?? null;
  }

  // ---- Life

  start(): void {
    this._isStart = true;
    this.node.on(ScrollEvent.Scrolling, this.scrolled, this);
    this.view.on(NodeEvent.SizeChanged, this.resized, this);
    this.renew(true, true);
    this.scrollAsAsked();
  }

  update(): void {
    if (this.scrollView.horizontal !== this._isLastHorizontal) this.refreshScrollview();
    else if (this.isOutdated) this.renew(false, false, true);
    else if (this.delayResetCellIndexs.length > 0) this.addBatch();
  }

  private scrolled(): void {
    this.stopIntervalAdd();
    if (!this._isIntervalAddCell && this.delayResetCellIndexs.length > 0) {
      this.delayResetCellIndexs.length = 0;
      this.isComplete = false;
    }
    this.showCells();
  }

  private resized(): void {
    this.isOutdated = true;
  }

  /** What came by itself leaves a list that the player has thrown in flight. */
  private renew(reinit: boolean, toStart: boolean, cameByItself = false): void {
    if (!this._isStart) return;
    this.isOutdated = false;
    const { scrollView } = this;
    const fliesOn = cameByItself && scrollView.isFlying;
    if (!fliesOn) scrollView.stopInertia();
    const count = this.funCellCount.call(this.target, this);
    // Others have moved up into the place of those that are gone.
    if (count < this.cellCount) touchInput.renew(this.node);
    this.cellCount = count;
    if (reinit) this.destroyCells();
    // Only new cells take time.
    else if (this.content.children.some(isCell)) this.stopIntervalAdd();
    if (toStart) this.returnToStart();
    else this.recycleCells();
    this.measure();
    // Fewer rows, or a stopped bounce, may leave it beyond its end.
    if (!toStart && !fliesOn) scrollView.scrollToOffset(scrollView.scrollOffset);
    if (reinit) {
      this._isCellAction = this._isIntervalAddCell = true;
      this._lastAddCellTime = engine.time;
    }
    this.showCells();
  }

  private returnToStart(): void {
    this.recycleCells();
    const isAcross = this.scrollView.horizontal;
    this._isLastHorizontal = isAcross;
    const { x, y, width, height } = this.viewUIT.rect;
    const end = this.reverse ? 1 : 0;
    if (isAcross) {
      this.contentUIT.setAnchor(end, 0.5);
      this.contentUIT.setSize(0, height);
      this.content.setPosition(x + width * end, y + height / 2);
    } else {
      this.contentUIT.setAnchor(0.5, 1 - end);
      this.contentUIT.setSize(width, 0);
      this.content.setPosition(x + width / 2, y + height * (1 - end));
    }
  }

  private recycleCells(): void {
    this.cellMap.clear();
    this.delayResetCellIndexs.length = 0;
    this.isComplete = false;
  }

  private destroyCells(): void {
    for (const cell of this.content.children.filter(isCell)) cell.destroy();
    this.recycleCells();
  }

  private scrollAsAsked(): void {
    const asked = this._scrollToIndexArgs;
    this._scrollToIndexArgs = null;
    if (!asked || !this.isValid) return;
    // The row may be one of those that have just come.
    if (this.isOutdated) this.refresh();
    const [index, time, attenuated] = asked;
    const isAcross = this.scrollView.horizontal;
    const line = Math.max(0, Math.min(this.lines.count - 1, Math.floor(index / this.itemCellCount)));
    const way = this.lead + this.lines.endOf(line - 1);
    const length = isAcross ? this.content.width - this.view.width : this.content.height - this.view.height;
    const offset = this.reverse ? length - way : way;
    this.scrollView.scrollToOffset(isAcross ? { x: offset, y: 0 } : { x: 0, y: offset }, time, attenuated);
  }

  // ---- Where the cells are

  private spaceOf(index: number): number {
    return this.funItemSpace ? this.funItemSpace.call(this.target, index, this) : this.itemSpace;
  }

  /** Reads the lengths of all lines and gives the content its size. */
  private measure(): void {
    const { itemCellCount, paddintgL, paddintgR, paddintgT, paddintgB } = this;
    const isAcross = this.scrollView.horizontal;
    const count = Math.ceil(this.cellCount / itemCellCount);
    const room = isAcross ? this.view.width : this.view.height;
    this.lines = new Lines(count, this.funItemSpace ? (line) => this.spaceOf(line * itemCellCount) : this.itemSpace);
    const { total } = this.lines;
    const isFull = this.autoSize || total + 1 >= room;
    this.lead = isAcross ? paddintgL : paddintgT;
    let length = total + (isAcross ? paddintgL + paddintgR : paddintgT + paddintgB);
    if (isAcross && this.center && !isFull) {
      this.lead = (room - total - 1) / 2;
      length = room - 1;
    }
    if (this.reverse && this.reverseNotFull && !isFull) length = room - 0.1;
    if (this.autoSize) this.fitTo(length, isAcross);
    this.isCentred = !isAcross && this.centres(count * this.itemSpace);
    if (this.isCentred) {
      this.lines = new Lines(count, this.itemSpace);
      this.lead += Math.max(0, (this.view.height - paddintgT - paddintgB - this.lines.total) / 2);
    }
    if (isAcross) this.contentUIT.setSize(length, this.view.height);
    else this.contentUIT.setSize(this.view.width, length);
    this.contentBg?.transform?.setAnchor(this.content.anchorX, this.content.anchorY);
    this.contentBg?.transform?.setSize(this.content.width, this.content.height);
  }

  private centres(length: number): boolean {
    if (this.centerNotFullV) return length <= this.view.height - this.paddintgT - this.paddintgB;
    return this.center;
  }

  private fitTo(contentLength: number, isAcross: boolean): void {
    const { content } = this;
    if (content.$Layout) content.$Layout.enabled = false;
    if (content.$Widget) content.$Widget.enabled = false;
    const size = this.autoMaxSize > 0 ? Math.min(contentLength + 1, this.autoMaxSize) : contentLength + 1;
    const key = isAcross ? 'width' : 'height';
    // The content keeps its distance from the edge where it starts.
    const grown = (size - this.view[key]) / 2;
    const wasOutdated = this.isOutdated;
    this.node[key] = size;
    this.view[key] = size;
    this.isOutdated = wasOutdated;
    if (isAcross) content.x += this.reverse ? grown : -grown;
    else content.y += this.reverse ? -grown : grown;
  }

  private _getPosByIndex(index: number): Slot {
    const { itemCellCount, paddintgL, paddintgR, paddintgT, paddintgB } = this;
    const line = Math.floor(index / itemCellCount);
    const place = index % itemCellCount;
    if (this.isCentred) {
      const cell = (this.view.width - paddintgL - paddintgR) / itemCellCount;
      const inLine = Math.min(itemCellCount, this.cellCount - line * itemCellCount);
      const way = this.lead + (line + 0.5) * this.itemSpace;
      return { x: paddintgL + cell * (place + 0.5 - inLine / 2), y: this.reverse ? way : -way };
    }
    const way = this.lead + this.lines.endOf(line) - this.spaceOf(index) / 2;
    const isAcross = this.scrollView.horizontal;
    let cells = itemCellCount;
    let width = isAcross ? this.view.height - paddintgB - paddintgT : this.lineWidth;
    if (this.singleLineCenterSpace > 0 && this.cellCount < itemCellCount) {
      cells = this.cellCount;
      width = this.singleLineCenterSpace * cells;
    }
    const aside = width * ((place + 0.5) / cells - 0.5);
    if (isAcross) return { x: this.reverse ? -way : way, y: -aside };
    const y = this.reverse ? way : -way;
    return { x: aside + this.slant(y), y };
  }

  private get lineWidth(): number {
    if (this.skewAngle) return this.view.width - this.view.height * this.slope;
    return this.view.width - this.paddintgL - this.paddintgR;
  }

  private get slope(): number {
    return Math.tan((this.skewAngle * Math.PI) / 180);
  }

  /** The lines keep to the slope of the view while they scroll. */
  private slant(y: number): number {
    if (!this.skewAngle) return 0;
    return (y + this.content.y - this.viewUIT.rect.y) * this.slope;
  }

  /** The part of the lines for which there must be cells, as distances from the first one's start. */
  private _getCheckRect(): [from: number, to: number] {
    const { content, reverse } = this;
    const { x, y, width, height } = this.viewUIT.rect;
    const isAcross = this.scrollView.horizontal;
    let scrolled: number;
    if (isAcross) scrolled = reverse ? content.x - x - width : x - content.x;
    else scrolled = reverse ? y - content.y : content.y - y - height;
    const from = scrolled - this.lead;
    const margin = Math.max(MARGIN, this.itemSpace / 2);
    return [from - margin, from + (isAcross ? width : height) + margin];
  }

  // ---- Cells

  private showCells(): void {
    const { lines, itemCellCount, cellCount, delayResetCellIndexs } = this;
    const [firstLine, endLine] = lines.between(...this._getCheckRect());
    const first = firstLine * itemCellCount;
    const last = Math.min(cellCount, endLine * itemCellCount);
    const { first: firstBefore, last: lastBefore } = this;
    const staysInPlace = this.isComplete && !this.skewAngle;
    if (staysInPlace && first === firstBefore && last === lastBefore) return;
    this.first = first;
    this.last = last;
    this.isComplete = true;
    for (let index = first; index < this.last; index++) {
      if (staysInPlace && index >= firstBefore && index < lastBefore) continue;
      if (!this._isIntervalAddCell || this.cellMap.has(index)) this._resetCellByIndex(index);
      else if (!delayResetCellIndexs.includes(index)) delayResetCellIndexs.push(index);
    }
    for (const cell of this.content.children) if (isCell(cell) && !this.isInUse(cell)) park(cell);
    if (delayResetCellIndexs.length > 0) this.addBatch();
    else if (this.cellSort) this.sortCells();
  }

  /** True if a new cell was asked for. */
  private _resetCellByIndex(index: number): boolean {
    const present = this.cellMap.get(index);
    if (present?.isValid) {
      unpark(present);
      this.place(present, index);
      return false;
    }
    if (!this.funCellRefresh) return false;
    const cell = this.askForCell(index);
    if (!cell) return true;
    cell.name = `ScrollViewECell_${index}`;
    cell._cell_index_ = index;
    cell.transform?.setAnchor(0.5, 0.5);
    this.place(cell, index);
    this.cellMap.set(index, cell);
    if (this._isCellAction) this.playCellAnim(index, cell);
    return true;
  }

  /** A row that fails leaves its place empty: the others are still of use. */
  private askForCell(index: number): Node | null {
    this.filling = index;
    try {
      const cell = this.funCellRefresh.call(this.target, index, this);
      if (!cell) this.isComplete = false;
      return cell;
    } catch (error) {
      fault(`row ${index} of the list "${this.node.name}"`, error);
      return null;
    } finally {
      this.filling = -1;
    }
  }

  private fillCell(index: number, itemComponent?: string): Node | null {
    if (!this.getItemPrefab()) return null;
    const data = this._listDatas[index];
    // The default row draws nothing without data: it must not still show what it had before.
    const cellType = data || itemComponent !== DEFAULT_ITEM ? DEFAULT_TYPE : 'empty';
    const cell = this.takeCell(cellType);
    const record = identityOf(data);
    if (cell.cellRecord !== record) touchInput.renew(cell);
    cell.cellRecord = record;
    const item = cell.children[0];
    let row = itemComponent ? item.getComponent<Row>(itemComponent) : item.components.find(isRow);
    if (!row && itemComponent === DEFAULT_ITEM) row = item.addComponent(ScrollViewEItem);
    row?.setData?.(data, index, this._listDatas, this._otherInfo);
    return cell;
  }

  private place(cell: Node, index: number): void {
    const { x, y } = this._getPosByIndex(index);
    cell.setPosition(x, y);
  }

  private isInSight(index: number): boolean {
    return index >= this.first && index < this.last;
  }

  private isInUse(cell: Node): boolean {
    const index = cell._cell_index_!;
    return this.isInSight(index) && this.cellMap.get(index) === cell;
  }

  /** Neither in use nor still being made. */
  private isFree(cell: Node): boolean {
    const item = cell.children[0];
    if (!item?.isValid || this.isInUse(cell)) return false;
    return !item.activeInHierarchy || item.components.every((part) => part.stage === Stage.Loaded);
  }

  private playCellAnim(index: number, cell: Node): void {
    const item = cell.children[0];
    if (!item) return;
    const space = this.isCentred ? this.itemSpace : this.spaceOf(index);
    const line = Math.floor(index / this.itemCellCount);
    enter(item, this.actionType, line, { x: this.view.width + space, y: this.view.height + space });
  }

  /** Places the next cells of a list that fills step by step. */
  private addBatch(): void {
    if (engine.time - this._lastAddCellTime < this.interval) return;
    this._lastAddCellTime = engine.time;
    let left = Math.max(1, this.intervalAdd);
    while (left > 0 && this.delayResetCellIndexs.length > 0) {
      const index = this.delayResetCellIndexs.shift()!;
      if (this.isInSight(index) && !this.cellMap.has(index) && this._resetCellByIndex(index)) left--;
    }
    if (this.delayResetCellIndexs.length === 0) this.stopIntervalAdd();
    if (this.cellSort) this.sortCells();
  }

  /** From here on cells come at once and without an animation. */
  private stopIntervalAdd(): void {
    if (!this.foreverIntervalAdd) this._isIntervalAddCell = this._isCellAction = false;
  }

  /** The cells that are in use follow each other by index; what lies below the first cell stays there. */
  private sortCells(): void {
    const bottom = this.content.children.findIndex(isCell);
    const indexes = [...this.cellMap.keys()].sort((a, b) => a - b);
    for (const [order, index] of indexes.entries()) this.cellMap.get(index)!.siblingIndex = bottom + order;
  }
}

const isCell = (node: Node): boolean => node.cellType !== undefined;

/** The same for a record and its later copies. What the player doesn't own yet may have an empty `idAlias`. */
function identityOf(data: unknown): unknown {
  const { idAlias, userId, id }: { idAlias?: unknown; userId?: unknown; id?: unknown } = Object(data);
  return idAlias || userId || id;
}

/** Out of sight but ready: switching a cell off would make its rows start again. */
function park(cell: Node): void {
  if (cell.opacity === 0) return;
  cell.opacity = 0;
  stopTweens(cell);
  setAllRenderable2dEnable(cell, false);
  cell.x = PARKED_X;
}

function unpark(cell: Node): void {
  if (cell.opacity > 0) return;
  cell.opacity = 255;
  setAllRenderable2dEnable(cell, true);
}
