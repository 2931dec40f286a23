import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  formation_title: ['阵容管理', 'Line-ups'],
  formation_attack: ['进攻', 'Attack'],
  formation_defense: ['防守', 'Defence'],
  formation_rename: ['重命名', 'Rename'],
  formation_reset: ['重置', 'Reset'],
  formation_sort: ['调整顺序', 'Order'],
  formation_sync: ['同步到竞技', 'To the arenas'],
  formation_up: ['上移', 'Move up'],
  formation_nameHint: ['输入阵容名称', 'A name for the line-up'],
  formation_waiting: ['请先设置前一个预设阵容', 'Set up the preset before this one first'],
});
