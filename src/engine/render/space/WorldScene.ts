import type { WebGLRenderer as FlatRenderer } from 'pixi.js';
import {
  type Camera,
  DirectionalLight,
  Group,
  HemisphereLight,
  OrthographicCamera,
  Scene,
  type WebGLRenderer,
} from 'three';
import type { Node } from '../../core/node';
import { view } from '../../core/view';
import type { CameraView } from './CameraView';
import type { FlatView } from './FlatView';
import { FULL, type LightView } from './LightView';
import { ABOVE_LAYOUT, layerBit } from './layers';
import { Place } from './Place';

/** How far models in the layout may reach towards the player and away. */
const LAYOUT_DEPTH = 4000;

/** For worlds without lights of their own. */
function daylight(): Group {
  const sky = new HemisphereLight(0xffffff, 0x53607a, 0.75 * FULL);
  const sun = new DirectionalLight(0xffffff, 0.6 * FULL);
  sun.position.set(-0.5, 1, 0.8);
  sky.layers.enableAll();
  sun.layers.enableAll();
  return new Group().add(sky, sun);
}

/** Sees the 2D layout's space as the layout is drawn. */
function layoutCamera(): OrthographicCamera {
  const camera = new OrthographicCamera(0, view.width, view.height, 0, -LAYOUT_DEPTH, LAYOUT_DEPTH);
  camera.updateMatrixWorld();
  return camera;
}

/** One 3D world: that of the scene itself, or a small one within the 2D layout. */
export class WorldScene {
  readonly scene = new Scene();
  readonly cameras = new Set<CameraView>();
  readonly lights = new Set<LightView>();
  readonly flats = new Map<Node, FlatView>();
  /** What the nodes don't tell of has changed: a mesh has arrived. */
  isStale = true;
  isReordered = true;
  /** Some of it is drawn over the 2D layout. */
  isAbove = false;
  private readonly daylight = daylight();

  /** `holder` is the node of the 2D layout that holds the world, if one does. */
  constructor(private readonly holder: Node | null) {
    this.scene.add(this.daylight);
    this.scene.matrixAutoUpdate = false;
  }

  /** The places of nodes that stand in the world itself. */
  show(nodes: readonly Node[]): void {
    for (const place of [...this.scene.children]) {
      if (place instanceof Place && !nodes.includes(place.node)) place.close();
    }
    for (const node of nodes) {
      if (node.view instanceof Place && node.view.world === this) continue;
      if (node.view instanceof Place) node.view.close();
      if (node.active) this.scene.add(new Place(node, this));
    }
    this.isReordered = true;
  }

  /** Draws what is on those layers. */
  draw(space: WebGLRenderer, bits: number): void {
    for (const camera of this.eyes(bits)) {
      space.clearDepth();
      space.render(this.scene, camera);
    }
  }

  /** Brings up to date what depends on several nodes. */
  prepare(flat: FlatRenderer): void {
    this.daylight.visible = this.lights.size === 0;
    if (this.isReordered) this.order();
    this.isReordered = this.isStale = false;
    for (const [node, one] of this.flats) {
      one.opacity = opacityOf(node);
      one.keep(flat);
    }
    if (!this.holder) return;
    const m = this.holder.worldMatrix();
    this.scene.matrix.set(m[0], m[3], m[6], m[9], m[1], m[4], m[7], m[10], m[2], m[5], m[8], m[11], 0, 0, 0, 1);
    this.scene.matrixWorldNeedsUpdate = true;
  }

  private eyes(bits: number): Camera[] {
    const cameras = [...this.cameras].filter(({ camera }) => camera.isRunning);
    if (cameras.length === 0) {
      if (!this.holder) return [];
      const camera = layoutCamera();
      camera.layers.mask = bits;
      return [camera];
    }
    for (const camera of cameras) camera.aim(bits);
    return cameras.sort((a, b) => a.camera.priority - b.camera.priority);
  }

  /** Flat things are drawn over the models, and one over the other in the order of the tree. */
  private order(): void {
    let next = 1;
    this.isAbove = false;
    const visit = (node: Node): void => {
      if (layerBit(node.layer) === ABOVE_LAYOUT) this.isAbove = true;
      const flat = this.flats.get(node);
      if (flat) flat.renderOrder = next++;
      for (const child of node.children) if (child.view instanceof Place) visit(child);
    };
    for (const place of this.scene.children) if (place instanceof Place) visit(place.node);
  }
}

function opacityOf(node: Node): number {
  let opacity = 1;
  for (let step: Node | null = node; step; step = step.parent)
    if (step.fade?.enabled) opacity *= step.fade.opacity / 255;
  return opacity;
}
