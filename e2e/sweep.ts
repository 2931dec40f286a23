import { expect, it } from 'vitest';
import type { Preview } from '../tools/preview/preview';
import { openGame } from './game';

declare const preview: Preview;

/** The files that share the screens, as the test would take longer than all others side by side. */
const FILES = 3;

export function sweep(file: number): void {
  it('opens and closes every screen of its share without an error', async () => {
    const game = await openGame({ page: '/preview.html' });
    await game.page.waitForSelector('body[data-ready]');
    const faults = await game.page.evaluate(
      ([files, place]) => preview.sweep(preview.paths().filter((_, i) => i % files === place)),
      [FILES, file % FILES] as const,
    );
    game.errors.length = 0;
    await game.close();
    expect(faults).toEqual({});
  });
}
