/*
 * Registers the station's own texts, Chinese before English; the braces in `spacePort_errands`
 * take the counts done, under way and on offer, in that order.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  spacePort_title: ['空间站', 'Station'],
  spacePort_workshop: ['持续产出资源与经验', 'Produces while you do other things'],
  spacePort_dispatch: ['派出机体执行任务换取奖励', 'Send units on errands'],
  spacePort_trade: ['在星港之间低买高卖', 'Buy cheap in one port, sell dear in the next'],
  spacePort_researchText: ['通过实验获得材料', 'Experiments that bring materials'],
  spacePort_errands: ['可领取 {0}   进行中 {1}   待派遣 {2}', '{0} done, {1} under way, {2} on offer'],
});
