import { minBy, pull } from 'es-toolkit';
import { logger } from '@/core/Logger';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { assets, Need, type Node, NodeEvent, Prefab } from '@/engine';
import { onPlayerSwitch } from '@/net/loginData';

/** The kinds of pop-up that come by themselves; the smaller number shows first. */
export enum PopupType {
  battleEnd = -1,
  roleName,
  unlockPopup,
  funPopUp,
  firstPay,
  specialGiftPopup,
  pvpColstarTips,
  eliteTips,
  duelTips,
  duelTipsEmbattle,
  workShopLoginTips,
  openServerSign,
  nextChapter,
  huntTaskEnd,
  facilityRise,
}

/** Told the pop-up's node, or null when nothing was opened after all. */
export type PopupReport = (node: Node | null) => void;
type OpenPopup = (report: PopupReport) => void;

interface Waiting {
  readonly popupType: PopupType;
  readonly fun: OpenPopup;
  /** What has to be here before it opens. */
  prefab?: string;
  readonly inCity: boolean;
}

interface PopupScreen {
  /** Greets the player: it waits while any screen is open. After a lost connection that may be for long. */
  readonly inCity?: boolean;
  /** Whether it still makes sense when its turn comes. */
  isDue?(): boolean;
  opened?(node: Node): void;
  /** It doesn't come. */
  failed?(): void;
}

const POLL_MS = 100;
const REPORT_MS = 30_000;
const REWARDS = 'public/prefabs/getItems';

/**
 * Shows the pop-ups that nobody asked for one at a time, the most important first, and only when the player is free.
 *
 *     PopupManager.getInstance().addScreen(PopupType.firstPay, FIRST_PAY, { isDue: () => !isPaid() });
 *
 * A feature that must not be disturbed says so: `PopupManager.getInstance().holdWhile(() => isPlayingBattle())`.
 */
export class PopupManager {
  private static instance: PopupManager | null = null;

  static getInstance(): PopupManager {
    PopupManager.instance ??= new PopupManager();
    return PopupManager.instance;
  }

  private _popupList: Waiting[] = [];
  private _idInterval: ReturnType<typeof setInterval> | 0 = 0;
  private _bOpenPopup = false;
  private readonly undisturbed = new Set<Node>();
  private readonly holds = [() => this._bOpenPopup, () => this.undisturbed.size > 0];

  private constructor() {
    this.holdWhileInFront(REWARDS);
  }

  /** Pop-ups wait as long as any of these is true. */
  holdWhile(isBusy: () => boolean): void {
    this.holds.push(isBusy);
  }

  /** They don't cover what the player is to read or answer. What he has left beneath another page keeps none away. */
  holdWhileInFront(prefab: string): void {
    this.holdWhile(() => LoaderManager.getInstance().isInFront(prefab));
  }

  /** They wait until the screen is closed, as for a game against the clock. */
  holdWhileOpen(screen: Node): void {
    this.undisturbed.add(screen);
    screen.once(NodeEvent.Destroyed, () => this.undisturbed.delete(screen));
  }

  /** Queues a screen: the player goes on while it is fetched. */
  addScreen(popupType: PopupType, prefab: string, { inCity, isDue, opened, failed }: PopupScreen = {}): void {
    const open: OpenPopup = (report) => {
      const show = (node: Node): void => {
        opened?.(node);
        report(node);
      };
      const giveUp = (): void => {
        failed?.();
        report(null);
      };
      if (isDue?.() ?? true) LoaderManager.getInstance().loadPrefab(prefab, 'Canvas', show, giveUp);
      else report(null);
    };
    this.addPopupList(popupType, open, prefab, inCity);
  }

  /** Queues what opens by other means. */
  addPopupList(popupType: PopupType, fun: OpenPopup, prefab?: string, inCity = false): void {
    this._popupList.push({ popupType, fun, prefab, inCity });
    this.stopPoll();
    this._idInterval = setInterval(() => this.checkPopup(), POLL_MS);
  }

  /** Drops those that still wait. */
  clear(): void {
    this._popupList = [];
  }

  isOpenPopup(): boolean {
    return this._bOpenPopup;
  }

  setOpenPopup(isOpen: boolean): void {
    this._bOpenPopup = isOpen;
  }

  checkPopup(): void {
    if (this.holds.some((isBusy) => isBusy())) return;
    if (this._popupList.length === 0) this.stopPoll();
    const isInCity = LoaderManager.getInstance().getScreens().length === 0;
    const next = minBy(
      this._popupList.filter((popup) => isInCity || !popup.inCity),
      ({ popupType }) => popupType,
    );
    if (next && isHere(next)) {
      pull(this._popupList, [next]);
      this.open(next.popupType, next.fun);
    }
  }

  private open(popupType: PopupType, fun: OpenPopup): void {
    this._bOpenPopup = true;
    const free = (): void => this.setOpenPopup(false);
    // One that never reports would keep all others away for the rest of the run.
    const timeout = setTimeout(() => {
      logger.warn(this, `the pop-up ${PopupType[popupType]} has not opened`);
      free();
    }, REPORT_MS);
    fun((node) => {
      clearTimeout(timeout);
      if (node?.isValid) node.once(NodeEvent.Destroyed, free);
      else free();
    });
  }

  private stopPoll(): void {
    if (this._idInterval) clearInterval(this._idInterval);
    this._idInterval = 0;
  }
}

/** Otherwise it is on its way. */
function isHere(popup: Waiting): boolean {
  if (!popup.prefab || assets.peek(Prefab, popup.prefab)) return true;
  assets.load(Prefab, popup.prefab, { need: Need.later() }).catch(() => {
    // To open it tells what is wrong.
    popup.prefab = undefined;
  });
  return false;
}

onPlayerSwitch(() => PopupManager.getInstance().clear());
