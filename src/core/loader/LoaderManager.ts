import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { provide } from '@/core/services';
import { hideWait, showWait } from '@/core/waits';
import {
  type Asset,
  type AssetClass,
  assets,
  type Component,
  engine,
  fault,
  instantiate,
  Need,
  Node,
  NodeEvent,
  Prefab,
  type RichText,
  type Skeleton,
  SkeletonData,
  type Sprite,
  SpriteFrame,
  type TiledMap,
  TileMapAsset,
  tie,
  timers,
  UITransform,
  VideoClip,
  type VideoPlayer,
  Widget,
} from '@/engine';
import { askAgain } from '@/engine/assets/askAgain';
import type { SpriteFlip } from '@/ui/effects/SpriteFlip';
import { type Done, placeAsset } from './componentAssets';
import { isCovered, isScreen, Occlusion, setAllRenderable2dEnable } from './occlusion';
import { lowResolution } from './paths';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.prefabFailed]: [error: unknown];
  }
}

declare module '@/core/services' {
  interface Services {
    Loader: LoaderManager;
  }
}

declare module '@/engine/core/node' {
  interface Node {
    /** The path that a screen was opened from. */
    __prefabPath?: string;
    /** Screens opened into this node show no wait indicator. */
    _notOpenWait?: boolean;
    /** On what the player is told without having asked: it outlives the page that it lies on. */
    outlivesPages?: boolean;
  }
}

/** The layers of the scene; "Canvas" and "TopFullScreen" share the top one. */
export type ParentMode = 'Canvas' | 'TopFullScreen' | 'TopNotWait' | 'Modal' | 'ModalTop';
export type PrefabParent = ParentMode | Node | null | undefined;
type Opened = (node: Node, prefab: Prefab) => void;

interface Layer {
  /** Below "Canvas"; '' is the canvas itself. */
  readonly path: string;
  readonly waits: boolean;
  /** Asking again for the path that was asked for last is refused while it is open. */
  readonly guarded: boolean;
}

const LAYERS: Record<ParentMode, Layer> = {
  Canvas: { path: '_nodeTop', waits: true, guarded: true },
  TopFullScreen: { path: '_nodeTop', waits: true, guarded: true },
  TopNotWait: { path: '_nodeTop', waits: false, guarded: false },
  Modal: { path: '_nodeModal', waits: false, guarded: true },
  ModalTop: { path: '', waits: false, guarded: true },
};

/** A screen from its request until it is destroyed. */
interface Opening {
  readonly path: string;
  readonly place: Node | null;
  /** Its place among all that were asked for. */
  readonly turn: number;
  /** Once it has come. */
  node?: Node;
}

const UNGUARDED = /quickEntryPrefab|asToastPrefab/;
const SLOW = 5000;
const KEPT_WITHOUT_PARENT = 3;

const canvas = (): Node | null => engine.scene.getChildByName('Canvas');

/**
 * The one way to open screens and to put assets on components.
 *
 *     Invoke.Loader.loadPrefab('public/prefabs/Help', 'Canvas', (node) => node.$Help.setString(text));
 */
export class LoaderManager {
  private static instance: LoaderManager | null = null;

  static getInstance(): LoaderManager {
    LoaderManager.instance ??= new LoaderManager();
    return LoaderManager.instance;
  }

  /** Asks the connection whether the network is still there; the connection sets it. */
  checkNet: () => void = () => {};
  readonly occlusion = new Occlusion();
  private readonly openings = new Set<Opening>();
  private lastGuarded: Opening | null = null;
  private turns = 0;
  private readonly turnOf = new WeakMap<Node, number>();
  private readonly slots = new WeakSet<Node>();

  private constructor() {
    engine.events.on('scene', () => this.initNodeTopEvent());
  }

  // ---- Screens

  /**
   * Opens a screen. `onOk` hands it its data before it starts; `beforeAdd` runs on the new node before it joins the
   * scene. Without a parent only the prefab is delivered, to be instantiated within three seconds.
   */
  loadPrefab(
    path: string,
    parent: PrefabParent,
    onOk?: ((node: Node, prefab: Prefab) => void) | null,
    onFail?: Done | null,
    _extra?: unknown,
    beforeAdd?: Opened,
  ): void {
    const mode = typeof parent === 'string' ? parent : null;
    const layer = mode && LAYERS[mode];
    logger.log('LoaderManager', `## loadPrefab() prefabPath : ${path}${mode ? `,  parentNode: ${mode}` : ''}`);
    const place = layer ? this.layerNode(layer) : parent instanceof Node ? parent : null;
    if (layer && !place) {
      logger.error('LoaderManager', `${path}, err: ${mode} parent is null.`);
      onFail?.();
      return;
    }
    const opening: Opening = { path, place, turn: ++this.turns };
    if (layer?.guarded && !UNGUARDED.test(path)) {
      if (path === this.lastGuarded?.path) {
        onFail?.();
        return;
      }
      this.lastGuarded = opening;
    }
    this.openings.add(opening);
    const waitId =
      layer?.waits && !place?._notOpenWait ? showWait(`_loadPrefab path:${path} parentNode:${mode}`) : undefined;
    const began = Date.now();
    const fail = (): void => {
      this.end(opening);
      hideWait(waitId);
      if (place && this.slots.has(place) && place.children.length === 0) place.destroy();
      onFail?.();
    };
    const made = assets.load(Prefab, path).then((prefab) => ({
      prefab,
      node: place?.isValid ? prefab.instantiate() : null,
    }));
    made.then(
      ({ prefab, node }) => {
        if (Date.now() - began >= SLOW)
          logger.warn('LoaderManager', `------prefab----------请求超过5秒，path：${path}`);
        if (!place) this.deliver(opening, prefab, onOk);
        else if (!node || !place.isValid) fail();
        else this.open(opening, prefab, node, { place, mode, waitId, onOk, beforeAdd });
      },
      (error) => {
        logger.error('LoaderManager', `${path}, err:`, error);
        fail();
        this.checkNet();
        EventManager.Event.emit(EventKeyEnum.prefabFailed, error);
      },
    );
  }

  private deliver(opening: Opening, prefab: Prefab, onOk?: ((node: Node, prefab: Prefab) => void) | null): void {
    prefab.retain();
    timers.schedule(null, () => prefab.release(), KEPT_WITHOUT_PARENT, 1);
    this.end(opening);
    // Callers without a parent know that there is no node.
    this.tell(opening, null as unknown as Node, prefab, onOk);
  }

  private open(
    opening: Opening,
    prefab: Prefab,
    node: Node,
    how: {
      place: Node;
      mode: ParentMode | null;
      waitId: number | undefined;
      onOk?: Opened | null;
      beforeAdd?: Opened;
    },
  ): void {
    opening.node = node;
    node.position = { x: 0, y: 0, z: 0 };
    node.__prefabPath = opening.path;
    node.on(NodeEvent.Destroyed, () => {
      this.end(opening);
      // It may have closed before its start, which frees input otherwise.
      if (how.waitId !== undefined) hideWait(how.waitId);
    });
    if (how.mode === 'TopFullScreen') {
      node.TopFullScreen = true;
      // It may have been taken out of memory; one that is being brought back stays.
      const isPlaceholder = (one: Node) => one.___cacheUIPath === opening.path && !one.___cacheUIPath_revert;
      this.closeWithDialogs(this.findPrefabNode(opening.path) ?? this.getScreens().find(isPlaceholder), opening.turn);
    }
    how.beforeAdd?.(node, prefab);
    if (how.mode) this.addInTurn(node, how.place, node.___cacheUI ? 0 : opening.turn);
    else how.place.addChild(node);
    if (how.mode === 'Modal') node.zIndex = 999;
    const screen = node.getComponent<Component & { setWaitId(id: number | null): void }>('Diza');
    if (how.waitId !== undefined) {
      if (screen) screen.setWaitId(how.waitId);
      else hideWait(how.waitId);
    }
    this.tell(opening, node, prefab, how.onOk);
  }

  /** A page takes along what lies on it; what was asked for later than `turn` stays. */
  closeWithDialogs(page: Node | null | undefined, turn = this.turns): void {
    if (page) for (const screen of this.withDialogs(page, turn)) screen.destroy();
  }

  /** A page and what lies on it, up to the next page. */
  withDialogs(page: Node, turn = this.turns): Node[] {
    const screens = this.getScreens();
    const above = page.TopFullScreen ? screens.slice(screens.indexOf(page) + 1) : [];
    const next = above.findIndex((screen) => screen.TopFullScreen);
    const dialogs = above.slice(0, next < 0 ? undefined : next);
    const goes = (dialog: Node): boolean => !dialog.outlivesPages && (this.turnOf.get(dialog) ?? 0) <= turn;
    return [page, ...dialogs.filter(goes)];
  }

  /** What was asked for later lies over it, even if it has come first. */
  private addInTurn(node: Node, layer: Node, turn: number): void {
    this.turnOf.set(node, turn);
    const next = layer.children.findIndex((other) => (this.turnOf.get(other) ?? 0) > turn);
    layer.addChild(node, next < 0 ? undefined : next);
  }

  /** An opener that fails must not take the screen with it. */
  private tell(opening: Opening, node: Node, prefab: Prefab, onOk?: Opened | null): void {
    try {
      onOk?.(node, prefab);
    } catch (error) {
      fault(`what opened "${opening.path}"`, error);
    }
  }

  /** Allows the path to be opened again, also while its screen is still closing. */
  forget(path: string): void {
    if (this.lastGuarded?.path === path) this.lastGuarded = null;
  }

  private end(opening: Opening): void {
    this.openings.delete(opening);
    if (this.lastGuarded === opening) this.lastGuarded = null;
  }

  /** A new node from a loaded prefab, under `parent`. */
  instantiatePrefab(prefab: Prefab, parent: Node): Node {
    const node = prefab.instantiate();
    parent.addChild(node);
    return node;
  }

  /** A slot that is filled at its first use: later calls show the same child again. */
  loadPrefabSingle(path: string, parent: Node, childName: string, onOk?: (node: Node) => void, onFail?: Done): void {
    const present = parent.getChildByName(childName);
    if (!present) this.loadPrefab(path, this.addSlot(parent, childName), onOk, onFail);
    else {
      present.active = true;
      if (present.children.length > 0) onOk?.(present.children[0]);
    }
  }

  /** A place that is as large as its parent. It goes if what it is for doesn't come: the next call shall try again. */
  addSlot(parent: Node, name: string): Node {
    const slot = instantiate({ name, width: parent.width, height: parent.height });
    if (parent.getComponent(UITransform))
      Object.assign(slot.addComponent(Widget), { left: 0, right: 0, top: 0, bottom: 0 });
    parent.addChild(slot);
    this.slots.add(slot);
    return slot;
  }

  /** Fills a place at its first use. Later calls do nothing, unless it hasn't come. */
  loadPrefabOnce(path: string, place: Node, onOk?: (node: Node) => void, onFail?: Done): void {
    if (!this.isFilled(path, place)) this.loadPrefab(path, place, onOk, onFail);
  }

  /** Whether the place has it, or it is on its way there. */
  isFilled(path: string, place: Node): boolean {
    for (const opening of this.openings) if (opening.path === path && opening.place === place) return true;
    return false;
  }

  /** The open screen of that path on the top layer. */
  findPrefabNode(path: string): Node | null {
    return this.getNodeTop()?.children.find((node) => node.isValid && node.__prefabPath === path) ?? null;
  }

  /** From the request until the screen is destroyed. */
  isOpenPrefab(path: string): boolean {
    for (const opening of this.openings) if (opening.path === path) return true;
    return false;
  }

  /** The same, but for one that the player has left beneath another page. */
  isInFront(path: string): boolean {
    for (const { path: open, node } of this.openings) if (open === path && !(node && isCovered(node))) return true;
    return false;
  }

  isShowPrefabNode(path: string): boolean {
    return this.findPrefabNode(path) !== null;
  }

  isExistFullScreenUI(): boolean {
    return this.getNodeTop()?.children.some((node) => node.isValid && node.TopFullScreen) ?? false;
  }

  /** What the player has yet to read goes in front of whatever follows. */
  nodeTopDestroyExcept(nodes: readonly Node[]): void {
    for (const node of this.getScreens()) {
      if (nodes.includes(node)) continue;
      if (node.outlivesPages) this.bringToFront(node);
      else node.destroy();
    }
  }

  private bringToFront(screen: Node): void {
    this.occlusion.uncover(screen);
    screen.parent = this.layerNode(LAYERS.Modal);
  }

  /** Those on the top layer, the one in front last. */
  getScreens(): Node[] {
    return this.getNodeTop()?.children.filter(isScreen) ?? [];
  }

  getNodeTop(): Node | null {
    return this.layerNode(LAYERS.Canvas);
  }

  /** Follows the screens that come and go on the top layer; runs by itself with every new scene. */
  initNodeTopEvent(): void {
    const top = this.getNodeTop();
    if (top) this.occlusion.watch(top);
  }

  /** Brings an asset into memory as it will be shown. */
  preload<T extends Asset>(
    path: string,
    kind: AssetClass<T>,
    onDone?: (error: unknown, asset: T | null) => void,
    need = Need.now,
  ): void {
    const isSkeleton = (kind as AssetClass<Asset>) === SkeletonData;
    assets.load(kind, isSkeleton ? lowResolution(path) : path, { need }).then(
      (asset) => onDone?.(null, asset),
      (error) => onDone?.(error, null),
    );
  }

  /** Forgets the screens of a scene that is being left. */
  reset(): void {
    this.openings.clear();
    this.lastGuarded = null;
    this.occlusion.reset();
  }

  private layerNode({ path }: Layer): Node | null {
    return path ? (canvas()?.getChildByName(path) ?? null) : canvas();
  }

  // ---- Assets on components

  loadSpriteFrame(
    path: string,
    sprite: Sprite | null | undefined,
    onOk?: Done,
    onFail?: Done,
    keepShown = false,
  ): void {
    placeAsset(sprite, 'spriteFrame', { kind: SpriteFrame, path, keepShown, quietWhenGone: true }, onOk, onFail);
  }

  /** For what may have no picture of its own: the substitute is shown as long as there is none. */
  loadSpriteFrameOr(path: string, substitute: string, sprite: Sprite | null | undefined): void {
    placeAsset(sprite, 'spriteFrame', { kind: SpriteFrame, path, substitute, quietWhenGone: true });
  }

  loadSpineSkeleton(path: string, skeleton: Skeleton | null | undefined, onOk?: Done, onFail?: Done): void {
    if (skeleton?.isValid) skeleton.isLoading = true;
    const placement = { kind: SkeletonData, path: lowResolution(path), keepShown: true, comesLate: !onFail };
    placeAsset(skeleton, 'skeletonData', placement, onOk, () => {
      if (skeleton?.isValid) skeleton.isLoading = false;
      onFail?.();
    });
  }

  loadTileMap(path: string, map: TiledMap | null | undefined, onOk?: Done, onFail?: Done): void {
    placeAsset(map, 'map', { kind: TileMapAsset, path, keepShown: true, quietWhenGone: true }, onOk, onFail);
  }

  loadVideoClip(path: string, player: VideoPlayer | null | undefined, onOk?: Done, onFail?: Done): void {
    placeAsset(player, 'clip', { kind: VideoClip, path: lowResolution(path), keepShown: true }, onOk, onFail);
  }

  loadSpriteFrameForSpriteFlip(path: string, flip: SpriteFlip | null | undefined, onOk?: Done, onFail?: Done): void {
    placeAsset(flip, 'texture', { kind: SpriteFrame, path, keepShown: true }, onOk, onFail);
  }

  /** Gives a rich text the pictures of a folder that its `img` tags name. */
  async loadRichtextImageAtlas(
    richText: RichText | null | undefined,
    dir: string,
    names: readonly string[],
    onDone?: Done,
  ): Promise<void> {
    const folder = dir.endsWith('/') ? dir : `${dir}/`;
    const add = async (name: string): Promise<void> => {
      try {
        const frame = await assets.load(SpriteFrame, folder + name);
        // A text that is written anew has most of its pictures.
        if (!richText?.isValid || richText.images.get(name) === frame) return;
        tie(richText.node, frame);
        richText.addImage(name, frame);
      } catch (error) {
        logger.error('LoaderManager', `${dir}, err:`, error);
        if (richText) askAgain(richText, error, () => void add(name));
      }
    };
    await Promise.all([...new Set(names)].map(add));
    if (richText?.isValid) onDone?.();
  }

  // ---- Drawing

  setAllRenderable2dEnable(node: Node, enable: boolean): void {
    setAllRenderable2dEnable(node, enable);
  }

  /** Screens ask for it when they appear; our renderer packs its pictures by itself. */
  rePackToDynamicAtlas(): void {}
}

provide('Loader', () => LoaderManager.getInstance());

/** For what may be over before the player closes it: the result does so, also when it has not appeared yet. */
export function openClosable(path: string, layer: ParentMode, opened: (node: Node) => void): () => void {
  let shown: Node | null = null;
  let isWanted = true;
  LoaderManager.getInstance().loadPrefab(path, layer, (node) => {
    shown = node;
    if (isWanted) opened(node);
    else node.destroy();
  });
  return () => {
    isWanted = false;
    shown?.destroy();
  };
}
