import { logger } from '@/core/Logger';
import { type Asset, type AssetClass, assets, type Component, hold } from '@/engine';
import { askAgain } from '@/engine/assets/askAgain';
import { Refused } from '@/engine/assets/download';

export type Done = () => void;

/** What a component asked for last, and what it was given. */
interface Given {
  asked: string;
  /** How often it has asked. */
  times: number;
  path: string;
  asset: Asset | null;
}
const given = new WeakMap<Component, Given>();

const givenTo = (component: Component): Given => {
  let known = given.get(component);
  if (!known) {
    known = { asked: '', times: 0, path: '', asset: null };
    given.set(component, known);
  }
  return known;
};

export interface Placement<T extends Asset> {
  kind: AssetClass<T>;
  path: string;
  /** Leaves the old picture until the new one comes. */
  keepShown?: boolean;
  /** Calls nobody when the component has died meanwhile. */
  quietWhenGone?: boolean;
  /** Still comes once a lost line is back; unless said, if nobody hears of the failure and does something else. */
  comesLate?: boolean;
  /** The path of what is shown if that fails; once a lost line is back, it gives way. */
  substitute?: string;
}

/**
 * Loads an asset into a field of a component and keeps it for as long as it is shown there. Of several requests the
 * last one counts, whichever ends first; the others call nobody.
 */
export function placeAsset<K extends string, T extends Asset>(
  component: (Component & { [field in K]: T | null }) | null | undefined,
  field: K,
  placement: Placement<T>,
  onOk?: Done,
  onFail?: Done,
): void {
  if (!component?.isValid) {
    onFail?.();
    return;
  }
  const { kind, path, keepShown, quietWhenGone, comesLate = !onFail, substitute } = placement;
  const state = givenTo(component);
  state.asked = path;
  let times = ++state.times;
  // Others may have changed the field since.
  const isShown = (): boolean => state.path === path && component[field] === state.asset;
  if (isShown()) {
    onOk?.();
    return;
  }
  const put = (asset: T | null): void => {
    Object.assign(state, { path: asset ? path : '', asset });
    (component as { [field in K]: T | null })[field] = asset;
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
        if (!isShown()) put(asset);
        onOk?.();
      }
    },
    (error) => {
      logger.error('LoaderManager', `${path}, err:`, error);
      if (state.asked !== path) return;
      onFail?.();
      let left = component[field];
      if (substitute) {
        const instead = { ...placement, path: substitute, substitute: undefined, comesLate: error instanceof Refused };
        placeAsset(component, field, instead, () => {
          left = component[field];
        });
        times = state.times;
      }
      const again = (): void => {
        if (state.times === times && component[field] === left)
          placeAsset(component, field, { ...placement, keepShown: true }, onOk, onFail);
      };
      if (comesLate) askAgain(component, error, again);
    },
  );
}
