import type { WebGLRenderer as FlatRenderer } from 'pixi.js';
import { type Camera, DirectionalLight, Group, HemisphereLight, OrthographicCamera, Scene } from 'three';
import type { Node } from '../../core/node';
import { view } from '../../core/view';
import { Backdrop } from './Backdrop';
import type { CameraView } from './CameraView';
import { Flats } from './Flats';
import type { FlatView } from './FlatView';
import { FULL, type LightView } from './LightView';
import { ABOVE_LAYOUT, layerBit } from './layers';
import type { PartView } from './PartView';
import { copyPlace, Place, pin } from './Place';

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
  /** What the 3D library draws hangs on it directly: the nodes know where they stand. */
  readonly scene = new Scene();
  readonly cameras = new Set<CameraView>();
  readonly lights = new Set<LightView>();
  readonly parts = new Set<PartView>();
  /** Models, lights or cameras have changed otherwise than by moving. */
  isStale = true;
  isReordered = true;
  readonly root: Place;
  /** Some of it is drawn over the 2D layout. */
  private isAbove = false;
  private moves = -1;
  private mark = 0;
  private readonly daylight = pin(daylight());
  private readonly flats: Flats;
  private readonly backdrop: Backdrop;

  /** `drawModels` lets the 3D library have a turn. */
  constructor(
    private readonly node: Node,
    flat: FlatRenderer,
    private readonly drawModels: (scene: Scene, camera: Camera) => void,
  ) {
    this.flats = new Flats(flat);
    this.backdrop = new Backdrop(flat);
    this.scene.add(this.daylight);
    this.root = new Place(node, this, true);
  }

  close(): void {
    this.root.close();
    this.flats.destroy();
    this.backdrop.destroy();
  }

  /** Draws what is on those layers. `moves` says whether nodes have moved, `isLowest` that nothing lies beneath. */
  draw(bits: number, moves: number, isLowest = false): void {
    if (this.isReordered) this.order();
    if (this.isStale) this.backdrop.forget();
    this.isStale = false;
    if (bits === ABOVE_LAYOUT && !this.isAbove) return;
    const eyes = this.eyes(bits);
    if (eyes.length === 0) return;
    this.flats.refresh(moves !== this.moves);
    if (moves !== this.moves) this.mark = this.newMark();
    this.moves = moves;
    const backdrop = isLowest && eyes.length === 1 ? this.backdrop : null;
    const hasModels = this.parts.size > 0 && !backdrop?.draw(this.mark);
    if (hasModels) this.follow();
    for (const eye of eyes) {
      if (hasModels) {
        this.drawModels(this.scene, eye);
        backdrop?.drawn();
      }
      this.flats.draw(eye);
    }
  }

  private follow(): void {
    this.daylight.visible = this.lights.size === 0;
    copyPlace(this.node, this.daylight.matrix);
    this.daylight.matrixWorldNeedsUpdate = true;
    for (const light of this.lights) light.follow();
    for (const part of this.parts) part.follow();
  }

  /** A number that changes when a model, a light or a camera moves, appears or disappears. */
  private newMark(): number {
    let mark = 0;
    const add = (node: Node): void => {
      mark = (Math.imul(mark, 31) + (node.activeInHierarchy ? node.settle() : 0)) | 0;
    };
    for (const { camera } of this.cameras) add(camera.node);
    for (const { light } of this.lights) add(light.node);
    for (const part of this.parts) part.visit(add);
    return mark;
  }

  get isWatched(): boolean {
    return [...this.cameras].some(({ camera }) => camera.isRunning);
  }

  private eyes(bits: number): Camera[] {
    const cameras = [...this.cameras].filter(({ camera }) => camera.isRunning);
    if (cameras.length === 0) {
      if (!this.node.parent) return [];
      const camera = layoutCamera();
      camera.layers.mask = bits;
      return [camera];
    }
    for (const camera of cameras) camera.aim(bits);
    return cameras.sort((a, b) => a.camera.priority - b.camera.priority);
  }

  /** Flat things are drawn over the models, and one over the other in the order of the tree. */
  private order(): void {
    const flats: FlatView[] = [];
    this.isReordered = this.isAbove = false;
    const visit = ({ node, flat, children }: Place): void => {
      if (layerBit(node.layer) === ABOVE_LAYOUT) this.isAbove = true;
      if (flat) flats.push(flat);
      for (const child of children) if (child.node.active) visit(child);
    };
    visit(this.root);
    this.flats.arrange(flats);
  }
}
