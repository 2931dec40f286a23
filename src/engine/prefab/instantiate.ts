import { assets } from '../assets/assets';
import { SpriteFrame } from '../assets/SpriteFrame';
import { Component } from '../core/component';
import { fault } from '../core/fault';
import { Node } from '../core/node';
import type { ComponentClass } from '../core/registry';
import { componentClass } from '../core/registry';
import { UITransform } from '../ui/UITransform';
import { type AssetRef, isAssetRef, isRef, type NodeData, type Ref } from './data';

type Fields = Record<string, unknown>;
/** A value that stands for something else and is set last. */
interface Pending {
  part: Component;
  key: string;
  value: Ref | AssetRef | readonly unknown[];
}

const STRUCTURE = new Set(['name', 'components', 'children', 'space', 'active', 'opacity']);

/**
 * Makes a node tree from prefab data. No hook runs before the node is added to a live parent.
 * References may name any node of the prefab.
 */
export function instantiate(data: NodeData): Node {
  const pending: Pending[] = [];
  const root = build(data, pending);
  for (const { part, key, value } of pending) settle(root, part as unknown as Fields, key, value);
  return root;
}

const standsForElse = (value: unknown): value is Pending['value'] =>
  typeof value === 'object' &&
  value !== null &&
  (Array.isArray(value) ? value.some(standsForElse) : isRef(value) || isAssetRef(value));

function settle(root: Node, fields: Fields, key: string, value: Pending['value']): void {
  if (Array.isArray(value)) {
    const list: unknown[] = [];
    for (const [index, item] of value.entries()) {
      if (standsForElse(item)) settle(root, list as unknown as Fields, String(index), item);
      else list[index] = item;
    }
    fields[key] = list;
  } else if (isRef(value)) fields[key] = follow(root, value);
  else if (isAssetRef(value)) fields[key] = assets.peek(SpriteFrame, value.$asset) ?? late(fields, key, value.$asset);
}

/** Prefabs load their pictures first; a tree made from bare data gets them when they come. */
function late(fields: Fields, key: string, path: string): null {
  assets.load(SpriteFrame, path).then(
    (frame) => {
      fields[key] = frame;
    },
    (error) => fault(`the picture "${path}"`, error),
  );
  return null;
}

function build(data: NodeData, pending: Pending[]): Node {
  const node = new Node(data.name);
  if (!data.space) node.attach(UITransform);
  for (const key in data) if (!STRUCTURE.has(key)) (node as unknown as Fields)[key] = data[key as keyof NodeData];
  if (data.components) {
    for (const { type, props } of data.components) {
      const part = node.attach(type);
      if (!props) continue;
      part.prefabKeys = Object.keys(props);
      for (const key of part.prefabKeys) {
        const value = props[key];
        if (standsForElse(value)) pending.push({ part, key, value });
        else (part as unknown as Fields)[key] = value;
      }
    }
  }
  if (data.opacity !== undefined) node.opacity = data.opacity;
  if (data.children) for (const child of data.children) node.addChild(build(child, pending));
  if (data.active === false) node.active = false;
  return node;
}

function follow(root: Node, ref: Ref): Node | Component | null {
  const node = root.name === ref.$ref ? root : root.findDescendant(ref.$ref);
  if (!node) throw new Error(`The prefab "${root.name}" refers to "${ref.$ref}", which it does not have.`);
  return ref.type ? node.getComponent(ref.type) : node;
}

const PLACE = ['x', 'y', 'z', 'scaleX', 'scaleY', 'scaleZ', 'rotation', 'layer'] as const;

/** Copies a live node with all below it; what its components refer to inside the copy is the copy's own. */
export function cloneNode(source: Node): Node {
  const copies = new Map<unknown, Node | Component>();
  const root = copyTree(source, copies);
  for (const [original, copy] of copies) {
    if (!(original instanceof Component)) continue;
    const settings = (original.constructor as ComponentClass & typeof Component).settings;
    for (const key of new Set([...settings, ...(original.prefabKeys ?? [])])) {
      const value = (original as unknown as Fields)[key];
      (copy as unknown as Fields)[key] = copies.get(value) ?? value;
    }
    (copy as Component).prefabKeys = original.prefabKeys;
    (copy as Component).enabled = original.enabled;
  }
  return root;
}

function copyTree(source: Node, copies: Map<unknown, Node | Component>): Node {
  const node = new Node(source.name);
  copies.set(source, node);
  for (const key of PLACE) (node as unknown as Fields)[key] = source[key];
  for (const part of source.components) copies.set(part, node.attach(componentClass(part.name) ?? part.name));
  for (const child of source.children) node.addChild(copyTree(child, copies));
  node.active = source.active;
  return node;
}
