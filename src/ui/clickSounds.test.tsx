import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/app/AppMain';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import {
  BlockInput,
  Button,
  drag,
  engine,
  instantiate,
  type Node,
  type NodeData,
  type NodeTouchEvent,
  type Piece,
  press,
  tap,
} from '@/engine';
import { useTables } from '@/testing/tables';
import './clickSounds';
import { UIHelper } from './UIHelper';

const playSound = vi.spyOn(Invoke.AudioMgr, 'playSound').mockImplementation(() => {});
const size = { width: 50, height: 50 };

beforeEach(() => {
  playSound.mockClear();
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
  ['no second sound after the listener’s own', () => show(button, (event) => (event.noClickSound = true)), tap, []],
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
])('gives a tap %s', (_, make, act, sounds) => {
  act(make());
  expect(playSound.mock.calls.flat()).toEqual(sounds);
});
