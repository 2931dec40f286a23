/*
 * Previews a unit's cell with the first unit of the line-up list.
 */
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { embattleHeroUnity } from '@/formation/embattle/embattleHeroUnity';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  // Must run before the list is read in the next step.
  CurEmbattleMgr.initEmbattleHeroList();
  const [hero] = CurEmbattleMgr.getEmbattleHeroList(false);
  // Copies the unit, so the mark is not written into the manager's entry.
  node.getComponent(embattleHeroUnity)!.setData({ ...hero, c_isShow: true });
});
