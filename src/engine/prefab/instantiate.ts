import { askAgain } from '../assets/askAgain';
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

/**
 * Makes a node tree from prefab data. No hook runs before the node is added to a live parent.
 * References may name any node of the prefab; of several with that name the nearest counts.
 */
export function instantiate(data: NodeData): Node {
  const pending: Pending[] = [];
  const root = build(data, pending);
  for (const { part, key, value } of pending) settle(part, part as unknown as Fields, key, value);
  return root;
}

const standsForElse = (value: unknown): value is Pending['value'] =>
  typeof value === 'object' &&
  value !== null &&
  (Array.isArray(value) ? value.some(standsForElse) : isRef(value) || isAssetRef(value));

function settle(part: Component, fields: Fields, key: string, value: Pending['value']): void {
  if (Array.isArray(value)) {
    const list: unknown[] = [];
    for (const [index, item] of value.entries()) {
      if (standsForElse(item)) settle(part, list as unknown as Fields, String(index), item);
      else list[index] = item;
    }
    fields[key] = list;
  } else if (isRef(value)) fields[key] = follow(part.node, value);
  else if (isAssetRef(value)) {
    const frame = assets.peek(SpriteFrame, value.$asset);
    fields[key] = frame;
    if (!frame) late(part, fields, key, value.$asset);
  }
}

/** Prefabs load their pictures first; a tree made from bare data gets them when they come. */
function late(part: Component, fields: Fields, key: string, path: string): void {
  assets.load(SpriteFrame, path).then(
    (frame) => {
      fields[key] = frame;
    },
    (error) => {
      fault(`the picture "${path}"`, error);
      askAgain(part, error, () => fields[key] ?? late(part, fields, key, path));
    },
  );
}

/** One by one: to set properties by computed names takes longer than all the rest of making a node. */
function place(node: Node, data: NodeData): void {
  if (data.width !== undefined) node.width = data.width;
  if (data.height !== undefined) node.height = data.height;
  if (data.anchorX !== undefined) node.anchorX = data.anchorX;
  if (data.anchorY !== undefined) node.anchorY = data.anchorY;
  if (data.x !== undefined) node.x = data.x;
  if (data.y !== undefined) node.y = data.y;
  if (data.z !== undefined) node.z = data.z;
  if (data.scaleX !== undefined) node.scaleX = data.scaleX;
  if (data.scaleY !== undefined) node.scaleY = data.scaleY;
  if (data.scaleZ !== undefined) node.scaleZ = data.scaleZ;
  if (data.angle !== undefined) node.angle = data.angle;
  if (data.rotationX !== undefined) node.rotationX = data.rotationX;
  if (data.rotationY !== undefined) node.rotationY = data.rotationY;
  if (data.layer !== undefined) node.layer = data.layer;
}

function build(data: NodeData, pending: Pending[]): Node {
  const node = new Node(data.name);
  if (!data.space) node.attach(UITransform);
  place(node, data);
  if (data.components) {
    for (const { type, props } of data.components) {
      const part = node.attach(type);
      if (props) configure(part, props, pending);
    }
  }
  if (data.opacity !== undefined) node.opacity = data.opacity;
  if (data.children) for (const child of data.children) node.addChild(build(child, pending));
  if (data.active === false) node.active = false;
  return node;
}

interface Setting {
  readonly key: string;
  readonly value: unknown;
  readonly isPending: boolean;
  /** The property's own setter, if it has one: many times faster than its name. */
  readonly set: ((value: unknown) => void) | undefined;
}

/** By the properties in the prefab, which many instances share. */
const settings = new WeakMap<Fields, { keys: string[]; list: Setting[] }>();

function configure(part: Component, props: Fields, pending: Pending[]): void {
  let known = settings.get(props);
  if (!known) {
    const keys = Object.keys(props).filter((key) => props[key] !== undefined);
    const list = keys.map((key) => {
      const value = props[key];
      return { key, value, isPending: standsForElse(value), set: setterOf(part, key) };
    });
    known = { keys, list };
    settings.set(props, known);
  }
  part.prefabKeys = known.keys;
  for (const { key, value, isPending, set } of known.list) {
    if (isPending) pending.push({ part, key, value: value as Pending['value'] });
    else if (set) set.call(part, value);
    else (part as unknown as Fields)[key] = value;
  }
}

function setterOf(part: Component, key: string): Setting['set'] {
  let owner: object | null = part;
  while (owner && !Object.hasOwn(owner, key)) owner = Object.getPrototypeOf(owner);
  return owner ? Object.getOwnPropertyDescriptor(owner, key)?.set : undefined;
}

/** A piece may stand in a prefab several times: each finds its own parts before it looks further up. */
function follow(from: Node, ref: Ref): Node | Component | null {
  for (let at = from; ; at = at.parent) {
    const node = at.name === ref.$ref ? at : at.findDescendant(ref.$ref);
    if (node) return ref.type ? node.getComponent(ref.type) : node;
    if (!at.parent) throw new Error(`The prefab "${at.name}" refers to "${ref.$ref}", which it does not have.`);
  }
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
