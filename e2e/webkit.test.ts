/*
 * Drives the game in WebKit through `WebkitPage`, from the notice to the city, and tests two
 * things on the way: text is measured again once its letters arrive, and half transparent pictures
 * blend properly. The functions below run inside the page and are sent there as text, so they use
 * nothing from this module but what is passed in.
 */
import { expect, it, onTestFinished } from 'vitest';
import type { Label, Node, Sprite } from '@/engine';
import { addressOf, hasText, isAway, press, serve, spotOf, toolsText } from './game';
import { WebkitPage } from './webkit';

const { WEBKIT } = process.env;

// Runs where WEBKIT holds the path of the driver, and is skipped elsewhere.
it.skipIf(!WEBKIT)(
  'plays in WebKit up to the city; letters that come late and soft pictures are as elsewhere',
  async () => {
    const demo = await serve();
    // Registered right after the start, so the server stops even if a later step fails. Such hooks
    // run in reverse order, the page's before this one.
    onTestFinished(() => demo.stop());
    const page = await WebkitPage.open(WEBKIT!);
    onTestFinished(() => page.close());
    await page.goto(addressOf(demo));
    await page.evaluate(new Function(toolsText(true)) as () => void);
    const tap = (name: string) => page.until(press, { name, covered: false });

    await tap('noticePrefab/_btnClose');
    await page.until(isAway, 'noticePrefab');
    const width = await page.evaluate(writeRare);
    await page.until(isMeasuredAnew, width);
    await tap('_toggleAgree');
    await page.until(hasText, '服 ');
    await tap('_btnLogin');
    await page.until(spotOf, '_btnReversi');
    expect(await page.evaluate(drawSoft)).toBe('128,0,0');
  },
);

/** Letters whose part of the font comes when the first text needs it. From now on they measure as none before. */
function writeRare(): number {
  const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
  const text = new (canvas.constructor as new () => Node)();
  Object.assign(text, { name: 'rare' }).addComponent<Label>('Label').string = 'Журнал';
  canvas.addChild(text);
  globalThis.game.engine.step(0);
  const context = CanvasRenderingContext2D.prototype;
  const { measureText } = context;
  // Stands for the arrival of the font: Cyrillic letters now give 999, all others their true
  // width. The label was laid out before, so its width changes only if the game measures again.
  context.measureText = function (letters) {
    return /[а-я]/i.test(letters) ? ({ width: 999 } as TextMetrics) : measureText.call(this, letters);
  };
  return text.width;
}

const isMeasuredAnew = (width: number): boolean =>
  globalThis.game.engine.scene.getChildByName('Canvas/rare')!.width !== width;

/** The colour of a half transparent red picture on a black one. */
async function drawSoft(): Promise<string> {
  const { engine, Invoke } = globalThis.game;
  const fetchAll = globalThis.fetch;
  globalThis.fetch = (address, ...more) => {
    // `kit/testSoft.png` gives `Soft`. Other addresses have no match and go to the real fetch.
    const [, look] = /kit\/test(.*)\./.exec(String(address)) ?? [];
    if (!look) return fetchAll(address, ...more);
    const fill = look === 'Soft' ? 'fill="#f00" opacity=".5"' : '';
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="99" height="99"><rect width="99" height="99" ${fill}/></svg>`;
    return Promise.resolve(new Response(svg, { headers: { 'Content-Type': 'image/svg+xml' } }));
  };
  const canvas = engine.scene.getChildByName('Canvas')!;
  for (const look of ['Black', 'Soft']) {
    const node = new (canvas.constructor as new () => Node)();
    const sprite = node.addComponent<Sprite>('Sprite');
    canvas.addChild(node);
    // One after the other, so black is in place before the red that lies over it.
    await new Promise<void>((shown) => Invoke.Loader.loadSpriteFrame(`kit/test${look}`, sprite, shown));
  }
  engine.step(0);
  // The picture can be read until the browser shows it.
  const copy = new OffscreenCanvas(1, 1).getContext('2d')!;
  const seen = document.querySelector('canvas')!;
  // Shifts the canvas so that its middle falls on the single pixel of the copy. Half of 255 over
  // black gives the expected 128.
  copy.drawImage(seen, -Math.floor(seen.width / 2), -Math.floor(seen.height / 2));
  return [...copy.getImageData(0, 0, 1, 1).data.slice(0, 3)].join();
}
