import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  knight_tasks: ['远征任务', 'Tasks'],
  knight_locked: ['请先完成之前的任务', 'Finish the previous tasks first'],
  knight_start: ['前往远征', 'To the expedition'],
  knight_donation: ['远征捐献', 'Donation'],
  knight_donationHint: ['是否为远征捐献1份？', 'Donate one of these to the expedition?'],
  knight_donate: ['捐献', 'Donate'],
  knight_later: ['以后再说', 'Later'],
  knight_waiting: ['远征即将开启', 'Until the expedition starts'],
  knight_enter: ['踏上远征', 'Set out'],
  knight_talk: ['发言', 'Talk'],
});
