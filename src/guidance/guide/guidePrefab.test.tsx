import { List } from '@kit';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, engine, instantiate, type Node, type NodeData, type NodeTouchEvent, TouchType } from '@/engine';
import { touchInput } from '@/engine/input/touches';
import { SlotTouch } from '@/formation/embattle/slotTouch';
import { connectorHelper } from '@/net/connectorHelper';
import { PlayerEvent } from '@/net/PlayerEvent';
import { loseOnce, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { GuideManager } from './GuideManager';
import type { GuideRow } from './guideTables';

@component('guideTestRow')
class guideTestRow extends Diza {}

const BUTTON = { width: 100, height: 60 };
const SCREEN = (
  <node name="testScreen" width={1280} height={720} is={Diza}>
    <node name="_a" {...BUTTON} x={-300} />
    <node name="_b" {...BUTTON} x={300} scaleX={2} scaleY={2} />
    <node name="_other" {...BUTTON} y={200} />
    <List name="_list" width={200} height={200} y={-200} space={50} cell={<node height={50} is={guideTestRow} />} />
  </node>
) as NodeData;
const ROWS = Array.from({ length: 30 }, (_, i) => ({ item: { id: `${100 + i}` } }));

let canvas: Node;
let screen: Node;
/** What the screen's nodes have heard, such as "_a start". */
let heard: string[] = [];

const ui = (node: Node, name: string): Node => node.getComponent(Diza)!.$ui[name];
const overlay = (): Node | undefined => canvas.getChildByName('_nodeGuide')!.children[0];
const isDone = (): boolean => GuideManager.getCurGuide()?.curGuideRowIndex === 1;

function listen(node: Node, called = node.name): void {
  for (const [name, type] of Object.entries(TouchType)) {
    if (type === TouchType.Move) continue;
    node.on(type, ({ guideClick }: NodeTouchEvent) =>
      heard.push(`${called} ${name.toLowerCase()}${guideClick ? '' : ' unmarked'}`),
    );
  }
}

function openTestScreen(): void {
  screen = instantiate(SCREEN);
  canvas.getChildByName('_nodeTop')!.addChild(screen);
  for (const name of ['_a', '_b', '_other']) listen(ui(screen, name));
  ui(screen, '_list').$ScrollViewE.initScrollview(ROWS, 'guideTestRow');
  engine.step(0);
}

/** Runs a guide that begins with this step, and waits until it points at its target. */
async function show(step: Partial<GuideRow>): Promise<void> {
  const next = { id: 2, group: 1, type: 8, nextCondition: 'never' };
  const rows = [{ id: 1, group: 1, type: 1, ui: 'testScreen', finger: '_a', ...step }, next];
  GuideManager.create(1).startGuide(rows as GuideRow[], null, null);
  await vi.waitFor(() => expect(overlay()).toBeDefined());
  run(0.7);
}

/** Presses the node so far from its middle, and lifts the finger so far to the right of there. */
function touch(node: Node, fromMiddle = 0, dx = 0): void {
  const { x, y } = node.worldPosition;
  const [from, to] = [fromMiddle, fromMiddle + dx].map((way) => ({ x: x + way, y }));
  touchInput.press(1, from);
  if (dx) touchInput.move(1, to);
  touchInput.release(1, to);
}

beforeEach(async () => {
  vi.spyOn(connectorHelper, 'request').mockReturnValue();
  GuideManager.forgetPlayer();
  canvas = await stage('mainScene/prefabs/guidePrefab');
  heard = [];
  openTestScreen();
});

const DRAG = { finger: '_a|_b', cmd: 'touchMoveNode1ToNode2' };

it.each<[string, Partial<GuideRow>, [node: string, fromMiddle?: number, dx?: number], string[], boolean]>([
  ['a press uses its target at once', {}, ['_a'], ['_a start', '_a end unmarked'], true],
  ['all other touches are swallowed', {}, ['_other'], [], false],
  ['a target that wants a release gets it', { move: 1 }, ['_a', 0, 6], ['_a start', '_a end'], true],
  ['a release beside the target uses nothing', { move: 1 }, ['_a', 47, 6], ['_a start', '_a cancel unmarked'], false],
  ['a finger that strays uses nothing', { move: 1 }, ['_a', 0, 9], ['_a start', '_a cancel unmarked'], false],
  ['an enlarged target takes touches everywhere', { finger: '_b' }, ['_b', 95], ['_b start', '_b end unmarked'], true],
  ['a drag ends on its second target', DRAG, ['_a', 0, 505], ['_a start', '_a end'], true],
  ['a drag that ends too near the edge fails', DRAG, ['_a', 0, 503], ['_a start', '_a cancel unmarked'], false],
])('%s', async (_case, step, [node, ...way], expected, done) => {
  await show(step);
  touch(ui(screen, node), ...way);
  expect([heard, isDone()]).toEqual([expected, done]);
});

test.each([
  ['misses', (x: number) => touchInput.release(1, { x, y: 0 })],
  ['is cut off', () => touchInput.cancel(1)],
])('a unit goes back to its place when the drag %s', async (_case, finish) => {
  await show(DRAG);
  const target = ui(screen, '_a');
  new SlotTouch(target, () => 4);
  Invoke.Event.emit(EventKeyEnum.embattle_PosIdAliasList, [{ pos: 4 }]);
  const ended = vi.fn();
  Invoke.Event.on(EventKeyEnum.battle_drag_mecha_pos_end, ended, target);
  const { x, y } = target.worldPosition;
  touchInput.press(1, { x, y });
  touchInput.move(1, { x: x + 20, y });
  touchInput.move(1, { x: x + 100, y });
  finish(x + 100);
  Invoke.Event.removeAll(target);
  expect(ended.mock.calls).toEqual([[{ pos: 4, posWorld: { x, y } }]]);
});

test('a target in a list is found by its record, and the list scrolls there', async () => {
  await show({ finger: '_list,$listQuery,guideTestRow,item.id,125' });
  const row = ui(screen, '_list').$ScrollViewE.getNodeItemByIndex(25)!;
  listen(row, 'row');
  touch(row);
  expect(heard).toEqual(['row start', 'row end unmarked']);
});

test('while the target is gone the player is free, and it is pointed at again when it is back', async () => {
  await show({ content: 'words' });
  const speaks = () => overlay()!.getChildByName('_nodeRoot/_nodeDialogue1')!.active;
  const spoke = [speaks()];
  screen.active = false;
  run(0.1);
  spoke.push(speaks());
  screen.destroy();
  run(0.1);
  openTestScreen();
  touch(ui(screen, '_other'));
  expect(heard).toEqual(['_other start unmarked', '_other end unmarked']);
  run(0.5);
  expect([...spoke, speaks()]).toEqual([true, false, true]);
  touch(ui(screen, '_other'));
  touch(ui(screen, '_a'));
  expect([heard.length, isDone()]).toEqual([4, true]);
});

test('a lost line takes neither the overlay for good, nor its pointer if the target opens nothing', async () => {
  loseOnce('mainScene/prefabs/guidePrefab');
  const isShown = show({ nextCondition: 'opened' });
  await vi.waitFor(() => {
    run(6);
    expect(overlay()).toBeDefined();
  });
  await isShown;
  const isPointing = () => overlay()!.getChildByName('_nodeRoot')!.active;
  touch(ui(screen, '_a'));
  expect(isPointing()).toBe(false);
  loseOnce('public/prefabs/Help');
  Invoke.Loader.loadPrefab('public/prefabs/Help', 'Canvas');
  await vi.waitFor(() => expect(isPointing()).toBe(true));
  touch(ui(screen, '_a'));
  // The first name of a player is no lost answer.
  Invoke.Event.emit(EventKeyEnum.CHANGE_USERINFO);
  expect(isPointing()).toBe(false);
  Invoke.Event.emit(PlayerEvent.missed, []);
  expect(isPointing()).toBe(true);
});

test('nothing is lit before its target has slid into the window', async () => {
  const button = ui(screen, '_a');
  button.y = -500;
  await show({ mask: 1 });
  const isLit = () => overlay()!.getChildByName('_nodeRoot/_nodeMaskRoot')!.active;
  const lit = [isLit()];
  button.y = 0;
  run(0.1);
  expect([...lit, isLit()]).toEqual([false, true]);
});

test('a dialog over the target can be closed first', async () => {
  await show({});
  const dialog = instantiate((<node name="_dialog" width={1280} height={720} />) as NodeData);
  listen(dialog);
  canvas.getChildByName('_nodeTop')!.addChild(dialog);
  run(0.1);
  touch(dialog);
  expect([heard, isDone()]).toEqual([['_dialog start unmarked', '_dialog end unmarked'], false]);
  dialog.destroy();
  run(0.1);
  touch(ui(screen, '_a'));
  expect(isDone()).toBe(true);
});
