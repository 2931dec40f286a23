import { median } from 'es-toolkit';
import type { Page } from 'playwright-core';
import type { Skeleton } from '@/engine';
import { type Built, openPreview } from './built';

/** What a battle shows changes all the time; one moment says little. */
const MOMENTS = 7;
const TURNS = 25;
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

/**
 * Puts `fight` on the page: a frame of ours, and one by hand. That poses the figures, works out their corners and has
 * the same drawn.
 */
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
  const corners = new Float32Array(12 * skeletons.reduce((sum, { pose }) => sum + (pose?.slots.length ?? 0), 0));
  const bare = (): void => {
    let at = 0;
    for (const skeleton of skeletons) {
      skeleton.advance(1 / 60);
      const { pose, node } = skeleton;
      pose?.refresh();
      const { 0: xx, 1: xy, 2: xz, 3: yx, 4: yy, 5: yz, 9: x0, 10: y0, 11: z0 } = node.worldMatrix();
      for (const { matrix } of pose?.slots ?? []) {
        const { 0: a, 1: b, 2: c, 3: d, 4: x, 5: y } = matrix;
        for (let corner = 0; corner < 4; corner++) {
          const right = corner === 1 || corner === 2 ? 1 : 0;
          const down = corner > 1 ? 1 : 0;
          const across = a * right + c * down + x;
          const up = b * right + d * down + y;
          corners[at++] = xx * across + yx * up + x0;
          corners[at++] = xy * across + yy * up + y0;
          corners[at++] = xz * across + yz * up + z0;
        }
      }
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
  const ratios: number[] = [];
  for (let moment = 0; moment < MOMENTS; moment++) {
    await page.evaluate(setUp);
    const own: number[] = [];
    const bare: number[] = [];
    for (let turn = 0; turn < TURNS; turn++) {
      own.push(await timeOf('own'));
      bare.push(await timeOf('bare'));
    }
    // A busy machine only adds to a time, and so does what the browser hasn't compiled yet.
    ratios.push(Math.min(...own) / Math.min(...bare));
  }
  await page.close();
  return median(ratios);
}

async function textureMegabytes(built: Built): Promise<number> {
  const page = await openBattle(built);
  const bytes = await page.evaluate(() => [...graphics.textures.values()].reduce((sum, one) => sum + one, 0));
  await page.close();
  return bytes / 2 ** 20;
}

export default [
  { name: 'a frame of a battle, to posing and drawing the same by hand', goal: 1.5, run: frameToBare },
  { name: 'megabytes of textures in a battle, at one pixel a unit', goal: 40, run: textureMegabytes },
];
