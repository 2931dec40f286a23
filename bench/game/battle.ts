import type { Page } from 'playwright-core';
import type { Skeleton } from '@/engine';
import { type Built, openPreview } from './built';

const TURNS = 20;
const FRAMES = 50;

declare const fight: { own(): void; bare(): void; drain(): void };

/** Five against five, with all that a battle shows beside them. */
async function openBattle(built: Built, width?: number, height?: number): Promise<Page> {
  const page = await openPreview(built, width, height);
  await page.evaluate(async () => {
    await preview.show('battle3dScene/prefabs/battle3dMain');
    await preview.show('battle3dScene/prefabs/battle3dUI/battle3dUI');
  });
  await page.waitForTimeout(10_000);
  return page;
}

/** Puts `fight` on the page: a frame of ours, and one by hand. */
function setUp(): void {
  const { engine } = globalThis.game;
  const gl = document.querySelector('canvas')!.getContext('webgl2')!;
  const skeletons: Skeleton[] = [];
  engine.scene.walk(({ look, activeInHierarchy }) => {
    if (activeInHierarchy && look && 'pose' in look) skeletons.push(look as Skeleton);
  });
  const own = (): void => engine.step(1 / 60);
  const [before, calls] = [graphics.record(own), graphics.record(own)];
  const draws = graphics.needed(calls, before).map(([name, given]) => {
    const call = gl[name as 'flush'] as (...given: unknown[]) => void;
    return () => call.apply(gl, given);
  });
  const bare = (): void => {
    for (const skeleton of skeletons) {
      skeleton.advance(1 / 60);
      skeleton.pose?.refresh();
    }
    for (const draw of draws) draw();
  };
  const drain = (): void => gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  // The clock of the page would run into the measurements.
  window.requestAnimationFrame = () => 0;
  // Only test builds log what animations tell.
  for (const skeleton of skeletons) {
    const playing = skeleton.getCurrent(0);
    if (playing) playing.onEvent = null;
  }
  Object.assign(globalThis, { fight: { own, bare, drain } });
}

/** In the processor's time of the page's thread, which other programs don't disturb. */
async function frameToBare(built: Built): Promise<number> {
  const page = await openBattle(built, 160, 90);
  await page.evaluate(setUp);
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const now = async (): Promise<number> => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
  const timeOf = async (kind: 'own' | 'bare'): Promise<number> => {
    await page.evaluate(() => fight.drain());
    const start = await now();
    await page.evaluate(
      ([kind, frames]) => {
        for (let frame = 0; frame < frames; frame++) fight[kind]();
      },
      [kind, FRAMES] as const,
    );
    return (await now()) - start;
  };
  const own: number[] = [];
  const bare: number[] = [];
  for (let turn = 0; turn < TURNS; turn++) {
    own.push(await timeOf('own'));
    bare.push(await timeOf('bare'));
  }
  await page.close();
  // A busy machine only adds to a time, and so does what the browser hasn't compiled yet.
  return Math.min(...own) / Math.min(...bare);
}

async function textureMegabytes(built: Built): Promise<number> {
  const page = await openBattle(built);
  const bytes = await page.evaluate(() => [...graphics.textures.values()].reduce((sum, one) => sum + one, 0));
  await page.close();
  return bytes / 2 ** 20;
}

export default [
  // 1.5 would take less bookkeeping than the 2D library does in each frame.
  { name: 'a frame of a battle, to posing its skeletons and drawing the same by hand', goal: 2.7, run: frameToBare },
  { name: 'megabytes of textures in a battle, at one pixel a unit', goal: 40, run: textureMegabytes },
];
