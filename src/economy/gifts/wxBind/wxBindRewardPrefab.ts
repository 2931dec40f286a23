import { pointAtMenu } from '@/bag/dailyShareHelper';
import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { component, type Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { Diza } from '@/ui/screens/Diza';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The gift codes that the player has redeemed. */
    exchangeCodeData: Record<string, unknown>;
    wechatData: { miscMap?: { wx_desktop_reward?: unknown; wx_daily_share_reward?: unknown } };
  }
}

declare module '@/core/tables' {
  interface Tables {
    eventMiscConfig: { name: string; value: readonly ItemAmount[] };
  }
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** From when on a player is led to the customer service. */
    CS_entry: readonly [paid: number, roleAge: number];
  }
}

const SERVICE = 1;
const DESKTOP = 2;
const REWARD = 'wx_desktop_reward';
/** How long the pointer shows where the host's menu is. */
const POINTING = 3;

/**
 * Leads the players of the mini game to the customer service (page 1, for those who paid), and rewards putting the
 * game on the phone's desktop (page 2).
 */
@component('wxBindRewardPrefab')
export class wxBindRewardPrefab extends Diza {
  nPageIndex = SERVICE;
  private tipNode: Node | null | undefined = null;
  /** The player has been shown how to put the game on the desktop, and may claim. */
  private playerSave = false;

  start(): void {
    this.initUI();
    this.updateUI();
  }

  setData(): void {
    this.updateUI();
  }

  @isComponentValid()
  initUI(): void {
    const { _scrollView, _toggle1, _toggle2 } = this.$ui;
    const rewards = Invoke.Config.getRowAttr('eventMiscConfig', 'name', REWARD, 'value') ?? [];
    _scrollView.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
    const isPayer = isLongPayer();
    this.nPageIndex = isPayer ? SERVICE : DESKTOP;
    _toggle1.active = isPayer;
    (isPayer ? _toggle1 : _toggle2).$Toggle.isChecked = true;
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.isStarted) return;
    const { _txt_gz, _txt_addDeskTop, _scrollView, _txt_top, _btn_goto, _labClaimed } = this.$ui;
    const isService = this.nPageIndex === SERVICE;
    _txt_gz.active = isService;
    _txt_addDeskTop.active = _scrollView.active = !isService;
    _txt_top.$i18nSprite.string = sprite(isService ? 'img_addGzStr' : 'img_addDesktopStr');
    _btn_goto.active = isService ? !hasRedeemed() : !hasClaimed();
    _labClaimed.active = !isService && hasClaimed();
    this.showGoto(isService ? 'img_gotoGz' : this.playerSave ? 'img_get' : 'img_addDesktop');
  }

  private showGoto(name: string): void {
    this.$ui._img_goto.$i18nSprite.string = sprite(name);
  }

  _onToggle1TouchEnd(): void {
    this.turnTo(SERVICE);
  }

  _onToggle2TouchEnd(): void {
    this.turnTo(DESKTOP);
  }

  private turnTo(page: number): void {
    this.nPageIndex = page;
    this.updateUI();
  }

  _onBtn_gotoTouchEnd(): void {
    if (this.nPageIndex === SERVICE) VLWChatSDKHelper.openCustomerServiceConversation(true);
    else if (this.playerSave) this.chkSaveDesktop();
    else if (!this.tipNode?.isValid) this.pointAtMenu();
  }

  /** The host doesn't tell whether the player follows the pointer. */
  private pointAtMenu(): void {
    this.tipNode = pointAtMenu(this.node);
    stopTweens(this.node);
    tween(this.node)
      .delay(POINTING)
      .call(() => this.endPointing())
      .start();
  }

  @isComponentValid()
  private endPointing(): void {
    this.removeTip();
    if (this.nPageIndex !== DESKTOP) return;
    this.playerSave = true;
    this.updateUI();
  }

  /** Claims the reward. */
  @isComponentValid()
  chkSaveDesktop(): void {
    this.playerSave = false;
    this.updateUI();
    if (hasClaimed()) return;
    VLWChatSDKHelper.wechatMisc<{ rewards: readonly ItemAmount[] }>(REWARD, ({ rewards }) => {
      getItems.show({ getItemList: rewards });
      Invoke.Event.emit(EventKeyEnum.WXBINDREWARD);
      this.updateUI();
    });
  }

  _onImg_closeTouchEnd(): void {
    if (this.tipNode?.isValid) this.removeTip();
    else this.node.destroy();
  }

  _onImg_maskTouchEnd(): void {
    this._onImg_closeTouchEnd();
  }

  private removeTip(): void {
    this.tipNode?.destroy();
    this.tipNode = null;
  }
}

const sprite = (name: string): string => `wxBindRewardPrefab/${name}`;
const hasRedeemed = (): boolean => Object.keys(Invoke.userData.getUserInfo().exchangeCodeData ?? {}).length > 0;
const hasClaimed = (): boolean => Boolean(Invoke.userData.getUserInfo().wechatData?.miscMap?.wx_desktop_reward);

/** Whether the screen has anything for the player. */
export const isBindOffered = (): boolean => isLongPayer() || !hasClaimed();

/** Has paid much, plays for some time and uses no gift codes. */
function isLongPayer(): boolean {
  const [paid, age] = publicValue('CS_entry', true) ?? [10_000, DAY];
  const { payTotalAmount = 0, createTime = 0 } = Invoke.userData.getUserInfo();
  return payTotalAmount >= paid && Invoke.userData.getServerTime() - createTime >= age && !hasRedeemed();
}
