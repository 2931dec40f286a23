import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { type Node, view } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { clickTips } from '@/ui/overlays/clickTips';
import { getItems } from './getItems';
import type { ItemAmount } from './ItemAmount';

/*
 * The mini game rewards the first share of each day. Screens of success offer it.
 */

const REWARD = 'wx_daily_share_reward';

const isClaimed = (): boolean => Boolean(Invoke.userData.getUserInfo().wechatData?.miscMap?.[REWARD]);

export function showDailyShare({ _bgLose2, _btnShare, _txt_wxreward }: Record<string, Node>, isOffered: boolean): void {
  _bgLose2.active = _btnShare.active = isOffered && !isClaimed();
  if (!_btnShare.active) return;
  const [item] = Invoke.Config.getRowAttr('eventMiscConfig', 'name', REWARD, 'value', true) ?? [];
  if (!item) return;
  const name = Invoke.i18n._getLabel(Invoke.Bag.GetNameById(item.id));
  _txt_wxreward.$i18nLabel.init('6_gameToApp_10007', [`${item.num}${name}`]);
}

/** The host's own menu shares the game, and puts it on the desktop: a hand shows where it is. */
export const pointAtMenu = (parent: Node): Node | undefined =>
  clickTips.add({ parent, position: { x: 0.4 * view.width, y: 0.425 * view.height } });

EventManager.Event.on(EventKeyEnum.WXBINDSHAREREWARD, () => {
  if (!Invoke.Net.isLogin() || isClaimed()) return;
  VLWChatSDKHelper.wechatMisc<{ rewards: readonly ItemAmount[] }>(REWARD, ({ rewards }) => {
    getItems.show({ getItemList: rewards });
    EventManager.Event.emit(EventKeyEnum.WXBINDSHAREREWARDINNER);
  });
});
