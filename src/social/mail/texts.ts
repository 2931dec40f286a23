/*
 * Registers the texts of the mail as soon as it is imported, each key with its Chinese wording
 * first and its English one second.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  mail_title: ['邮件', 'Mail'],
  mail_none: ['暂无邮件', 'You have no mail'],
  mail_delete: ['删除', 'Delete'],
  mail_deleteRead: ['删除已读', 'Delete read'],
  mail_deleteClaimable: [
    '这封邮件还有未领取的奖励，确定删除吗？',
    'You have not claimed what is in this mail. Delete it all the same?',
  ],
  mail_claim: ['领取', 'Claim'],
  mail_claimAll: ['一键领取', 'Claim all'],
  mail_nothingToClaim: ['没有可领取的奖励', 'Nothing to claim'],
  mail_nothingRead: ['没有可删除的邮件', 'Nothing to delete yet'],
});
