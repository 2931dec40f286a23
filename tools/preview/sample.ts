import type { ParentMode } from '@/core/loader/LoaderManager';
import type { Component, Node } from '@/engine';

/**
 * What a screen shows in previews and in the sweep over all prefabs: `Help.sample.ts` beside `Help.tsx`.
 *
 *     export default sample((node) => node.$Help.setString({ strTitle: '舰船召唤', strText: '每日首次召唤免费。' }));
 */
export interface Sample {
  /** Runs where an opener would hand over its data. */
  give?(node: Node): void;
  /** Changes the world before the screen opens. */
  prepare?(): void;
  mode?: ParentMode;
  /** Seconds until the screen is as it should be seen. */
  settle?: number;
}

export const sample = (give: Sample['give'], more: Omit<Sample, 'give'> = {}): Sample => ({ give, ...more });

/** Hands the data to the component of the prefab's name, as `openScreen` does. */
export const giving =
  (...data: unknown[]): NonNullable<Sample['give']> =>
  (node) =>
    node.getComponent<Component & { setData(...data: unknown[]): void }>(node.name)!.setData(...data);
