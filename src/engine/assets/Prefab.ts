import { engine } from '../core/engine';
import { fault } from '../core/fault';
import type { Node } from '../core/node';
import { componentClass } from '../core/registry';
import { isAssetRef, type NodeData } from '../prefab/data';
import { instantiate } from '../prefab/instantiate';
import { Asset, type AssetClass, type AssetFile, type LoadOptions, type Progress, tie } from './asset';
import { assets } from './assets';
import { downloadScript } from './download';
import { files } from './files';
import { SpriteFrame } from './SpriteFrame';

type PrefabModule = () => Promise<unknown>;
const modules = new Map<string, PrefabModule>();

/** Makes prefab modules known by the path of their file, such as "/assets/public/prefabs/Wait.tsx". */
export function providePrefabs(found: Record<string, PrefabModule>): void {
  for (const [file, module] of Object.entries(found)) {
    modules.set(file.replace(/^.*?assets\//, '').replace(/\.tsx$/, ''), module);
  }
}

export const prefabPaths = (): string[] => [...modules.keys()];

/** Whether the client has the prefab; one in another bundle shows only when it is loaded. */
export const hasPrefab = (path: string): boolean => path.startsWith('$') || modules.has(path.replace(/^\//, ''));

/** A node tree to be made any number of times, with the pictures and models that it needs. */
export class Prefab extends Asset {
  static readonly extension = 'json';

  private constructor(
    readonly data: NodeData,
    /** Retained already. */
    private readonly needs: readonly Asset[],
  ) {
    super();
  }

  /** One that stands within another prefab, which loads its pictures too. */
  static within(data: NodeData): Prefab {
    return new Prefab(data, []);
  }

  static async read({ path, url, onProgress, need }: AssetFile): Promise<Prefab> {
    const module = modules.get(path);
    const loaded = module
      ? ((await downloadScript(path, module, need)) as { default: unknown }).default
      : await files.json(url, need);
    const data = { name: path.slice(path.lastIndexOf('/') + 1), ...(loaded as NodeData) };
    return new Prefab(data, await loadNeeds(data, { onProgress, need }));
  }

  /** A new instance, not yet in the scene; it keeps the prefab in memory. */
  instantiate(): Node {
    const node = instantiate(this.data);
    tie(node, this);
    return node;
  }

  dispose(): void {
    for (const need of this.needs) need.release();
  }
}

/**
 * Each file is retained as soon as it is here, however long the others take. A missing one is reported and leaves its
 * place empty: the rest of the screen is still of use.
 */
async function loadNeeds(data: NodeData, { onProgress, need }: LoadOptions): Promise<Asset[]> {
  const needs: [AssetClass, string][] = [...filesIn(data)];
  for (const path of picturesIn(data)) needs.push([SpriteFrame, path]);
  const found: Asset[] = [];
  let done = 0;
  await Promise.all(
    needs.map(async ([kind, path]) => {
      try {
        found.push((await assets.load(kind, path, { need })).retain());
      } catch (error) {
        fault(`"${path}" in the prefab "${data.name}"`, error);
      }
      onProgress?.(++done, needs.length);
    }),
  );
  return found;
}

/** What components name by their `path` and must have when the tree is made. */
function* filesIn({ components = [], children = [] }: NodeData): Generator<[AssetClass, string]> {
  for (const { type, props } of components) {
    const kind = componentClass(type)?.pathKind;
    if (kind && props?.path) yield [kind, props.path as string];
  }
  for (const child of children) yield* filesIn(child);
}

function picturesIn(value: unknown, found = new Set<string>()): Set<string> {
  if (isAssetRef(value)) found.add(value.$asset);
  else if (typeof value === 'object' && value !== null)
    for (const inner of Object.values(value)) picturesIn(inner, found);
  return found;
}

/** A scene is the prefab "scenes/" + its name; its children become those of the running scene. */
export const preloadScene = (name: string, onProgress?: Progress): Promise<Prefab> =>
  assets.load(Prefab, `scenes/${name}`, { onProgress });

export async function loadScene(name: string): Promise<Node> {
  const prefab = await preloadScene(name);
  engine.runScene(instantiate({ ...prefab.data, name }));
  tie(engine.scene, prefab);
  return engine.scene;
}
