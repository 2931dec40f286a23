import { difference, isEqual } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { close, comeIn, enterCity, open, run } from './play';

/** What only the page that stayed open says, and what only the one that is opened anew. */
type Difference = [old: string[], missing: string[]];

/**
 * Compares pages with new ones after something has happened. `stay` opens some of them, has it happen, which takes a while,
 * and gives the texts of those that have to follow it:
 *
 *     const compare = compareStayed(paths, 6, textsOf, stay);
 *     const [old, missing] = await compare(path);
 */
export function compareStayed(
  paths: readonly string[],
  atOnce: number,
  textsOf: (page: Node | null) => readonly string[],
  stay: (paths: readonly string[]) => Promise<ReadonlyMap<string, readonly string[]>>,
): (path: string) => Promise<Difference> {
  const compared = new Map<string, Difference>();

  async function compare(group: readonly string[]): Promise<void> {
    for (const path of group) compared.set(path, [[], []]);
    const stayed = await stay(group);
    await closeAll();
    for (const [path, texts] of stayed) {
      const page = await open(path);
      if (!isEqual(texts, textsOf(page))) await run(2, 4);
      const anew = textsOf(page);
      compared.set(path, [difference(texts, anew), difference(anew, texts)]);
      await closeAll();
    }
  }

  return async (path) => {
    if (!compared.has(path)) await compare(paths.slice(paths.indexOf(path)).slice(0, atOnce));
    // The others may have got in its way, or something has grown by the clock just then.
    if (!isEqual(...compared.get(path)!)) await compare([path]);
    return compared.get(path)!;
  };
}

async function closeAll(): Promise<void> {
  await enterCity();
  await close();
  // Some lead out of the game.
  if (!Invoke.Net.isLogin()) await comeIn();
}
