import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  friendHelp_borrowed: ['已借用', 'Borrowed'],
  friendHelp_offered: ['已出借', 'On offer'],
  friendHelp_none: [
    '好友没有出借你能借用的机体：战力不能远超你的机体',
    'No friend offers a unit that you can borrow: it can’t be much stronger than yours',
  ],
  friendHelp_own: ['我的出借', 'On offer'],
  friendHelp_counts: ['助战次数', 'Battles today'],
  friendHelp_today: ['今日出借', 'Lent today'],
  friendHelp_rented: ['已借用机体', 'Borrowed units'],
  friendHelp_offer: ['出借机体', 'Offer'],
});
