interface Match<Player> {
  userA?: Player | null;
  userB?: Player | null;
  winTeamId?: number;
}

/** The matches of a knockout by wave, from 1, and place, from 0. */
export type Bracket<Player> = Readonly<Record<number, Readonly<Record<number, Match<Player>>>>>;

export interface Seat<Player> {
  player: Player;
  isOut: boolean;
}

/** How many matches each wave of eight players has. */
export const WAVES: readonly number[] = [4, 2, 1];
export const CHAMPION = 'champion';
export const seatName = (wave: number, match: number, side: number): string => `${wave}_${match}_${side}`;

/** Who sits where in the bracket. Winners sit in the next wave as soon as they are known. */
export function seatsOf<Player>(bracket: Bracket<Player> = {}, waves = WAVES): Map<string, Seat<Player>> {
  const seats = new Map<string, Seat<Player>>();
  for (const [i, matches] of waves.entries()) {
    const wave = i + 1;
    for (let match = 0; match < matches; match++) {
      const { userA, userB, winTeamId = 0 } = bracket[wave]?.[match] ?? {};
      for (const [side, player] of [userA, userB].entries()) {
        if (!player) continue;
        seats.set(seatName(wave, match, side), { player, isOut: winTeamId > 0 && winTeamId !== side + 1 });
        const next = wave === waves.length ? CHAMPION : seatName(wave + 1, match >> 1, match % 2);
        if (winTeamId === side + 1) seats.set(next, { player, isOut: false });
      }
    }
  }
  return seats;
}
