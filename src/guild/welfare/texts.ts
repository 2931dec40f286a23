import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  welfare_buy: ['购买礼物', 'Buy gifts'],
  welfare_lucky: ['幸运礼物', 'Lucky gifts'],
  welfare_receive: ['领取礼物', 'Claim gifts'],
  welfare_senderReward: ['赠送者可获得', 'For you'],
  welfare_message: ['祝公会蒸蒸日上！', 'To a great guild!'],
  welfare_records: ['领取记录', 'Who got what'],
  welfare_none: ['暂时没有礼物', 'There are no gifts now'],
  welfare_claim: ['点击领取', 'Tap to claim'],
  welfare_claimed: ['已领取', 'Claimed'],
  welfare_gone: ['已领完', 'All gone'],
  welfare_enough: ['今日已达上限', 'Enough for today'],
  welfare_held: ['持有 {0}', 'You have {0}'],
  welfare_detail: ['礼物详情', 'Gift'],
});
