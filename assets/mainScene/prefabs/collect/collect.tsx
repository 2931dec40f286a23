/*
 * Builds the entry screen of the collection: a window for each room, a panel with the scores, and
 * buttons for the club and the draws. Rooms and score rows come from ROOMS and SCORE_KINDS, whose
 * values also form node names, image paths and text keys, so a new value needs its picture and
 * text too.
 */
import { color, Frame, font, HelpAndHome, Image, ItemNum, Screen, Text, TextButton } from '@kit';
import { Button, type Piece, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { collect, ROOMS } from '@/units/collections/collect';
import { SCORE_KINDS } from '@/units/collections/collectTables';

const ROOM = { width: 250, height: 330 };

/**
 * The place follows from the type and not from the order in ROOMS: type 3 gives -380 + 2 * 274 =
 * 168. With a width of 250, that leaves 24 between windows.
 */
const Room = ({ type }: { type: number }): Piece => (
  <Frame name={`_room${type}`} look="window" {...ROOM} x={-380 + (type - 1) * 274} y={36}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <Image path={`mainScene/img/collect/bg/room_${type}`} width={ROOM.width - 18} height={ROOM.height - 18} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={ROOM.width - 18} height={50} y={-132}>
      <Text lan={`collect_room${type}`} size={font.head} bold width={210} />
    </Frame>
  </Frame>
);

const bar = (
  <>
    <ItemNum name="_itemNumGold" x={240} y={-36} />
    <ItemNum name="_itemNumDiamond" x={410} y={-36} />
    <HelpAndHome />
  </>
);

/**
 * Score rows go down by 54 from y = 74. A fourth would lie at -88 and run into the button, whose
 * top is at -85.
 */
export default (
  <Screen title="collect_title" background="public/img/bg/hall" bar={bar} is={collect}>
    {ROOMS.map((type) => (
      <Room type={type} />
    ))}
    <Frame look="panel" width={280} height={330} x={460} y={36}>
      <Text lan="collect_scores" size={font.head} tint={color.soft} y={130} width={240} />
      {SCORE_KINDS.map((kind, i) => (
        <Frame look="row" width={244} height={44} y={74 - i * 54}>
          <Image path={`mainScene/img/collect/score_${kind}`} width={32} height={32} x={-98} />
          <Text lan={`collect_${kind}`} size={font.small} tint={color.soft} align="left" x={-74} width={100} />
          <Text name={`_lab_${kind}`} bold tint={color.gold} align="right" x={110} width={90} />
        </Frame>
      ))}
      <TextButton name="_btnAttr" lan="collect_gains" width={244} height={54} y={-112} />
    </Frame>
    <TextButton name="_btnClub" lan="collect_club" width={300} height={76} x={-356} y={-220}>
      {part(Reminder)}
      <Text name="_labClub" size={font.small} bold tint={color.gold} align="right" x={134} y={20} />
    </TextButton>
    <TextButton
      name="_btnDraw"
      lan="collect_draws"
      kind="main"
      size={font.head}
      width={340}
      height={76}
      x={430}
      y={-220}
    />
  </Screen>
);
