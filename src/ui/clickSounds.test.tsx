import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/app/AppMain';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import {
  BlockInput,
  Button,
  component,
  drag,
  engine,
  instantiate,
  type Node,
  type NodeData,
  type NodeTouchEvent,
  type Piece,
  part,
  press,
  tap,
} from '@/engine';
import { useTables } from '@/testing/tables';
import './clickSounds';
import { SlidingScreen } from './screens/SlidingScreen';
import { UIHelper } from './UIHelper';

const { AudioMgr } = Invoke;
const played = [vi.spyOn(AudioMgr, 'playSound'), vi.spyOn(AudioMgr, 'playClick')];
const size = { width: 50, height: 50 };

beforeEach(() => {
  for (const spy of played) spy.mockClear();
  useTables({
    game_sound: [
      { id: musicType.btn_other, audio: 'click', hero_id: 0 },
      { id: musicType.btn_return, audio: 'back', hero_id: 0 },
    ],
  });
});
afterEach(() => engine.scene.destroyAllChildren());

function show(piece: Piece, ...listeners: ((event: NodeTouchEvent) => void)[]): Node {
  const node = instantiate(piece as NodeData);
  engine.scene.addChild(node);
  for (const listener of listeners) node.on('touch-end', listener);
  return node;
}

const button = (
  <node {...size}>
    <Button />
  </node>
);
const nothing = () => {};

@component('Leaving')
class Leaving extends SlidingScreen {}

it.each<[string, () => Node, (node: Node) => void, string[]]>([
  ['the common sound', () => show(button, nothing), tap, ['click']],
  [
    'the node’s own sound, also if the tap closes its screen',
    () => {
      const node = show(button, () => node.destroy());
      UIHelper.addButtonClickSound(node, musicType.btn_return);
      return node;
    },
    tap,
    ['back'],
  ],
  ['no sound where the listener wants none', () => show(button, (event) => (event.noClickSound = true)), tap, []],
  ['the listener’s own sound alone', () => show(button, () => AudioMgr.playSound('move')), tap, ['move']],
  [
    'one sound where it leads away, even if the screen is slow to leave',
    () => {
      const screen = show(
        <node is={part(Leaving)}>
          <node name="_btnBack" {...size}>
            <Button />
          </node>
        </node>,
      );
      return screen.getChildByName('_btnBack')!;
    },
    (node) => {
      tap(node);
      engine.step(1);
    },
    ['common_quit'],
  ],
  [
    'one sound where the touch is passed on',
    () => {
      const other = show(button, nothing);
      return show(button, (event) => other.dispatch(event));
    },
    tap,
    ['click'],
  ],
  [
    'nothing while the button is off',
    () => {
      const node = show(button, nothing);
      node.$Button.interactable = false;
      return node;
    },
    tap,
    [],
  ],
  [
    'nothing after a long press',
    () => show(button, nothing, nothing),
    (node) => {
      node.on('touch-long', nothing);
      press(node, 0.6);
    },
    [],
  ],
  ['nothing when the finger leaves the node', () => show(button, nothing), (node) => drag(node, 200, 0), []],
  [
    'nothing where touches only end',
    () =>
      show(
        <node {...size}>
          <BlockInput />
        </node>,
      ),
    tap,
    [],
  ],
  [
    'the common sound where a mask closes its dialog',
    () =>
      show(
        <node {...size}>
          <BlockInput />
        </node>,
        nothing,
      ),
    tap,
    ['click'],
  ],
])('gives a tap %s', (_, make, act, sounds) => {
  act(make());
  expect(played.flatMap(({ mock }) => mock.calls.flat())).toEqual(sounds);
});
