import { outdate, settled } from '../core/arranging';
import { Component } from '../core/component';
import type { Node } from '../core/node';
import { component } from '../core/registry';
import { UITransform } from './UITransform';

declare module '../core/node' {
  interface Node {
    readonly $Layout: Layout;
  }
}

export type LayoutType = 'horizontal' | 'vertical' | 'grid';

interface Cell {
  readonly node: Node;
  readonly width: number;
  readonly height: number;
}

/**
 * Places the active children in a row, a column or rows that wrap, and makes the node as large as they need.
 *
 *     <node name="_list" width={600} anchorY={1}>
 *       <Layout type="grid" spacingX={8} spacingY={8} padding={12} />
 *     </node>
 *
 * Rows and columns set one coordinate of the children and leave the other alone. They follow when children come, go,
 * change size or are switched; to have the new places within the same call, use `arrange`.
 */
@component('Layout')
export class Layout extends Component {
  static readonly once = true;
  static readonly settings = [
    'type',
    'resize',
    'reversed',
    'columns',
    'spacingX',
    'spacingY',
    'paddingLeft',
    'paddingRight',
    'paddingTop',
    'paddingBottom',
    'scaled',
  ];

  private kind: LayoutType = 'horizontal';
  private fits = true;
  private backwards = false;
  private perRow = 0;
  private gapX = 0;
  private gapY = 0;
  private left = 0;
  private right = 0;
  private top = 0;
  private bottom = 0;
  private withScale = false;
  private arranging = false;

  attached(): void {
    if (!this.node.transform) this.node.attach(UITransform);
    this.node.transform!.layout = this;
    this.outdate();
  }

  onEnable(): void {
    this.outdate();
  }

  get type(): LayoutType {
    return this.kind;
  }
  set type(type: LayoutType) {
    this.kind = type;
    this.outdate();
  }

  /** Whether the node takes the size that its children need; a grid keeps its width unless `columns` is set. */
  get resize(): boolean {
    return this.fits;
  }
  set resize(on: boolean) {
    this.fits = on;
    this.outdate();
  }

  /** From right to left, or from bottom to top. */
  get reversed(): boolean {
    return this.backwards;
  }
  set reversed(on: boolean) {
    this.backwards = on;
    this.outdate();
  }

  /** Cells per row of a grid; 0: as many as fit. */
  get columns(): number {
    return this.perRow;
  }
  set columns(count: number) {
    this.perRow = count;
    this.outdate();
  }

  get spacingX(): number {
    return this.gapX;
  }
  set spacingX(gap: number) {
    this.gapX = gap;
    this.outdate();
  }

  get spacingY(): number {
    return this.gapY;
  }
  set spacingY(gap: number) {
    this.gapY = gap;
    this.outdate();
  }

  get paddingLeft(): number {
    return this.left;
  }
  set paddingLeft(space: number) {
    this.left = space;
    this.outdate();
  }

  get paddingRight(): number {
    return this.right;
  }
  set paddingRight(space: number) {
    this.right = space;
    this.outdate();
  }

  get paddingTop(): number {
    return this.top;
  }
  set paddingTop(space: number) {
    this.top = space;
    this.outdate();
  }

  get paddingBottom(): number {
    return this.bottom;
  }
  set paddingBottom(space: number) {
    this.bottom = space;
    this.outdate();
  }

  /** Sets all four sides. */
  set padding(space: number) {
    this.left = this.right = this.top = this.bottom = space;
    this.outdate();
  }

  /** Whether children count with their scale, for icons that are shown smaller than they were made. */
  get scaled(): boolean {
    return this.withScale;
  }
  set scaled(on: boolean) {
    this.withScale = on;
    this.outdate();
  }

  outdate(): void {
    if (!this.arranging && this.enabled) outdate(this);
  }

  /** Places the children now. */
  arrange(): void {
    settled(this);
    this.arranging = true;
    try {
      const cells = this.cells();
      if (this.kind === 'grid') this.placeGrid(cells);
      else this.placeLine(cells, this.kind === 'horizontal');
    } finally {
      this.arranging = false;
    }
  }

  private cells(): Cell[] {
    const cells: Cell[] = [];
    for (const node of this.node.children) {
      if (!node.active || !node.isValid || !node.transform) continue;
      const { width, height } = node.transform;
      if (this.withScale)
        cells.push({ node, width: width * Math.abs(node.scaleX), height: height * Math.abs(node.scaleY) });
      else cells.push({ node, width, height });
    }
    return cells;
  }

  private placeLine(cells: Cell[], across: boolean): void {
    const box = this.node.transform!;
    const gap = across ? this.gapX : this.gapY;
    const padding = across ? this.left + this.right : this.top + this.bottom;
    let length = padding + gap * Math.max(0, cells.length - 1);
    for (const cell of cells) length += across ? cell.width : cell.height;
    if (this.fits && across) box.width = length;
    else if (this.fits) box.height = length;
    const { x, y, width, height } = box.rect;
    // Columns run down, against the y axis.
    const down = across === this.backwards;
    let at = across ? (down ? x + width - this.right : x + this.left) : down ? y + height - this.top : y + this.bottom;
    for (const { node, width, height } of cells) {
      const size = across ? width : height;
      const anchor = across ? node.anchorX : node.anchorY;
      const place = at + size * (down ? anchor - 1 : anchor);
      if (across) node.x = place;
      else node.y = place;
      at += down ? -size - gap : size + gap;
    }
  }

  private placeGrid(cells: Cell[]): void {
    const box = this.node.transform!;
    const rows = this.rows(cells, box.width - this.left - this.right);
    if (this.fits) {
      const widths = rows.map((row) => row.reduce((sum, cell) => sum + cell.width, this.gapX * (row.length - 1)));
      const heights = rows.map((row) => Math.max(...row.map((cell) => cell.height)));
      box.setSize(
        this.perRow ? this.left + this.right + Math.max(0, ...widths) : box.width,
        this.top +
          this.bottom +
          heights.reduce((sum, height) => sum + height, this.gapY * Math.max(0, rows.length - 1)),
      );
    }
    const { x, y, width, height } = box.rect;
    let top = y + height - this.top;
    for (const row of rows) {
      const tallest = Math.max(...row.map((cell) => cell.height));
      let at = this.backwards ? x + width - this.right : x + this.left;
      for (const cell of row) {
        if (this.backwards) at -= cell.width;
        cell.node.setPosition(at + cell.width * cell.node.anchorX, top + cell.height * (cell.node.anchorY - 1));
        at += this.backwards ? -this.gapX : cell.width + this.gapX;
      }
      top -= tallest + this.gapY;
    }
  }

  private rows(cells: Cell[], room: number): Cell[][] {
    const rows: Cell[][] = [];
    let used = 0;
    for (const cell of cells) {
      const row = rows.at(-1);
      const full = !row || (this.perRow ? row.length >= this.perRow : used + this.gapX + cell.width > room + 0.01);
      if (full) {
        rows.push([cell]);
        used = cell.width;
      } else {
        row.push(cell);
        used += this.gapX + cell.width;
      }
    }
    return rows;
  }
}
