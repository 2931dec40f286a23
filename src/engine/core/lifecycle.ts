import { settleAll } from './arranging';
import { type Component, Stage, timers } from './component';
import { fault } from './fault';
import type { Node } from './node';

type Hook = '__preload' | 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

function run(part: Component, hook: Hook): void {
  if (!part[hook]) return;
  try {
    part[hook]();
  } catch (error) {
    fault(`${part.name}.${hook} on "${part.node.name}"`, error);
  }
}

/** Runs the hooks of components in their order; one that fails is reported and stops no other. */
class Lifecycle {
  /** The components being woken; what their `__preload` adds joins them at the end. */
  private wave: Component[] | null = null;
  private starting: Component[] = [];
  private readonly updating = new Set<Component>();
  private readonly lateUpdating = new Set<Component>();

  activate(root: Node): void {
    const parts: Component[] = [];
    const enter = (node: Node): void => {
      node.setLive(true);
      for (const part of node.components) parts.push(part);
      for (const child of node.children) if (child.active && !child.activeInHierarchy) enter(child);
    };
    enter(root);
    this.wake(parts);
  }

  deactivate(root: Node): void {
    const parts: Component[] = [];
    const leave = (node: Node): void => {
      node.setLive(false);
      for (const part of node.components) if (part.isRunning) parts.push(part);
      for (const child of node.children) if (child.activeInHierarchy) leave(child);
    };
    leave(root);
    for (const part of parts) this.sleep(part);
  }

  /** Brings components of live nodes to work: each hook runs for all of them before the next one begins. */
  wake(parts: Component[]): void {
    if (this.wave) {
      this.wave.push(...parts);
      return;
    }
    this.wave = parts;
    // By index: the list may grow.
    for (let i = 0; i < parts.length; i++) {
      const part = parts[i];
      if (part.stage !== Stage.New || !this.isAwake(part)) continue;
      part.stage = Stage.Preloaded;
      run(part, '__preload');
    }
    this.wave = null;
    for (const part of parts) {
      if (part.stage !== Stage.Preloaded || !this.isAwake(part)) continue;
      part.stage = Stage.Loaded;
      run(part, 'onLoad');
    }
    for (const part of parts) {
      if (part.stage !== Stage.Loaded || part.isRunning || !part.enabled || !this.isAwake(part)) continue;
      part.isRunning = true;
      if (part.isStarted) this.listen(part);
      else this.starting.push(part);
      run(part, 'onEnable');
    }
  }

  sleep(part: Component): void {
    if (!part.isRunning) return;
    part.isRunning = false;
    this.updating.delete(part);
    this.lateUpdating.delete(part);
    run(part, 'onDisable');
  }

  end(part: Component): void {
    part.die();
    this.sleep(part);
    timers.cancel(part);
    if (part.stage === Stage.Loaded) run(part, 'onDestroy');
  }

  /** Also starts what these starts open, so that a new screen is complete when it is first drawn. */
  start(): void {
    while (this.starting.length > 0) {
      const parts = this.starting;
      this.starting = [];
      // They may read where things stand.
      settleAll();
      for (const part of parts) {
        if (part.isStarted || !part.isRunning) continue;
        part.isStarted = true;
        this.listen(part);
        run(part, 'start');
      }
    }
  }

  update(seconds: number): void {
    for (const part of this.updating) {
      try {
        part.update?.(seconds);
      } catch (error) {
        this.fail(part, 'update', error);
      }
    }
  }

  lateUpdate(seconds: number): void {
    for (const part of this.lateUpdating) {
      try {
        part.lateUpdate?.(seconds);
      } catch (error) {
        this.fail(part, 'lateUpdate', error);
      }
    }
  }

  private isAwake(part: Component): boolean {
    return part.isValid && part.node.activeInHierarchy;
  }

  private listen(part: Component): void {
    if (part.update) this.updating.add(part);
    if (part.lateUpdate) this.lateUpdating.add(part);
  }

  /** A component that fails every frame would flood the log: it rests until it is enabled again. */
  private fail(part: Component, hook: string, error: unknown): void {
    this.updating.delete(part);
    this.lateUpdating.delete(part);
    fault(`${part.name}.${hook} on "${part.node.name}"; it is no longer called`, error);
  }
}

export const lifecycle = new Lifecycle();
