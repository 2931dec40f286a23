/*
 * Previews the select button with a unit that is selected but not complete.
 */
import { buildSelectBtnPrefab } from '@/economy/draws/senior/buildSelectBtnPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(buildSelectBtnPrefab)!.initUI({ id: 23401, select: true, complete: false }, true),
);
