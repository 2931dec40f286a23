/*
 * Builds node trees from JSX and checks which hooks run when, and where references point after
 * instantiating and cloning. The probes write to one shared log, which `taken` empties, so a check
 * sees only the hooks since the previous call.
 */
import { expect, it } from 'vitest';
import {
  Component,
  cloneNode,
  component,
  engine,
  instantiate,
  type Node,
  type NodeData,
  part,
  ref,
  UIOpacity,
} from '@/engine';

const log: string[] = [];

@component('Probe')
class Probe extends Component {
  tag = '';
  other: Node | null = null;
  __preload() {
    log.push(`preload ${this.tag}`);
  }
  onLoad() {
    log.push(`load ${this.tag}`);
  }
  onEnable() {
    log.push(`enable ${this.tag}`);
  }
  start() {
    log.push(`start ${this.tag}`);
  }
  update() {
    log.push(`update ${this.tag}`);
  }
  onDisable() {
    log.push(`disable ${this.tag}`);
  }
  onDestroy() {
    // The root of a destroyed tree logs true, as the scene lives on; a node below it logs false,
    // as its parent went first.
    log.push(`destroy ${this.tag} ${this.node.parent?.isValid ?? '-'}`);
  }
}
const taken = () => log.splice(0);

const screen = (
  <node name="screen" width={200} is={part(Probe, { tag: 'a' })}>
    <UIOpacity opacity={100} />
    <node name="_late" active={false}>
      <Probe tag="b" other={ref('screen')} />
    </node>
  </node>
) as NodeData;

it('runs the hooks of a prefab in their order, and those of a hidden part at its first activation', () => {
  const node = instantiate(screen);
  const late = node.getChildByName('_late')!;
  // The search finds no `screen` at or below `_late`, so it goes one parent up.
  expect(late.getComponent(Probe)?.other).toBe(node);
  expect([node.width, node.$UIOpacity.opacity]).toEqual([200, 100]);
  expect(taken()).toEqual([]);
  engine.scene.addChild(node);
  expect(taken()).toEqual(['preload a', 'load a', 'enable a']);
  engine.step(0.1);
  expect(taken()).toEqual(['start a', 'update a']);
  late.active = true;
  expect(taken()).toEqual(['preload b', 'load b', 'enable b']);
  node.active = false;
  node.active = true;
  expect(taken()).toEqual(['disable a', 'disable b', 'enable a', 'enable b']);
  engine.step(0.1);
  // Start runs once: a gets none after its second enable, and b's comes before both updates.
  expect(taken()).toEqual(['start b', 'update a', 'update b']);
  node.destroy();
  expect(taken()).toEqual(['disable a', 'disable b', 'destroy a true', 'destroy b false']);
  expect([late.isValid, engine.scene.getChildByName('screen')]).toEqual([false, null]);
});

it('copies a live node with its references turned to the copy', () => {
  const copy = cloneNode(instantiate(screen));
  expect(copy.getChildByName('_late')?.getComponent(Probe)).toMatchObject({ tag: 'b', other: copy });
  // Cloning copies no opacity from the node itself; it comes over as a property the prefab set on
  // UIOpacity.
  expect(copy.opacity).toBe(100);
});

it('lets a piece that stands in a prefab several times refer to its own parts', () => {
  const piece = (
    <node name="list">
      <Probe other={ref('view')} />
      <node name="view" />
    </node>
  );
  const node = instantiate(
    (
      <node name="twice">
        {piece}
        {piece}
      </node>
    ) as NodeData,
  );
  // Both lists come from one data object, but each search begins at the Probe's own node.
  for (const list of node.children) expect(list.getComponent(Probe)?.other).toBe(list.getChildByName('view'));
});
