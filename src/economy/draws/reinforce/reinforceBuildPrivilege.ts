import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { newPrivilegeHelper, PRIVILEGID, PRIVILEGTYPE } from '@/pay/newPrivilegeHelper';
import { priceOf } from '@/pay/priceOf';
import '@/bag/itemIconPrefab';
import { onUserChange } from '@/player/onUserChange';
import type { UserInfo } from '@/player/userInfo';
import { clickTips } from '@/ui/overlays/clickTips';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { countdown } from '@/ui/widgets/countdown';
import { reinforceBuildHelper } from './reinforceBuildHelper';

const PRIVILEGE = PRIVILEGID.REINFORCEBUILD;

/** The privilege that makes draws of reinforcements cheaper and a robot likelier: what it holds, or how long it lasts. */
@component('reinforceBuildPrivilege')
export class reinforceBuildPrivilege extends Popup {
  private pointer: Node | undefined;

  start(): void {
    const worth = newPrivilegeHelper.getPromisedValue;
    this.$ui._labText.$i18nLabel.init('reinforce_privilegeText', [
      worth(PRIVILEGTYPE.REINFORCEBUILDDIS) / 100,
      worth(PRIVILEGTYPE.REINFORCEBUILDNUM),
    ]);
    onUserChange(this, ['privilegeData', 'drawData'], this.follow);
    this.updateUI();
  }

  /** Whoever has just bought it is led to the wish. */
  private follow({ privilegeData }: Partial<UserInfo>): void {
    this.updateUI();
    if (!privilegeData?.[PRIVILEGE] || this.pointer) return;
    const { _btnWish } = this.$ui;
    this.pointer = clickTips.add({ parent: this.node, position: this.node.toLocal(_btnWish.worldPosition) });
  }

  private get payId(): number {
    return Invoke.Config.getRowAttr('chargePrivilege2', 'id', PRIVILEGE, 'data') ?? 0;
  }

  protected updateUI(): void {
    const { _scrollview, _labPay, _btnWish, _imgWishBg, _layoutTime, _btnPay, _labTime } = this.$ui;
    const contents = Invoke.Config.getRowAttr('chargePrivilege2', 'id', PRIVILEGE, 'drop', true, true) || [];
    _scrollview.$ScrollViewE.setDatas(explained(contents));
    _labPay.$i18nLabel.init('reinforce_37', [String(priceOf(this.payId) / 100)]);
    const isInForce = newPrivilegeHelper.isInForce(PRIVILEGE);
    _btnWish.active = _imgWishBg.active = _layoutTime.active = isInForce;
    _btnPay.active = !isInForce;
    if (!isInForce) return;
    const ended = () => this.updateUI();
    countdown(_labTime, newPrivilegeHelper.getEffectiveTimeById(PRIVILEGE), { ended });
    this.showWish(reinforceBuildHelper.getPrivilegeHero());
  }

  private showWish(robot: number | null): void {
    const { _emptyBg, _heroBg, _itemIconPrefabP } = this.$ui;
    _emptyBg.active = !robot;
    _heroBg.active = _itemIconPrefabP.active = robot !== null;
    if (robot) _itemIconPrefabP.$itemIconPrefab.setData({ id: robot });
  }

  _onBtnPayTouchEnd(): void {
    netPayHelper.pay(this.payId);
  }

  _onBtnWishTouchEnd(): void {
    this.pointer?.destroy();
    this.pointer = undefined;
    openScreen('mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceBuildWish', 'Canvas');
  }
}
