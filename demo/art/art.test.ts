/*
 * Checks the drawn art against what the game needs from it: pictures must be valid and repeatable,
 * skeletons and models must have the animations, events and parts that are looked up by name.
 * Skeletons and models are read through the engine's own classes, so a file the engine can't parse
 * fails here too. Most checks filter for offenders and expect an empty list, so that a failure
 * names them.
 */
import { expect, it } from 'vitest';
import type { SkeletonFile } from '@/engine/skeleton/data';
import { SkeletonData } from '@/engine/skeleton/skeleton-data';
import type { GltfFile } from '@/engine/space/gltf';
import { ModelData } from '@/engine/space/ModelData';
import { drawAsset } from '.';

const text = (path: string) => String(drawAsset(path)!.body);
/**
 * Takes the path without its extension and reads the JSON beside the picture.
 */
const skeleton = (path: string) => new SkeletonData(JSON.parse(text(`${path}.json`)) as SkeletonFile, path);
const eventsOf = (data: SkeletonData, animation: string) =>
  data.findAnimation(animation)!.events.map(({ name }) => name);

it('draws each path, without broken numbers and the same whenever it is asked', () => {
  const paths = [
    ...['itemIcon/gold', 'itemIcon/item_31041', 'itemIconMin/7', 'heroHead/23401', 'heroBust/2404', 'heroPicture/5'],
    ...['skillico/1203', 'preload/race/3', 'preload/job/2', 'preload/common_frame/item_5', 'preload/card/img_grade_6'],
    ...['bg/space', 'bg/hangar', 'bg/city', 'bg/deck', 'bg/land', 'pilotBust/3', 'peopleHead/1', 'rank/rank12', 'logo'],
    ...[
      'img/jumpIcon/4',
      'mapTile/9',
      'img/tab_sel',
      'img/title',
      'img/giftPushBg/bg2',
      'img/mothershipMin/6',
      'img/any',
    ],
  ].map((path) => `bundleRes/public/${path}.png`);
  // Forty neighbouring unit numbers, 20400 to 20439, to reach variants that a few chosen ones
  // might miss.
  for (let unit = 0; unit < 40; unit++) paths.push(`bundleBattle/spine/heroSpine/${20400 + unit}.png`);
  const first = paths.map(text);
  expect(paths.filter((_, i) => !first[i].startsWith('<svg') || /NaN|undefined/.test(first[i]))).toEqual([]);
  // The second round draws in reverse order and is turned back for the comparison, so a picture
  // that depended on those drawn before it would differ.
  expect(paths.toReversed().map(text).toReversed()).toEqual(first);
});

it('gives units the animations and events that battles wait for', () => {
  for (const id of ['23401', '21502', '25509', '25510', '23406', '10012', '2404']) {
    const unit = skeleton(`bundleBattle/spine/heroSpine/${id}`);
    const names = [
      'idle',
      'idle2',
      'run',
      'damL',
      'damS',
      'die',
      'aim',
      'show',
      'hide',
      'skill0',
      'skill1',
      'skill2',
      'skill3',
    ];
    expect(names.filter((name) => !(unit.findAnimation(name)!.duration > 0))).toEqual([]);
    // The last four names are the skills, the only animations here whose events are checked.
    for (const name of names.slice(-4)) {
      const { events, duration } = unit.findAnimation(name)!;
      const hits = events.filter((event) => event.name.startsWith('hit'));
      // Exactly one `hit_end`, and it is the last hit. A skill without hits fails as well, since
      // the expected list would then hold one undefined entry.
      expect(hits.filter((event) => event.name === 'hit_end')).toEqual([hits.at(-1)]);
      // Each hit carries its share of the whole as text; together they must make 1, give or take
      // 0.05 for rounding. Shares of 0.3, 0.3 and 0.4 would pass.
      expect(hits.reduce((sum, event) => sum + Number(event.stringValue), 0)).toBeCloseTo(1, 1);
      expect(events.filter((event) => event.name === 'sound').length).toBeGreaterThanOrEqual(hits.length);
      // Events must be in order of time, starting no earlier than 0 and ending within the
      // animation. Equal times are allowed.
      expect(events.every((event, i) => event.time <= duration && event.time >= (events[i - 1]?.time ?? 0))).toBe(true);
    }
  }
});

it('gives effects every animation that a screen holds its next step for', () => {
  const names =
    'idle stand start end wait run run1 run2 run6 run10 run11 skill0 Skill0 skill1 hit start1 start2 stand1 stand2 end1 wait4';
  for (const path of [
    'spine/uiSpine/0055_sxsx',
    'spine/shipSpine/3',
    'spine/pilotSpine/12',
    'spine/effectSpine/missile004',
  ]) {
    const effect = skeleton(`main/${path}`);
    // Written as "not greater than 0" so that a duration of NaN is caught too.
    expect(names.split(' ').filter((name) => !(effect.findAnimation(name)!.duration > 0))).toEqual([]);
  }
  const opening = skeleton('main/spine/uiSpine/UI_0121_dc');
  expect(eventsOf(opening, 'run1')).toEqual(expect.arrayContaining(['show', 'attack', 'hide']));
});

it('gives models their named parts and clips', () => {
  const file = JSON.parse(text('bundleHero3d/prefabsHero3d/23401.gltf')) as GltfFile;
  // The buffer is embedded as a data URI, so its bytes are the base64 text after the comma.
  const model = new ModelData(file, [Buffer.from(file.buffers![0].uri!.split(',')[1], 'base64')]);
  expect(model.parts.map(({ name }) => name)).toEqual(expect.arrayContaining(['body', 'head', 'weapon']));
  const clips = ['idle', 'run', 'attack', 'skill', 'hit', 'die'];
  expect(clips.filter((name) => !(model.findClip(name)!.duration > 0))).toEqual([]);
});
