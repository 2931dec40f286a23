/*
 * Registers the texts of several economy screens in one call, Chinese before English. The prefix
 * of a key tells which part uses it, and `{0}` takes a parameter: with 3, `vip_rights` reads `VIP
 * 3 privileges`.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  dispatch_title: ['派遣任务', 'Errands'],
  recharge_title: ['充值', 'Top up'],
  recharge_new: ['新', 'New'],
  recharge_page: ['支付', 'Payment'],
  recharge_newRole: ['新人特惠', 'Newcomer offers'],
  recharge_newRoleText: ['限时超值礼包，仅限新指挥官', 'Great packs for new commanders only'],
  skinShop_try: ['试玩', 'Try it'],
  trade_title: ['星港贸易', 'Trade'],
  trade_buy: ['购买', 'Buy'],
  vip_rights: ['VIP {0} 特权', 'VIP {0} privileges'],
  vip_packOpen: ['现可购买VIP礼包', 'You can now buy this pack'],
  vip_bought: ['已购买', 'Bought'],
  workshop_title: ['空间工坊', 'Workshop'],
  workshop_facilities: ['工坊设施', 'Facilities'],
  countPicker_min: ['最少', 'Min'],
  countPicker_max: ['最多', 'Max'],
});
