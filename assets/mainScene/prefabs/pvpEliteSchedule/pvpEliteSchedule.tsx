/*
 * Draws the tournament bracket on the left and the player's own matches in a list on the right.
 * The bracket is computed from WAVES, which holds the number of matches in each wave: each wave
 * becomes a column, and each match gets an equal share of the height. Seats are named through
 * seatName and CHAMPION from the bracket module, so layout and logic agree on which node is whose.
 * pvpEliteSchedule on the root drives both halves.
 */
import { color, Frame, font, Head, Image, List, MATCH_ROW, MatchRow, Text } from '@kit';
import type { Piece } from '@/engine';
import { pvpEliteSchedule, pvpEliteScheduleHead, pvpEliteScheduleItem } from '@/modes/elite/pvpEliteSchedule';
import { CHAMPION, seatName, WAVES } from '@/modes/live/bracket';

/**
 * Distance between columns; a place is 10 narrower, which leaves a gap between neighbours.
 */
const COLUMN = 160;
const HEIGHT = 544;
/**
 * Centre of the first column. With the champion's column three steps on, the four stand at -240,
 * -80, 80 and 240, even about the middle.
 */
const LEFT = -1.5 * COLUMN;

/**
 * The name goes to the inner node alone, which starts hidden; the frame behind it stays visible,
 * so a seat without a player still shows as an empty box.
 */
interface PlaceProps {
  name: string;
  x: number;
  y: number;
}

/** An empty place, and whoever sits there. */
const Place = ({ name, x, y }: PlaceProps): Piece => (
  <>
    <Frame look="row" width={COLUMN - 10} height={60} x={x} y={y} />
    <node name={name} width={COLUMN - 10} height={60} x={x} y={y} active={false} is={pvpEliteScheduleHead}>
      <Head x={-51} scaleX={0.46} scaleY={0.46} />
      <Text name="_labNick" size={font.tiny} bold align="left" x={-27} y={11} width={100} />
      <Text name="_labServerId" lan="" size={font.tiny} tint={color.soft} align="left" x={-27} y={-11} width={100} />
    </node>
  </>
);

/** Two who play each other. */
const Match = ({ wave, match }: { wave: number; match: number }): Piece => {
  // Waves count from 1 and matches from 0, hence the minus one here and none below. A wave of 4
  // matches gives each 544 / 4 = 136.
  const room = HEIGHT / WAVES[wave - 1];
  // Centre of the match's share, counted down from the top: with a room of 136, match 0 lies at
  // 272 - 68 = 204 and match 3 at -204.
  const y = HEIGHT / 2 - room * (match + 0.5);
  const x = LEFT + COLUMN * (wave - 1);
  // The seats lie a quarter of the room above and below the centre, so the line, half the room
  // tall, reaches from the middle of one to the middle of the other. With a room of 136 and y 204
  // they sit at 238 and 170.
  return (
    <>
      <Image path="kit/white" tint={color.line} width={3} height={room / 2} x={x + COLUMN / 2 - 2} y={y} />
      <Place name={seatName(wave, match, 0)} x={x} y={y + room / 4} />
      <Place name={seatName(wave, match, 1)} x={x} y={y - room / 4} />
    </>
  );
};

/**
 * The index is raised by one because Match expects waves from 1. The champion's place is drawn
 * apart, as it belongs to no match. The text for no matches lies over the middle of the list and
 * starts hidden.
 */
export default (
  <node width={1280} height={640} is={pvpEliteSchedule}>
    <Frame width={660} height={590} x={-300} y={-6}>
      <node name="_bracket" width={640} height={HEIGHT}>
        {WAVES.map((matches, i) => Array.from({ length: matches }, (_, match) => <Match wave={i + 1} match={match} />))}
        <Text lan="elite_champion" bold tint={color.gold} x={LEFT + 3 * COLUMN} y={52} width={150} />
        <Place name={CHAMPION} x={LEFT + 3 * COLUMN} y={0} />
      </node>
    </Frame>
    <Text lan="elite_own" size={font.head} bold align="left" x={46} y={262} width={250} />
    <Text
      name="_labNext"
      lan="elite_next"
      size={font.tiny}
      tint={color.soft}
      align="right"
      x={606}
      y={274}
      width={250}
    />
    <Text name="_labNextTime" lan="" size={font.small} tint={color.gold} align="right" x={606} y={250} width={250} />
    <List
      name="_scrollview"
      width={MATCH_ROW.width}
      height={520}
      x={326}
      y={-36}
      space={MATCH_ROW.space}
      cell={
        <MatchRow name="pvpEliteScheduleItem" is={pvpEliteScheduleItem}>
          <Text name="_labScoreTitle" lan="record_points" size={font.tiny} align="left" x={-184} y={-30} width={60} />
          <Text name="_labScore" size={font.small} bold align="left" x={-124} y={-30} width={40} />
        </MatchRow>
      }
    />
    <Text name="_labNone" lan="elite_noMatch" tint={color.soft} x={326} y={-36} width={460} active={false} />
  </node>
);
