import { randomInt } from 'es-toolkit';
import { component, type Node, type NodeData, Prefab, TouchType } from '@/engine';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { EventScreen, type PlayedEvent } from './EventScreen';

const [COLUMNS, ROWS, CELL] = [7, 5, 92];
const PROBES = 4;
/** Seconds for what has been found, or missed, to be seen. */
const SHOW = 1;

/** Space without a map: each probe tells how far away the gate is, and there are few probes. */
@component('unKnownSpacePrefab')
export class unKnownSpacePrefab extends EventScreen {
  cell: NodeData | null = null;

  private gate = 0;
  private readonly probed = new Set<number>();
  private isOver = false;

  init(event: PlayedEvent): void {
    this.begin(event);
    for (let i = 0; i < COLUMNS * ROWS; i++) this.addCell(i);
    this.search();
  }

  private addCell(index: number): void {
    const node = Prefab.within(this.cell!).instantiate();
    this.$ui._layer.addChild(node);
    const [x, y] = placeOf(index);
    node.setPosition((x - (COLUMNS - 1) / 2) * CELL, (y - (ROWS - 1) / 2) * CELL);
    node.on(TouchType.End, () => this.probe(index), this);
  }

  /** The gate is never where it was. */
  private readonly search = (): void => {
    const last = this.gate;
    while (this.gate === last) this.gate = randomInt(COLUMNS * ROWS);
    this.probed.clear();
    this.isOver = false;
    this.show();
  };

  private show(): void {
    for (const [i, cell] of this.$ui._layer.children.entries()) {
      const isProbed = this.probed.has(i);
      const part = (name: string): Node => cell.getChildByName(name)!;
      part('distance').active = isProbed && i !== this.gate;
      part('distance').$Label.string = `${distance(i, this.gate)}`;
      part('gate').active = i === this.gate && (isProbed || this.isOver);
    }
    this.$ui._lblProbes.$i18nLabel.init('unKnownSpace_probes', [PROBES - this.probed.size]);
  }

  private probe(index: number): void {
    if (this.isOver || this.probed.has(index)) return;
    this.probed.add(index);
    const isFound = index === this.gate;
    this.isOver = isFound || this.probed.size === PROBES;
    this.show();
    if (isFound) {
      TooltipText.i18nShow('unKnownSpace_found');
      this.finish(() => this.scheduleOnce(this.closeFinished, SHOW));
    } else if (this.isOver) {
      TooltipText.i18nShow('unKnownSpace_lost');
      this.scheduleOnce(this.search, SHOW);
    }
  }

  _onHelpTouchEnd(): void {
    Help.show({ strTitle: 'event_name_11', isI18nTitle: true, strText: 'unKnownSpace_help', isI18nText: true });
  }
}

const placeOf = (cell: number): [x: number, y: number] => [cell % COLUMNS, Math.floor(cell / COLUMNS)];

/** Steps to the side and up or down. */
function distance(from: number, to: number): number {
  const [[x, y], [toX, toY]] = [placeOf(from), placeOf(to)];
  return Math.abs(x - toX) + Math.abs(y - toY);
}
