/*
 * Shows the list with up to five stages of chapter 8, since `slice(2, 7)` takes the indexes 2 to
 * 6.
 */
import { Invoke } from '@/core/services';
import '@/mainline/core/principalLineManager';
import { mainLineEventListPrefab } from '@/mainline/screens/mainLineEventListPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const stages = Invoke.PrincipalLineMgr.GetChapterEvent(8);
  node.getComponent(mainLineEventListPrefab)!.setData(stages.slice(2, 7));
});
