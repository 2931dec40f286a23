import { difference, intersection, sortBy, uniqBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { AMOUNTS, acts, CLOCK, fillUp, WAY_OUT } from './lostAnswers';
import {
  close,
  comeIn,
  enterCity,
  find,
  goDeaf,
  hearAgain,
  open,
  opened,
  run,
  type Spot,
  spotsOf,
  textsOn,
  touch,
} from './play';

/** Where each screen behind a page has the server do something, once that is known. */
const deeds = new Map<string, Spot>();

/** Rows of a list lead to the same. */
const kindOf = ({ name }: Spot): string => name.replace(/\d+/g, '');

/**
 * Opens what a page leads to, and has something done there while the line breaks before the answer. Who then comes back to
 * the page has to find it as if it were opened anew: else he takes it for not done. Gives the texts that he misses.
 */
export async function showsOld(path: string): Promise<Record<string, string[]>> {
  const faults: Record<string, string[]> = {};
  fillUp();
  let page = await open(path);
  for (const spot of uniqBy(spotsOf(page), kindOf).filter(({ name }) => !WAY_OUT.test(name))) {
    if (!page?.isValid || !find(page, spot)) page = await openAnew(path);
    if (await actBehind(page, spot)) {
      let missing = await missingOn(page, path);
      // Earlier touches may have chosen something on the page, which stays as it is.
      if (missing.length > 0) {
        page = await openAnew(path);
        missing = (await actBehind(page, spot)) ? await missingOn(page, path) : [];
      }
      if (missing.length > 0) faults[spot.name] = missing;
    }
    await enterCity();
    await close(page);
  }
  await close();
  return faults;
}

async function openAnew(path: string): Promise<Node | null> {
  await enterCity();
  await close();
  if (!Invoke.Net.isLogin()) await comeIn();
  return open(path);
}

/** What the page lacks that it shows whenever it is opened now. */
async function missingOn(page: Node | null, path: string): Promise<string[]> {
  if (!page?.isValid) return [];
  await close(page);
  await run(1, 4);
  const left = textsOn(page);
  const missing = difference(await textsAnew(path), left).filter((text) => !CLOCK.test(text));
  return missing.length > 0 ? intersection(missing, await textsAnew(path)) : [];
}

async function textsAnew(path: string): Promise<string[]> {
  const page = await openAnew(path);
  // Some figures run up to their values.
  await run(2, 4);
  return page ? textsOn(page) : [];
}

/** Whether the place leads to a screen on which the server did something. */
async function actBehind(page: Node | null, spot: Spot): Promise<boolean> {
  await touch(page, spot);
  const screen = opened().findLast((node) => node !== page && node.__prefabPath);
  const path = screen?.__prefabPath;
  if (!path) return false;
  const known = deeds.get(path);
  // Who buys all that there is can't do it a second time.
  const spots = sortBy(
    spotsOf(screen).filter(({ name }) => !WAY_OUT.test(name)),
    [({ name }) => AMOUNTS.test(name)],
  );
  for (const deed of known ? [known, ...spots] : spots) {
    goDeaf();
    const isDone = Boolean(await acts(screen, deed));
    await hearAgain(isDone);
    await enterCity();
    if (isDone) deeds.set(path, deed);
    if (isDone || !screen.isValid || !page?.isValid) return isDone;
    for (const node of opened()) if (node !== page && node !== screen) node.destroy();
  }
  return false;
}
