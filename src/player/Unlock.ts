import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Component, component, type Node, TouchType } from '@/engine';
import { UnlockManager } from './UnlockManager';

declare module '@/engine/core/node' {
  interface Node {
    readonly $Unlock: Unlock;
  }
}

const LOCK = 'public/prefabs/LockBadge';
/** What is lower is a button, whose middle has words. */
const CARD = 80;
/** From the left end of a button. */
const ASIDE = 18;

/**
 * Keeps a node locked until its feature opens: a lock lies over it, and a tap tells what is missing.
 *
 *     this.$ui._nodeLock.$Unlock.resetCfgId(mode.unlockId);
 *     <Unlock cfgId={11} hideTarget={ref('_btnActivity')} />   // hides a node instead
 */
@component('Unlock')
export class Unlock extends Component {
  static readonly settings = ['cfgId', 'hideTarget'];

  /** The feature's id in table `system_open`; 0 for none. */
  cfgId = 0;
  hideTarget: Node | null = null;
  private lock: Node | null = null;
  private isLoading = false;

  start(): void {
    EventManager.Event.on(EventKeyEnum.unlock_cfgids, this.refresh, this);
    EventManager.Event.on(EventKeyEnum.login_succ, this.refresh, this);
    this.refresh();
  }

  resetCfgId(cfgId: number): void {
    this.cfgId = cfgId;
    this.refresh();
  }

  onDestroy(): void {
    EventManager.Event.removeAll(this);
  }

  private refresh(): void {
    const isLocked = this.cfgId !== 0 && !UnlockManager.getInstance().isUnlockByCfgId(this.cfgId);
    if (this.hideTarget) this.hideTarget.active = !isLocked;
    else if (this.lock) this.lock.active = isLocked;
    else if (isLocked && !this.isLoading) this.loadLock();
  }

  private loadLock(): void {
    this.isLoading = true;
    const place = (lock: Node) => {
      this.lock = lock;
      const icon = lock.getChildByName('icon')!;
      const { width, height } = this.node;
      if (height < CARD) icon.setScale(0.7, 0.7, 1);
      if (height < CARD && width > height) icon.x = ASIDE - width / 2;
      lock.on(TouchType.End, () => UnlockManager.getInstance().showUnlockTips(this.cfgId));
      this.refresh();
    };
    LoaderManager.getInstance().loadPrefab(LOCK, this.node, place, () => {
      this.isLoading = false;
    });
  }
}
