import { Rich } from '@kit';
import { afterEach, expect, it, vi } from 'vitest';
import '@/app/AppMain';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import {
  engine,
  hex,
  instantiate,
  Node,
  type NodeData,
  PageView,
  type Piece,
  ProgressBar,
  part,
  RichText,
  SpriteFrame,
  tap,
} from '@/engine';
import { UpdateLabelValue } from './motion/UpdateLabelValue';
import { KVPageViewIndicator } from './widgets/KVPageViewIndicator';
import { KVRichText } from './widgets/KVRichText';

afterEach(() => {
  vi.restoreAllMocks();
  engine.scene.destroyAllChildren();
});

function show(piece: Piece): Node {
  const node = instantiate(piece as NodeData);
  engine.scene.addChild(node);
  engine.step(0);
  return node;
}

/** What the rich text beneath is given. */
const given = (text: KVRichText): string => Reflect.get(RichText.prototype, 'string', text);

it.each([
  ['', '<b defbold=1><color=#2a2926 defcolor=1></color></b>'],
  [
    'a <color=#ff0000>b</color> <b>c</b>',
    '<b defbold=1><color=#2a2926 defcolor=1>a <color=#ff0000>b</color> <b>c</b></color></b>',
  ],
])('wraps %j in its colour and weight, and reads as it was set', (text, wrapped) => {
  const { $KVRichText } = show(<node>{part(KVRichText)}</node>);
  $KVRichText.string = text;
  expect([given($KVRichText), $KVRichText.string]).toEqual([wrapped, text]);
});

it('takes a text that is wrapped already, and another look, without a second wrapping', () => {
  const { $KVRichText } = show(<node>{part(KVRichText)}</node>);
  $KVRichText.string = 'a';
  $KVRichText.string = given($KVRichText);
  expect(given($KVRichText)).toBe('<b defbold=1><color=#2a2926 defcolor=1>a</color></b>');
  $KVRichText.B = false;
  $KVRichText.c = hex('#FFAA0080');
  expect(given($KVRichText)).toBe('<color=#ffaa00 defcolor=1>a</color>');
  $KVRichText.B = true;
  expect([given($KVRichText), $KVRichText.string]).toEqual([
    '<b defbold=1><color=#ffaa00 defcolor=1>a</color></b>',
    'a',
  ]);
});

it('explains the item whose icon is tapped in a text', () => {
  const info = vi.spyOn(itemInfoPrefab, 'show').mockImplementation(() => {});
  const node = show(<Rich name="_text" />);
  node.$RichText.string = '<img src="5" width=40 height=40 click="item_info" param="1021" align=center offset=0/>';
  engine.step(0);
  tap(node);
  expect(info).toHaveBeenCalledExactlyOnceWith({ id: 1021, idAlias: '' });
});

it('marks the dot of the current page with a picture of its own', () => {
  const [current, other] = [1, 2].map((width) => new SpriteFrame({ width, height: 1, source: null }));
  const pages = show(
    <node width={100} height={50}>
      <PageView />
    </node>,
  );
  const content = new Node();
  content.addComponent('UITransform');
  pages.addChild(content);
  Object.assign(pages.$PageView, { content, view: pages });
  for (let i = 0; i < 5; i++) pages.$PageView.addPage(new Node());
  const dots = show(<node>{part(KVPageViewIndicator, { spriteFrame: current, spriteFrame0: other })}</node>);
  dots.$PageViewIndicator.pageView = pages.$PageView;
  pages.$PageView.pageIndex = 2;
  const frames = dots.children.map((dot) => dot.$Sprite.spriteFrame);
  expect(frames).toEqual([other, other, current, other, other]);
  expect(dots.children.every((dot) => dot.opacity === 255)).toBe(true);
});

it('counts a percentage down, with its bar', () => {
  const node = show(<node>{part(UpdateLabelValue)}</node>);
  const bar = show(
    <node width={100}>
      <ProgressBar />
    </node>,
  ).$ProgressBar;
  const label = node.$UpdateLabelValue;
  label.progressBar = bar;
  label.playUpdateValue(80, 50, 60);
  const seen: unknown[] = [label.string];
  for (const seconds of [30, 30, 1]) {
    engine.step(seconds);
    seen.push(label.string, bar.progress);
  }
  expect(seen).toEqual(['80', '65%', 0.65, '50%', 0.5, '50%', 0.5]);
  label.playUpdateValue(30, 40, 0);
  expect(label.string).toBe('40');
  engine.step(0.1);
  expect([label.string, bar.progress]).toEqual(['40%', 0.4]);
});
