import type { Asset } from '../assets/asset';
import { Component } from '../core/component';
import type { Node } from '../core/node';
import { type ComponentClass, componentName } from '../core/registry';
import { type AssetRef, type ComponentData, isNodeData, type NodeData, type NodeSettings, type Ref } from './data';

/** What a tag evaluates to; several pieces stand for themselves, absent ones for nothing. */
export type Piece = NodeData | ComponentData | null | undefined | false | readonly Piece[];

/** The properties of a component that a prefab may set. A node or component is given by its name: `ref('_list')`. */
export type Settings<T extends Component> = {
  -readonly [K in keyof T as K extends keyof Component
    ? K extends 'enabled'
      ? K
      : never
    : T[K] extends (...args: never[]) => unknown
      ? never
      : K]?: Setting<T[K]>;
};

type Setting<V> = V extends readonly (infer Item)[]
  ? readonly Setting<Item>[]
  : V extends Node | Component
    ? V | Ref
    : V extends Asset
      ? V | AssetRef
      : V;

/** The game's own components of a node: classes, or `part(Class, settings)` where they take settings. */
export type Parts = ComponentClass | ComponentData | readonly (ComponentClass | ComponentData)[];

export interface NodeProps extends NodeSettings {
  /** Game components, whose class names begin in lower case and so can't be tags. */
  is?: Parts;
  children?: Piece;
}

export namespace JSX {
  export type Element = Piece;
  export type ElementType = 'node' | 'space' | ComponentClass | ((props: never) => Piece);
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  // biome-ignore lint/suspicious/noEmptyInterface: without a member, a class tag is typed by its instance
  export interface ElementAttributesProperty {}
  export type LibraryManagedAttributes<C, P> = C extends ComponentClass<infer T> ? Settings<T> : P;
  export interface IntrinsicElements {
    node: NodeProps;
    space: NodeProps;
  }
}

type Tag = 'node' | 'space' | ComponentClass | ((props: object) => Piece);

const isComponentClass = (tag: unknown): tag is ComponentClass =>
  typeof tag === 'function' && tag.prototype instanceof Component;

/** A component with its settings, for `is`. */
export function part<T extends Component>(type: ComponentClass<T>, settings?: Settings<T>): ComponentData {
  return settings ? { type: componentName(type), props: settings } : { type: componentName(type) };
}

/** Names a node of the same prefab, or the component of a type on it. */
export function ref(name: string, type?: ComponentClass): Ref {
  return type ? { $ref: name, type: componentName(type) } : { $ref: name };
}

/** A picture by its path; it is loaded together with the prefab. */
export const picture = (path: string): AssetRef => ({ $asset: path });

/** The nodes and components among children, in their order. */
export function pieces(children: Piece): (NodeData | ComponentData)[] {
  if (!children) return [];
  return Array.isArray(children) ? children.flatMap(pieces) : [children as NodeData | ComponentData];
}

export const nodesOf = (children: Piece): NodeData[] => pieces(children).filter(isNodeData);

const partsOf = (is: Parts | undefined): ComponentData[] =>
  (is === undefined ? [] : Array.isArray(is) ? is : [is]).map((one) => (isComponentClass(one) ? part(one) : one));

export function jsx(tag: Tag, props: object): Piece {
  if (isComponentClass(tag)) return part(tag, props);
  if (typeof tag === 'function') return tag(props);
  const { children, is, ...settings } = props as NodeProps;
  const node: NodeData = settings;
  if (tag === 'space') node.space = true;
  const inner = pieces(children);
  const components = [...partsOf(is), ...inner.filter((piece): piece is ComponentData => !isNodeData(piece))];
  const nodes = inner.filter(isNodeData);
  if (components.length) node.components = components;
  if (nodes.length) node.children = nodes;
  return node;
}

export const jsxs = jsx;
export const jsxDEV = jsx;
export const Fragment = ({ children }: { children?: Piece }): Piece => children;
