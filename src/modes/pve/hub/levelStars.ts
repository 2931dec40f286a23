import { showOverBattles } from '@/battle/ui/hud/modeWidgets';
import type { BATTLE_SCENE } from '@/core/BattleGNS';

/** What the stars of a level take, by ids of `fb_cracks_condition`. */
type Find = (subType: number, floor: number) => readonly number[] | undefined;

const modes = new Map<BATTLE_SCENE, Find>();

/** For modes whose levels bring stars: their battles show which of the conditions are met. */
export function bringStars(scene: BATTLE_SCENE, find: Find): void {
  modes.set(scene, find);
  showOverBattles([scene], { path: 'mainScene/prefabs/pveConStarPrefab/pveSTCurrentStar' });
}

export const starsOfLevel = (scene: BATTLE_SCENE, subType = 0, floor = 0): readonly number[] =>
  modes.get(scene)?.(subType, floor) ?? [];
