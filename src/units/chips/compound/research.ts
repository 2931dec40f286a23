import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '../ChipManager';

declare module '@/player/userInfo' {
  interface CommonCountData {
    /** Points from failed attempts to put chips together. */
    chipGrade?: number;
  }
}

/** How far failed attempts have brought the player to the chip that they are worth. */
export function chipResearch() {
  const { reward, score_max: needed = 0 } = Invoke.Chip.GetTacticsChipCfg() ?? {};
  const points = Invoke.userData.getUserInfo().commonCountData?.chipGrade ?? 0;
  return { points, needed, chip: reward?.[0]?.id ?? 0 };
}

export function showResearch(label: Node, bar: Node): void {
  const { points, needed } = chipResearch();
  label.$Label.string = `${points}/${needed}`;
  bar.$ProgressBar.progress = needed ? Math.min(1, points / needed) : 0;
}
