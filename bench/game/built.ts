import type { Browser, Page } from 'playwright-core';
import type { Preview } from '../../tools/preview/preview';
import { watchGraphics } from './graphics';

declare global {
  var preview: Preview;
}

/** The built client, as tools/built.mjs serves it. */
export interface Built {
  readonly browser: Browser;
  address(page: string): string;
}

/** Software draws, on a machine that may be busy. */
export const PATIENCE = 180_000;

/** In the city, with every screen at hand. */
export async function openPreview({ browser, address }: Built, width = 1280, height = 720): Promise<Page> {
  const page = await browser.newPage({ viewport: { width, height } });
  page.setDefaultTimeout(PATIENCE);
  await page.addInitScript(watchGraphics);
  await page.goto(address('preview.html'), { timeout: PATIENCE });
  await page.waitForSelector('body[data-ready]');
  await page.evaluate(() => {
    game.engine.scene.getChildByName('Canvas/_baseRoot')!.active = true;
  });
  await page.waitForTimeout(3000);
  return page;
}
