import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import type { ParentMode } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { makeTouchEvent, type Node, TouchPoint, TouchType, timers } from '@/engine';
import type { shopPrefab } from '@/shops/shopPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted, tellMissing } from '@/ui/screens/openScreen';
import { COMMAND, type Jump, onJumpCommand, refusalOf, runJumpCommand } from './jumpRules';
import { UnlockManager } from './UnlockManager';

declare module '@/engine/input/event' {
  interface NodeTouchEvent {
    /** Made by code instead of a finger. */
    simulate_click?: boolean;
    /** Made by a jump that taps a button of the screen it has opened. */
    jumpClick?: boolean;
  }
}

const refusalNow = (id: number) => refusalOf(id, Invoke.Config.getRowInfo('jump', 'id', id, true) ?? {});

/** So many screens may lie on those of an earlier jump before these are closed. */
const KEPT = 2;

/**
 * Sends the player to another screen, by the ids of table `jump`:
 *
 *     JumpManager.jump(11);
 *
 * Features close jumps and add destinations of their own with `refuseJump` and `onJumpCommand`.
 */
export class JumpManager {
  /** The screens that were open when earlier jumps began; those that have closed since don't stay in memory for it. */
  static jumpUIList: WeakRef<Node>[][] = [];

  static jump(id: number | string | null | undefined, checkUnlock = true): void {
    logger.log('JumpManager', `jump ${id}`);
    const jump: Partial<Jump> = (id && Invoke.Config.getRowInfo('jump', 'id', id, true)) || {};
    const { unlock_id, prefabPath } = jump;
    const unlocks = UnlockManager.getInstance();
    if (checkUnlock && unlock_id && !unlocks.isUnlockByCfgId(unlock_id)) unlocks.showUnlockTips(unlock_id);
    else if (JumpManager.filterJumpId(Number(id))) return;
    else if (prefabPath) go(jump, prefabPath);
    else logger.warn('JumpManager', `jump ${id} leads nowhere`);
  }

  /** Whether the player has come far enough for it. */
  static isUnlocked(id: number): boolean {
    const feature = Invoke.Config.getRowAttr('jump', 'id', id, 'unlock_id', true);
    return !feature || UnlockManager.getInstance().isUnlockByCfgId(feature);
  }

  /** Whether the way is open just now. */
  static isOpen(id: number): boolean {
    return JumpManager.isUnlocked(id) && refusalNow(id) === false;
  }

  /** Says whether a jump is closed just now, and tells the player why. */
  static filterJumpId(id: number): boolean {
    const refusal = refusalNow(id);
    if (typeof refusal === 'string') TooltipText.i18nShow(refusal);
    return refusal !== false;
  }

  static cmdOpen(command: string): void {
    if (runJumpCommand(command)) return;
    logger.warn('JumpManager', `unknown command "${command}"`);
    tellMissing();
  }

  /** Lets the path open anew at once; the screen that shows it goes when the new one has covered it. */
  static closeExistJump(path: string): void {
    const { Loader } = Invoke;
    const shown = Loader.findPrefabNode(path);
    if (!shown) return;
    Loader.forget(path);
    // What comes meanwhile stays.
    const closing = Loader.withDialogs(shown);
    const close = (): void => {
      for (const screen of closing) screen.destroy();
    };
    timers.schedule(null, close, 1, 1);
  }

  static getCurUIList(): Node[] {
    return Invoke.Loader.getScreens();
  }

  /** Jumps from screen to screen would pile them up. */
  static destroyLastUIList(): void {
    const open = JumpManager.getCurUIList().length;
    JumpManager.jumpUIList = JumpManager.jumpUIList.filter((screens) => {
      const left = screens.flatMap((screen) => screen.deref() ?? []).filter((node) => node.isValid);
      if (left.length > 0 && open <= left.length + KEPT) return true;
      for (const node of left) if (!node.outlivesPages) node.destroy();
      return false;
    });
  }
}

function go(jump: Partial<Jump>, path: string): void {
  JumpManager.destroyLastUIList();
  JumpManager.jumpUIList.push(JumpManager.getCurUIList().map((screen) => new WeakRef(screen)));
  Invoke.Loader.closeWithDialogs(Invoke.Loader.findPrefabNode(path));
  Invoke.Event.emit(EventKeyEnum.battleMain_destroy);
  if (path.startsWith(COMMAND)) {
    JumpManager.cmdOpen(path.slice(COMMAND.length).trim());
    return;
  }
  const layer = jump.parentType && jump.parentType !== '0' ? jump.parentType : 'Canvas';
  JumpManager.closeExistJump(path);
  openWanted(path, layer as ParentMode, (node) => prepareAction(jump, node));
}

interface Destination extends Diza {
  /** For screens whose buttons do nothing until something has come. */
  whenReady?(act: () => void): void;
}

/** Has the screen do the jump's action as soon as it has started. */
function prepareAction(jump: Partial<Jump>, node: Node): void {
  if (!jump.componentName) return;
  const screen = node.getComponent<Destination>(jump.componentName);
  if (!screen) {
    logger.error('JumpManager', `jump ${jump.id}: "${jump.prefabPath}" has no ${jump.componentName}`);
    return;
  }
  const start = screen.start?.bind(screen);
  screen.start = () => {
    start?.();
    const begin = (): void => act(jump, screen);
    if (screen.whenReady) screen.whenReady(begin);
    else begin();
  };
}

function act({ id, clickNodeName, funName, funParams }: Partial<Jump>, screen: Diza): void {
  if (clickNodeName) {
    const button = screen.$ui[clickNodeName];
    if (button) tap(button);
  } else if (funName) {
    const method: unknown = Reflect.get(screen, funName);
    if (typeof method !== 'function') {
      logger.error('JumpManager', `jump ${id}: ${screen.name} has no method ${funName}`);
      return;
    }
    try {
      method.apply(screen, funParams ? JSON.parse(funParams) : []);
    } catch (error) {
      logger.error('JumpManager', `jump ${id}: ${funName}(${funParams})`, error);
    }
  }
}

function tap(button: Node): void {
  const touches = [new TouchPoint(0, button.worldPosition)];
  for (const type of [TouchType.Start, TouchType.End]) {
    const touch = Object.assign(makeTouchEvent(type, touches), { simulate_click: true, jumpClick: true });
    button.dispatch(touch);
  }
}

for (const view of ['home', 'main', 'base', 'main_to_base', 'base_to_main']) {
  onJumpCommand(view, () => Invoke.Event.emit(EventKeyEnum.switch_main, view));
}

const SHOP = 'mainScene/prefabs/shopPrefab/shopPrefab';
onJumpCommand('shop', (shopId = '') => {
  JumpManager.closeExistJump(SHOP);
  openScreen<shopPrefab>(SHOP, 'TopFullScreen', Number(shopId));
});

onJumpCommand('rechargePrefab', (...numbers) => {
  const [tab, subTab] = numbers.map((part) => Number.parseInt(part, 10) || undefined);
  if (tab) openScreen<rechargePrefab>('mainScene/prefabs/rechargePrefab/rechargePrefab', 'TopFullScreen', tab, subTab);
});
