import { LoaderManager, type PrefabParent } from '@/core/loader/LoaderManager';
import { type Component, hasPrefab, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';

interface View extends Component {
  setData(...data: unknown[]): void;
}

/** What the server says to requests that it doesn't know. */
const NOT_THERE_YET = 'code_404';

/**
 * Opens a prefab and hands its data to the component of the same name, so that a screen can be opened by those who
 * know no more of it than its path:
 *
 *     openScreen('public/prefabs/chipPreview', 'Canvas', { id });
 */
export function openScreen(path: string, parent: PrefabParent, ...data: unknown[]): void {
  const name = path.slice(path.lastIndexOf('/') + 1);
  openWanted(path, parent, (node) => {
    if (data.length > 0) node.getComponent<View>(name)!.setData(...data);
  });
}

/** The layer for what a tap on the node opens: it would be hidden beneath a modal dialog. */
export function layerAbove(node: Node): PrefabParent {
  for (let step: Node | null = node; step; step = step.parent) if (step.name === '_nodeModal') return 'Modal';
  return 'Canvas';
}

/** For what the player has asked for and this version of the game lacks. */
export const tellMissing = (): void => TooltipText.i18nShow(NOT_THERE_YET);

/** Opens what the player has asked for; if that doesn't exist yet, the player is told. */
export function openWanted(path: string, parent: PrefabParent, opened?: (node: Node) => void): void {
  if (hasPrefab(path)) LoaderManager.getInstance().loadPrefab(path, parent, opened);
  else tellMissing();
}
