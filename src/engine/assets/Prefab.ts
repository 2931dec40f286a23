import { engine } from '../core/engine';
import { fault } from '../core/fault';
import type { Node } from '../core/node';
import { isAssetRef, type NodeData } from '../prefab/data';
import { instantiate } from '../prefab/instantiate';
import { Asset, type AssetFile, type Progress, tie } from './asset';
import { assets } from './assets';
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

/** A node tree to be made any number of times, with the pictures that it needs. */
export class Prefab extends Asset {
  static readonly extension = 'json';

  private constructor(
    readonly data: NodeData,
    private readonly pictures: readonly Asset[],
  ) {
    super();
    for (const picture of pictures) picture.retain();
  }

  static async read({ path, url, onProgress }: AssetFile): Promise<Prefab> {
    const module = modules.get(path);
    const loaded = module ? ((await module()) as { default: unknown }).default : await files.json(url);
    const data = { name: path.slice(path.lastIndexOf('/') + 1), ...(loaded as NodeData) };
    return new Prefab(data, await loadPictures(data, onProgress));
  }

  /** A new instance, not yet in the scene; it keeps the prefab in memory. */
  instantiate(): Node {
    const node = instantiate(this.data);
    tie(node, this);
    return node;
  }

  dispose(): void {
    for (const picture of this.pictures) picture.release();
  }
}

/** A missing picture is reported and leaves its place empty: the rest of the screen is still of use. */
async function loadPictures(data: NodeData, onProgress?: Progress): Promise<SpriteFrame[]> {
  const paths = [...picturesIn(data)];
  const found: SpriteFrame[] = [];
  let done = 0;
  await Promise.all(
    paths.map(async (path) => {
      try {
        found.push(await assets.load(SpriteFrame, path));
      } catch (error) {
        fault(`the picture "${path}" of the prefab "${data.name}"`, error);
      }
      onProgress?.(++done, paths.length);
    }),
  );
  return found;
}

function picturesIn(value: unknown, found = new Set<string>()): Set<string> {
  if (isAssetRef(value)) found.add(value.$asset);
  else if (typeof value === 'object' && value !== null)
    for (const inner of Object.values(value)) picturesIn(inner, found);
  return found;
}

/** A scene is the prefab "scenes/" + its name; its children become those of the running scene. */
export const preloadScene = (name: string, onProgress?: Progress): Promise<Prefab> =>
  assets.load(Prefab, `scenes/${name}`, onProgress);

export async function loadScene(name: string): Promise<Node> {
  const prefab = await preloadScene(name);
  engine.runScene(instantiate({ ...prefab.data, name }));
  tie(engine.scene, prefab);
  return engine.scene;
}
