import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

const REWARD = 'wx_daily_share_reward';

/** The mini game's host rewards the first share of each day. */
export function showDailyShare({ _bgLose2, _btnShare, _txt_wxreward }: Record<string, Node>, isOffered: boolean): void {
  const isClaimed = Boolean(Invoke.userData.getUserInfo().wechatData?.miscMap?.[REWARD]);
  _bgLose2.active = _btnShare.active = isOffered && !isClaimed;
  if (!_btnShare.active) return;
  const [item] = Invoke.Config.getRowAttr('eventMiscConfig', 'name', REWARD, 'value', true) ?? [];
  if (!item) return;
  const name = Invoke.i18n._getLabel(Invoke.Bag.GetNameById(item.id));
  _txt_wxreward.$i18nLabel.init('6_gameToApp_10007', [`${item.num}${name}`]);
}
