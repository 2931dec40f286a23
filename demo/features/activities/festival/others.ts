import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { feature } from '../../../feature';
import '../../economy/chargeDays';
import '../../economy/rechargeRewards';
import { again } from '../activities';

/*
 * What festivals share with the limited activities, and the names of their tabs.
 */

const first = (type: ActivityType): number => type * 10;

again(first(ActivityType.limitTimeRecharge), { tag: ActivityTag.Anniversary, name: '周年累充' });
again(first(ActivityType.limitTimeRecharge), { tag: ActivityTag.nationalDay, name: '国庆累充' });
again(first(ActivityType.limitTimeRecharge), { tag: ActivityTag.labourDay, name: '劳动节累充' });
again(first(ActivityType.contiCharge), { tag: ActivityTag.nationalDay, name: '国庆连充' });
again(first(ActivityType.contiCharge), { tag: ActivityTag.springOuting, name: '踏青连充' });
again(first(ActivityType.contiCharge) + 1, { tag: ActivityTag.labourDay, name: '劳动节连充' });

export default feature({
  texts: {
    周年任务: ['周年任务', 'Tasks'],
    龙舟巡游: ['龙舟巡游', 'Boat tour'],
    万圣任务: ['万圣任务', 'Night tasks'],
    国庆任务: ['国庆任务', 'Tasks'],
    元宵任务: ['元宵任务', 'Lantern tasks'],
    心愿机体: ['心愿机体', 'Your wish'],
    星钻回馈: ['消费奖励', 'Spending rewards'],
    周年消费礼: ['周年消费礼', 'Spending rewards'],
    冬日消费礼: ['冬日消费礼', 'Spending rewards'],
    星钻投资: ['星钻投资', 'Investment'],
    充值好礼: ['充值好礼', 'Top-up gifts'],
    周年礼包: ['周年礼包', 'Packs'],
    中秋礼包: ['中秋礼包', 'Packs'],
    冬日礼包: ['冬日礼包', 'Packs'],
    万圣礼包: ['万圣礼包', 'Packs'],
    国庆礼包: ['国庆礼包', 'Packs'],
    元旦礼包: ['元旦礼包', 'Packs'],
    七夕礼包: ['七夕礼包', 'Packs'],
    夏日礼包: ['夏日礼包', 'Packs'],
    踏青礼包: ['踏青礼包', 'Packs'],
    新春礼包: ['新春礼包', 'Packs'],
    冬日签到: ['冬日签到', 'Sign-in'],
    国庆签到: ['国庆签到', 'Sign-in'],
    元旦签到: ['元旦签到', 'Sign-in'],
    新春签到: ['新春签到', 'Sign-in'],
    踏青签到: ['踏青签到', 'Sign-in'],
    冬日兑换: ['冬日兑换', 'Exchange'],
    元旦兑换: ['元旦兑换', 'Exchange'],
    新春兑换: ['新春兑换', 'Exchange'],
    踏青兑换: ['踏青兑换', 'Exchange'],
    夏日兑换: ['夏日兑换', 'Exchange'],
    夏日甜品铺: ['夏日甜品铺', 'Sweets'],
    自选特惠: ['自选特惠', 'Your choice'],
    端午自选: ['端午自选', 'Your choice'],
    万圣自选: ['万圣自选', 'Your choice'],
    元宵自选: ['元宵自选', 'Your choice'],
    元旦自选: ['元旦自选', 'Your choice'],
    新春自选: ['新春自选', 'Your choice'],
    七夕自选: ['七夕自选', 'Your choice'],
    踏青自选: ['踏青自选', 'Your choice'],
    劳动节自选: ['劳动节自选', 'Your choice'],
    踏青周卡: ['踏青周卡', 'Week card'],
    龙舟助力: ['龙舟助力', 'Week card'],
    新春转盘: ['新春转盘', 'Wheel'],
    踏青转盘: ['踏青转盘', 'Wheel'],
    定制芯片: ['定制芯片', 'Custom chip'],
    万圣芯片: ['万圣芯片', 'Custom chip'],
    踏青芯片: ['踏青芯片', 'Custom chip'],
    夏日特训: ['夏日特训', 'Training'],
    万圣扭蛋: ['万圣扭蛋', 'Capsules'],
    周年扭蛋: ['周年扭蛋', 'Capsules'],
    冬日扭蛋: ['冬日扭蛋', 'Capsules'],
    宾果拼图: ['宾果拼图', 'Bingo'],
    周年累充: ['周年累充', 'Total top-up'],
    国庆累充: ['国庆累充', 'Total top-up'],
    劳动节累充: ['劳动节累充', 'Total top-up'],
    国庆连充: ['国庆连充', 'Top-up streak'],
    踏青连充: ['踏青连充', 'Top-up streak'],
    劳动节连充: ['劳动节连充', 'Top-up streak'],
    国庆升星礼: ['国庆升星礼', 'Star gifts'],
    踏青升星礼: ['踏青升星礼', 'Star gifts'],
    冬日升星礼: ['冬日升星礼', 'Star gifts'],
    国庆自选升星: ['国庆自选升星', 'Star choice'],
    冬日自选升星: ['冬日自选升星', 'Star choice'],
    国庆首领战: ['国庆首领战', 'Boss'],
    周年庆典令: ['周年庆典令', 'Pass'],
  },
});
