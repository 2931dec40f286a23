import { feature } from '../../feature';

/*
 * What the screens of the bag say; the items themselves are in items.ts.
 */

export default feature({
  texts: {
    '3_20005': ['获得物品', 'Received'],
    getItems_close: ['点击空白处继续', 'Tap anywhere to go on'],
    getItems_preview: ['奖励预览', 'Rewards'],
    getCreateRoleGift_title: ['新指挥官礼包', 'Welcome, commander'],
    getCreateRoleGift_text: [
      '为庆祝你的到来，基地为你准备了这些物资。',
      'The base has prepared these supplies for you.',
    ],
    bag_title: ['仓库', 'Storage'],
    bag_use: ['消耗品', 'Usable'],
    bag_material: ['材料', 'Materials'],
    bag_piece: ['碎片', 'Pieces'],
    bag_equip: ['装备', 'Equipment'],
    bag_chip: ['芯片', 'Chips'],
    bag_empty: ['这里还没有物品', 'Nothing here yet'],
    bag_usable: ['可用', 'Use'],
    bag_sell: ['出售', 'Sell'],
    bag_batchUse: ['一键使用', 'Use all'],
    bag_compose: ['一键合成', 'Assemble all'],
    bag_chipCompound: ['芯片合成', 'Combine'],
    bag_proceeds: ['出售所得', 'Proceeds'],
    bag_selected: ['已选', 'Selected'],
    backpack_3: ['没有可以一键使用的物品', 'There is nothing to use at once'],
    backpack_4: ['没有可以合成的碎片', 'There are not enough pieces yet'],
    countPicker_min: ['最少', 'Min'],
    countPicker_max: ['最多', 'Max'],
    itemPiece_gives: ['合成后获得', 'Makes'],
    itemPiece_choice: ['合成后任选其一', 'Makes one of your choice'],
    itemPiece_make: ['合成', 'Assemble'],
    bag_silent: ['本次登录不再提示', 'Do not ask again'],
    itemUseBatch_title: ['一键使用', 'Use all'],
    itemUseBatch_text: ['将使用以下全部物品，获得其中的奖励。', 'All of these items will be used.'],
    pieceCom_title: ['一键合成', 'Assemble all'],
    pieceCom_text: ['将用以下碎片合成机体，直到机库已满。', 'Units are assembled until the hangar is full.'],
    '5_itemReal_1': ['收货信息', 'Delivery'],
    '5_itemReal_2': ['收件人', 'Name'],
    '5_itemReal_3': ['手机号', 'Mobile'],
    '5_itemReal_4': ['收货地址', 'Address'],
    '5_itemReal_5': ['确认兑换', 'Send it to me'],
    '5_itemReal_6': ['请填写收件人姓名', 'Enter the name'],
    '5_itemReal_7': ['请填写手机号码', 'Enter the mobile number'],
    '5_itemReal_8': ['请填写收货地址', 'Enter the address'],
    '5_itemReal_9': ['手机号码格式不正确', 'This is not a mobile number'],
    '5_itemReal_10': ['提交成功', 'Thank you, we have got it'],
    itemReal_private: [
      '信息仅用于寄送礼品，请核对后提交',
      'Used for this delivery only. Please check before you send it.',
    ],
  },
});
