import { assets, engine, fault, type Node, Prefab, timers } from '@/engine';
import type { Wait } from '@/ui/overlays/Wait';
import { logger } from './Logger';

export interface WaitEntry {
  readonly id: number;
  /** What the caller waits for, for logs. */
  readonly tag: string;
  readonly time: number;
  /** Seconds after which the entry closes by itself. */
  readonly duration: number;
  /** About to close: it no longer shows the spinner. */
  bDelayHide: boolean;
}

/** Milliseconds that an entry is open before it shows the spinner. */
export const waitDelayShow = 3000;

const PREFAB = 'public/prefabs/Wait';
let curId = 1;
let waitList: WaitEntry[] = [];

/** The running scene's waiting layer: while it is active it swallows every touch. */
export const getWaitParent = (): Node | null => engine.scene.getChildByName('Canvas/_nodeWait');

export const openWaits = (): readonly WaitEntry[] => waitList;

/** Has the spinner look at the entries again. */
export function checkWaitShow(parent: Node): void {
  parent.children[0]?.getComponent<Wait>('Wait')?.refresh();
}

/** Blocks input until `hideWait` or for `seconds`. Gives nothing in a scene without a waiting layer. */
export function showWait(tag: string, seconds?: number): number | undefined {
  const parent = getWaitParent();
  if (!parent) return undefined;
  if (parent.children.length === 0) void addSpinner(parent);
  const id = curId++;
  const duration = seconds || 30;
  waitList.push({ id, tag, time: Date.now(), duration, bDelayHide: false });
  // Whoever types goes on, also while a lost line is awaited.
  parent.active = parent.isPassing = true;
  hideAfter(id, duration);
  checkWaitShow(parent);
  return id;
}

function hideAfter(id: number, seconds: number): void {
  const entry = {
    get isValid() {
      return waitList.some((open) => open.id === id);
    },
  };
  timers.schedule(entry, () => hideWait(id), seconds, 1);
}

async function addSpinner(parent: Node): Promise<void> {
  try {
    const prefab = await assets.load(Prefab, PREFAB);
    if (parent.isValid && parent.children.length === 0) parent.addChild(prefab.instantiate());
  } catch (error) {
    fault(PREFAB, error);
  }
}

/** Closes an entry, and those whose time is over. */
export function hideWait(id: number | null | undefined): void {
  const now = Date.now();
  waitList = waitList.filter((entry) => entry.id !== id && now - entry.time <= 1000 * entry.duration);
  refresh();
}

/** Takes the spinner away at once and frees input after `seconds`. */
export function delayHideWait(id: number, seconds: number): void {
  const parent = getWaitParent();
  const entry = waitList.find((open) => open.id === id);
  if (!parent || !entry) return;
  entry.bDelayHide = true;
  checkWaitShow(parent);
  hideAfter(id, seconds);
}

export function resetWaits(): void {
  waitList = [];
  refresh();
}

function refresh(): void {
  const parent = getWaitParent();
  if (!parent) {
    logger.log('Wait', 'Wait hide waitParent is null');
    return;
  }
  checkWaitShow(parent);
  if (waitList.length === 0) parent.active = false;
}
