import type { ViteDevServer } from 'vite';

/** As small as a screen gets: a question with two buttons. */
const SCREEN = '/assets/public/prefabs/Confirm.tsx';

/** Modules of our own that have to be there before the screen can open, itself included. */
async function modules({ environments: { ssr } }: ViteDevServer): Promise<number> {
  const seen = new Set<string>();
  const visit = async (url: string): Promise<void> => {
    if (seen.has(url) || !/^\/(src|assets)\//.test(url)) return;
    seen.add(url);
    await ssr.transformRequest(url);
    const module = await ssr.moduleGraph.getModuleByUrl(url);
    for (const imported of module!.importedModules) await visit(imported.url);
  };
  await visit(SCREEN);
  return seen.size;
}

export default [{ name: 'modules of the smallest screen', goal: 200, run: modules }];
