import { Container } from 'pixi.js';
import { Change, takeChanges } from '../core/changes';
import { engine } from '../core/engine';
import { fault } from '../core/fault';
import type { Node } from '../core/node';
import { NodeView, SEEN } from './NodeView';
import { painterOf } from './painters';
import { shapeOf } from './paintMask';
import { paintMaterial } from './paintMaterial';

const EVERYTHING = 0xffff;
/** Views of removed nodes wait here for new ones: making one costs more than all the rest of a node. */
const MOST_SPARE = 5000;

/** Nodes outside of the 2D layout: children of the scene without a size, and all below them. */
export interface SpaceNodes {
  /** The scene's own 3D world: what lies below the layout, and all that is drawn over it. */
  readonly below: Container;
  readonly above: Container;
  /** Something below the scene may have come or gone. */
  sceneChanged(scene: Node): void;
  /** Grows whenever a node has changed otherwise than in its look: moved, faded, come or gone. */
  moves: number;
  /** A 3D node has changed, or one of the 2D layout with which a 3D world begins. */
  nodeChanged(node: Node, changes: number): void;
  /** What a node of the 2D layout shows of the 3D world that begins with it (`is3D`). */
  slotOf(node: Node): Container;
  closeSlot(node: Node): void;
}

/** Keeps one view for each node of the 2D layout that has been visible, and brings changed ones up to date. */
export class NodeViews {
  /** Layout units with y up; the frame maps it to the window. */
  readonly stage = new Container({ isRenderGroup: true });
  /** Something of the layout looks different since the last refresh, and not only what stands in 3D. */
  isLayoutChanged = true;
  private root: NodeView | null = null;
  private readonly spare: NodeView[] = [];

  constructor(private readonly space: SpaceNodes) {
    this.stage.addChild(space.below, space.above);
  }

  /** Whether anything that can be seen looks different since the last call. */
  refresh(): boolean {
    let isSpaceChanged = false;
    this.isLayoutChanged = false;
    let kinds = 0;
    if (this.root?.node !== engine.scene) {
      this.showScene(engine.scene);
      this.isLayoutChanged = true;
    }
    takeChanges((node) => {
      const { changes, view } = node;
      node.changes = 0;
      kinds |= changes;
      if (view instanceof NodeView) {
        this.isLayoutChanged ||= isSeen(view, changes);
        this.update(view, changes);
      } else if (view) {
        isSpaceChanged = true;
        this.space.nodeChanged(node, changes);
      }
    });
    if (kinds & ~(Change.Look | Change.Pose)) this.space.moves++;
    return this.isLayoutChanged || isSpaceChanged;
  }

  /** Paints every look again, for when textures were lost or the window has other pixels. */
  repaint(): void {
    const paint = (view: NodeView) => {
      this.update(view, Change.Look | Change.Mask);
      for (const child of view.children) if (child instanceof NodeView) paint(child);
    };
    if (this.root) paint(this.root);
  }

  /** Has all draw calls put together anew. */
  restructure(): void {
    this.stage.renderGroup.structureDidChange = true;
  }

  private showScene(scene: Node): void {
    if (this.root) this.drop(this.root);
    this.root = this.make(scene);
    this.stage.addChildAt(this.root, 1);
  }

  private make(node: Node): NodeView {
    const view = this.spare.pop() ?? new NodeView();
    view.node = node;
    node.view = view;
    node.changes = 0;
    this.update(view, EVERYTHING);
    return view;
  }

  private update(view: NodeView, changes: number): void {
    const { node } = view;
    if (node.is3D) this.space.nodeChanged(node, changes);
    if (changes & Change.Transform) view.moved();
    if (changes & (Change.Opacity | Change.Active)) {
      const opacity = node.fade?.enabled ? node.fade.opacity / 255 : 1;
      view.alpha = opacity;
      view.visible = node.active && opacity > 0;
    }
    if (changes & (Change.Look | Change.Size)) this.paint(view);
    else if (changes & Change.Pose) view.painted();
    if (changes & (Change.Mask | Change.Size)) view.setShape(shapeOf(node.transform?.mask ?? null, view.shape));
    if (changes & Change.Children) this.arrange(view);
  }

  /** A look that can't be painted is left out: the rest of the picture doesn't suffer. */
  private paint(view: NodeView): void {
    try {
      this.show(view);
    } catch (error) {
      view.clear();
      fault(`drawing "${view.node.name}"`, error);
    }
    view.painted();
  }

  private show(view: NodeView): void {
    const { look } = view.node;
    if (look?.enabled && look.material) {
      paintMaterial(look, look.material, view);
      return;
    }
    const painter = look?.enabled ? painterOf(look) : null;
    if (painter) painter(look!, view);
    else view.clear();
  }

  /** Gives the view those children that the node has, in the same order. Inactive ones wait until they are needed. */
  private arrange(view: NodeView): void {
    const { node } = view;
    const isScene = node === engine.scene;
    if (isScene) this.space.sceneChanged(node);
    for (const before of [...view.children]) {
      if (before instanceof NodeView && (before.node.parent !== node || node.is3D)) this.drop(before);
    }
    const views: Container[] = node.is3D ? [this.space.slotOf(node)] : [];
    for (const child of node.is3D ? [] : node.children) {
      if (isScene && !child.transform) continue;
      if (child.view instanceof NodeView) views.push(child.view);
      else if (child.active) views.push(this.make(child));
    }
    view.setChildren(views);
  }

  /** The node is gone or out of the scene; should it return, it is read anew. */
  private drop(view: NodeView): void {
    view.removeFromParent();
    this.recycle(view);
  }

  private recycle(view: NodeView): void {
    for (const child of view.children) if (child instanceof NodeView) this.recycle(child);
    if (view.node.is3D) this.space.closeSlot(view.node);
    // It may have moved on into 3D.
    if (view.node.view === view) view.node.view = null;
    view.reset();
    if (this.spare.length < MOST_SPARE) this.spare.push(view);
  }
}

/** As of the last picture. Much goes on moving below a screen that covers it. */
function isSeen(view: NodeView, changes: number): boolean {
  const appears = (changes & (Change.Active | Change.Opacity)) !== 0;
  return ((appears && view.parent) || view).globalDisplayStatus === SEEN;
}
