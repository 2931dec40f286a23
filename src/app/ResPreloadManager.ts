import { delay } from 'es-toolkit';
import '@/core/ConfigManager';
import '@/units/data/heroData';
import { BATTLE_FIELDS } from '@/battle/battleMaps';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { assets, Need, Prefab, type Progress, whenFree } from '@/engine';
import { onLoginEnd } from '@/net/loginSteps';

/** Seen first, so fetched first. */
const FIRST_UNITS = [23401, 21401, 23406, 20405, 21403, 22406];

const TIMEOUT = 5000;
/** Maps are begun when fewer units than this are left. */
const LAST_UNITS = 20;

/** Prefabs of one kind, which are fetched one after another. */
interface Kind {
  bundle: string;
  folder: string;
  /** Before the name in the key that marks it as fetched on this device. */
  marker: string;
}

const UNIT: Kind = { bundle: 'bundleHero3d', folder: 'prefabsHero3d/', marker: 'preloadHero3d_' };
const MAP: Kind = { bundle: 'bundleBattle', folder: 'battle3dScene/prefabs/battle3dMap/', marker: 'preload3dMap_' };

const isFetched = ({ marker }: Kind, name: number | string): boolean => StorageEx.contains(marker + name);

/** Fetches the models of units and the maps of battles while the player does other things, each once per device. */
export class ResPreloadManager {
  private static readonly running = new Set<Kind>();

  static preloadHero3dPrefab(): void {
    const ids: number[] = [];
    Invoke.Config.forEachTable('heroIndex', (row) => {
      const id = row.getValFromColName('id') as number;
      if (!isFetched(UNIT, id)) ids.push(id);
    });
    const owned = new Set(Invoke.heroData.getDatas(true).map((unit) => unit.id));
    const rank = (id: number): number => (FIRST_UNITS.includes(id) ? 1 : owned.has(id) ? 2 : 3);
    ids.sort((a, b) => rank(a) - rank(b));
    void ResPreloadManager.fetch(UNIT, ids, (left) => {
      if (left < LAST_UNITS) ResPreloadManager.preloadBattle3dMapPrefab();
    });
  }

  static preloadBattle3dMapPrefab(): void {
    void ResPreloadManager.fetch(MAP, [...BATTLE_FIELDS]);
  }

  static isExistPreloadHero3d(id: number | string): boolean {
    return isFetched(UNIT, id);
  }

  static isExistPreload3dMap(name: string): boolean {
    return isFetched(MAP, name);
  }

  /** Calls back once: with `true` as error if the time (in milliseconds) is over first. */
  static bundlePreloadPrefab(
    bundle: string,
    path: string,
    timeout: number,
    onProgress: Progress | null | undefined,
    onDone: (error: unknown, prefab?: Prefab) => void,
  ): void {
    let isDone = false;
    const done = (error: unknown, prefab?: Prefab): void => {
      clearTimeout(timer);
      if (!isDone) onDone(error, prefab);
      isDone = true;
    };
    const timer = setTimeout(done, timeout, true);
    const options = { onProgress: onProgress ?? undefined, need: Need.later() };
    assets.load(Prefab, `$${bundle}/${path}`, options).then((prefab) => done(null, prefab), done);
  }

  private static async fetch(kind: Kind, queue: (number | string)[], onStep?: (left: number) => void): Promise<void> {
    if (ResPreloadManager.running.has(kind)) return;
    ResPreloadManager.running.add(kind);
    for (;;) {
      onStep?.(queue.length);
      const name = queue.shift();
      if (name === undefined) break;
      if (isFetched(kind, name)) continue;
      if (!assets.hasBundle(kind.bundle)) break;
      // The time counts from when it can begin.
      await whenFree();
      const error = await new Promise((done) => {
        ResPreloadManager.bundlePreloadPrefab(kind.bundle, kind.folder + name, TIMEOUT, null, done);
      });
      if (!error) StorageEx.set(kind.marker + name, '1');
      else {
        queue.push(name);
        // A file that is missing fails at once, and would be asked for without end.
        await delay(TIMEOUT);
      }
    }
    ResPreloadManager.running.delete(kind);
  }
}

onLoginEnd(() => ResPreloadManager.preloadHero3dPrefab());
