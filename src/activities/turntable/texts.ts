import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  turntable_title: ['星际转盘', 'Star wheel'],
  turntable_text: ['先选择心仪的大奖，再转动转盘', 'Choose the big rewards that you want, then draw'],
  turntable_one: ['抽一次', 'Draw once'],
  turntable_ten: ['抽十次', 'Draw ten'],
  turntable_select: ['选择大奖', 'Choose big rewards'],
  turntable_choose: ['选择', 'Choose'],
  turntable_chosen: ['已选择', 'Chosen'],
  turntable_pool1: ['头等大奖', 'Grand prize'],
  turntable_pool2: ['二等大奖', 'Second prize'],
  turntable_pool3: ['三等大奖', 'Third prize'],
});
