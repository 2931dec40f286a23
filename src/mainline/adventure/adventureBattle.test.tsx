/*
 * Plays the adventure's battle on a small stage with two waves, three heroes and two monsters. The
 * loader is replaced: its callbacks gather in `asked`, and a test decides when they are called,
 * while `run` lets time pass. So the tests can put the arrival of pictures before or after
 * covering the scene, or hold back the map alone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../core/mainLineData';
import '../core/principalLineManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, nodesOf, type Piece, part, Sprite } from '@/engine';
import { stageRow } from '@/testing/mainLine';
import { place, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import adventureMapSpine from '../../../assets/battleAuto/prefabs/adventureMapSpine';
import agent from '../../../assets/battleAuto/prefabs/adventureSpine';
import { adventureBattle } from './adventureBattle';

const HEROES = ['asta', 'vega', 'orin'];
const MONSTERS = ['crawler', 'crawler'];
const rewards = vi.fn();
/** The pictures that were asked for come when a test says so. */
let asked: (() => void)[] = [];
const load = (_path: string, _on: unknown, loaded?: () => void) => void (loaded && asked.push(loaded));
/**
 * The list is emptied before the callbacks run, so whatever they ask for in turn waits for the
 * next call.
 */
const arrive = () => asked.splice(0).forEach((loaded) => void loaded());

const Scene = (): Piece => (
  <node is={part(adventureBattle, { pfbAgent: nodesOf(agent)[0], pfbMapSpine: nodesOf(adventureMapSpine)[0] })}>
    <node name="_root">
      <node name="_imgMap" width={4000} height={3000}>
        <Sprite />
      </node>
      <node name="_content" />
    </node>
  </node>
);

let scene: Node;
const battle = (): adventureBattle => scene.getComponent(adventureBattle)!;
const figures = (): readonly Node[] => battle().$ui._content.children;
const isFighting = (): boolean => battle().isFighting;

beforeEach(async () => {
  // The first wave sends the heroes on to x 300, the second to x 0.
  const waves = [
    [0, 0, 300, 0, 200, 0],
    [400, 0, 0, 0, -100, 0],
  ].map(([x, y, nextX, nextY, monsterX, monsterY]) => ({
    idle_map: 'plain',
    refresh_hero: [x, y, nextX, nextY],
    refresh_monster: [monsterX, monsterY],
  }));
  useTables({
    principal_chapter: [stageRow(1, 1)],
    principal_renown_chapter: [
      { chapter: 1, idle_map: 'plain', idle_hero: HEROES, idle_monster: MONSTERS, map_spine: [] },
    ],
    principal_renown_idle: waves,
  });
  await stage();
  asked = [];
  vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockImplementation(load);
  vi.spyOn(Invoke.Loader, 'loadSpriteFrame').mockImplementation(load);
  rewards.mockReset();
  Invoke.Event.on(EventKeyEnum.adventureFly, rewards, rewards);
  // Comes last, because the battle reads the tables and asks for its pictures as soon as it
  // starts.
  scene = place(<Scene />);
});

test('one group of monsters is beaten after the other', () => {
  for (let second = 0; second < 60; second++) {
    arrive();
    run(1);
  }
  // Each fallen monster is announced once, so more than 6 calls mean that a fourth group has been
  // reached.
  expect(rewards.mock.calls.length).toBeGreaterThan(3 * MONSTERS.length);
});

test('nothing is left of it while it is covered, and who was still on the way does not join the next ones', () => {
  const late = asked.splice(0);
  scene.active = false;
  expect(figures()).toEqual([]);
  scene.active = true;
  // These belong to the earlier entry, whose `visit` has passed, so they neither add figures nor
  // count towards the three things the new battle waits for.
  for (const loaded of late) loaded();
  run(1);
  expect(isFighting()).toBe(false);
  arrive();
  expect([isFighting(), figures().length]).toEqual([true, HEROES.length + MONSTERS.length]);
});

test('the view is with the units from the start', () => {
  // The map is the first thing asked for on entry, which is why it heads the list.
  run(2);
  // The units are there before the map.
  const [map, ...others] = asked.splice(0);
  // The monsters and heroes are now complete, but the fight still waits for the map.
  for (const loaded of others) loaded();
  run(1.5);
  map();
  run(0.1);
  const { _root, _content } = battle().$ui;
  const hero = _content.children.find(({ $adventureSpine }) => $adventureSpine?.getData()?.spineName === HEROES[0])!;
  // The root lies opposite the first hero, so the sums are near 0; at a speed of 100 he walks
  // about 10 in 0.1 seconds.
  expect(Math.hypot(_root.x + hero.x, _root.y + hero.y)).toBeLessThan(20);
});
