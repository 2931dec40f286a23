/*
 * Registers the texts of the profile screens under their keys as soon as the module is imported.
 * Each pair holds the Chinese text first and the English one second, so the order matters.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  profile_look: ['形象与头衔', 'Looks and titles'],
  looks_bust: ['半身像', 'Portrait'],
  looks_mainPage: ['主页形象', 'Main page'],
  looks_title: ['头衔', 'Title'],
  looks_worn: ['佩戴中', 'Worn'],
  looks_new: ['新', 'New'],
  profile_rename: ['修改昵称', 'Change name'],
  profile_nameHint: ['请输入新昵称', 'Enter a new name'],
  profile_save: ['确定', 'Confirm'],
  profile_cancel: ['取消', 'Cancel'],
  profile_showcase: ['展示机体', 'Showcase units'],
  profile_phone: ['绑定手机', 'Bind phone'],
  profile_phoneHint: ['请输入手机号', 'Mobile phone number'],
  profile_codeHint: ['请输入验证码', 'Verification code'],
  profile_bind: ['绑定', 'Bind'],
  profile_copy: ['复制', 'Copy'],
});
