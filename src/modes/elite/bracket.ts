import type { ElitePlayer, EliteSchedule } from './records';

interface Seat {
  player: ElitePlayer;
  isOut: boolean;
}

/** How many matches each wave of the last eight has. */
export const WAVES = [4, 2, 1];
export const CHAMPION = 'champion';
export const seatName = (wave: number, match: number, side: number): string => `${wave}_${match}_${side}`;

/** Who sits where in the bracket. Winners sit in the next wave as soon as they are known. */
export function seatsOf(waves: EliteSchedule['matchDataMap'] = {}): Map<string, Seat> {
  const seats = new Map<string, Seat>();
  for (const [i, matches] of WAVES.entries()) {
    const wave = i + 1;
    for (let match = 0; match < matches; match++) {
      const { userA, userB, winTeamId = 0 } = waves[wave]?.[match] ?? {};
      for (const [side, player] of [userA, userB].entries()) {
        if (!player) continue;
        seats.set(seatName(wave, match, side), { player, isOut: winTeamId > 0 && winTeamId !== side + 1 });
        const next = wave === WAVES.length ? CHAMPION : seatName(wave + 1, match >> 1, match % 2);
        if (winTeamId === side + 1) seats.set(next, { player, isOut: false });
      }
    }
  }
  return seats;
}
