/*
 * Scrolls a list of 1000 rows by one screen in small steps and counts how many row components are
 * loaded on the way. A static counter, raised in `onLoad`, is read after the first frame and again
 * after the scrolling, so rows that are reused don't show up in the difference.
 */
import { List } from '@kit';
import { Component, component, engine, instantiate, type NodeData } from '@/engine';

const ROWS = 1000;
const HEIGHT = 600;

@component('countedRow')
class countedRow extends Component {
  static made = 0;
  setData(): void {}
  onLoad(): void {
    countedRow.made++;
  }
}

/** How many new rows it takes to scroll by one screen, for each row of the first one. */
function scrolling(): number {
  const cell = { name: 'row', components: [{ type: countedRow.name }] };
  const node = instantiate(List({ name: 'list', width: 400, height: HEIGHT, space: 64, cell }) as NodeData);
  engine.scene.addChild(node);
  node.$ScrollViewE.initScrollview(Array(ROWS).fill(0), countedRow.name);
  engine.step(0);
  const before = countedRow.made;
  for (let y = 0; y <= HEIGHT; y += 7) {
    node.$ScrollView.scrollToOffset({ x: 0, y });
    engine.step(1 / 60);
  }
  const madeAnew = countedRow.made - before;
  node.destroy();
  // Guards the ratio: with no first rows it would divide by zero, and with all 1000 made up front
  // it would be a perfect 0.
  if (before === 0 || before > 20) throw new Error(`${before} rows were made for the first screen`);
  return madeAnew / before;
}

export default [{ name: 'rows made by scrolling one screen, to those of the first', goal: 0, run: scrolling }];
