/*
 * Checks the page elements that lie over the canvas, a web view's iframe and an edit box's input,
 * against what the engine draws. Each test opens a plain scene through `openScene`, builds its
 * nodes inside the page with `webTest`, and then compares position, visibility or text of the
 * element. Later calls into the page find the nodes again by name, since nodes can't be handed out
 * to the test.
 */
import { expect, it } from 'vitest';
import type { Node } from '@/engine';
import { type Game, openGame } from './game';

/** What `openScene` puts into the page. */
declare const webTest: {
  canvas: Node;
  /** A node with these components, in the middle of its parent and in front of what is there. */
  add(parent: Node, name: string, ...parts: string[]): Node;
};

/**
 * The text of the scene has to be there before `webTest` is made, because the helper takes the
 * scene's Canvas at once and keeps it.
 */
async function openScene(phone = false): Promise<Game> {
  const game = await openGame({ phone, query: '&scene=sampleScene' });
  await game.sees('Fleet overview');
  await game.page.evaluate(() => {
    const canvas = globalThis.game.engine.scene.getChildByName('Canvas')!;
    const add: typeof webTest.add = (parent, name, ...parts) => {
      // The engine's types don't exist at run time here, so the class comes from a live node.
      const node = new (canvas.constructor as new () => Node)();
      node.name = name;
      for (const part of ['UITransform', ...parts]) node.addComponent(part);
      parent.addChild(node);
      return node;
    };
    Object.assign(globalThis, { webTest: { canvas, add } });
  });
  return game;
}

it('shows a page in the place of its node, and hides it behind what comes in front', async () => {
  const game = await openScene();
  const { page, demo } = game;
  await page.evaluate((url) => {
    const { canvas, add } = webTest;
    const view = add(add(canvas, '_screen', 'BlockInput'), '_view', 'WebView');
    view.transform!.setSize(400, 300);
    view.$WebView.url = url;
    add(canvas, '_dialog', 'BlockInput', 'Sprite').active = false;
  }, `${demo.address}/cfg_version.json`);
  const frame = page.locator('iframe');
  await frame.waitFor({ state: 'visible' });
  // Centred in a page of 1280 by 720: 640 - 200 = 440 and 360 - 150 = 210.
  expect(await frame.boundingBox()).toEqual({ x: 440, y: 210, width: 400, height: 300 });

  const cover = (on: boolean) =>
    page.evaluate((active) => {
      webTest.canvas.getChildByName('_dialog')!.active = active;
    }, on);
  await cover(true);
  await frame.waitFor({ state: 'hidden' });
  await cover(false);
  await frame.waitFor({ state: 'visible' });
  // The view goes with its parent, and the iframe must leave the document, not just hide.
  await page.evaluate(() => webTest.canvas.getChildByName('_screen')!.destroy());
  await frame.waitFor({ state: 'detached' });
  await game.close();
});

it('keeps the text field in sight when the keyboard hides its box, and the game in its size', async () => {
  const game = await openScene();
  const { page } = game;
  await page.evaluate(() => void webTest.add(webTest.canvas, '_editBox', 'EditBox'));
  await game.tap('_editBox');
  const input = page.locator('input');
  expect(await input.boundingBox()).toEqual({ x: 590, y: 310, width: 100, height: 100 });
  await page.setViewportSize({ width: 1280, height: 360 });
  // The keyboard leaves a height of 360. The field, 40 high, sits on its lower edge at 320 and
  // takes the full width.
  await expect.poll(() => input.boundingBox()).toEqual({ x: 0, y: 320, width: 1280, height: 40 });
  const height = () => page.locator('canvas').evaluate((canvas) => canvas.getBoundingClientRect().height);
  // The canvas keeps its 720 while typing goes on and shrinks to 360 after Enter.
  expect(await height()).toBe(720);
  await page.keyboard.press('Enter');
  await expect.poll(height).toBe(360);
  await game.close();
});

it('ends the typing once something covers the box, and at a tap beside a dialog, which stays', async () => {
  const game = await openScene();
  const { page } = game;
  await page.evaluate(() => {
    const { canvas, add } = webTest;
    const mask = add(canvas, '_mask', 'BlockInput', 'Sprite');
    mask.transform!.setSize(600, 600);
    // A tap that got through to the mask would remove it, and the search for `_mask` further down
    // would fail.
    mask.on('touch-end', () => mask.destroy());
    add(canvas, '_editBox', 'EditBox');
  });
  const input = page.locator('input');
  await game.tap('_editBox');
  // Inside the mask, which spans 340 to 940 across and 60 to 660 down, but outside the box in the
  // middle.
  await page.mouse.click(400, 600);
  await input.waitFor({ state: 'detached' });
  await game.tap('_editBox');
  await input.waitFor();
  await page.evaluate(() => {
    const { canvas } = webTest;
    // The last sibling is drawn in front, so the mask now covers the box.
    canvas.getChildByName('_mask')!.siblingIndex = canvas.children.length - 1;
  });
  await input.waitFor({ state: 'detached' });
  await game.close();
});

it('opens a text field for a finger that hits its box beside the text, and keeps the word that is being composed', async () => {
  const game = await openScene(true);
  const { page } = game;
  await page.evaluate(() => {
    const { canvas, add } = webTest;
    const box = add(canvas, '_editBox', 'EditBox');
    const text = add(box, 'text', 'Label');
    // Moves the text away from the middle of the box, where the finger comes down.
    text.x = 200;
    box.$EditBox.textLabel = text.$Label;
  });
  await game.touch('_editBox');
  await page.waitForTimeout(500);
  const hand = await page.context().newCDPSession(page);
  await hand.send('Input.imeSetComposition', { text: 'Veg', selectionStart: 3, selectionEnd: 3 });
  const left = await page.evaluate(() => {
    const box = webTest.canvas.getChildByName('_editBox')!;
    // Switched off and read in one go, so the unfinished word must be in the box at once.
    box.active = false;
    return box.$EditBox.string;
  });
  expect(left).toBe('Veg');
  await game.close();
});
