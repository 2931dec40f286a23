import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  trade_city: ['交易所', 'Exchange'],
  trade_enter: ['交易', 'Trade'],
  trade_laps: ['剩余圈数', 'Laps left'],
  trade_noDice: ['骰子已用完', 'No dice are left'],
  trade_warehouse: ['仓库', 'Warehouse'],
  trade_nothing: ['暂无货物', 'There are no goods'],
  trade_held: ['数量', 'Held'],
  trade_paid: ['进价', 'Paid'],
  trade_worth: ['总价', 'Worth'],
});
