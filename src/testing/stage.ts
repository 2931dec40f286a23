import { vi } from 'vitest';
import '@/core/ownAssets';
import { LoaderManager, type PrefabParent } from '@/core/loader/LoaderManager';
import { getWaitParent } from '@/core/waits';
import {
  assets,
  engine,
  instantiate,
  loadScene,
  type Node,
  type NodeData,
  type Piece,
  Prefab,
  touchInput,
} from '@/engine';

/** The main scene without a window, for tests of screens; those of the given prefabs then open without delay. */
export async function stage(...prefabs: string[]): Promise<Node> {
  LoaderManager.getInstance().reset();
  await Promise.all(prefabs.map((path) => assets.load(Prefab, path)));
  await loadScene('mainScene');
  // Music needs tables that most tests don't have.
  engine.scene.getChildByName('GameRoot')?.destroy();
  const canvas = engine.scene.getChildByName('Canvas')!;
  // Nor do they need the city behind their screens; activating the node brings it.
  canvas.getChildByName('_baseRoot')!.active = false;
  return canvas;
}

/** Opens a screen as the game does and lets it start. */
export async function open(path: string, mode: PrefabParent = 'Canvas', given?: (node: Node) => void): Promise<Node> {
  const node = await new Promise<Node>((resolve, reject) => {
    LoaderManager.getInstance().loadPrefab(
      path,
      mode,
      (opened) => {
        given?.(opened);
        resolve(opened);
      },
      () => reject(new Error(`"${path}" did not open.`)),
    );
  });
  await ready();
  return node;
}

/** The next time that the game asks for the prefab, the line is away. */
export function loseOnce(path: string): void {
  const { load } = assets;
  assets.load = (kind, wanted, options) => {
    if (wanted !== path) return load.call(assets, kind, wanted, options) as never;
    assets.load = load;
    return Promise.reject(new TypeError(`"${path}" is out of reach.`));
  };
}

/** Lets a new screen start. For some time the waiting layer still swallows touches, longer if the screen asks the server. */
async function ready(): Promise<void> {
  engine.step(0);
  engine.step(0.2);
  if (vi.isFakeTimers()) return;
  const isFree = () => {
    engine.step(0.05);
    return !getWaitParent()?.active;
  };
  if (getWaitParent()?.active) await vi.waitUntil(isFree);
}

/** The screen of that path on the top layer, once the game has opened it and it is ready for touches. */
export async function opened(path: string): Promise<Node> {
  const node = await vi.waitUntil(() => LoaderManager.getInstance().findPrefabNode(path));
  await ready();
  return node;
}

/** Puts a widget into the scene as a screen would: its data come before it starts. */
export function place(piece: Piece, give?: (node: Node) => void): Node {
  const node = instantiate(piece as NodeData);
  engine.scene.addChild(node);
  give?.(node);
  engine.step(0);
  return node;
}

/** Lets the game run, together with the clock if the test holds it with `vi.useFakeTimers`. */
export function run(seconds: number): void {
  const frames = Math.ceil(seconds * 20);
  for (let frame = 0; frame < frames; frame++) {
    if (vi.isFakeTimers()) vi.advanceTimersByTime((seconds / frames) * 1000);
    engine.step(seconds / frames);
  }
}

/**
 * Taps where a button lies beneath what it has brought: that away, quickly on, and once more after a look. Tells how often
 * the button has done something by each: `expect(tapOn(button, sent)).toEqual([0, 0, 1])`.
 */
export function tapOn({ worldPosition }: Node, done: { mock: { calls: unknown[] } }): number[] {
  return [0.6, 0.3, 1.5].map((pause) => {
    run(pause);
    touchInput.press(0, worldPosition);
    touchInput.release(0, worldPosition);
    return done.mock.calls.length;
  });
}
