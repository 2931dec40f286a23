/*
 * Draws a knockout bracket from matches keyed by wave and place. `start` connects the video
 * buttons and hides them, then `show` seats the players, lights the winners' lines and reveals the
 * videos that can be played. `eachMatch` drives all of this from `waves`, the number of matches in
 * each wave, so a subclass only has to replace that list. The node names are built from wave,
 * match and side, and the prefab must have a node for each.
 */
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component, TouchType } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { CHAMPION, seatName, seatsOf, WAVES } from '../live/bracket';
import { playMatchVideo } from '../live/matchVideo';
import { SeatHead } from '../live/SeatHead';
import type { DuelBracket } from './records';

declare global {
  /** For testers: a bracket that shows instead of the server's. */
  var duel_waveInfo: DuelBracket | undefined;
}

/** Of the final four. */
export const LAST_WAVES: readonly number[] = [2, 1];

export const headName = (seat: string): string => `_head_wave_${seat}`;
export const lineName = (seat: string): string => `_line_wave${seat}`;
export const videoName = (wave: number, match: number): string => `_btnVideo_wave_${wave}_${match}`;

interface BracketData {
  waveInfo: DuelBracket;
}

/** The matches of a group of eight, with whoever has won so far. */
@component('pvpDuelScheduleInfo')
export class pvpDuelScheduleInfo extends DizaView<BracketData> {
  protected readonly waves: readonly number[] = WAVES;

  start(): void {
    this.eachMatch((wave, match) => {
      this.$ui[videoName(wave, match)].on(TouchType.End, () => this.play(wave, match));
    });
    // Comes before `super.start()`, so that it cannot hide what the base class may draw.
    this.clear();
    super.start();
  }

  private eachMatch(visit: (wave: number, match: number) => void): void {
    // Waves count from 1, matches from 0: [2, 1] visits (1, 0), (1, 1) and (2, 0).
    for (const [i, matches] of this.waves.entries()) for (let match = 0; match < matches; match++) visit(i + 1, match);
  }

  private get bracket(): DuelBracket {
    // The global bracket counts only where `isTestLAN` holds; without data the result is an empty
    // bracket, never undefined.
    return (AppConst.isTestLAN() && globalThis.duel_waveInfo) || (this.data?.waveInfo ?? {});
  }

  private clear(): void {
    this.eachMatch((wave, match) => {
      this.$ui[videoName(wave, match)].active = false;
    });
  }

  protected show(): void {
    const { $ui, bracket } = this;
    const seats = seatsOf(bracket, this.waves);
    const sit = (name: string): void => {
      const head = $ui[headName(name)];
      const seat = seats.get(name);
      head.active = seat !== undefined;
      if (seat) head.getComponent(pvpDuelScheduleHead)!.setData(seat.player, Number(seat.isOut));
    };
    this.eachMatch((wave, match) => {
      const { winTeamId = 0, battleUuid } = bracket[wave]?.[match] ?? {};
      // A missing match counts as having no winner, which hides its video and both its lines.
      $ui[videoName(wave, match)].active = winTeamId > 0 && Boolean(battleUuid);
      for (const side of [0, 1]) {
        const seat = seatName(wave, match, side);
        // Sides count from 0 and teams from 1, so a `winTeamId` of 2 lights side 1.
        $ui[lineName(seat)].active = winTeamId === side + 1;
        sit(seat);
      }
    });
    // The champion's seat belongs to no match, so the walk above does not reach it.
    sit(CHAMPION);
  }

  /** Seen from the winner's side. */
  private play(wave: number, match: number): void {
    const { userA, userB, winTeamId, battleUuid } = this.bracket[wave]?.[match] ?? {};
    // Anything but 2 falls to `userA`; the button shows only once there is a winner.
    const winner = winTeamId === 2 ? userB : userA;
    playMatchVideo(BATTLE_SCENE.PVP_DUEL, { battleUuid, gameId: userA?.gameId }, winner?.userId);
  }
}

/** The final four. */
@component('pvpDuelScheduleInfo1')
export class pvpDuelScheduleInfo1 extends pvpDuelScheduleInfo {
  protected readonly waves = LAST_WAVES;
}

@component('pvpDuelScheduleHead')
export class pvpDuelScheduleHead extends SeatHead {}
