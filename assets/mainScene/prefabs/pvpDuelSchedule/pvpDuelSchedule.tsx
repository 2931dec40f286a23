/*
 * Lays out the schedule page: stage tabs, an area button and a group list at the top, the bracket
 * on the left and the own matches on the right. `Bracket` builds two trees in the same frame, one
 * from `WAVES` and one from `LAST_WAVES`, each with its own component. The names of places, lines
 * and video buttons come from imported helpers, so a change of naming belongs there and not in
 * this layout.
 */
import {
  color,
  Frame,
  font,
  Head,
  IconButton,
  Image,
  List,
  LiveStatus,
  MATCH_ROW,
  MatchRow,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { Button, type Parts, type Piece, part, ToggleGroup } from '@/engine';
import { pvpDuelSchedule, pvpDuelScheduleGroup, pvpDuelScheduleItem } from '@/modes/duel/pvpDuelSchedule';
import {
  headName,
  LAST_WAVES,
  lineName,
  pvpDuelScheduleHead,
  pvpDuelScheduleInfo,
  pvpDuelScheduleInfo1,
  videoName,
} from '@/modes/duel/pvpDuelScheduleInfo';
import { CHAMPION, seatName, WAVES } from '@/modes/live/bracket';

/**
 * Distance between two waves. `SEAT` is 10 narrower, which leaves the gap where the connecting
 * line runs.
 */
const COLUMN = 160;
const HEIGHT = 450;
const SEAT = { width: COLUMN - 10, height: 50 };

/**
 * The head and the line frame are built inactive, so a place looks empty until code shows them.
 * The champion's place has no line frame at all, so code must not count on finding one there.
 */
interface PlaceProps {
  /**
   * A key from `seatName`, or `CHAMPION`; the node names are derived from it.
   */
  seat: string;
  x: number;
  y: number;
}

/** An empty place, and whoever sits there. */
const Place = ({ seat, x, y }: PlaceProps): Piece => (
  <node x={x} y={y}>
    <Frame look="row" {...SEAT} />
    {seat !== CHAMPION && <Frame name={lineName(seat)} look="row" tint={color.accent} active={false} {...SEAT} />}
    <node name={headName(seat)} {...SEAT} active={false} is={pvpDuelScheduleHead}>
      <Head x={-52} scaleX={0.44} scaleY={0.44} />
      <Text name="_labNick" size={font.tiny} bold align="left" x={-28} y={12} width={82} />
      <Text name="_labServerId" lan="" size={font.tiny} tint={color.soft} align="left" x={-28} y={-8} width={101} />
    </node>
  </node>
);

interface BracketProps {
  name: string;
  /**
   * Number of matches in each wave, from the left column to the right.
   */
  waves: readonly number[];
  is: Parts;
}

const Bracket = ({ name, waves, is }: BracketProps): Piece => {
  // Centres the waves and the champion's extra column on 0. With three waves this is -240: the
  // waves stand at -240, -80 and 80, and the champion at 240.
  const left = (-waves.length / 2) * COLUMN;
  return (
    <node name={name} width={640} height={HEIGHT} is={is}>
      {waves.map((matches, i) =>
        Array.from({ length: matches }, (_, match) => {
          // Each match gets an equal share of the height. When the next wave has half as many
          // matches, its places are level with the middles of the matches that lead to them.
          const room = HEIGHT / matches;
          // Counts down from the top. With 4 matches, match 0 is at 225 - 56.25 = 168.75; with 2,
          // it is at 112.5, and its upper place at 112.5 + 56.25 = 168.75 again.
          const y = HEIGHT / 2 - room * (match + 0.5);
          const x = left + COLUMN * i;
          // Waves count from 1 in the names, but matches and the two sides count from 0.
          const wave = i + 1;
          // The line is `room / 2` high and centred on the match, so it reaches exactly from the
          // middle of one place to that of the other.
          return (
            <>
              <Image path="kit/white" tint={color.line} width={3} height={room / 2} x={x + COLUMN / 2 - 2} y={y} />
              <Place seat={seatName(wave, match, 0)} x={x} y={y + room / 4} />
              <Place seat={seatName(wave, match, 1)} x={x} y={y - room / 4} />
              <IconButton name={videoName(wave, match)} icon="iconNext" width={26} height={26} x={x + 72} y={y} />
            </>
          );
        }),
      )}
      <Text lan="duel_champion" bold tint={color.gold} x={left + COLUMN * waves.length} y={46} width={150} />
      <Place seat={CHAMPION} x={left + COLUMN * waves.length} y={0} />
    </node>
  );
};

const STAGES = [
  ['_toggle1', 'duel_256'],
  ['_toggle2', 'duel_32'],
  ['_toggle3', 'duel_4'],
] as const;

/**
 * `_selected` is laid over the plain look at the same size and has its own label, so the group's
 * text has to be set on both `_labNormal` and `_labSelected`.
 */
const Group = (
  <node name="pvpDuelScheduleGroup" width={110} height={44} is={pvpDuelScheduleGroup}>
    {part(Button)}
    <Frame look="row" width={110} height={44} />
    <Text name="_labNormal" lan="" size={font.small} tint={color.soft} width={96} />
    <Frame name="_selected" look="row" tint={color.accent} width={110} height={44}>
      <Text name="_labSelected" lan="" size={font.small} bold width={96} />
    </Frame>
  </node>
);

/**
 * Groups step by 115 at a width of 110, so the list's 570 holds exactly five: 4 * 115 + 110.
 */
const Choice: Piece = (
  <>
    <node name="tabs" width={480} height={48} x={-390} y={290}>
      <ToggleGroup />
      {STAGES.map(([name, lan], i) => (
        <Tab name={name} lan={lan} size={font.small} width={140} height={46} x={146 * (i - 1)} />
      ))}
    </node>
    <TextButton
      name="_btnAreas"
      label="_labArea"
      lan="5_pvpTop39"
      size={font.small}
      width={150}
      height={44}
      x={-50}
      y={290}
    />
    <node name="_nodeGroups" x={-300} y={240}>
      <IconButton name="_btnLeft" icon="iconBack" width={40} height={40} x={-306} />
      <List name="_groups" horizontal width={570} height={44} space={115} cell={Group} />
      <IconButton name="_btnRight" icon="iconNext" width={40} height={40} x={306} />
    </node>
  </>
);

/**
 * Neither bracket is made inactive here although they overlap, so code has to show one at a time.
 * `_labNone` is likewise centred on the match list and must be hidden when there are rows.
 */
export default (
  <node width={1280} height={640} is={pvpDuelSchedule}>
    {Choice}
    <Frame width={660} height={500} x={-300} y={-42}>
      <Bracket name="_info" waves={WAVES} is={pvpDuelScheduleInfo} />
      <Bracket name="_info1" waves={LAST_WAVES} is={pvpDuelScheduleInfo1} />
    </Frame>
    <Text lan="duel_own" size={font.head} bold align="left" x={46} y={252} width={250} />
    <node name="_bar" x={470} y={292}>
      <LiveStatus effect="duel" />
    </node>
    <List
      name="_scrollview"
      width={MATCH_ROW.width}
      height={500}
      x={326}
      y={-42}
      space={MATCH_ROW.space}
      cell={
        <MatchRow name="pvpDuelScheduleItem" is={pvpDuelScheduleItem}>
          <Text name="_labScoreTitle" lan="record_points" size={font.tiny} align="left" x={-184} y={-30} width={60} />
          <Text name="_labScore" size={font.small} bold align="left" x={-124} y={-30} width={40} />
        </MatchRow>
      }
    />
    <Text name="_labNone" lan="duel_noMatch" tint={color.soft} x={326} y={-42} width={460} />
  </node>
);
