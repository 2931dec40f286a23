import type { BattleUserData } from '@/battle/BattleInfo';
import type { Node } from '@/engine';
import '@/player/headPrefab';
import { playerName } from '@/player/playerName';

/** Both players with their points after a battle, and how those have changed. */
export interface PointsInfo {
  userData1: BattleUserData;
  userData2: BattleUserData;
}

declare module '@/battle/BattleSceneEndMgr' {
  interface BattleEndInfo {
    pvpPointsInfo?: PointsInfo;
  }
}

declare module '@/battle/battleModes' {
  interface Settlement {
    pvpPointsInfo?: PointsInfo;
  }
}

export const signed = (change: number): string => (change < 0 ? String(change) : `+${change}`);

export function showPoints(ui: Record<string, Node>, info: PointsInfo | undefined): void {
  ui._points.active = info !== undefined;
  if (!info) return;
  [info.userData1, info.userData2].forEach((user, i) => {
    const { nickname, integral = 0, modifyIntegral = 0, flag, headFrame } = user;
    ui[`_labNick_${i + 1}`].$Label.string = playerName(nickname);
    ui[`_labPoints_${i + 1}`].$Label.string = String(integral);
    ui[`_labPointsAdd_${i + 1}`].$Label.string = signed(modifyIntegral);
    ui[`_headPrefab${i + 1}`].$headPrefab.setData({ flag, headFrame });
  });
}
