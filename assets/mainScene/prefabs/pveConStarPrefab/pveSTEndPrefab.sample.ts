/*
 * Previews the end view for chapter 2, level 3 of a plane battle.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(
  giving({ battleScene: BATTLE_SCENE.PVE_PLANE, chapterId: 2, lev: 3, dunMap: [1, 2], end: false }),
);
