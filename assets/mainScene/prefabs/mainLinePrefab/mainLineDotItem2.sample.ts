/*
 * Shows one stage dot of chapter 8. The manager is imported for its effect alone.
 */
import { Invoke } from '@/core/services';
import '@/mainline/core/principalLineManager';
import { sample } from '../../../../tools/preview/sample';

export default sample(({ $mainLineDotItem2 }) => {
  const stages = Invoke.PrincipalLineMgr.GetChapterEvent(8);
  // Index 3 is the fourth stage, so the chapter needs at least four.
  $mainLineDotItem2.setData(stages[3], 0, [stages[3]]);
});
