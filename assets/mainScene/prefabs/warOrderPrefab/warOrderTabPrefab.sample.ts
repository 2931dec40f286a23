/*
 * Fills the row of tabs with the `tab` entries of `FortPass1`, bypassing the screen that normally
 * surrounds it.
 */
import { warOrderHelper } from '@/economy/battle_pass/warOrderHelper';
import { warOrderTabPrefab } from '@/economy/battle_pass/warOrderTabPrefab';
import { passSample } from '../../../../tools/preview/passes';

export default passSample('FortPass1', (node) => {
  const family = warOrderHelper.warOrderDatas.FortPass1.tab;
  // Index 1 marks the second entry as selected; a family of one would show no selection.
  node.getComponent(warOrderTabPrefab)!.setData(family.map((data, i) => ({ data, select: i === 1 })));
});
