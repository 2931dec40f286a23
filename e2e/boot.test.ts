import { expect, it } from 'vitest';
import { openGame } from './game';

/** A file whose download the test holds back, with the stage that then shows. */
class Held {
  release!: () => void;
  private readonly released = new Promise<void>((done) => {
    this.release = done;
  });

  constructor(
    readonly file: string,
    readonly tip: string,
    /** Where the bar stands at least, in per cent; within a stage it moves on by a fifth at most. */
    readonly share: number,
  ) {}

  readonly isMeant = (url: URL): boolean => url.pathname.includes(this.file);
  readonly wait = async (route: { continue(): Promise<void> }): Promise<void> => {
    await this.released;
    await route.continue();
  };
}

it('shows how loading gets on, until the login appears', async () => {
  const stages = [
    new Held('clientCfg.bin', 'LOAD_CFG', 0),
    new Held('starport', 'LOAD_MAINDLG', 40),
    new Held('hangar', 'LOAD_CREATE_ROLE', 80),
  ];
  const game = await openGame({
    prepare: (tab) => Promise.all(stages.map(({ isMeant, wait }) => tab.route(isMeant, wait))),
  });
  for (const { tip, share, release } of stages) {
    await game.sees(tip);
    const shown = Number.parseInt((await game.texts()).find((text) => text.endsWith('%')) ?? '', 10);
    expect([shown >= share, shown < share + 20]).toEqual([true, true]);
    release();
  }
  await game.find('_nodeLoginLoad/loginPrefab');

  // On a phone's line each file costs a round trip.
  const files = await game.page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  expect(files.filter((name) => name.endsWith('.js')).length).toBeLessThan(12);
  await game.close();
});

it('comes back by itself when a script of the page got lost', async () => {
  const game = await openGame({
    prepare: (tab) => tab.route(/assets\/start-/, (route) => route.abort(), { times: 1 }),
  });
  await game.find('_nodeLoginLoad/loginPrefab');
  expect(game.errors).toHaveLength(1);
  game.errors.length = 0;
  await game.close();
});

it('asks players to update a browser that is too old', async () => {
  const game = await openGame({
    prepare: (tab) => tab.addInitScript(() => Reflect.deleteProperty(Array.prototype, 'toSorted')),
  });
  const words = game.page.getByText('Please update your browser');
  await words.waitFor();
  // Neither does the game start behind them, nor the page load again.
  await game.page.waitForTimeout(1000);
  expect(await words.isVisible()).toBe(true);
  await game.close();
});
