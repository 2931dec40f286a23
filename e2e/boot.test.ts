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
    readonly share: string,
  ) {}

  readonly isMeant = (url: URL): boolean => url.pathname.includes(this.file);
  readonly wait = async (route: { continue(): Promise<void> }): Promise<void> => {
    await this.released;
    await route.continue();
  };
}

it('shows how loading gets on, until the login appears', async () => {
  const stages = [
    new Held('clientCfg.bin', 'LOAD_CFG', '0%'),
    new Held('loginPrefab', 'LOAD_LOGIN', '60%'),
    new Held('createRolePrefab', 'LOAD_CREATE_ROLE', '80%'),
  ];
  const game = await openGame({
    prepare: (tab) => Promise.all(stages.map(({ isMeant, wait }) => tab.route(isMeant, wait))),
  });
  for (const { tip, share, release } of stages) {
    await game.sees(tip);
    expect(await game.texts()).toContain(share);
    release();
  }
  await game.find('_nodeLoginLoad/loginPrefab');

  // On a phone's line each file costs a round trip.
  const files = await game.page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  expect(files.filter((name) => name.endsWith('.js')).length).toBeLessThan(40);
  await game.close();
});
