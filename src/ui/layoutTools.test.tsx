import { beforeEach, expect, it } from 'vitest';
import { Camera, drag, engine, instantiate, Layout, type Node, type NodeData, part, vec3, Widget } from '@/engine';
import { CompontTool } from './CompontTool';
import { ToolCameraScale3dNode } from './effects/ToolCameraScale3dNode';
import { DragBar } from './widgets/DragBar';
import { SpecialCardConfig } from './widgets/SpecialCardConfig';

beforeEach(() => engine.scene.destroyAllChildren());

it('measures texts with one hidden node for each kind', () => {
  const height = (text: string) => CompontTool.getTextHeightByContent(text, 100, 20, 30);
  expect([height('short'), height('one\ntwo')]).toEqual([30, 60]);
  const width = (text: string) => CompontTool.getTextWidthByContent(text, 20);
  expect(width('<b>ab</b>')).toBeGreaterThan(width('a'));
  expect(engine.scene.children.map(({ name, opacity }) => [name, opacity])).toEqual([
    ['calculateLabel', 0],
    ['calculateWidthLabel', 0],
  ]);
});

it('aligns a tree within the call', () => {
  const node = instantiate(
    (
      <node width={200}>
        <node name="row" width={50}>
          <Widget left={0} />
          <Layout />
          <node name="a" width={30} />
          <node name="b" width={70} />
        </node>
      </node>
    ) as NodeData,
  );
  CompontTool.nodeAlignment(node);
  expect([node.children[0].x, node.findDescendant('b')!.x]).toEqual([-50, 15]);
});

it('lets a figure be dropped on its targets only', () => {
  const bar: Node = instantiate({ name: 'bar', width: 40, height: 40, components: [part(DragBar)] });
  const target = instantiate({ name: 'target', x: 200, width: 60, height: 60 });
  for (const node of [target, bar]) engine.scene.addChild(node);
  engine.step(0);
  const dropped = (dx: number) => {
    drag(bar, dx, 0);
    return bar.x;
  };
  expect(dropped(100)).toBe(100);
  bar.getComponent(DragBar)!.targetOfDragList = [target];
  expect([dropped(90), dropped(50), dropped(50)]).toEqual([190, 0, 0]);
});

it('moves the camera until a point shows as large as wanted', () => {
  const node = instantiate({ space: true, rotationY: 90, components: [part(Camera)] });
  const [point, beside] = [vec3(-10, 0, 0), vec3(-10, 1, 0)];
  const size = () => node.$Camera.worldToScreen(beside).y - node.$Camera.worldToScreen(point).y;
  const before = size();
  const zoom = new ToolCameraScale3dNode(node.$Camera, point);
  zoom.screenScale = 2;
  expect(size()).toBeCloseTo(before * 2);
  zoom.screenScale = 1;
  expect(node.x).toBeCloseTo(0);
});

it('arranges one to nine cards', () => {
  expect(SpecialCardConfig(0)).toEqual([{ x: 0, y: -21, scale: 1 }]);
  expect(SpecialCardConfig(12)).toHaveLength(9);
});
