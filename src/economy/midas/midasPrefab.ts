import { EventKeyEnum } from '@/core/EventKeyEnum';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import { component, engine } from '@/engine';
import { newPrivilegeHelper, PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { onUserChange } from '@/player/onUserChange';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { Popup } from '@/ui/screens/Popup';
import { countdown } from '@/ui/widgets/countdown';
import { rechargePrefab } from '../recharge/rechargePrefab';
import { RechargeTab } from '../recharge/rechargeTabs';
import './midasItemPrefab';
import { midasPrefabHelper } from './midasPrefabHelper';

const GRAND_PRIVILEGE = 2;

/** Gold for free, and for other items. */
@component('midasPrefab')
export class midasPrefab extends Popup {
  /** When the exchanges begin anew, as the screen says. */
  private ends = Number.POSITIVE_INFINITY;

  start(): void {
    Invoke.Event.on(EventKeyEnum.MIDASFLUSH, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.EXCLUSIVEPRIVILEGEFLUSH, this.showPrivilege, this);
    engine.events.on('shown', this.onShown, this);
    // They bring more at each level.
    onUserChange(this, ['level'], this.updateUI);
    this.updateUI();
    this.showPrivilege();
  }

  updateUI(): void {
    const isOver = this.ends <= Invoke.userData.getServerTime();
    this.ends = midasPrefabHelper.getFlushTime();
    if (isOver) midasPrefabHelper.flush();
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(midasPrefabHelper.getConfig());
    countdown(this.$ui._labTime, this.ends, {
      words(left) {
        const { str, params } = getActivityTime(left);
        return { str: 'gold_2', params: [i18nMgr._getLabel(str, params)] };
      },
      ended: () => this.updateUI(),
    });
  }

  private showPrivilege(): void {
    GrayTool.grayNode(this.$ui._btnPrivilege, !newPrivilegeHelper.isInForce(PRIVILEGID.EXCLUSIVEPRIVILEGE));
  }

  /** The exchanges may have begun anew while the game was away. */
  private onShown(): void {
    midasPrefabHelper.flush(() => midasPrefabHelper.setTime());
  }

  onDestroy(): void {
    engine.events.off('shown', this.onShown, this);
  }

  _onBtnPrivilegeTouchEnd(): void {
    rechargePrefab.show(RechargeTab.privileges, GRAND_PRIVILEGE);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'gold_6', isI18nTitle: true, strText: 'gold_3', isI18nText: true });
  }
}
