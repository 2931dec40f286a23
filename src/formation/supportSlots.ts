import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { reinforceBaseHelper } from '@/fleet/reinforce/reinforceBaseHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import type { CurEmbattleParam, EmbattleParam } from './EmbattleParam';
import { isRobotFree } from './freeParts';
import { isPrescribing } from './prescribedUnits';

/** The red dots of the slots in their order. */
export const SUPPORT_REDS = [Red.EmbattleSupport1, Red.EmbattleSupport2, Red.EmbattleSupport3, Red.EmbattleSupport4];

const SUPPORT_UNLOCK = 170;
const UNITS_ALONE = 2;

/** Some floors of the tactic exercise allow neither robots nor pilots. */
export const isFloorForUnits = (floor: number | undefined): boolean =>
  Invoke.Config.getRowAttr('tactic_lev', 'lev', floor, 'type', true) === UNITS_ALONE;

export const fightUnitsAlone = ({ battleScene, pveSceneParam }: EmbattleParam): boolean =>
  battleScene === BATTLE_SCENE.PVE_TACTIC && isFloorForUnits(pveSceneParam?.pveFloor);

/** Whether robots can support the queues of a line-up. */
export function hasSupport(param: EmbattleParam): boolean {
  const { battleScene } = param;
  if (battleScene === BATTLE_SCENE.PVE_SOLO_FORT || isPrescribing(battleScene)) return false;
  return UnlockManager.getInstance().isUnlockByCfgId(SUPPORT_UNLOCK) && !fightUnitsAlone(param);
}

/** Whether a robot waits for the open, empty slot (1 to 4). */
export function canAddSupport(param: CurEmbattleParam, queueId: number, slot: number): boolean {
  const queue = param.battleData[queueId - 1];
  if (!queue || queue.reinforceIdList[slot - 1]) return false;
  if (!hasSupport(param) || !reinforceBaseHelper.isUnlockByEmpty(slot)) return false;
  return isRobotFree(param.battleData);
}
