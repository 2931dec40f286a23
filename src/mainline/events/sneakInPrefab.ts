import { component, type NodeData, Prefab, TouchType } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { EventScreen, type PlayedEvent } from './EventScreen';
import './sneakInItemPrefab';
import type { sneakInItemPrefab } from './sneakInItemPrefab';
import { drawLights, ENTRY, EXIT, isLit, type Lights, neighbours, SIZE } from './sneakInRules';

const HELP = 'mainScene/prefabs/mainLinePrefab/littleGamePrefab/sneakInHelpPrefab';
const CELL = 92;
const SHOW_DONE = 1;

/** A way across a field whose searchlights change with every step; who is seen begins again. */
@component('sneakInPrefab')
export class sneakInPrefab extends EventScreen {
  cell: NodeData | null = null;

  private cells: sneakInItemPrefab[] = [];
  private lights: Lights = [];
  private place = ENTRY;
  private steps = 0;

  init(event: PlayedEvent): void {
    this.begin(event);
    this.lights = drawLights();
    this.cells = this.lights.map((_, i) => this.addCell(i));
    this.show();
  }

  private addCell(index: number): sneakInItemPrefab {
    const node = Prefab.within(this.cell!).instantiate();
    node.name = `${index}`;
    this.$ui._layer.addChild(node);
    const middle = (SIZE - 1) / 2;
    node.setPosition(((index % SIZE) - middle) * CELL, (Math.floor(index / SIZE) - middle) * CELL);
    node.on(TouchType.End, () => this.go(index), this);
    return node.$sneakInItemPrefab;
  }

  private show(): void {
    const near = this.place === EXIT ? [] : neighbours(this.place);
    for (const [i, cell] of this.cells.entries()) {
      cell.refreshUI();
      const lit = isLit(this.lights, i, this.steps);
      cell.showLigntSp(lit);
      cell.$ui._gray.active = !lit && this.lights[i] !== 0;
      cell.showSide(near.includes(i));
      if (i === EXIT) for (const mark of [cell.showUp, cell.showBottom, cell.showLeft, cell.showRight]) mark.call(cell);
    }
    this.cells[this.place].showCenter();
  }

  go(index: number): void {
    if (!this.cells[index].getClick()) return;
    this.steps++;
    this.place = index;
    if (isLit(this.lights, index, this.steps)) {
      TooltipText.i18nShow('sneakIn_seen');
      [this.place, this.steps] = [ENTRY, 0];
    }
    this.show();
    if (this.place !== EXIT) return;
    TooltipText.i18nShow('sneakIn_done');
    this.finish(() => this.scheduleOnce(this.closeFinished, SHOW_DONE));
  }

  _onHelpTouchEnd(): void {
    openScreen(HELP, 'Canvas');
  }
}
