import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, component, hasPrefab } from '@/engine';
import { ReminderProxy } from '@/player/ReminderProxy';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { showPanel } from '@/ui/widgets/showPanel';
import '@/bag/itemNum';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen, tellMissing } from '@/ui/screens/openScreen';
import './recharge_item';
import { getTabIds, panelOf, redsOf } from './rechargeTabs';

const PATH = 'mainScene/prefabs/rechargePrefab/rechargePrefab';

/** A panel with tabs of its own. */
interface Divided extends Component {
  selectGiftId?(sub: number): void;
}

/**
 * Everything that is sold for money, tab by tab.
 *
 *     rechargePrefab.show(RechargeTab.privileges, 2);
 */
@component('rechargePrefab')
export class rechargePrefab extends FullScreen {
  private tab = 0;
  private subTab = 0;

  static show(tab: number, subTab = 0): void {
    const front = Invoke.Loader.getScreens().at(-1);
    // Its own panels lead to other tabs. Beneath a dialog they would change unseen.
    if (front?.__prefabPath === PATH) front.getComponent(rechargePrefab)!.setData(tab, subTab);
    else openScreen<rechargePrefab>(PATH, 'TopFullScreen', tab, subTab);
  }

  /** What to begin with. */
  setData(tab = 0, subTab = 0): void {
    [this.tab, this.subTab] = [tab, subTab];
    if (this.isStarted) this.select(tab);
  }

  start(): void {
    const { _fitScreenDigging, _btnHelp, _itemNum1, _itemNum2 } = this.$ui;
    this.fitScreenDigging(_fitScreenDigging);
    Invoke.Event.on(EventKeyEnum.rechargePrefab_select, this.select, this);
    _btnHelp.active = false;
    _itemNum1.$itemNum.setData({ id: DIAMOND, bHideBtnAdd: true });
    _itemNum2.$itemNum.setData({ id: GOLD, bHideBtnAdd: true });
    const tabs = getTabIds();
    const isWanted = tabs.includes(this.tab);
    this.select(isWanted ? this.tab : (tabs[0] ?? 0));
    if (!isWanted) scrollToDot(this.$ui._scrollview, tabs, (tab) => ReminderProxy.getReminderCount(...redsOf(tab)) > 0);
    this.schedule(this.followTabs, 1);
  }

  /** The offers for newcomers may end before the player's eyes. */
  private followTabs(): void {
    const tabs = getTabIds();
    if (tabs.length === this.$ui._scrollview.$ScrollViewE.getScrollviewDatas().length) return;
    this.select(tabs.includes(this.tab) ? this.tab : (tabs[0] ?? 0));
  }

  private select(tab: number): void {
    this.tab = tab;
    const tabs = getTabIds().map((id) => ({ id, curId: tab }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(tabs);
    const prefab = panelOf(tab);
    const { subTab } = this;
    this.subTab = 0;
    if (!prefab || !hasPrefab(prefab)) {
      tellMissing();
      return;
    }
    const name = prefab.slice(prefab.lastIndexOf('/') + 1);
    const room = this.$ui._NodeA;
    showPanel(room, name, (node) => {
      Invoke.Loader.loadPrefab(prefab, node, (panel) => panel.getComponent<Divided>(name)?.selectGiftId?.(subTab));
    });
    if (subTab) room.getChildByName(name)?.children[0]?.getComponent<Divided>(name)?.selectGiftId?.(subTab);
  }

  _onBtnCloseTouchEnd(): void {
    this._onBtnBackTouchEnd();
  }
}
