import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  event_name_11: ['未知空间', 'Unknown space'],
  unKnownSpace_probes: ['剩余探测器 {0}', 'Probes left: {0}'],
  unKnownSpace_found: ['找到跃迁门', 'You have found the gate'],
  unKnownSpace_lost: ['探测器耗尽，跃迁门移动了', 'No probes are left, and the gate has moved'],
  unKnownSpace_help: [
    '点击任意区域投放探测器。数字表示跃迁门距此几格，横向与纵向相加。',
    'Tap a sector to send a probe there. It tells how many sectors away the gate is, across and up or down together.',
  ],
  event_name_14: ['机体组装', 'Assembly'],
  event_desc_14: [
    '这台机体散了架。赶在时间用尽之前把它拼好。',
    'This unit has come apart. Put it together before the time is up.',
  ],
  assemble3d_help: [
    '把右侧的零件向左拖出，放到机体上它所属的位置。拖动机体可以转动它。',
    'Drag each part from the right onto its place on the unit. Drag the unit itself to turn it.',
  ],
  assemble3d_late: ['时间耗尽，组装失败', 'The time is up'],
  sneakIn_seen: ['你被发现了，退回入口', 'You were seen. Back to the entrance'],
  sneakIn_done: ['潜行成功', 'You are in'],
  inquiry_choose: ['选择你的伪装', 'Choose your disguise'],
  inquiry_items: ['伪装道具', 'What helps'],
  inquiry_go: ['继续', 'Go on'],
  plot_skip: ['跳过', 'Skip'],
});
