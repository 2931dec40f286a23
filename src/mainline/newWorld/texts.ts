import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  newWorld_enter: ['进入新章节', 'Set out'],
  recovery_title: ['回收站', 'Recycling'],
  recovery_01: ['道具', 'Items'],
  recovery_02: ['机体', 'Units'],
  recovery_03: ['增援机器人', 'Support robots'],
  recovery_count: ['选择回收数量', 'How many?'],
  recovery_empty: ['没有可以回收的物品', 'Nothing to recycle'],
  recovery_gains: ['预计获得', 'What it brings'],
  recovery_kept: ['该机体已锁定、已借出或正在编队中', 'This unit is locked, lent or in a team'],
  recovery_serving: ['该机器人正在编队中', 'This robot is in a team'],
  recovery_units: ['机体加成', 'Units'],
  recovery_ship: ['母舰加成', 'Carrier'],
  recovery_next: ['下一级提升', 'Next level adds'],
});
