import { BattleData } from '@/battle/BattleData';
import type { BattleTestOptions } from './battleTest';

/** What the console's boxes add to a test of cameras. */
export interface CameraTest {
  exSkill: string;
  ship: string;
  shipSkill: string;
}

const SHIP_TYPES = 5;

/** Names the animation whose camera the editor changes; returns what has to act so that it can be seen. */
export function studyCamera(
  animation: string,
  unit: string,
  { exSkill, ship, shipSkill }: CameraTest,
): Pick<BattleTestOptions, 'exSkill' | 'ship'> {
  BattleData.import3dCameraAnimName = animation;
  BattleData.import3dCameraHeroId = exSkill.trim() || unit;
  BattleData.import3dCameraEx = exSkill.trim() !== '';
  const type = /^\d+$/.test(ship.trim()) ? Number(ship) : 0;
  if (type >= 1 && type <= SHIP_TYPES && shipSkill.trim()) {
    BattleData.importCameraShipAni = shipSkill.trim();
    BattleData.import3dCameraTechId = type;
  }
  const { import3dCameraTechId: techId, importCameraShipAni } = BattleData;
  return {
    exSkill: Number(exSkill.trim()) || undefined,
    ship: techId ? { techId, animation: importCameraShipAni } : undefined,
  };
}
