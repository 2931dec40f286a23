import { expect, it } from 'vitest';
import type { Node } from '@/engine';
import { openGame } from './game';

it('shows a page in the place of its node, and hides it behind what comes in front', async () => {
  const game = await openGame({ query: '&scene=sampleScene' });
  await game.sees('Fleet overview');
  const { page, demo } = game;
  await page.evaluate(setUp, `${demo.address}/cfg_version.json`);
  const frame = page.locator('iframe');
  await frame.waitFor({ state: 'visible' });
  expect(await frame.boundingBox()).toEqual({ x: 440, y: 210, width: 400, height: 300 });

  await page.evaluate(() => webTest.cover(true));
  await frame.waitFor({ state: 'hidden' });
  await page.evaluate(() => webTest.cover(false));
  await frame.waitFor({ state: 'visible' });
  await page.evaluate(() => webTest.screen.destroy());
  await frame.waitFor({ state: 'detached' });
  await game.close();
});

it('keeps the text field in sight when the keyboard hides its box, and the game in its size', async () => {
  const game = await openGame({ query: '&scene=sampleScene' });
  await game.sees('Fleet overview');
  const { page } = game;
  await page.evaluate(() => {
    const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
    const box = new (canvas.constructor as new () => Node)();
    box.name = '_editBox';
    for (const part of ['UITransform', 'EditBox']) box.addComponent(part);
    canvas.addChild(box);
  });
  await game.tap('_editBox');
  const input = page.locator('input');
  expect(await input.boundingBox()).toEqual({ x: 590, y: 310, width: 100, height: 100 });
  await page.setViewportSize({ width: 1280, height: 360 });
  await expect.poll(() => input.boundingBox()).toEqual({ x: 0, y: 320, width: 1280, height: 40 });
  const height = () => page.locator('canvas').evaluate((canvas) => canvas.getBoundingClientRect().height);
  expect(await height()).toBe(720);
  await page.keyboard.press('Enter');
  await expect.poll(height).toBe(360);
  await game.close();
});

it('ends the typing once something covers the box, and at a tap beside a dialog, which stays', async () => {
  const game = await openGame({ query: '&scene=sampleScene' });
  await game.sees('Fleet overview');
  const { page } = game;
  await page.evaluate(() => {
    const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
    const add = (name: string, ...parts: string[]): Node => {
      const node = new (canvas.constructor as new () => Node)();
      node.name = name;
      for (const part of ['UITransform', ...parts]) node.addComponent(part);
      canvas.addChild(node);
      return node;
    };
    const mask = add('_mask', 'BlockInput', 'Sprite');
    mask.transform!.setSize(600, 600);
    mask.on('touch-end', () => mask.destroy());
    add('_editBox', 'EditBox');
  });
  const input = page.locator('input');
  await game.tap('_editBox');
  await page.mouse.click(400, 600);
  await input.waitFor({ state: 'detached' });
  await game.tap('_editBox');
  await input.waitFor();
  await page.evaluate(() => {
    const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
    canvas.getChildByName('_mask')!.siblingIndex = canvas.children.length - 1;
  });
  await input.waitFor({ state: 'detached' });
  await game.close();
});

it('opens a text field for a finger that hits its box beside the text, and keeps the word that is being composed', async () => {
  const game = await openGame({ phone: true, query: '&scene=sampleScene' });
  await game.sees('Fleet overview');
  const { page } = game;
  await page.evaluate(() => {
    const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
    const [box, text] = ['_editBox', 'text'].map((name) => {
      const node = new (canvas.constructor as new () => Node)();
      node.name = name;
      return node;
    });
    for (const part of ['UITransform', 'EditBox']) box.addComponent(part);
    for (const part of ['UITransform', 'Label']) text.addComponent(part);
    box.addChild(text);
    text.x = 200;
    box.$EditBox.textLabel = text.$Label;
    canvas.addChild(box);
  });
  await game.touch('_editBox');
  await page.waitForTimeout(500);
  const hand = await page.context().newCDPSession(page);
  await hand.send('Input.imeSetComposition', { text: 'Veg', selectionStart: 3, selectionEnd: 3 });
  const left = await page.evaluate(() => {
    const box = globalThis.game.engine.scene.getChildByName('Canvas')!.getChildByName('_editBox')!;
    box.active = false;
    return box.$EditBox.string;
  });
  expect(left).toBe('Veg');
  await game.close();
});

declare const webTest: { screen: Node; cover(on: boolean): void };

/** A screen with a page in the middle, and a dialog that can come in front of it. */
function setUp(url: string): void {
  const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
  const add = (parent: Node, ...parts: string[]): Node => {
    const node = new (parent.constructor as new () => Node)();
    for (const part of ['UITransform', ...parts]) node.addComponent(part);
    parent.addChild(node);
    return node;
  };
  const screen = add(canvas, 'BlockInput');
  const view = add(screen, 'WebView');
  view.transform!.setSize(400, 300);
  view.$WebView.url = url;
  const dialog = add(canvas, 'BlockInput', 'Sprite');
  const cover = (on: boolean): void => {
    dialog.active = on;
  };
  cover(false);
  Object.assign(globalThis, { webTest: { screen, cover } });
}
