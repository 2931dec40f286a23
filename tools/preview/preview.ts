/*
 * Starts the game in a browser page and puts an object on the window that opens prefabs and
 * gathers what goes wrong meanwhile. Console errors, uncaught errors, rejected promises and faults
 * of the engine all end in one list, which is begun anew for each prefab. The start runs in order:
 * page, configuration, bundle, main scene, login; only then is the page marked as ready.
 */
import '@/app/AppMain';
import '@/core/ownAssets';
import '@/devtools';
import '@/features';
import '@/ui/overlays/connectionOverlays';
import { AppConst } from '@/core/AppConst';
import { pageQuery } from '@/core/pageQuery';
import { Invoke } from '@/core/services';
import { assets, engine, loadScene, type Node, onFault, prefabPaths, timers } from '@/engine';
import { isCovered } from '@/engine/input/hit';
import { openPage } from '@/engine/web/page';
import { PopupManager } from '@/ui/screens/PopupManager';
import { openSample } from './openSample';

/*
 * Opens any prefab with its sample data, as a player who is in the game would see it. `npm run shot` takes a picture
 * of it; the browser tests sweep over all prefabs.
 */
let faults: string[] = [];
const note = (...parts: unknown[]): void => {
  faults.push(parts.map((part) => (part instanceof Error ? (part.stack ?? part.message) : String(part))).join(' '));
};
/**
 * Taken before the replacement below, which would otherwise call itself without end.
 */
const { error } = console;
console.error = (...parts: unknown[]) => {
  note(...parts);
  error(...parts);
};
window.addEventListener('error', ({ error, message }) => note(error ?? message));
window.addEventListener('unhandledrejection', ({ reason }) => note(reason));
onFault((where, error) => note(`Fault in ${where}:`, error));

const frames = (count: number): Promise<void> =>
  new Promise((done) => {
    // Counts down one frame at a time: with 3 it waits for three frames and is done at 0, while a
    // count of 0 is done at once.
    const next = (left: number): void => (left > 0 ? engine.nextFrame(() => next(left - 1)) : done());
    next(count);
  });

async function open(path: string): Promise<Node | null> {
  const node = await openSample(path);
  if (!node) note(`"${path}" did not open.`);
  return node;
}

const close = (): void => {
  // Goes over a copy, so that the loop doesn't depend on a list that may shrink as nodes are
  // destroyed.
  for (const node of [...(Invoke.Loader.getNodeTop()?.children ?? [])]) node.destroy();
};

const paths = (): string[] => prefabPaths().filter((path) => !path.startsWith('scenes/'));

const preview = {
  paths,
  close,
  timers,

  async show(path: string): Promise<string[]> {
    faults = [];
    await open(path);
    await frames(3);
    return faults;
  },

  /** Opens and closes every prefab; gives what went wrong, by path. */
  async sweep(wanted = paths()): Promise<Record<string, string[]>> {
    const found: Record<string, string[]> = {};
    for (const path of wanted) {
      // A new array instead of an emptied one: the last may already be kept in the result under
      // its path.
      faults = [];
      const node = await open(path);
      await frames(2);
      // Destroyed by itself first, as a sample's mode may have put it elsewhere than in the top
      // layer, which is all that close empties.
      if (node?.isValid) node.destroy();
      close();
      await frames(1);
      if (faults.length > 0) found[path] = faults;
    }
    return found;
  },
};
export type Preview = typeof preview;
Object.assign(window, { preview, game: { engine, Invoke, isCovered } });

AppConst.resetByPlatform();
await openPage();
await new Promise<void>(
  (done, fail) => void Invoke.Config.preloadAllCfg(done, () => fail(new Error('No configuration.'))),
);
await assets.loadBundle('bundleBattle');
await loadScene('mainScene');
// Screens are looked at by themselves.
engine.scene.getChildByName('Canvas/_baseRoot')!.active = false;
PopupManager.getInstance().holdWhile(() => true);
await new Promise<void>(
  (done) => void Invoke.Net.login({ uid: pageQuery('uid') ?? 'demo', gameId: 1 }, false, () => done()),
);
// Set last, so whoever waits for it finds the player logged in.
document.body.dataset.ready = 'true';
