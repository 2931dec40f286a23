import { LoaderManager, type PrefabParent } from '@/core/loader/LoaderManager';
import { type Component, hasPrefab, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';

/** A screen, by what it is handed. */
interface TakesData {
  setData(...data: never[]): void;
}

/** For paths that are known only when the game runs. */
export interface AnyScreen extends TakesData {
  setData(...data: unknown[]): void;
}

interface NeedsNothing extends TakesData {
  setData(): void;
}

/** What the server says to requests that it doesn't know. */
const NOT_THERE_YET = 'code_404';

/**
 * Opens a prefab and hands its data to the component of the same name. Of that only the type is imported, for the
 * compiler to check the data; the screen itself is loaded when it opens:
 *
 *     openScreen<chipPreview>('public/prefabs/chipPreview', 'Canvas', { id });
 */
export function openScreen<S extends TakesData = NeedsNothing>(
  path: string,
  parent: PrefabParent,
  ...data: Parameters<S['setData']>
): void {
  const name = path.slice(path.lastIndexOf('/') + 1);
  openWanted(path, parent, (node) => {
    if (data.length > 0) node.getComponent<Component & AnyScreen>(name)!.setData(...data);
  });
}

/** The layer for what a tap on the node opens: it would be hidden beneath a modal dialog. */
export function layerAbove(node: Node): PrefabParent {
  for (let step: Node | null = node; step; step = step.parent) if (step.name === '_nodeModal') return 'Modal';
  return 'Canvas';
}

/** For what the player has asked for and this version of the game lacks. */
export const tellMissing = (): void => TooltipText.i18nShow(NOT_THERE_YET);

/**
 * Opens what the player has asked for; if that doesn't exist yet, or doesn't come, the player is told. `failed` takes
 * back what was done for it.
 */
export function openWanted(
  path: string,
  parent: PrefabParent,
  opened?: (node: Node) => void,
  failed?: () => void,
): void {
  if (hasPrefab(path)) LoaderManager.getInstance().loadPrefab(path, parent, opened, failed);
  else {
    tellMissing();
    failed?.();
  }
}
