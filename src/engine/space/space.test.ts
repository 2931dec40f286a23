/*
 * Tests models, cameras, colliders and prefabs with a tiny model built in memory, simple enough
 * that the expected numbers can be worked out by hand. The helpers make nodes and hang them below
 * the shared engine.scene, which is emptied after each test. Clips go on when engine.step is given
 * seconds, so a test sets the time itself. Screen points grow to the right and upwards, with 640,
 * 360 straight ahead of a camera.
 */
import { afterEach, expect, it, vi } from 'vitest';
import {
  assets,
  Camera,
  Canvas,
  Collider,
  cloneNode,
  engine,
  Model,
  ModelData,
  ModelPart,
  Node,
  onFault,
  Prefab,
  provideFiles,
  type Vec3,
  vec3,
  World,
} from '@/engine';

/** Two squares one behind the other, the front one on an arm that clips turn and lift. */
const numbers = new Float32Array([
  // 0: the corners of a square of two triangles
  ...[-1, -1, 0, 1, -1, 0, 1, 1, 0, -1, -1, 0, 1, 1, 0, -1, 1, 0],
  // 18: two times
  ...[0, 1],
  // 20: no turn, half a turn about y
  ...[0, 0, 0, 1, 0, 1, 0, 0],
  // 28: two places
  ...[0, 0, 1, 0, 4, 1],
]);
/**
 * `at` counts numbers of four bytes, like the notes in the array above: the times at 18 begin at
 * byte 72.
 */
const row = (at: number, count: number, type: string) => ({
  bufferView: 0,
  byteOffset: at * 4,
  componentType: 5126,
  count,
  type,
});
/**
 * Both clips move node 1, the arm. `input` and `output` are places in the list of accessors: 1
 * holds the times, 2 the turns, 3 the places.
 */
const clip = (name: string, path: string, output: number) => ({
  name,
  channels: [{ sampler: 0, target: { node: 1, path } }],
  samplers: [{ input: 1, output }],
});
/**
 * Body and arm draw the same square, but the arm's is half as large and one unit further along z,
 * so from the front it covers just the middle of the body.
 */
const unit = new ModelData(
  {
    nodes: [
      { name: 'body', mesh: 0, children: [1] },
      { name: 'arm', mesh: 0, translation: [0, 0, 1], scale: [0.5, 0.5, 0.5] },
    ],
    scenes: [{ nodes: [0] }],
    meshes: [{ primitives: [{ attributes: { POSITION: 0 } }] }],
    accessors: [row(0, 6, 'VEC3'), row(18, 2, 'SCALAR'), row(20, 2, 'VEC4'), row(28, 2, 'VEC3')],
    bufferViews: [{ buffer: 0 }],
    buffers: [{ uri: 'unit.bin' }],
    animations: [clip('turn', 'rotation', 2), clip('lift', 'translation', 3)],
  },
  [new Uint8Array(numbers.buffer)],
);

function add<T extends Node>(node: T, parent = engine.scene): T {
  parent.addChild(node);
  return node;
}

/**
 * Assigning the data makes the part nodes at once: the tests look for the arm without a step in
 * between.
 */
function modelNode(name = 'unit'): Node {
  const node = new Node(name);
  node.addComponent(Model).modelData = unit;
  return node;
}

/**
 * With 90 degrees, half the height of the picture shows as many units as the depth: at depth 4,
 * 360 pixels show 4 units, 90 pixels each.
 */
function cameraNode(position: Vec3): Node {
  const node = new Node('camera');
  node.position = position;
  node.addComponent(Camera).fov = 90;
  return node;
}

/**
 * Adding 0 turns -0 into 0, as toEqual tells the two apart.
 */
const rounded = ({ x, y, z }: Vec3) => [x, y, z].map((value) => Math.round(value * 1000) / 1000 + 0);

afterEach(() => engine.scene.destroyAllChildren());

it('plays clips on the named parts, at a speed that may change, and puts back what the last one moved', () => {
  const model = add(modelNode()).$Model;
  const arm = model.node.findDescendant('arm')!;
  const ends: string[] = [];
  expect([model.durationOf('lift'), model.durationOf('none')]).toEqual([1, 0]);
  // At speed 2, a step of 0.25 s brings the clip to 0.5 s, halfway from 0 to 4.
  model.play('lift', { speed: 2, onEnd: () => ends.push('lift') });
  engine.step(0.25);
  expect(arm.y).toBe(2);
  model.speed = 0.5;
  // Half speed adds 0.25 s to the 0.5 s already played, and at 0.75 s the arm is at 3.
  engine.step(0.5);
  expect([arm.y, ends]).toEqual([3, []]);
  // The first step reaches the end of the clip; the second shows that onEnd is not called again.
  engine.step(0.5);
  engine.step(0.5);
  expect([arm.y, ends]).toEqual([4, ['lift']]);
  model.play('turn', { loop: true, onEnd: () => ends.push('turn') });
  expect(arm.y).toBe(0);
  // After 2.5 s in rounds of 1 s the arm has made half of its turn, 90 degrees about y. A point 1
  // to its right, halved by the scale, now lies 0.5 behind the arm's place at z 1. Two rounds are
  // over, yet onEnd came once.
  engine.step(1.5);
  engine.step(1);
  expect([rounded(arm.toWorld({ x: 1, y: 0 })), ends]).toEqual([
    [0, 0, 0.5],
    ['lift', 'turn'],
  ]);
});

it('completes what cannot play, later and once, but not what was replaced', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const faults: string[] = [];
  onFault((where) => faults.push(where));
  const ends: string[] = [];
  const play = (model: Model, clip: string) => model.play(clip, { onEnd: () => ends.push(clip) });
  const model = add(modelNode()).$Model;
  // Replaced by the next line before it ends, so its onEnd must not be called.
  play(model, 'lift');
  play(model, 'no clip');
  play(add(new Node()).addComponent(Model), 'no model');
  const failing = add(new Node()).addComponent(Model);
  failing.path = '$nowhere/unit';
  play(failing, 'no file');
  expect(ends).toEqual([]);
  engine.step(0.1);
  expect(ends).toEqual(['no clip', 'no model']);
  // Gives the load time to fail; two steps follow to show that its completion comes just once.
  await new Promise((done) => setTimeout(done));
  engine.step(0.1);
  engine.step(0.1);
  expect([ends.slice(2), faults, warn.mock.calls.length]).toEqual([
    ['no file'],
    ['loading the model "$nowhere/unit"'],
    1,
  ]);
  warn.mockRestore();
});

it('copies a model with parts of its own, which keep their names and move by themselves', () => {
  const node = add(modelNode());
  node.setLayer('belowUI1');
  const copy = add(cloneNode(node));
  const parts = copy.getComponentsInChildren(ModelPart).map((part) => [part.node.name, part.node.layer]);
  expect(parts).toEqual([
    ['body', 'belowUI1'],
    ['arm', 'belowUI1'],
  ]);
  copy.$Model.play('lift');
  engine.step(1);
  expect([copy, node].map((one) => one.findDescendant('arm')!.y)).toEqual([4, 0]);
});

it('projects in both directions, also for a turned camera and one in the 2D layout', () => {
  const canvas = add(new Node('Canvas'));
  canvas.addComponent(Canvas);
  const turned = add(cameraNode(vec3(10, 0, 0)));
  turned.rotation = vec3(0, 90, 0);
  const world = add(new Node('world'), canvas);
  world.addComponent(World);
  world.setScale(2, 2, 2);
  const inner = add(cameraNode(vec3(0, 0, 5)), world);
  // The point is 1 to the right, 2 up and 4 ahead of either camera, so both must give the same
  // numbers, whatever the turn or the scale of the world.
  for (const { $Camera: camera } of [turned, inner]) {
    const ahead = camera.node.toWorld(vec3(1, 2, -4));
    expect(rounded(camera.worldToScreen(ahead))).toEqual([640 + 90, 360 + 180, 4]);
    expect(rounded(camera.screenToWorld({ x: 730, y: 540 }, 4))).toEqual(rounded(ahead));
    expect(rounded(camera.worldToNode(ahead, canvas))).toEqual([90, 180, 0]);
    expect(camera.depthOf(ahead)).toBeCloseTo(4);
  }
});

it('finds the nearest solid part under a point of the screen, in the layers and the world of the camera', () => {
  const { $Camera: camera } = add(cameraNode(vec3(0, 0, 5)));
  const node = add(modelNode());
  const canvas = add(new Node('Canvas'));
  canvas.addComponent(Canvas);
  // The second model is below the canvas, outside the camera's world, so its colliders must not be
  // hit.
  for (const one of [node, add(modelNode('other world'), canvas)]) {
    for (const part of one.getComponentsInChildren(ModelPart)) part.node.addComponent(Collider);
  }
  const middle = { x: 640, y: 360 };
  const hit = (point = middle) => camera.pick(point)?.name;
  // The arm at depth 4 reaches 45 pixels from the middle (0.5 units of 90), the body at depth 5
  // reaches 72. So 60 pixels aside passes the arm and meets the body, and 80 misses both.
  expect([hit(), hit({ x: 640 + 60, y: 360 }), hit({ x: 640 + 80, y: 360 })]).toEqual(['arm', 'body', undefined]);
  node.findDescendant('arm')!.layer = 'belowUI1';
  camera.layers = [''];
  expect(hit()).toBe('body');
  node.active = false;
  expect(hit()).toBe(undefined);
});

it('has the parts of a model as soon as its prefab is made', async () => {
  provideFiles({
    json: async (url) =>
      url.endsWith('.gltf') ? unit.file : { components: [{ type: 'Model', props: { path: 'unit' } }] },
    bytes: async () => unit.buffers[0],
  });
  // The arm is looked for with no step or wait after instantiate, so loading the prefab has to
  // include the file of its model.
  const node = (await assets.load(Prefab, 'units/5')).instantiate();
  expect(node.findDescendant('arm')?.parent?.name).toBe('body');
});
