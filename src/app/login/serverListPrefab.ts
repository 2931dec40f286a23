/*
 * Shows the server groups in one list and the servers of the selected group in another. On start
 * it subscribes to both selection events, prepares the lists empty and requests the data; the
 * reply fills them through `updateUI`. A tapped tab only swaps the right list, and a tapped server
 * closes the popup.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { type ServerEntry, type ServerGroup, serverListHelper } from '@/net/login/serverListHelper';
import { Popup } from '@/ui/screens/Popup';
import './serverItem';
import './serverTabItem';

/** Lets the player choose the game server: the groups at the left, the servers of one group at the right. */
@component('serverListPrefab')
export class serverListPrefab extends Popup {
  private groups: ServerGroup[] = [];

  start(): void {
    EventManager.Event.on(EventKeyEnum.ServerTabSelect, this.onEventServerTabSelect, this);
    EventManager.Event.on(EventKeyEnum.ServerSelect, this.onEventServerSelect, this);
    this.initScrollViewL();
    this.initScrollViewR();
    serverListHelper.requestServerList(Invoke.userData.getUid(), () => this.updateUI());
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.isStarted) return;
    const groups = serverListHelper.getServerListGroup();
    // Looks for the selected area in the old groups before they are replaced. At the first reply
    // there are none, so the first new group is taken, as it is when the old area has gone.
    const chosen = this.groups.find(({ bSelect }) => bSelect)?.area;
    const shown = groups.find(({ area }) => area === chosen) ?? groups[0];
    // Marked before the left list is filled, because the tabs read `bSelect` when they draw.
    if (shown) shown.bSelect = true;
    this.updateScrollViewL(groups);
    this.updateScrollViewR(shown?.serverList ?? []);
  }

  /**
   * An area that isn't among the kept groups empties the right list.
   */
  onEventServerTabSelect(area: string): void {
    this.updateScrollViewR(this.groups.find((group) => group.area === area)?.serverList ?? []);
  }

  onEventServerSelect(_gameId: number): void {
    this.node.destroy();
  }

  initScrollViewL(): void {
    this.$ui._scrollViewL.$ScrollViewE.initScrollview([], 'serverTabItem');
  }

  updateScrollViewL(groups: ServerGroup[]): void {
    this.groups = groups;
    const list = this.$ui._scrollViewL.$ScrollViewE;
    list.setScrollviewDatas(groups);
    list.refreshScrollview();
  }

  initScrollViewR(): void {
    this.$ui._scrollViewR.$ScrollViewE.initScrollview([], 'serverItem');
  }

  updateScrollViewR(servers: readonly ServerEntry[]): void {
    const list = this.$ui._scrollViewR.$ScrollViewE;
    list.setScrollviewDatas(servers);
    list.refreshScrollview();
  }
}
