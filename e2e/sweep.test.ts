/*
 * Runs the preview's sweep over all its screens in a single page, with ten minutes to do so, and
 * expects an empty record of faults.
 */
import { expect, it } from 'vitest';
import type { Preview } from '../tools/preview/preview';
import { openGame } from './game';

declare const preview: Preview;

it('opens and closes every screen without an error', async () => {
  const game = await openGame({ page: '/preview.html' });
  await game.page.waitForSelector('body[data-ready]');
  const faults = await game.page.evaluate(() => preview.sweep());
  game.errors.length = 0;
  await game.close();
  expect(faults).toEqual({});
}, 600_000);
