/*
 * Builds the screen of a room: tabs for the rooms, a list of groups that each hold a list of
 * pieces, and a panel with the details and upgrade of a piece. collectRoom runs the screen,
 * collectGroup each group and collectItem each piece.
 */
import {
  AmountStrip,
  color,
  Frame,
  font,
  HomeButton,
  IconButton,
  List,
  MaxStars,
  Rich,
  Row,
  Screen,
  Tab,
  Text,
  TextButton,
} from '@kit';
import { part, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ROOMS } from '@/units/collections/collect';
import { collectGroup } from '@/units/collections/room/collectGroup';
import { collectItem } from '@/units/collections/room/collectItem';
import { collectRoom } from '@/units/collections/room/collectRoom';
import { Lock, PieceFrame, Scores } from '../pieces';

/**
 * The groups stand 264 apart in their list, so a height of 254 leaves 10 between them.
 */
const GROUP = { width: 740, height: 254 };
const CELL = { width: 124, height: 150 };

/**
 * Order matters here: the lock shades the piece but comes before the stars, which stay readable.
 * The name of a 92-wide frame lies 62 below its centre, so at y = -46 in this cell.
 */
const item = (
  <node name="collectItem" {...CELL} is={collectItem}>
    {part(Reminder)}
    <PieceFrame size={92} y={16} />
    <Lock y={16} />
    <MaxStars size={16} y={-18} />
    <Frame name="_imgSelect" look="select" tint={color.accent} width={104} height={104} y={16} />
  </node>
);

/**
 * Pieces stand 138 apart, so five take 690 of the 710 width.
 */
const group = (
  <Frame name="collectGroup" look="panel" {...GROUP} is={collectGroup}>
    <Text name="_labGroup" lan="" size={font.head} bold align="left" x={-350} y={98} width={240} />
    <Text name="_labCount" lan="" tint={color.gold} align="left" x={-104} y={98} width={80} />
    <IconButton name="_btnEffects" icon="iconHelp" width={40} height={40} x={338} y={98} />
    <List name="_items" horizontal width={710} height={172} y={-2} space={138} cell={item} />
    <node name="_imgLock" width={24} height={24} x={-340} y={-100}>
      {null}
    </node>
    <Text name="_labState" lan="" size={font.small} tint={color.gold} align="left" x={-350} y={-100} width={130} />
    <Rich name="_labBonus" size={font.small} tint={color.soft} align="left" x={-206} y={-100} width={550} />
  </Frame>
);

/**
 * Tab names are the room types as strings. _labMax overlaps _btnUp, so they are meant for
 * different states.
 */
export default (
  <Screen title="collect_title" background="public/img/bg/hall" bar={<HomeButton />} is={collectRoom}>
    <Row name="_tabs" gap={8} x={-230} y={252}>
      <ToggleGroup />
      {ROOMS.map((type) => (
        <Tab name={`${type}`} lan={`collect_room${type}`} width={170}>
          {part(Reminder)}
        </Tab>
      ))}
    </Row>
    <List name="_groups" width={750} height={556} x={-230} y={-62} space={264} cell={group} />
    <Frame look="panel" width={400} height={600} x={396} y={-34}>
      <PieceFrame size={130} y={204} />
      <MaxStars size={24} y={96} />
      <Scores width={350} y={18} />
      <Rich name="_labEffect" size={font.small} y={-78} width={350} />
      <AmountStrip name="_costs" width={350} y={-130} />
      <TextButton name="_btnUp" label="_labUp" lan="" kind="main" width={240} height={58} y={-184}>
        {part(Reminder)}
      </TextButton>
      <Text name="_labMax" lan="5_collect_47" bold tint={color.gold} y={-170} width={340} />
      <TextButton name="_btnPreview" lan="5_collect_39" size={font.small} width={240} height={46} y={-254} />
    </Frame>
  </Screen>
);
