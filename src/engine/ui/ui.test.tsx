import { expect, it } from 'vitest';
import {
  engine,
  hex,
  instantiate,
  Label,
  Layout,
  Mask,
  type Node,
  type NodeData,
  ProgressBar,
  RichText,
  ref,
  Sprite,
  toHex,
  Widget,
} from '@/engine';

function open(prefab: unknown): Node {
  const node = instantiate(prefab as NodeData);
  engine.scene.addChild(node);
  return node;
}
const places = (node: Node) => node.children.filter((child) => child.active).map(({ x, y }) => [x, y]);

it('gives a text its size in the call that sets it, and the layouts and alignments around it follow', () => {
  const row = open(
    <node anchorX={0}>
      <Layout spacingX={10} paddingLeft={5} />
      <node name="name" anchorX={0}>
        <Label fontSize={20} lineHeight={30} />
        <node name="badge" width={10}>
          <Widget right={0} />
        </node>
      </node>
      <node name="icon" width={40} />
    </node>,
  );
  const [name, icon] = row.children;
  name.$Label.string = '你好';
  expect([name.width, name.height, row.width]).toEqual([40, 30, 5 + 40 + 10 + 40]);
  name.$Label.string = '你好吗';
  engine.step(0);
  expect([icon.x, name.children[0].x]).toEqual([5 + 60 + 10 + 20, 55]);
  name.active = false;
  expect(row.width).toBe(45);
});

it('wraps, shrinks and grows a text as its overflow says', () => {
  const node = open(
    <node width={100} height={50}>
      <Label fontSize={20} lineHeight={25} overflow="resizeHeight" string="一二三四五，六" />
    </node>,
  );
  const label = node.$Label;
  const lines = () => label.lines.lines.map((line) => line.pieces.map((piece) => piece.text).join(''));
  expect([lines(), node.height]).toEqual([['一二三四', '五，六'], 50]);
  node.width = 40;
  expect([lines(), node.height]).toEqual([['一二', '三四', '五，', '六'], 100]);
  label.string = 'two words';
  node.width = 60;
  expect(lines()).toEqual(['two ', 'words']);
  label.overflow = 'shrink';
  node.height = 13;
  label.string = '一二三四五六';
  expect(label.lines.lines.length).toBe(1);
  expect(label.lines.width).toBe(60);
  node.height = 50;
  label.string = 'Reported';
  expect(lines()).toEqual(['Reported']);
  label.string = 'Unpronounceable';
  expect(lines().length).toBeGreaterThan(1);
});

it('places children in a column and in rows that wrap, and takes their size', () => {
  const cells = [1, 2, 3].map(() => <node width={40} height={20} />);
  const column = open(
    <node width={40} anchorY={1}>
      <Layout type="vertical" spacingY={5} paddingTop={10} />
      {cells}
    </node>,
  );
  column.$Layout.arrange();
  expect([places(column), column.height]).toEqual([
    [
      [0, -20],
      [0, -45],
      [0, -70],
    ],
    80,
  ]);
  const grid = open(
    <node width={100} anchorX={0} anchorY={1}>
      <Layout type="grid" spacingX={5} spacingY={5} />
      {cells}
    </node>,
  );
  grid.$Layout.arrange();
  expect([places(grid), grid.height]).toEqual([
    [
      [20, -10],
      [65, -10],
      [20, -35],
    ],
    45,
  ]);
  grid.children[0].destroy();
  grid.$Layout.arrange();
  expect([places(grid), grid.height]).toEqual([
    [
      [20, -10],
      [65, -10],
    ],
    20,
  ]);
});

it('stretches a node with its parent before the screen starts', () => {
  const root = open(
    <node width={300} height={200}>
      <node name="full">
        <Widget left={10} right={20} top={0} bottom={0} />
      </node>
    </node>,
  );
  engine.step(0);
  const [full] = root.children;
  expect([full.x, full.width, full.height]).toEqual([-5, 270, 200]);
  root.width = 400;
  expect(full.width).toBe(370);
});

it('shows progress as length or fill, and nothing for what is no number', () => {
  const bar = open(
    <node width={200}>
      <ProgressBar barSprite={ref('fill', Sprite)} progress={0.25} />
      <node name="fill">
        <Sprite />
      </node>
    </node>,
  );
  const [fill] = bar.children;
  const seen = [fill.width];
  for (const progress of [2, Number.NaN]) {
    bar.$ProgressBar.progress = progress;
    seen.push(fill.width);
  }
  expect(seen).toEqual([50, 200, 0]);
});

it('reads rich text: nested styles, pictures, links, blanks and stray signs', () => {
  const node = open(
    <node anchorX={0}>
      <RichText fontSize={10} lineHeight={10} />
    </node>,
  );
  const text = node.$RichText;
  text.string =
    '<b defbold=1><color=#ff0000 defcolor=1>甲 <size=20>乙</size></color></b>1 < 2<br/>' +
    '<img src="x" width=30 height=30 click="item_info" param="7"/> 丙';
  const [first, second] = text.lines.lines;
  expect(first.pieces.map(({ text, span }) => [text, span.style.size, span.style.bold, span.style.color?.r])).toEqual([
    ['甲 ', 10, true, 255],
    ['乙', 20, true, 255],
    ['1 < 2', 10, undefined, undefined],
  ]);
  expect([second.width, second.height, node.height]).toEqual([42.5, 30, 40]);
  expect(text.linkAt(node.toWorld({ x: 15, y: -10 }))).toEqual({ handler: 'item_info', param: '7' });
  expect(text.linkAt(node.toWorld({ x: 35, y: -10 }))).toBeNull();
});

it('draws what was made for paper so that it can be read on dark ground, in its own hue', () => {
  const label = open(
    <node>
      <Label onDark />
    </node>,
  ).$Label;
  const drawnAs = ['#2a2926', '#8b1a11', '#ff0000', '#9e2dff', '#ffd27a'].map((color) => {
    label.color = hex(color);
    return [toHex(label.color) === color, toHex(label.tint)];
  });
  expect(drawnAs).toEqual([
    [true, '#d9d8d5'],
    [true, '#ee7d74'],
    [true, '#ff0000'],
    [true, '#b660ff'],
    [true, '#ffd27a'],
  ]);
});

it('keeps a mark with the word before it, though they have different styles', () => {
  const text = open(
    <node>
      <RichText fontSize={10} lineHeight={10} maxWidth={45} />
    </node>,
  ).$RichText;
  const lines = () => text.lines.lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  text.string = '一<b>二三四</b>。五';
  expect(lines()).toEqual(['一二三', '四。五']);
  text.string = 'To <b>the arms</b>!';
  expect(lines()).toEqual(['To the ', 'arms!']);
});

it('lets touches through a mask only where its drawing is filled', () => {
  const node = open(
    <node x={100}>
      <Mask type="drawing" />
    </node>,
  );
  const { drawing } = node.$Mask;
  drawing.move(-50, -50).line(50, -50).line(0, 50).close().fill().circle(100, 0, 10).fill().rect(0, 100, 9, 9).stroke();
  const touched = (x: number, y: number) => node.$Mask.letsTouch({ x: 100 + x, y });
  expect([touched(0, 0), touched(-40, 40), touched(105, 5), touched(4, 104)]).toEqual([true, false, true, false]);
});
