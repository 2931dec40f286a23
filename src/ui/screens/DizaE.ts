import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { pageQuery } from '@/core/pageQuery';
import { delayHideWait } from '@/core/waits';
import { Component, component, type Node } from '@/engine';

/** Roots that come and go while others wait for real screens. */
const SILENT = new Set(['Wait', 'guidePrefab']);

/** What the companion asks of its screen. */
interface Waiting extends Component {
  getWaitId(): number | null;
}

/** The companion of every screen: announces that the screen has opened or closed. */
@component('DizaE')
export class DizaE extends Component {
  static readonly once = true;

  start(): void {
    const waitId = this.node.getComponent<Waiting>('Diza')?.getWaitId();
    if (waitId) delayHideWait(waitId, 0.2);
    if (this.node.TopFullScreen) EventManager.Event.emit(EventKeyEnum.open_FullScreen);
    this.announce('openUIComplete://', `${'>'.repeat(41)}成功打开界面事件：`);
  }

  onDestroy(): void {
    this.announce('closeUI://', `${'<'.repeat(41)}关闭界面事件：`);
  }

  private announce(prefix: string, note: string): void {
    if (!this.isScreen()) return;
    const event = prefix + this.node.name;
    // Those who write tutorials read the names off the console.
    if (AppConst.isWebTest() && pageQuery('guideCfg') === '1') console.warn(note + event);
    EventManager.Event.emit(event);
  }

  /** A list cell, or what dies with its parent, has nothing to announce. */
  private isScreen(): boolean {
    const parent: Node | null = this.node.parent;
    return !SILENT.has(this.node.name) && parent !== null && parent.isValid && !parent.isScrollViewECell;
  }
}
