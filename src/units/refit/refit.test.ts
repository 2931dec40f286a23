/*
 * Plays through the refit of a unit against the demo server, from the hint on the unit's screen to
 * the reset that returns the cost. Both tests share one player and one login, so each first sets
 * the stars it needs and pushes before it opens a screen. They tap real nodes and then wait for
 * the unit's `repackMap` to change.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import type { heroInfoPrefab } from '../info/heroInfoPrefab';
import { refitReturns } from './refitRules';
import type { varkonRefitPrefab } from './varkonRefitPrefab';

const SCREENS = 'mainScene/prefabs/heroPrefab/';
const FOLDER = `${SCREENS}varkonRefit`;
const QUESTION = 'mainScene/prefabs/commonPrefab/tipsPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const unit = () => Invoke.heroData.getDataByIdAlias('h_1')!;
/**
 * The map holds lines as well as cells, hence the optional access: children without the cell
 * component are passed over. A missing cell comes out as undefined despite the type.
 */
const cell = (screen: Node, id: number): Node =>
  nodeOf(screen, '_map').children.find(({ $varkonRefitItemPrefab }) => $varkonRefitItemPrefab?.getData().id === id)!;

beforeAll(() => login());

test('the screen of a strong unit leads to its refit, and only such units hint at it', async () => {
  // Both units get the same stars, so the different hints must come from the units themselves.
  player.changeBag({ heroMap: { h_1: { star: 11 }, h_6: { star: 11 } } });
  await push(player, 'test', {});
  const hints = ['h_1', 'h_6'].map((idAlias) =>
    ReminderProxy.getReminderCount(Red.VARKONHEROREFITCANUPGRADEITEM, { idAlias, isAllHero: true }),
  );
  expect(hints).toEqual([1, 0]);
  const info = `${SCREENS}heroInfoPrefab`;
  await stage(info, `${FOLDER}Prefab`);
  const screen = await open(info, 'TopFullScreen', (node) =>
    node.getComponent<heroInfoPrefab>('heroInfoPrefab')!.setData({ id: unit().id, data: unit(), type: 0 }),
  );
  tap(nodeOf(screen, '_btn_awaken'));
  expect(cell(await opened(`${FOLDER}Prefab`), 1)).toBeTruthy();
});

test('the first skill decides the direction, opens others, and a reset gives back what they have cost', async () => {
  player.changeBag({ heroMap: { h_1: { star: 12 } } });
  await push(player, 'test', {});
  const canvas = await stage(`${FOLDER}Prefab`, `${FOLDER}SkillUpPrefab`, `${FOLDER}ResetPrefab`, QUESTION);
  const screen = await open(`${FOLDER}Prefab`, 'TopFullScreen', (node) =>
    node.getComponent<varkonRefitPrefab>('varkonRefitPrefab')!.setData(unit()),
  );
  tap(cell(screen, 1));
  const skill = await opened(`${FOLDER}SkillUpPrefab`);
  tap(nodeOf(skill, '_btnUpLv'));
  // The question opens some time after the tap, so it is polled for in the modal layer.
  const question = await vi.waitUntil(() => canvas.getChildByName('_nodeModal/tipsPrefab'));
  run(0.5);
  tap(nodeOf(question, '_btnR'));
  // Read as direction 1, skill 1, level 1.
  await vi.waitFor(() => expect(unit().repackMap).toEqual({ 1: { 1: 1 } }));
  // Only the first level, which fixes the direction, is confirmed by a question; these two taps
  // raise the skill at once.
  for (const level of [2, 3]) {
    run(0.5);
    tap(nodeOf(skill, '_btnUpLv'));
    await vi.waitFor(() => expect(unit().repackMap).toEqual({ 1: { 1: level } }));
  }
  skill.destroy();
  // An active mask means closed: skill 1 at level 3 has opened skill 2, but not yet skill 4.
  expect([2, 4].map((id) => nodeOf(cell(screen, id), '_img_mask').active)).toEqual([false, true]);

  // The other direction is closed now.
  tap(nodeOf(screen, '_toggle2'));
  run(0.5);
  // The toggle has rebuilt the map, so the cell is looked up anew. Skill ids repeat in both
  // directions, and this is skill 1 of the second.
  tap(cell(screen, 1));
  const other = await opened(`${FOLDER}SkillUpPrefab`);
  expect([nodeOf(other, '_txt_noEnough').active, nodeOf(other, '_btnUpLv').active]).toEqual([true, false]);
  other.destroy();

  const [part] = refitReturns(unit());
  // Three levels were bought and the return is price times level, so 30 stands for 10 a level.
  expect(part?.num).toBe(30);
  // Counted before the reset, as the last check compares against it.
  const owned = Invoke.Bag.getPropertyCount(part.id);
  tap(nodeOf(screen, '_btn_reset'));
  tap(nodeOf(await opened(`${FOLDER}ResetPrefab`), '_btn_reset'));
  await vi.waitFor(() => expect(unit().repackMap).toEqual({}));
  expect(Invoke.Bag.getPropertyCount(part.id)).toBe(owned + 30);
});
