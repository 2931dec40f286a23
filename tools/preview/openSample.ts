import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import type { Sample } from './sample';

const samples = import.meta.glob<{ default: Sample }>('/assets/**/*.sample.ts');

/** Opens a prefab with its sample data, as its opener in the game would; null when it doesn't open. */
export async function openSample(path: string): Promise<Node | null> {
  const sample = (await samples[`/assets/${path}.sample.ts`]?.())?.default ?? {};
  sample.prepare?.();
  return new Promise((resolve, reject) => {
    const opened = (node: Node): void => {
      try {
        sample.give?.(node);
        resolve(node);
      } catch (error) {
        reject(error);
      }
    };
    Invoke.Loader.loadPrefab(path, sample.mode ?? 'TopNotWait', opened, () => resolve(null));
  });
}
