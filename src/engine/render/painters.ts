import type { ComponentType } from '../core/registry';
import type { UIRenderable } from '../ui/UIRenderable';
import type { NodeView } from './NodeView';

/** Turns a look into patches of its view. */
export type Painter<T extends UIRenderable = UIRenderable> = (look: T, view: NodeView) => void;

const painters = new Map<unknown, Painter>();

/** A kind of look says how it is drawn; kinds derived from it are drawn alike. */
export function paintWith<T extends UIRenderable>(type: ComponentType<T>, painter: Painter<T>): void {
  painters.set(type, painter as Painter);
}

export function painterOf(look: UIRenderable): Painter | null {
  let type: unknown = look.constructor;
  while (type && !painters.has(type)) type = Object.getPrototypeOf(type);
  const painter = type ? painters.get(type)! : null;
  if (painter) painters.set(look.constructor, painter);
  return painter;
}
