import { feature } from '../../feature';

/*
 * What the screens of the bag say; the items themselves are in items.ts.
 */

export default feature({
  texts: {
    '3_20005': ['获得物品', 'Received'],
    getItems_preview: ['奖励预览', 'Rewards'],
    backpack_3: ['没有可以一键使用的物品', 'There is nothing to use at once'],
    backpack_4: ['暂时没有可以合成的机体', 'No unit can be assembled yet'],
    itemUseBatch_title: ['一键使用', 'Use all'],
    itemUseBatch_text: ['将使用以下全部物品，获得其中的奖励。', 'All of these items will be used.'],
    pieceCom_title: ['一键合成', 'Assemble all'],
    pieceCom_text: ['将用以下碎片合成机体，直到机库已满。', 'Units are assembled until the hangar is full.'],
    '5_itemReal_6': ['请填写收件人姓名', 'Enter the name'],
    '5_itemReal_7': ['请填写手机号码', 'Enter the mobile number'],
    '5_itemReal_8': ['请填写收货地址', 'Enter the address'],
    '5_itemReal_9': ['手机号码格式不正确', 'This is not a mobile number'],
    '5_itemReal_10': ['提交成功', 'Thank you, we have got it'],
  },
});
