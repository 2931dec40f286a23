import { afterEach, beforeEach, expect, test } from 'vitest';
import '@/app/AppMain';
import { HP_CHANGE_TYPE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Camera, engine, Node, toHex, view } from '@/engine';
import { place, run } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import prefab from '../../../assets/battle3dScene/prefabs/node2dFollowNode3dRoot';
import { BattleData } from '../BattleData';
import { ADD_BUFF_TEXT, type BuffText, type HpChangeInfo } from './HpChangeInfo';

let layer: Node;

beforeEach(() => {
  useTables({
    skillBuff: [{ id: 1, bufftype: 1 }],
    skillBuffType: [{ id: 1, name: 'burning', attribute: 2 }],
  });
  BattleData.timeScale = 1;
  const eye = new Node('eye');
  eye.z = 10;
  eye.addComponent(Camera);
  engine.scene.addChild(eye);
  layer = place(prefab);
});
afterEach(() => engine.scene.destroyAllChildren());

const point = (x: number): Node => {
  const node = new Node('point');
  node.x = x;
  engine.scene.addChild(node);
  return node;
};

const rise = (follow3dNode: Node, showAdd: string, more: Partial<HpChangeInfo> = {}) => {
  const info = { id: 1, teamId: 1, hpChangeType: HP_CHANGE_TYPE.sub, showAdd, follow3dNode, ...more };
  EventManager.Event.emit(EventKeyEnum.battle3dAddHpChange, info);
};

const tell = (text: Partial<BuffText>) =>
  EventManager.Event.emit(ADD_BUFF_TEXT, { id: 1, follow3dNode: point(0), ...text });

const container = (root = '_nodeHpRoot') => layer.getChildByName(root)!.children[0];
/** How far right of the middle of the screen. */
const aside = () => container().worldPosition.x - view.width / 2;
const shown = (number: Node) => number.children[0].children.filter(({ active }) => active).map(({ name }) => name);

test('numbers stand one above the other over their unit, and are used again', () => {
  const unit = point(1);
  for (const text of ['-1', '-2', 'd3']) rise(unit, text);
  run(0.05);
  const numbers = container().children;
  expect(numbers.map(({ y }) => y)).toEqual([64, 32, 0]);
  const x = aside();
  expect(x).toBeGreaterThan(0);
  unit.x = 2;
  run(0.05);
  expect(aside()).toBeCloseTo(2 * x, 6);
  const [first] = numbers;
  run(4);
  expect(container().children).toEqual([]);
  for (const text of ['-4', '-5', '-6']) rise(unit, text);
  expect(container().children).toContain(first);
  expect(first.opacity).toBe(255);
});

test('a mark tells of restraint, right of the number', () => {
  rise(point(0), 'i200', { hpChangeType: HP_CHANGE_TYPE.subBaoji, restrain: 2 });
  const [number] = container().children;
  expect(shown(number)).toEqual(['_labHPSubBaoji']);
  run(0.1);
  expect(shown(number)).toEqual(['_labHPSubBaoji', '_imgDamageSub']);
});

test('follows the new figure of a unit in the next fight, and hides with it during a skill', () => {
  const before = point(1);
  rise(before, '-1');
  run(0.05);
  const x = aside();
  before.destroy();
  rise(point(-1), '-2');
  EventManager.Event.emit(EventKeyEnum.battle_fadeOutOtherHero, [1]);
  run(0.05);
  expect([aside(), container().active]).toEqual([expect.closeTo(-x, 6), false]);
  EventManager.Event.emit(EventKeyEnum.battle_fadeInOtherHero, []);
  run(0.05);
  expect(container().active).toBe(true);
});

test('texts of one unit come one after the other, in the colour of their kind', () => {
  tell({ buffId: 1 });
  tell({ i18nName: 'no repairs' });
  const texts = () =>
    container('_nodeBuffRoot').children.map(({ children: [label] }) => [
      label.$Label.string,
      toHex(label.$Label.color),
    ]);
  run(0.35);
  expect(texts()).toEqual([['burning', '#ff3131']]);
  run(0.1);
  expect(texts()).toEqual([
    ['burning', '#ff3131'],
    ['no repairs', '#ffa800'],
  ]);
});
