import type { Component } from '../core/component';
import type { Node } from '../core/node';
import { NodeEvent } from '../core/node';
import type { Need } from './turns';

export interface LoadOptions {
  /** For kinds that consist of several files. */
  readonly onProgress?: Progress;
  /** Whoever fetches ahead says so; otherwise somebody waits. */
  readonly need?: Need;
}

/** What a kind of asset needs to read itself: where it lies and how the platform fetches it. */
export interface AssetFile extends LoadOptions {
  /** The path by which the game asked, without an ending. */
  readonly path: string;
  /** The address on the network, ending included. */
  readonly url: string;
}

export type Progress = (done: number, total: number) => void;

/** A loaded file. It stays in memory while somebody retains it, and for a while after that. */
export abstract class Asset {
  path = '';
  private users = 0;

  get isUsed(): boolean {
    return this.users > 0;
  }

  retain(): this {
    this.users++;
    return this;
  }

  release(): void {
    this.users--;
  }

  /** Frees what the garbage collector can't see. */
  dispose?(): void;
}

export interface AssetClass<T extends Asset = Asset> {
  /** The ending of its files. */
  readonly extension: string;
  read(file: AssetFile): Promise<T>;
}

/** Keeps an asset for as long as the node lives. */
export function tie(node: Node, asset: Asset): void {
  if (!node.isValid) return;
  asset.retain();
  node.once(NodeEvent.Destroyed, () => asset.release());
}

const held = new WeakMap<Component, Asset | null>();

/** Keeps what a component shows: until it shows something else, or its node dies. */
export function hold(owner: Component, asset: Asset | null): void {
  const before = held.get(owner);
  if (before === asset || (asset && !owner.isValid)) return;
  if (!held.has(owner)) owner.node.once(NodeEvent.Destroyed, () => hold(owner, null));
  held.set(owner, asset?.retain() ?? null);
  before?.release();
}
