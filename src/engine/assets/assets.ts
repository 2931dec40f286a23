import { timers } from '../core/component';
import type { Asset, AssetClass, LoadOptions } from './asset';
import { Need } from './turns';

/** How long an unused asset waits for its next user, in seconds. */
const GRACE = 10;
const DEFAULT_BUNDLE = 'resources';

interface Entry {
  readonly asset: Promise<Asset>;
  readonly need: Need;
  loaded: Asset | null;
  idle: number;
}

/** "$bundleRes/icons/5" lies in the bundle "bundleRes"; a path without "$" in the default one. */
function split(path: string): { bundle: string; file: string } {
  const match = /^\$([^/]+)\/(.*)$/.exec(path);
  return match ? { bundle: match[1], file: match[2] } : { bundle: DEFAULT_BUNDLE, file: path };
}

/**
 * Loads assets by kind and path and keeps one copy of each.
 *
 *     const frame = await assets.load(SpriteFrame, '$bundleRes/icons/5');
 */
class Assets {
  /** The folder on the network that holds one folder per bundle. */
  base = '/bundles/';
  private readonly bundles = new Map<string, string>([[DEFAULT_BUNDLE, '']]);
  private readonly entries = new Map<string, Entry>();
  private readonly kinds: AssetClass[] = [];
  private readonly own = new Map<string, string>();
  private sweeping = false;

  /** Makes a bundle's paths known; its files are asked for with the version. */
  async loadBundle(name: string, version = ''): Promise<void> {
    this.bundles.set(name, version);
  }

  hasBundle(name: string): boolean {
    return this.bundles.has(name);
  }

  /** The same path gives the same asset; a failed load is tried anew by the next request. */
  load<T extends Asset>(
    kind: AssetClass<T>,
    path: string,
    { onProgress, need = Need.now }: LoadOptions = {},
  ): Promise<T> {
    const clean = path.replace(/^\//, '');
    const key = this.key(kind, clean);
    let entry = this.entries.get(key);
    const own = entry?.need ?? Need.later();
    need.whenUrgent(() => own.hurry());
    if (!entry) {
      entry = { asset: this.read(kind, clean, { onProgress, need: own }), need: own, loaded: null, idle: 0 };
      this.entries.set(key, entry);
      this.watch(key, entry);
    }
    entry.idle = 0;
    return entry.asset as Promise<T>;
  }

  /** The asset if it is here already. */
  peek<T extends Asset>(kind: AssetClass<T>, path: string): T | null {
    return (this.entries.get(this.key(kind, path.replace(/^\//, '')))?.loaded as T | undefined) ?? null;
  }

  /** Says where the client's own file of that path lies; others are asked from their bundle. */
  provide(kind: AssetClass, path: string, url: string): void {
    this.own.set(this.key(kind, path), url);
  }

  url(kind: AssetClass, path: string): string {
    const own = this.own.get(this.key(kind, path));
    if (own) return own;
    const { bundle, file } = split(path);
    const version = this.bundles.get(bundle);
    return `${this.base}${bundle}/${file}.${kind.extension}${version ? `?v=${encodeURIComponent(version)}` : ''}`;
  }

  /** Frees every unused asset now. */
  releaseUnused(): void {
    for (const [key, entry] of this.entries) if (entry.loaded && !entry.loaded.isUsed) this.free(key, entry);
  }

  /** Minified classes may share a name, so kinds are told apart by number. */
  private key(kind: AssetClass, path: string): string {
    let number = this.kinds.indexOf(kind);
    if (number < 0) number = this.kinds.push(kind) - 1;
    return `${number}:${path}`;
  }

  private async read<T extends Asset>(kind: AssetClass<T>, path: string, options: LoadOptions): Promise<T> {
    const { bundle } = split(path);
    if (!this.bundles.has(bundle)) throw new Error(`The bundle of "${path}" is not loaded.`);
    const asset = await kind.read({ path, url: this.url(kind, path), ...options });
    asset.path = path;
    return asset;
  }

  private watch(key: string, entry: Entry): void {
    entry.asset.then(
      (asset) => {
        entry.loaded = asset;
        this.startSweeping();
      },
      () => this.entries.delete(key),
    );
  }

  private startSweeping(): void {
    if (this.sweeping) return;
    this.sweeping = true;
    timers.schedule(null, this.sweep, GRACE / 2);
  }

  private sweep = (seconds: number): void => {
    for (const [key, entry] of this.entries) {
      if (!entry.loaded) continue;
      entry.idle = entry.loaded.isUsed ? 0 : entry.idle + seconds;
      if (entry.idle >= GRACE) this.free(key, entry);
    }
    if (this.entries.size > 0) return;
    this.sweeping = false;
    timers.cancel(null, this.sweep);
  };

  private free(key: string, entry: Entry): void {
    this.entries.delete(key);
    entry.loaded?.dispose?.();
  }
}

export const assets = new Assets();
