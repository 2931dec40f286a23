import { LoaderManager, type PrefabParent } from '@/core/loader/LoaderManager';
import type { Component } from '@/engine';

interface View extends Component {
  setData(...data: unknown[]): void;
}

/**
 * Opens a prefab and hands its data to the component of the same name, so that a screen can be opened by those who
 * know no more of it than its path:
 *
 *     openScreen('public/prefabs/chipPreview', 'Canvas', { id });
 */
export function openScreen(path: string, parent: PrefabParent, ...data: unknown[]): void {
  const name = path.slice(path.lastIndexOf('/') + 1);
  LoaderManager.getInstance().loadPrefab(path, parent, (node) => node.getComponent<View>(name)!.setData(...data));
}
