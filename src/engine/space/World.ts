import { Component } from '../core/component';
import type { Node } from '../core/node';
import { component } from '../core/registry';

declare module '../core/node' {
  interface Node {
    readonly $World: World;
  }
}

/**
 * Makes a node of the 2D layout hold a 3D world of its own, drawn at its place among the layout's nodes as the cameras
 * in it see it. Without a camera one unit is one unit of the layout. A single model needs no world around it.
 *
 *     <space name="_viewer">
 *       <World />
 *       <space name="_camera" z={5}><Camera fov={40} /></space>
 *       <space name="_unit"><Model path="$bundleHero3d/prefabsHero3d/23401" /></space>
 *     </space>
 */
@component('World')
export class World extends Component {
  static readonly once = true;

  attached(): void {
    this.node.begins3D();
  }
}

/** The root of the 3D world that a node stands in: the scene for all those that don't stand in the 2D layout. */
export function worldOf(node: Node): Node {
  let world: Node | null = null;
  let top = node;
  let scene = node;
  for (let step: Node | null = node; step; step = step.parent) {
    if (step.is3D) world = step;
    if (step.parent) top = step;
    scene = step;
  }
  return top.transform ? (world ?? top) : scene;
}
