import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  chat_share3: ['{0} 邀请加入深渊队伍，难度{1}', '{0} looks for members: abyss, depth {1}'],
  chat_share4: ['求助：{0}星 {1}', 'Help against {1}, {0}★'],
  chat_empty: ['暂无消息', 'Nothing has been said yet'],
  chat_share1: ['邀请 {0} 缔结功勋传承，点击接受', 'Invites {0} to share merit: tap to accept'],
  chat_share2: ['【战斗回放】{0} VS {1}，点击观看', '[Battle] {0} vs {1}: tap to watch'],
  chat_shared: ['已分享到聊天（{0}）', 'Shared in the chat ({0})'],
  chat_report: ['举报', 'Report'],
  chat_reportReasons: ['举报理由', 'Reasons'],
  chat_reportCamp: ['<color={0}>[阵营] {1}: {2}</color>', '<color={0}>[Camp] {1}: {2}</color>'],
  chat_reportBattlefield: ['<color={0}>[战场] {1}: {2}</color>', '<color={0}>[Battlefield] {1}: {2}</color>'],
  chat_reportFailed: ['举报发送失败', 'The report could not be sent'],
  merit_acceptInherit: ['接受 {0} 的功勋传承？', 'Inherit merit from {0}?'],
  merit_acceptHeir: ['让 {0} 继承你的功勋？', 'Let {0} inherit your merit?'],
  merit_bound: ['传承已缔结', 'You now share merit'],
});
