/*
 * Registers the texts of several activities under their keys as soon as it is imported, each as a
 * Chinese and an English string. In turnCard_price, {0} takes the icon and {1} the price, as
 * TurnCardPage passes them.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  limitTask_title: ['拼图任务', 'Bingo tasks'],
  turnCard_title: ['星海翻牌', 'Cards of the stars'],
  newTurnCard_title: ['幸运翻牌', 'Lucky cards'],
  turnCard_price: [
    '花费 <img src="{0}" width=36 height=36/> {1} 翻开这张牌？',
    'Spend <img src="{0}" width=36 height=36/> {1} on this card?',
  ],
  turntable_shop: ['积分商店', 'Point shop'],
  turntable_lapse: ['活动结束后，剩余积分将清零', 'Points that are left when the event ends are lost'],
  sevenActivity_text: [
    '每日登录领取奖励，错过的日子也可以补领',
    'Sign in each day; days that you missed are kept for you',
  ],
  limitTimeGift_title: ['限时礼包', 'Limited packs'],
  limitTimeGift_text: ['超值礼包限时出售，售完即止', 'On sale for a short time, as long as they last'],
});
