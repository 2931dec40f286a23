/*
 * Adds texts for the settings, the unlock notice and a toast, each with its Chinese wording first,
 * then English.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  setting_title: ['设置', 'Settings'],
  setting_voice: ['语音', 'Voices'],
  setting_language: ['语言 / Language', '语言 / Language'],
  setting_logout: ['退出登录', 'Log out'],
  setting_logoutAsk: ['确定退出登录吗？', 'Do you want to log out?'],
  unlock_title: ['新功能开启', 'New feature'],
  asToast_silent: ['今日不再提示', 'Do not ask again today'],
});
