import { type NodeProps, type Parts, type Piece, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { IconButton, TextButton } from './buttons';
import { ChosenBackground, Dialog, Fill, Frame, Image, Screen } from './frames';
import { GIFT_CARD, GiftCard } from './gifts';
import { Claimed, ItemIcon, ItemNum, TickedItem } from './items';
import { Row } from './layout';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

/** The room beside the tabs of a container. */
export const PAGE = { width: 1000, height: 616 } as const;
const HEAD = 92;

/** Behind the headline of an activity; the `PanelTable` gives it the look of the festival. */
export const HeadPicture = (): Piece => (
  <Image name="_headPicture" path="mainScene/img/activity/head/plain" width={PAGE.width - 4} height={HEAD} />
);

interface ActivityPageProps extends NodeProps {
  /** The text keys of a headline and of the line below it; without a title the children have the whole page. */
  title?: string;
  text?: string;
  /** The names of the headline and of the label with the time that is left. */
  titleName?: string;
  time?: string;
  /** A picture behind the headline, instead of that of the activity's festival. */
  picture?: string;
  /** Stands there instead of all that, in the same room. */
  head?: Piece;
}

/**
 * What a container of activities shows for one of them; children count from the middle of the room that is left.
 *
 *     <ActivityPage title="sevenActivity_title" time="_timeCoutdown" is={sevenActivity}>…</ActivityPage>
 */
export const ActivityPage = ({
  title,
  text,
  titleName = '_labTitle',
  time = '_labTime',
  picture,
  head,
  children,
  ...props
}: ActivityPageProps): Piece => {
  const headHeight = title === undefined && head === undefined ? 0 : HEAD;
  const headRoom = { name: 'head', width: PAGE.width - 4, height: HEAD, y: (PAGE.height - HEAD) / 2 - 2 };
  return (
    <node width={1280} height={720} {...props}>
      <Fill />
      <Frame name="page" look="panel" {...PAGE} x={124} y={-36}>
        {head !== undefined && <node {...headRoom}>{head}</node>}
        {title !== undefined && (
          <node {...headRoom}>
            {picture === undefined ? <HeadPicture /> : <Image path={picture} width={PAGE.width - 4} height={HEAD} />}
            <Text
              name={titleName}
              lan={title}
              size={font.title}
              bold
              align="left"
              x={-PAGE.width / 2 + 28}
              y={text === undefined ? 0 : 16}
              width={640}
            />
            {text !== undefined && (
              <Text
                lan={text}
                size={font.small}
                tint={color.soft}
                outline={color.deep}
                align="left"
                x={-PAGE.width / 2 + 28}
                y={-22}
                width={640}
              />
            )}
            <Text
              name={time}
              lan=""
              size={font.small}
              tint={color.gold}
              outline={color.deep}
              align="right"
              x={PAGE.width / 2 - 26}
              width={280}
            />
          </node>
        )}
        <node name="content" width={PAGE.width} height={PAGE.height - headHeight} y={-headHeight / 2}>
          {children}
        </node>
      </Frame>
    </node>
  );
};

interface ListPageProps extends ActivityPageProps {
  /** One row, with the gap to the next one. */
  cell: Piece;
  space: number;
  columns?: number;
}

/** An `ActivityPage` that is one list, for a `ListPanel`. */
export const ListPage = ({ cell, space, columns, children, ...props }: ListPageProps): Piece => (
  <ActivityPage time="_timeCoutdown" {...props}>
    <List name="_scrollview" width={PAGE.width - 40} height={500} space={space} columns={columns} cell={cell} />
    {children}
  </ActivityPage>
);

interface GiftsPageProps {
  is: Parts;
  /** The component of the cards. */
  card: Parts;
  title?: string;
  text?: string;
  columns?: number;
  /** That of a card. */
  width?: number;
}

/** The packs that an activity sells, as `GiftCard`s. */
export const GiftsPage = ({ card, columns = 4, width, ...props }: GiftsPageProps): Piece => (
  <ListPage
    title="limitTimeGift_title"
    text="limitTimeGift_text"
    space={GIFT_CARD.space}
    columns={columns}
    cell={<GiftCard name="gift" width={width} is={card} />}
    {...props}
  />
);

export const CLAIM_ROW = { width: 940, height: 112, space: 122 } as const;

interface ClaimRowProps extends NodeProps {
  /** The names of the nodes; those without one are left out. */
  title?: string;
  text?: string;
  /** Null for rows that nobody claims. */
  claim?: string | null;
  received?: string;
  /** "Not yet", and a button to where it can be done. */
  ahead?: string;
  go?: string;
  /** Whether it shows how far the player is. */
  hasBar?: boolean;
  /** Stands on the button instead of its words, such as a price. */
  price?: Piece;
  /** A reward, if it isn't just an item with a tick. */
  reward?: Piece;
}

/** A goal, how far the player is, what it gives and the button to claim it; the look of a `ClaimRow`. */
export const ClaimRow = ({
  title = '_title',
  text,
  claim = '_btnReceive',
  received = '_received',
  ahead,
  go,
  hasBar = true,
  price,
  reward = <TickedItem size={78} />,
  children,
  ...props
}: ClaimRowProps): Piece => {
  const left = { align: 'left', x: -452, width: 350 } as const;
  const button = { width: 136, height: 50, x: 386 };
  return (
    <Frame look="row" {...props} width={CLAIM_ROW.width} height={CLAIM_ROW.height}>
      <Text name={title} lan="" size={font.body} bold {...left} y={text ? (hasBar ? 34 : 16) : hasBar ? 20 : 0} />
      {text !== undefined && (
        <Text name={text} lan="" size={font.small} tint={color.soft} {...left} y={hasBar ? 6 : -16} />
      )}
      {hasBar && (
        <>
          <Bar name="_progressBar" width={230} height={10} x={-337} y={text ? -30 : -20} />
          <Text name="_progress_num" size={font.small} align="left" x={-210} y={text ? -30 : -20} width={120} />
        </>
      )}
      <List name="_rewards" horizontal width={384} height={84} x={108} space={84} cell={reward} />
      {claim !== null && (
        <TextButton
          name={claim}
          lan={price ? undefined : '3_pveVirtualDrill10'}
          kind="main"
          size={font.small}
          {...button}
          is={Reminder}
        >
          {price}
        </TextButton>
      )}
      <Text name={received} lan="3_pveVirtualDrill12" size={font.small} tint={color.good} {...button} height={28} />
      {ahead !== undefined && (
        <Text name={ahead} lan="3_pveVirtualDrill11" size={font.small} tint={color.soft} {...button} height={28} />
      )}
      {go !== undefined && <TextButton name={go} lan="3_taskPrefab6" size={font.small} {...button} />}
      {children}
    </Frame>
  );
};

export const DAY_CARD = { width: 148, height: 222 } as const;

interface DayCardProps extends NodeProps {
  /** The names of the tick and of the button. */
  claimed?: string;
  claim?: string;
}

/** What a day brings, with the button to claim it. */
export const DayCard = ({
  claimed = '_img_gou',
  claim = '_btn_node',
  width = DAY_CARD.width,
  children,
  ...props
}: DayCardProps): Piece => (
  <Frame look="row" {...props} width={width} height={DAY_CARD.height}>
    <Text name="_labDay" lan="" size={font.small} bold tint={color.accent} y={88} width={width - 18} />
    <ItemIcon size={96} y={16} />
    <Claimed name={claimed} y={16} />
    <TextButton name={claim} lan="activity_claim" kind="main" size={font.small} width={124} height={44} y={-76} />
    {children}
  </Frame>
);

const DAY_GAP = 12;

interface DayCardsProps {
  name?: string;
  cell: Piece;
  /** That of a card. */
  width?: number;
  x?: number;
}

/** The days of an activity, four in a row. */
export const DayCards = ({ name = '_scrollview', width = DAY_CARD.width, ...props }: DayCardsProps): Piece => (
  <List
    name={name}
    width={(width + DAY_GAP) * 4}
    height={480}
    space={DAY_CARD.height + DAY_GAP}
    columns={4}
    {...props}
  />
);

interface ActivityHubProps {
  is: Parts;
  title: string;
  /** One tab of a list, and its height with the gap to the next. */
  tab?: Piece;
  space?: number;
  /** Tabs that are always the same, instead of a list. */
  tabs?: Piece;
  background?: string;
}

export const TAB_WIDTH = 212;

/** A container of activities: its tabs at the left, and room for their panels, which are an `ActivityPage` each. */
export const ActivityHubScreen = ({ is, title, tab, space = 0, tabs, background }: ActivityHubProps): Piece => (
  <Screen title={title} background={background} back="_btnClose" bar={hubBar} is={is}>
    <ChosenBackground />
    <node name="_NodeA" width={1280} height={720}>
      <Fill />
    </node>
    <node name="_fitScreenDigging" width={1280} height={720}>
      <Fill />
      <node name="tabs" width={TAB_WIDTH} height={616} x={-510} y={-36}>
        <Widget left={24} />
        <Frame look="row" width={TAB_WIDTH + 24} height={616} />
        {tabs ?? <List name="_scrollview" width={TAB_WIDTH + 24} height={616} space={space} cell={tab!} />}
      </node>
    </node>
  </Screen>
);

/** Help, the two items that count here, and the way home. */
export const hubBar = (
  <Row name="bar" gap={10}>
    <Widget right={20} top={12} />
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} />
    <ItemNum name="_itemNum1" />
    <ItemNum name="_itemNum2" />
    <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
  </Row>
);

/** A `ClaimRow` for a task of the task store; the look of a `TaskRow`. */
export const TaskRow = (props: NodeProps): Piece => (
  <ClaimRow received="_labComplete" ahead="_ahead" go="_btnGo" {...props}>
    <Text name="_labUnlock" lan="" size={font.tiny} tint={color.soft} align="right" x={-100} y={44} width={140} />
  </ClaimRow>
);

/** A dialog that is a list of `ClaimRow`s, `_scrollview`. */
export const ClaimDialog = ({ title, cell, is }: { title: string; cell: Piece; is: Parts }): Piece => (
  <Dialog title={title} width={1010} height={600} is={is}>
    <List name="_scrollview" width={CLAIM_ROW.width} height={490} space={CLAIM_ROW.space} y={-30} cell={cell} />
  </Dialog>
);
