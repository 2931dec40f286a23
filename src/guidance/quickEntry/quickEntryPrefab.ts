/*
 * Keeps the edge button, its red dot and the lazily loaded quick menu in step. A tap toggles the
 * holder node and, the first time, loads the menu into it; the menu gets a callback to fold itself
 * through this component. Events drive the rest: one refreshes the button and its dot, another
 * tells a reopened menu to update its own dots.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node, NodeEvent } from '@/engine';
import { STATION_REDS } from '@/guidance/navigation/areas';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Diza } from '@/ui/screens/Diza';
import { GuideManager } from '../guide/GuideManager';
import { hasNews, isOffered, QUICK_ENTRIES } from './quickEntries';
import { quickJumpPrefab } from './quickJumpPrefab';

const MENU = 'mainScene/prefabs/quickJumpPrefab/quickJumpPrefab';

/**
 * Called for its effect on the proxy; the count itself is dropped.
 */
const countStation = (): void => void ReminderProxy.getReminderCount(STATION_REDS);

/** The button at the screen's edge that folds out the quick menu; its red dot stands for all entries. */
@component('quickEntryPrefab')
export class quickEntryPrefab extends Diza {
  /**
   * True from request to success or failure. The holder has no child in between, so its children
   * can't reveal a pending load.
   */
  private isLoading = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.QUICKENTRYPREFAB, this.refresh, this);
    this.node.parent?.on(NodeEvent.ChildAdded, this.stayInFront, this);
    this.show(false);
    // Only this menu leads from the city to the station, so no other badge there counts what waits in it.
    ReminderProxy.registerReminder(this, STATION_REDS, countStation);
    // Counted before the refresh, so that the dot can already reflect the station.
    countStation();
    this.refresh();
  }

  onDestroy(): void {
    ReminderProxy.removeReminder(this);
    this.node.parent?.targetOff(this);
  }

  @isComponentValid()
  private stayInFront(): void {
    this.node.siblingIndex = -1;
  }

  /**
   * An entry with news lights the dot only if it is offered as well.
   */
  private refresh(): void {
    this.$ui._img_mu_right.active = !GuideManager.isTeaching();
    this.$ui._img_red.active = QUICK_ENTRIES.some((entry) => isOffered(entry) && hasNews(entry));
  }

  _onImg_mu_rightTouchEnd(): void {
    this.toggle();
  }

  _onNode_closeTouchEnd(): void {
    this.toggle();
  }

  /**
   * `hasMenu` is read before loading starts: a fresh menu updates its dots in its own start, so
   * only a reopened one needs the event.
   */
  private toggle(): void {
    const { _node_jump } = this.$ui;
    const hasMenu = _node_jump.children.length > 0;
    if (!hasMenu) this.loadMenu();
    this.show(!_node_jump.active);
    if (hasMenu && _node_jump.active) Invoke.Event.emit(EventKeyEnum.QUICKJUMPPREFAB);
  }

  private show(isOpen: boolean): void {
    for (const node of [this.$ui._node_close, this.$ui._node_jump]) node.active = isOpen;
  }

  private loadMenu(): void {
    if (this.isLoading) return;
    this.isLoading = true;
    const loaded = (menu: Node): void => {
      this.isLoading = false;
      // The menu's default fold would hide only the menu and leave the holder active, so the next
      // tap would close instead of open.
      menu.getComponent(quickJumpPrefab)!.fold = () => this.show(false);
    };
    Invoke.Loader.loadPrefab(MENU, this.$ui._node_jump, loaded, () => {
      this.isLoading = false;
      // The holder was shown when the load began; hiding it lets the next tap open it and try
      // again.
      this.show(false);
    });
  }
}
