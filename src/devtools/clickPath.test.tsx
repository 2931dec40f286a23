/*
 * Builds a small screen with a list, twin rows, a nameless node and a scroll view, dispatches a
 * touch end on six nodes and compares the last telling line of each. Together they cover the four
 * ways of naming a node, the warning about an empty name and the silence for scroll views.
 */
import { List } from '@kit';
import { expect, it, vi } from 'vitest';
import {
  Canvas,
  component,
  engine,
  instantiate,
  makeTouchEvent,
  type Node,
  type NodeData,
  ScrollView,
  TouchType,
} from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { logClicks } from './clickPath';

/**
 * The registered name has to equal the node's name, because clickPath gets the screen's component
 * by that name to read its bound nodes.
 */
@component('clickedPrefab')
class clickedPrefab extends Diza {}
@component('clickedItem')
class clickedItem extends DizaView {
  protected show(): void {}
}

const row = (
  <node name="clickedItem" width={90} height={40} is={clickedItem}>
    <node name="_buy" width={9} height={9} />
  </node>
);

const tree = (
  <node name="Canvas">
    <Canvas />
    <node name="_nodeTop">
      <node name="clickedPrefab" is={clickedPrefab}>
        <node name="_btn" />
        <List name="_list" width={90} height={200} space={40} cell={row} />
        <node name="row">
          <node name="plain" />
        </node>
        <node name="row">
          <node name="plain" />
        </node>
        <node name="" />
        <node name="_scroll">
          <ScrollView />
        </node>
      </node>
    </node>
  </node>
);

/**
 * Finds the node at the given place among those of the same name, in the order of the walk.
 */
const found =
  (name: string, place = 0) =>
  (canvas: Node) => {
    const all: Node[] = [];
    canvas.walk((node) => node.name === name && all.push(node));
    return all[place];
  };

it('tells once for each tap by which name a tutorial finds the node', () => {
  // Has to run before the listeners are added, since it replaces Node.prototype.on and wraps only
  // callbacks registered afterwards.
  logClicks();
  const canvas = instantiate(tree as NodeData);
  engine.scene.addChild(canvas);
  found('_list')(canvas).$ScrollViewE.initScrollview([1, 2, 3, 4], 'clickedItem');
  engine.step(0.1);
  const lines: string[] = [];
  vi.spyOn(console, 'warn').mockImplementation((line) => void lines.push(line));
  const heard = vi.fn();
  const tellOf = (node: Node): string[] => {
    lines.length = 0;
    node.on(TouchType.End, heard);
    node.on(TouchType.End, heard);
    node.dispatch(makeTouchEvent(TouchType.End, []));
    node.off(TouchType.End, heard);
    // A found node gives two matching lines, the screen and then the name, so the last one is
    // kept. The scroll view gives none, hence the empty array.
    return lines.filter((line) => line.startsWith('点击节点') || line.includes('空字符串')).slice(-1);
  };
  const nodes = [found('_btn'), found('_buy', 3), found('plain'), found('plain', 1), found(''), found('_scroll')];
  expect(nodes.map((find) => tellOf(find(canvas)))).toEqual([
    ['点击节点1:_btn'],
    ['点击节点2:_list,3,_buy'],
    ['点击节点3:/row/plain'],
    ['点击节点4:/row(1)/plain'],
    ['################## 有节点名称为空字符串，程序修改'],
    [],
  ]);
  // Two registrations on each of six nodes make 12 calls: the wrapper passes on each event, even
  // when the touch has already been told.
  expect(heard).toHaveBeenCalledTimes(12);
});
