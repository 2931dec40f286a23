/*
 * Adds the wording of the friend screen when the module is loaded. Each key has its Chinese text
 * first and its English one second, so the order within a pair matters, and a renamed key must be
 * renamed wherever it is used.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  friend_remove: ['删除', 'Remove'],
  friend_claim: ['领取', 'Claim'],
  friend_give: ['赠送', 'Give'],
  friend_given: ['已赠送', 'Given'],
  friend_noneLeft: ['次数已用完', 'None left'],
  friend_refuse: ['拒绝', 'Refuse'],
  friend_accept: ['同意', 'Accept'],
  friend_unblock: ['移除', 'Unblock'],
  friend_search: ['搜索', 'Search'],
  friend_id: ['输入玩家ID', 'Player ID'],
  friend_ownId: ['我的ID', 'My ID'],
  friend_nobody: ['这里还没有人', 'Nobody here yet'],
  friend_allGifts: ['一键赠送领取', 'Give and claim all'],
  friend_refuseAll: ['全部拒绝', 'Refuse all'],
  friend_acceptAll: ['全部同意', 'Accept all'],
  friend_askAll: ['全部添加', 'Add all'],
  '9_friendhelp_1': ['好友助战', 'Help'],
});
