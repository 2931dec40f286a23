import { BlockInput, type NodeProps, type Parts, type Piece, RichText, Skeleton } from '@/engine';
import { TextButton } from './buttons';
import { Dialog, Fill, Frame, Image } from './frames';
import { Input } from './input';
import { ItemIcon } from './items';
import { List } from './list';
import { Head } from './shared';
import { Text } from './text';
import { color, font } from './theme';

const CELL = 82;
const STEP = { x: 100, y: 90 };
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** An effect that plays now and then. */
export const LiveEffect = ({ name, effect, ...props }: NodeProps & { effect: string }): Piece => (
  <node name={name} active={false} {...props}>
    <Skeleton path={`spine/uiSpine/${effect}`} />
  </node>
);

interface SideProps {
  /** -1 stands at the left. */
  out: -1 | 1;
  /** The component of a slot. */
  slot: Parts;
}

/** The nine slots of a formation; its front row is the nearest to the middle. */
const LineUp = ({ out, slot: is }: SideProps): Piece => (
  <node name={out < 0 ? '_layoutL' : '_layoutR'} x={out * 300} y={60}>
    {SLOTS.map((slot) => {
      const [column, row] = [Math.floor((slot - 1) / 3) - 1, ((slot - 1) % 3) - 1];
      const place = { x: out * column * STEP.x, y: row * STEP.y };
      return (
        <node name={`hero_${slot}`} width={CELL} height={CELL} {...place} is={is}>
          <Image name="_pic1" path="kit/slotBack" tint={{ ...color.line, a: 110 }} width={CELL} height={CELL} />
          <Image name="_picL" path="kit/slot" tint={color.accent} width={CELL + 4} height={CELL + 4} />
          <Image name="_picR" path="kit/slot" tint={color.bad} width={CELL + 4} height={CELL + 4} />
          <ItemIcon size={CELL - 6} />
        </node>
      );
    })}
  </node>
);

/** One of the two players of a live match, with the line-up and how it ended. */
export const LivePlayer = ({ out, slot }: SideProps): Piece => {
  const place = out < 0 ? 1 : 2;
  const side = out < 0 ? 'L' : 'R';
  const text = { align: out < 0 ? 'left' : 'right', x: out * 510, width: 260 } as const;
  const seat = { x: out * 572, y: 258 };
  const result = { x: out * 530, y: 60, width: 120 };
  return (
    <>
      <Head name={`_head${place}`} {...seat} />
      <Image name={`_headNull${place}`} path="kit/iconPerson" tint={color.line} width={80} height={80} {...seat} />
      <Text name={`_nickName${place}`} bold {...text} y={274} />
      <Text name={`_combat${place}`} size={font.small} tint={color.gold} {...text} y={244} />
      <LineUp out={out} slot={slot} />
      <Text
        name={`_bgWin${side}`}
        lan="record_won"
        size={font.title}
        bold
        tint={color.good}
        outline={color.deep}
        active={false}
        {...result}
      />
      <Text
        name={`_bgLose${side}`}
        lan="record_lost"
        size={font.title}
        bold
        tint={color.bad}
        outline={color.deep}
        active={false}
        {...result}
      />
    </>
  );
};

/** What goes on, and for how long. */
export const LiveStatus = ({ effect, ...props }: NodeProps & { effect: string }): Piece => (
  <node {...props}>
    <Text name="_labSatus" lan="" size={font.small} width={300} />
    <LiveEffect name="_spineStatusDjs" effect={`${effect}_last`} y={-46} scaleX={0.36} scaleY={0.36} />
    <Text name="_labTime" lan="" size={font.title} bold outline={color.deep} y={-46} />
  </node>
);

/** Between both players of a live match: its stage and phase. */
export const LivePhase = ({ effect }: { effect: string }): Piece => (
  <>
    <Text name="_labSchedule" lan="" size={font.head} bold tint={color.gold} y={282} width={300} />
    <LiveStatus effect={effect} y={250} />
    <Text text="VS" size={48} bold outline={color.deep} y={60} />
    <LiveEffect name="_spineStatusChange" effect={`${effect}_phase`} y={60} />
  </>
);

/** A line of the chat that flies by. */
export const Bullet: Piece = (
  <node name="bullet" anchorX={0}>
    <RichText fontSize={font.body} lineHeight={28} color={color.text} />
  </node>
);

/** Where spectators write, above the buttons of the page; a tap beside it closes it. */
export const LiveChatBox: Piece = (
  <node name="_bgChat" width={1280} height={640} active={false}>
    <Fill />
    <BlockInput />
    <Frame look="window" width={760} height={110} y={60}>
      <BlockInput />
      <Input name="_editBoxChat" hint="live_say" width={520} x={-90} />
      <TextButton name="_btnSendChat" lan="live_send" kind="main" width={140} x={270} />
    </Frame>
  </node>
);

export const MATCH_ROW = { width: 560, height: 112, space: 120 } as const;
const ROW_SIZE = { width: MATCH_ROW.width, height: MATCH_ROW.height };

const MatchSide = ({ place }: { place: 1 | 2 }): Piece => {
  const out = place === 1 ? -1 : 1;
  const text = { align: place === 1 ? 'left' : 'right', x: out * 184, width: 130 } as const;
  return (
    <>
      <Head name={place === 1 ? '_headPrefab' : '_headPrefab1'} x={out * 230} scaleX={0.76} scaleY={0.76} />
      <Text name={`_labNick_${place}`} size={font.small} bold {...text} y={24} />
      <Text name={`_labServerId_${place}`} lan="" size={font.tiny} tint={color.soft} {...text} y={0} />
    </>
  );
};

/** One of the player's own matches; the look of an `MatchRow`. */
export const MatchRow = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} {...ROW_SIZE}>
    <Frame name="_imgBgWin" look="row" tint={color.accent} {...ROW_SIZE}>
      <Text lan="record_won" bold tint={color.good} y={12} width={90} />
    </Frame>
    <Frame name="_imgBgLose" look="row" {...ROW_SIZE}>
      <Text lan="record_lost" bold tint={color.bad} y={12} width={90} />
    </Frame>
    <Text name="_labRound" lan="" size={font.tiny} tint={color.gold} y={38} width={200} />
    <TextButton name="_btnVideo" lan="record_watch" size={font.tiny} width={88} height={38} x={-48} y={-30} />
    <TextButton name="_btnStatistics" lan="record_figures" size={font.tiny} width={88} height={38} x={48} y={-30} />
    <MatchSide place={1} />
    <MatchSide place={2} />
    {children}
  </Frame>
);

interface MatchListProps {
  title: string;
  is: Parts;
  /** The name of a row, and its component. */
  item: string;
  row: Parts;
  /** What stands there until the first match. */
  none: string;
}

/** The player's own matches in a tournament. */
export const MatchList = ({ title, is, item, row, none }: MatchListProps): Piece => (
  <Dialog title={title} width={660} height={620} is={is}>
    <List
      name="_scrollview"
      width={MATCH_ROW.width}
      height={490}
      y={-34}
      space={MATCH_ROW.space}
      cell={<MatchRow name={item} is={row} />}
    />
    <Text name="_labNone" lan={none} tint={color.soft} width={500} active={false} />
  </Dialog>
);

interface HallFactsProps {
  /** Labels with the text keys of what they tell. */
  facts: readonly (readonly [label: string, lan: string])[];
  /** The text key of the way to the ranking. */
  ranking: string;
}

/** What the hall of a tournament tells of it. */
export const HallFacts = ({ facts, ranking }: HallFactsProps): Piece => (
  <Frame width={370} height={500} x={-425} y={20}>
    {facts.map(([name, lan], i) => (
      <node y={204 - 82 * i}>
        <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-160} y={14} width={320} />
        <Text name={name} lan="" bold align="left" x={-160} y={-14} width={320} />
      </node>
    ))}
    <TextButton name="_labLookRank" lan={ranking} size={font.small} width={320} height={46} y={-204} />
  </Frame>
);
