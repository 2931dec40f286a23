import type { AssetClass } from '../assets/asset';
import type { Component } from './component';
import type { Node } from './node';

export type ComponentClass<T extends Component = Component> = (new () => T) & {
  /** A node holds only one. */
  readonly once?: boolean;
  /** The kind of file that its `path` names, if a prefab shall load that first. */
  readonly pathKind?: AssetClass;
};
// biome-ignore lint/suspicious/noExplicitAny: any constructor will do to test an instance
export type ComponentType<T extends Component = Component> = abstract new (...args: any[]) => T;

const classes = new Map<string, ComponentClass>();
const names = new Map<unknown, string>();

/** Every node inherits from this: `node.$Label` is its component of the type registered as "Label". */
export const accessors: object = {};

/**
 * Registers a component class under the text by which prefabs, tables and openers name it.
 * A class that others reach through its `$` accessor declares it by merging into `Node`:
 *
 *     declare module '@/engine/core/node' { interface Node { readonly $Label: Label } }
 *
 * The accessor gives null on a node without such a component; it is typed as present, for short screen code.
 */
export function component(name: string) {
  return (type: ComponentClass): void => {
    classes.set(name, type);
    names.set(type, name);
    Object.defineProperty(accessors, `$${name}`, {
      configurable: true,
      get(this: Node) {
        return this.getComponent(type);
      },
    });
  };
}

export const componentClass = (name: string): ComponentClass | undefined => classes.get(name);
export const componentName = (type: unknown): string => names.get(type) ?? (type as ComponentClass).name;
