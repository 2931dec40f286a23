import { BattleData } from '@/battle/BattleData';

/** What the console's boxes add to a test of cameras. */
export interface CameraTest {
  exSkill: string;
  ship: string;
  shipSkill: string;
}

const SHIP_TYPES = 5;

/** Names the animation whose camera the editor changes. */
export function studyCamera(animation: string, unit: string, { exSkill, ship, shipSkill }: CameraTest): void {
  BattleData.import3dCameraAnimName = animation;
  BattleData.import3dCameraHeroId = exSkill.trim() || unit;
  BattleData.import3dCameraEx = exSkill.trim() !== '';
  const type = /^\d+$/.test(ship.trim()) ? Number(ship) : 0;
  if (type < 1 || type > SHIP_TYPES || !shipSkill.trim()) return;
  BattleData.importCameraShipAni = shipSkill.trim();
  BattleData.import3dCameraTechId = type;
}
