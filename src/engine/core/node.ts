import { type NodeTouchEvent, routeOf } from '../input/event';
import type { UIOpacity } from '../ui/UIOpacity';
import type { UIRenderable } from '../ui/UIRenderable';
import type { UITransform } from '../ui/UITransform';
import { Change, noteChange } from './changes';
import { type Component, Stage } from './component';
import { Emitter, type Listener, type Mortal } from './emitter';
import { lifecycle } from './lifecycle';
import { compose, identity, type Matrix, multiply, RADIANS, transform, untransform } from './matrix';
import { accessors, type ComponentClass, type ComponentType, componentClass } from './registry';
import { type Color, rgba, type Vec2, type Vec3, vec3 } from './values';

/** What a node tells its listeners; touch events come from the input layer under their own names. */
export const NodeEvent = {
  ChildAdded: 'child-added',
  ChildRemoved: 'child-removed',
  ActiveChanged: 'active-changed',
  SizeChanged: 'size-changed',
  Destroyed: 'destroyed',
} as const;

const SCALE_IS_NUMBER = '### scale 不能赋值 number 类型，改为 Vec3';
const SCALE_IS_FLAT = '### scale.z=0 或为设置时，将导致：节点不能响应点击、世界坐标转换等错误';

let stamps = 0;
/** How often any node has moved. */
let moves = 0;
const NO_CHILDREN: Node[] = [];
const NO_COMPONENTS: Component[] = [];
const at = (point: Vec2): Vec3 => ({ x: point.x, y: point.y, z: (point as Vec3).z ?? 0 });

/**
 * A place in the scene, in 2D and 3D: y points up, the origin lies at the anchor, angles turn counter-clockwise.
 * What it does and how it looks is up to its components.
 */
export class Node implements Mortal {
  name: string;
  /** Stays when the scene changes; only for children of the scene itself. */
  persistent = false;

  private alive = true;
  private switchedOn = true;
  /** Part of the running scene, with every ancestor active. */
  private live = false;
  private parentNode: Node | null = null;
  private kids = NO_CHILDREN;
  private parts = NO_COMPONENTS;
  private emitter: Emitter | null = null;

  private px = 0;
  private py = 0;
  private pz = 0;
  private sx = 1;
  private sy = 1;
  private sz = 1;
  private rx = 0;
  private ry = 0;
  private rz = 0;
  private order = 0;
  private layerName = '';

  /** The matrix of the last `worldMatrix`, and what it was made from. */
  private world: Matrix | null = null;
  private worldBase = 0;
  /** Another number with every new matrix; 0 when it is out of date. */
  private worldStamp = 0;
  /** No node had moved more often when the matrix was last found to be right. */
  private worldMoves = -1;

  /** Kept here by the components themselves, so that nobody has to search for them. */
  transform: UITransform | null = null;
  fade: UIOpacity | null = null;
  look: UIRenderable | null = null;
  /** All from here on down is drawn in 3D, also within the 2D layout. */
  is3D = false;

  /** The renderer's object for this node, and what it has not seen yet (`Change`). */
  view: object | null = null;
  changes = 0;

  constructor(name = '') {
    this.name = name;
  }

  get isValid(): boolean {
    return this.alive;
  }

  /** Tells the renderer; free for nodes that were never drawn. */
  mark(change: number): void {
    if (this.view === null) return;
    if (this.changes === 0) noteChange(this);
    this.changes |= change;
  }

  // ---- Tree

  get parent(): Node | null {
    return this.parentNode;
  }

  set parent(parent: Node | null) {
    this.setParent(parent);
  }

  get children(): readonly Node[] {
    return this.kids;
  }

  get siblingIndex(): number {
    return this.parentNode ? this.parentNode.kids.indexOf(this) : 0;
  }

  set siblingIndex(index: number) {
    const siblings = this.parentNode?.kids;
    if (!siblings) return;
    const from = siblings.indexOf(this);
    const to = Math.max(0, Math.min(index < 0 ? siblings.length + index : index, siblings.length - 1));
    if (from === to) return;
    siblings.splice(from, 1);
    siblings.splice(to, 0, this);
    this.parentNode?.childrenChanged();
  }

  /** In front of the others, or at a place among them. */
  addChild(child: Node, index?: number): void {
    child.setParent(this, false, index);
  }

  /** `keepPlace` keeps the node where it stands in the world. */
  setParent(parent: Node | null, keepPlace = false, index?: number): void {
    if (parent === this.parentNode || !this.alive || parent?.alive === false) return;
    const place = keepPlace ? this.worldPosition : null;
    this.detach();
    if (parent) {
      if (parent.kids === NO_CHILDREN) parent.kids = [];
      parent.kids.splice(index ?? parent.kids.length, 0, this);
      this.parentNode = parent;
      this.displace();
      parent.childrenChanged();
      this.transform?.widget?.outdate();
      if (place) this.worldPosition = place;
      if (parent.live && this.switchedOn) lifecycle.activate(this);
      parent.emitter?.emit(NodeEvent.ChildAdded, this);
    }
  }

  /** Takes the node out of the tree without destroying it. */
  detach(): void {
    const parent = this.parentNode;
    if (!parent) return;
    if (this.live) lifecycle.deactivate(this);
    if (this.parentNode !== parent) return;
    parent.kids.splice(parent.kids.indexOf(this), 1);
    this.parentNode = null;
    this.displace();
    parent.childrenChanged();
    if (parent.alive) parent.emitter?.emit(NodeEvent.ChildRemoved, this);
  }

  private childrenChanged(): void {
    this.mark(Change.Children);
    this.transform?.layout?.outdate();
  }

  /** The child of that name; a path such as "a/b" leads further down. */
  getChildByName(name: string): Node | null {
    for (const child of this.kids) if (child.name === name) return child;
    const slash = name.indexOf('/');
    return slash < 0
      ? null
      : (this.getChildByName(name.slice(0, slash))?.getChildByName(name.slice(slash + 1)) ?? null);
  }

  /** The first descendant of that name, depth first. */
  findDescendant(name: string): Node | null {
    for (const child of this.kids) {
      if (child.name === name) return child;
      const found = child.findDescendant(name);
      if (found) return found;
    }
    return null;
  }

  /** This node and everything below it, parents first. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (let i = 0; i < this.kids.length; i++) this.kids[i].walk(visit);
  }

  isInside(ancestor: Node): boolean {
    for (let node: Node | null = this; node; node = node.parentNode) if (node === ancestor) return true;
    return false;
  }

  get active(): boolean {
    return this.switchedOn;
  }

  /** Runs the hooks of everything below at once. */
  set active(on: boolean) {
    if (this.switchedOn === on || !this.alive) return;
    this.switchedOn = on;
    if (this.view) this.mark(Change.Active);
    else this.parentNode?.mark(Change.Children);
    this.parentNode?.transform?.layout?.outdate();
    if (on && this.parentNode?.live) lifecycle.activate(this);
    else if (!on && this.live) lifecycle.deactivate(this);
    this.emitter?.emit(NodeEvent.ActiveChanged, on);
  }

  get activeInHierarchy(): boolean {
    return this.live;
  }

  /** Only the life cycle calls this. */
  setLive(live: boolean): void {
    this.live = live;
  }

  /** Makes the whole subtree invalid at once, ends its timers, tweens and listeners and runs its last hooks. */
  destroy(): void {
    if (!this.alive) return;
    const family: Node[] = [];
    this.walk((node) => family.push(node));
    for (const node of family) {
      node.alive = false;
      for (const part of node.parts) part.die();
    }
    if (this.live) lifecycle.deactivate(this);
    for (const node of family) for (const part of [...node.parts]) lifecycle.end(part);
    this.detach();
    for (const node of family) {
      const emitter = node.emitter;
      node.emitter = null;
      emitter?.emitLast(NodeEvent.Destroyed, node);
    }
  }

  destroyAllChildren(): void {
    for (const child of [...this.kids]) child.destroy();
  }

  // ---- Components

  get components(): readonly Component[] {
    return this.parts;
  }

  getComponent<T extends Component>(type: ComponentType<T>): T | null;
  getComponent<T extends Component = Component>(name: string): T | null;
  getComponent(type: ComponentType | string): Component | null {
    const wanted = typeof type === 'string' ? componentClass(type) : type;
    if (wanted) for (const part of this.parts) if (part instanceof wanted) return part;
    return null;
  }

  /** The component of that type here or below, depth first. */
  getComponentInChildren<T extends Component>(type: ComponentType<T> | string): T | null {
    const own = this.getComponent(type as ComponentType<T>);
    if (own) return own;
    for (const child of this.kids) {
      const found = child.getComponentInChildren<T>(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentType<T>): T[] {
    const found: T[] = [];
    this.walk((node) => {
      for (const part of node.parts) if (part instanceof type) found.push(part);
    });
    return found;
  }

  /** A class of which a node holds only one (`once`) gives the one that is there. */
  addComponent<T extends Component>(type: ComponentClass<T>): T;
  addComponent<T extends Component = Component>(name: string): T;
  addComponent(type: ComponentClass | string): Component {
    const part = this.attach(type);
    if (this.live && part.stage === Stage.New) lifecycle.wake([part]);
    return part;
  }

  /** Adds a component without running its hooks; prefabs set its properties first. */
  attach(type: ComponentClass | string): Component {
    const wanted = typeof type === 'string' ? componentClass(type) : type;
    if (!wanted) throw new Error(`No component is registered as "${type}".`);
    const present = wanted.once ? this.getComponent(wanted) : null;
    if (present) return present;
    const part = new wanted();
    (part as { node: Node }).node = this;
    if (this.parts === NO_COMPONENTS) this.parts = [];
    this.parts.push(part);
    part.attached?.();
    return part;
  }

  removeComponent(part: Component): void {
    if (!this.parts.includes(part)) return;
    lifecycle.end(part);
    this.parts = this.parts.filter((other) => other !== part);
    if (this.look === part) this.look = null;
    if (this.fade === part) this.fade = null;
    if (this.transform === part) this.transform = null;
    else if (this.transform?.layout === part) this.transform.layout = null;
    else if (this.transform?.widget === part) this.transform.widget = null;
    else if (this.transform?.mask === part) this.transform.mask = null;
    this.mark(Change.Look | Change.Opacity | Change.Size | Change.Mask | Change.Body);
  }

  /** Only components call this, when they are switched on or off. */
  componentSwitched(part: Component): void {
    if (this.look === part) this.mark(Change.Look);
    if (!this.live) return;
    if (part.enabled) lifecycle.wake([part]);
    else lifecycle.sleep(part);
  }

  begins3D(): void {
    this.is3D = true;
    this.mark(Change.Children);
  }

  // ---- Events

  on(name: string, callback: Listener, target?: unknown): void {
    if (!this.alive) return;
    this.emitter ??= new Emitter();
    this.emitter.on(name, callback, target);
  }

  once(name: string, callback: Listener, target?: unknown): void {
    if (!this.alive) return;
    this.emitter ??= new Emitter();
    this.emitter.once(name, callback, target);
  }

  off(name: string, callback?: Listener, target?: unknown): void {
    this.emitter?.off(name, callback, target);
  }

  /** Drops every listener that was registered with this target. */
  targetOff(target: unknown): void {
    this.emitter?.removeAll(target);
  }

  emit(name: string, ...args: unknown[]): void {
    this.emitter?.emit(name, ...args);
  }

  /** Sends a touch event to this node: down from the root, then up again if it bubbles. */
  dispatch(event: NodeTouchEvent): void {
    event.send(routeOf(this));
  }

  /** Whether anybody listens, not counting those with the target `besides`. */
  hasListener(name: string, besides?: unknown): boolean {
    return this.emitter?.has(name, besides) ?? false;
  }

  // ---- Place

  /** A copy: assign it back to move the node. */
  get position(): Vec3 {
    return vec3(this.px, this.py, this.pz);
  }

  set position(to: Vec2 | Vec3) {
    this.setPosition(to.x, to.y, (to as Vec3).z ?? this.pz);
  }

  setPosition(x: number, y: number, z = this.pz): void {
    if (x === this.px && y === this.py && z === this.pz) return;
    this.px = x;
    this.py = y;
    this.pz = z;
    this.moved();
  }

  get x(): number {
    return this.px;
  }
  set x(x: number) {
    if (x === this.px) return;
    this.px = x;
    this.moved();
  }

  get y(): number {
    return this.py;
  }
  set y(y: number) {
    if (y === this.py) return;
    this.py = y;
    this.moved();
  }

  get z(): number {
    return this.pz;
  }
  set z(z: number) {
    if (z === this.pz) return;
    this.pz = z;
    this.moved();
  }

  /** A copy. */
  get scale(): Vec3 {
    return vec3(this.sx, this.sy, this.sz);
  }

  /** A number stands for all axes, as x does for a missing z; both are warned of. */
  set scale(scale: Vec3 | number) {
    const { x, y, z } = typeof scale === 'number' ? vec3(scale, scale, scale) : scale;
    if (typeof scale === 'number') console.warn(SCALE_IS_NUMBER);
    else if (!z) console.warn(SCALE_IS_FLAT);
    this.stretch(x, y, z || x);
  }

  /** Refuses a flat vector, which would break touches and places below the node. */
  setScale(scale: Vec3): void;
  setScale(x: number, y: number, z?: number): void;
  setScale(x: Vec3 | number, y?: number, z?: number): void {
    if (typeof x === 'number' && y !== undefined) {
      if (!z) console.warn(SCALE_IS_FLAT);
      this.stretch(x, y, z);
    } else if (typeof x === 'object' && x.z) this.stretch(x.x, x.y, x.z);
    else console.warn(SCALE_IS_FLAT);
  }

  private stretch(x: number, y: number, z = this.sz): void {
    if (x === this.sx && y === this.sy && z === this.sz) return;
    this.sx = x;
    this.sy = y;
    this.sz = z;
    this.moved();
  }

  get scaleX(): number {
    return this.sx;
  }
  set scaleX(x: number) {
    this.stretch(x, this.sy);
  }

  get scaleY(): number {
    return this.sy;
  }
  set scaleY(y: number) {
    this.stretch(this.sx, y);
  }

  get scaleZ(): number {
    return this.sz;
  }
  set scaleZ(z: number) {
    this.stretch(this.sx, this.sy, z);
  }

  /** Degrees, counter-clockwise; keeps full turns. */
  get angle(): number {
    return this.rz;
  }
  set angle(degrees: number) {
    if (degrees === this.rz) return;
    this.rz = degrees;
    this.moved();
  }

  /** Degrees about the three axes, a copy; turned about z first, then x, then y. */
  get rotation(): Vec3 {
    return vec3(this.rx, this.ry, this.rz);
  }
  set rotation(degrees: Vec3) {
    if (degrees.x === this.rx && degrees.y === this.ry && degrees.z === this.rz) return;
    this.rx = degrees.x;
    this.ry = degrees.y;
    this.rz = degrees.z;
    this.moved();
  }

  get rotationX(): number {
    return this.rx;
  }
  set rotationX(degrees: number) {
    this.rotation = vec3(degrees, this.ry, this.rz);
  }

  get rotationY(): number {
    return this.ry;
  }
  set rotationY(degrees: number) {
    this.rotation = vec3(this.rx, degrees, this.rz);
  }

  /** From the node's space into its parent's. */
  localMatrix(out: Matrix = identity()): Matrix {
    return compose(out, this.position, this.rotation, this.scale);
  }

  /** Writes where the node's flat content lies in its parent's plane, seen from the front. */
  placeInPlane(out: { a: number; b: number; c: number; d: number; tx: number; ty: number }): void {
    if (this.rx !== 0 || this.ry !== 0) {
      const matrix = this.localMatrix();
      out.a = matrix[0];
      out.b = matrix[1];
      out.c = matrix[3];
      out.d = matrix[4];
    } else if (this.rz === 0) {
      out.a = this.sx;
      out.b = out.c = 0;
      out.d = this.sy;
    } else {
      const cos = Math.cos(this.rz * RADIANS);
      const sin = Math.sin(this.rz * RADIANS);
      out.a = cos * this.sx;
      out.b = sin * this.sx;
      out.c = -sin * this.sy;
      out.d = cos * this.sy;
    }
    out.tx = this.px;
    out.ty = this.py;
  }

  /** From the node's space into the world's, as it is now; only to be read. */
  worldMatrix(): Readonly<Matrix> {
    this.settle();
    return this.world!;
  }

  /** Makes the world matrix anew if the node or an ancestor has moved: then the number that it gives is another one. */
  settle(): number {
    if (this.worldMoves === moves) return this.worldStamp;
    this.worldMoves = moves;
    const { parentNode } = this;
    const base = parentNode ? parentNode.settle() : 0;
    if (this.worldStamp !== 0 && base === this.worldBase) return this.worldStamp;
    this.world = this.localMatrix(this.world ?? undefined);
    if (parentNode) multiply(this.world, parentNode.world!, this.world);
    this.worldBase = base;
    this.worldStamp = ++stamps;
    return stamps;
  }

  private displace(): void {
    this.worldStamp = 0;
    moves++;
  }

  private moved(): void {
    this.displace();
    this.mark(Change.Transform);
  }

  toWorld(point: Vec2 | Vec3): Vec3 {
    return transform(this.worldMatrix(), at(point));
  }

  toLocal(worldPoint: Vec2 | Vec3): Vec3 {
    return untransform(this.worldMatrix(), at(worldPoint));
  }

  get worldPosition(): Vec3 {
    return this.parentNode ? this.parentNode.toWorld(this.position) : this.position;
  }

  set worldPosition(point: Vec2 | Vec3) {
    this.position = this.parentNode ? this.parentNode.toLocal(point) : at(point);
  }

  // ---- Look, in plain numbers for tweens

  get width(): number {
    return this.transform?.width ?? 0;
  }
  set width(width: number) {
    if (this.transform) this.transform.width = width;
  }

  get height(): number {
    return this.transform?.height ?? 0;
  }
  set height(height: number) {
    if (this.transform) this.transform.height = height;
  }

  get anchorX(): number {
    return this.transform?.anchorX ?? 0;
  }
  set anchorX(x: number) {
    if (this.transform) this.transform.anchorX = x;
  }

  get anchorY(): number {
    return this.transform?.anchorY ?? 0;
  }
  set anchorY(y: number) {
    if (this.transform) this.transform.anchorY = y;
  }

  /** Reads the place among the siblings; writing sorts them by the values written so far. */
  get zIndex(): number {
    return this.siblingIndex;
  }
  set zIndex(order: number) {
    this.order = order;
    const parent = this.parentNode;
    if (!parent) return;
    parent.kids.sort((a, b) => a.order - b.order);
    parent.childrenChanged();
  }

  /** 0 to 255. The whole subtree fades if there is a `UIOpacity`, else only the node's own picture or text. */
  get opacity(): number {
    if (this.fade) return this.fade.opacity;
    if (this.look) return this.look.color.a;
    return this.alive ? this.addComponent<UIOpacity>('UIOpacity').opacity : 0;
  }
  set opacity(opacity: number) {
    if (!this.alive) return;
    if (!this.fade && this.look) this.look.color = { ...this.look.color, a: opacity };
    else (this.fade ?? this.addComponent<UIOpacity>('UIOpacity')).opacity = opacity;
  }

  /** The colour of the node's own picture or text; transparent black without one. */
  get color(): Color {
    return this.look ? this.look.color : rgba(0, 0, 0, 0);
  }
  set color(color: Color) {
    if (this.look) this.look.color = color;
  }

  /** The render layer: '' for the default one; see `setLayer` for a subtree. */
  get layer(): string {
    return this.layerName;
  }
  set layer(layer: string) {
    if (layer === this.layerName) return;
    this.layerName = layer;
    this.mark(Change.Layer);
  }

  setLayer(layer: string): void {
    this.walk((node) => {
      node.layer = layer;
    });
  }
}

Object.setPrototypeOf(Node.prototype, accessors);
