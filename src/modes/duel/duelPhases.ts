import { pvpDuelHelper } from './pvpDuelHelper';

/** What the duel's pages say of its phases. */
export const DUEL_PHASES: Readonly<Record<number, string>> = {
  [-1]: '5_pvpDuelStatus1',
  0: '5_pvpDuelStatus4',
  1: '5_pvpDuelStatus2',
  2: '5_pvpDuelStatus3',
  3: '5_pvpDuelStatus5',
};
const OVER = 3;

/** The phase with its end; after the last match the next duel is waited for. */
export function duelPhase(): { status?: number; endTime: number } | null {
  const info = pvpDuelHelper.getGussInfo();
  if (!info) return null;
  const { status, endTime = 0 } = info;
  return { status, endTime: status === OVER ? pvpDuelHelper.getMatchTimeInfo().nextStartTime : endTime };
}
