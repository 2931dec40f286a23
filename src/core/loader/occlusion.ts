import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { type Component, type Node, NodeEvent, Stage, type UIRenderable } from '@/engine';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** A view of the main scene to go to, or whether that is covered. */
    [EventKeyEnum.switch_main]: [view: string];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    /** On the placeholder of a screen that was taken out of memory: the prefab it stands for. */
    ___cacheUIPath?: string;
    /** On a screen that was loaded again in place of its placeholder. */
    ___cacheUI?: boolean;
  }
}

/** Takes covered screens out of memory and brings them back. */
export interface ScreenCache {
  cacheUI(node: Node): void;
  revertUI(node: Node): void;
}

interface Coverable extends Component {
  onOpacityByFullScreen?(opacity: number): void;
}

/** Whether a look was on before it was switched off here; null once it has been given back. */
const wasEnabled = new WeakMap<UIRenderable, boolean | null>();

/** Switches what a node and all below it draw off, or back to what it was; masks stay. */
export function setAllRenderable2dEnable(node: Node, enable: boolean): void {
  node.walk(({ look, transform }) => {
    if (!look || transform?.mask) return;
    const before = wasEnabled.get(look);
    if (enable) {
      if (before === undefined || before) look.enabled = true;
      wasEnabled.set(look, null);
    } else {
      if (before === undefined || before === null) wasEnabled.set(look, look.enabled);
      if (wasEnabled.get(look)) look.enabled = false;
    }
  });
}

const covered = new WeakSet<Node>();

/** Whether another page lies over the one that holds the node. */
export function isCovered(node: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) if (covered.has(one)) return true;
  return false;
}

/** The quick menu lies over all screens, whatever is opened or closed beneath it. */
export const isScreen = (node: Node): boolean => node.isValid && node.name !== 'quickEntryPrefab';

/** Hides everything beneath the topmost full-screen screen of a layer. */
export class Occlusion {
  cache: ScreenCache | null = null;
  private layer: Node | null = null;
  private covering = -1;

  watch(layer: Node): void {
    this.layer?.targetOff(this);
    this.layer = layer;
    this.covering = -1;
    layer.on(NodeEvent.ChildAdded, (child: Node) => this.childChanged(child, Boolean(child.___cacheUI)), this);
    layer.on(NodeEvent.ChildRemoved, (child: Node) => this.childChanged(child, false), this);
  }

  reset(): void {
    this.layer?.targetOff(this);
    this.layer = null;
    this.covering = -1;
  }

  /** For a screen that leaves the layer. */
  uncover(screen: Node): void {
    if (covered.has(screen)) this.show(screen, 255);
  }

  private childChanged(child: Node, isReloaded: boolean): void {
    if (isReloaded || child.___cacheUIPath !== undefined || child.name === 'quickEntryPrefab') return;
    this.pass();
  }

  private pass(): void {
    const screens = this.layer?.children.filter(isScreen) ?? [];
    const covering = screens.findLastIndex((node) => node.TopFullScreen);
    for (let i = screens.length - 1; i >= 0; i--) {
      const opacity = i >= covering ? 255 : 0;
      // Those taken out of memory begin a pass of their own.
      if (screens[i].isValid && screens[i].opacity !== opacity) this.show(screens[i], opacity);
    }
    if (covering === this.covering) return;
    this.covering = covering;
    EventManager.Event.emit(EventKeyEnum.switch_main, covering < 0 ? 'basePrefab_opacity_255' : 'basePrefab_opacity_0');
  }

  private show(node: Node, opacity: number): void {
    node.opacity = opacity;
    if (opacity > 0) covered.delete(node);
    else covered.add(node);
    setAllRenderable2dEnable(node, opacity > 0);
    const screen = node.getComponent<Coverable>('Diza');
    if (screen?.stage === Stage.Loaded) screen.onOpacityByFullScreen?.(opacity);
    if (opacity > 0) this.cache?.revertUI(node);
    else this.cache?.cacheUI(node);
  }
}
