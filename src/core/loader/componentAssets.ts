import { logger } from '@/core/Logger';
import { type Asset, type AssetClass, assets, type Component, hold } from '@/engine';

export type Done = () => void;

/** What a component asked for last and what it shows, by path. */
interface Shown {
  asked: string;
  shown: string;
}
const paths = new WeakMap<Component, Shown>();

const pathsOf = (component: Component): Shown => {
  let known = paths.get(component);
  if (!known) {
    known = { asked: '', shown: '' };
    paths.set(component, known);
  }
  return known;
};

export interface Placement<T extends Asset> {
  kind: AssetClass<T>;
  path: string;
  /** Puts the asset on the component, or null to clear it. */
  show(asset: T | null): void;
  /** Leaves the old picture until the new one comes. */
  keepShown?: boolean;
  /** Calls nobody when the component has died meanwhile. */
  quietWhenGone?: boolean;
}

/**
 * Loads an asset onto a component and keeps it for as long as it is shown there. Of several requests the last one
 * counts, whichever ends first; the others call nobody.
 */
export function placeAsset<T extends Asset>(
  component: Component | null | undefined,
  { kind, path, show, keepShown, quietWhenGone }: Placement<T>,
  onOk?: Done,
  onFail?: Done,
): void {
  if (!component?.isValid) {
    onFail?.();
    return;
  }
  const state = pathsOf(component);
  state.asked = path;
  if (state.shown === path) {
    onOk?.();
    return;
  }
  const put = (asset: T | null): void => {
    state.shown = asset ? path : '';
    show(asset);
    hold(component, asset);
  };
  const ready = assets.peek(kind, path);
  if (ready) put(ready);
  else if (!keepShown) put(null);
  assets.load(kind, path).then(
    (asset) => {
      if (!component.isValid) {
        if (!quietWhenGone) onFail?.();
      } else if (state.asked === path) {
        if (state.shown !== path) put(asset);
        onOk?.();
      }
    },
    (error) => {
      logger.error('LoaderManager', `${path}, err:`, error);
      if (state.asked === path) onFail?.();
    },
  );
}
