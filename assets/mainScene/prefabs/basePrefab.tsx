/*
 * Builds the main screen of the city: scenery behind, and over it _root with the panels along the
 * edges. The buttons of the corner, the offers and the dock come from the CITY lists, whose node
 * gives the node name and whose icon gives the picture, and for offers and dock the text key too.
 * The panels hold on to the window's edges by their Widgets, so their distances hold when the
 * window changes its size. The player, top, mission, chat and dock panels each carry a UIOpacity,
 * so each can fade as a whole.
 */
import { Background, Bar, color, Fill, Frame, font, Head, Image, ItemNum, Rich, Row, Text } from '@kit';
import {
  BlockInput,
  Button,
  Cover,
  Layout,
  Mask,
  type NodeProps,
  type Piece,
  part,
  picture,
  Sprite,
  UIOpacity,
  Widget,
} from '@/engine';
import { base1Prefab } from '@/mainline/city/base1Prefab';
import { CITY, type CityEntry } from '@/mainline/city/cityEntries';
import { flyBy } from '@/mainline/city/flyBy';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import baseActivity from './baseActivity';
import { Memo } from './memo';

/**
 * Turns a bare picture name into its path, so art('halo') gives mainScene/img/city/halo.
 */
const art = (name: string): string => `mainScene/img/city/${name}`;

/** What every button of the city has: it gives way under the finger and carries a red dot. */
const pressable: Piece = [part(Button), part(ButtonScaler), part(Reminder)];

/**
 * Sits on the lower edge of an offer: the offer is 84 high, so its edge is at -42, and the plate
 * covers -33 to -51. The caption of the offer begins at -14, which leaves it 19 above the plate.
 */
const Countdown = ({ name }: { name: string }): Piece => (
  <Frame look="plate" border={8} tint={{ ...color.deep, a: 220 }} width={66} height={18} y={-42}>
    <Text name={name} size={14} bold tint={color.gold} />
  </Frame>
);

interface EntryProps extends NodeProps {
  entry: CityEntry;
}

/**
 * A dock button with its caption; the icon name picks both the picture and the text city_ plus
 * that name. Being 88 wide in a row with gaps of 8, the buttons stand 96 apart.
 */
const Dock = ({ entry: { node, icon } }: EntryProps): Piece => (
  <Frame name={node} look={art('glass')} border={18} width={88} height={86}>
    {pressable}
    <Image path={art(icon)} width={50} height={50} y={11} />
    <Text lan={`city_${icon}`} size={font.tiny} bold outline={color.deep} y={-27} width={82} />
  </Frame>
);

/**
 * The small form without a caption; its 44 matches the height of the row in Top.
 */
const Corner = ({ entry: { node, icon } }: EntryProps): Piece => (
  <Frame name={node} look={art('glass')} border={18} width={44} height={44}>
    {pressable}
    <Image path={art(icon)} width={28} height={28} />
  </Frame>
);

/** What each offer shows beside its picture. */
const OFFER_MARKS: Record<string, Piece> = {
  _btn_tehuilibao: <Countdown name="_specialTime" />,
  _btn_tehuilibao3: <Countdown name="_specialTime3" />,
  _btn_redGift: <Text name="_redCount" size={font.tiny} bold outline={color.deep} x={20} y={-6} />,
};

/** An offer has no frame: its picture is the button. */
const Offer = ({ entry: { node, icon } }: EntryProps): Piece => (
  <node name={node} width={76} height={84} active={false}>
    {pressable}
    <Image path={art('halo')} tint={{ ...color.accent, a: 90 }} width={92} height={92} y={10} />
    <Image path={art(icon)} width={52} height={52} y={13} />
    <Text
      lan={`city_${icon}`}
      size={font.tiny}
      bold
      outline={color.deep}
      verticalAlign="top"
      y={-35}
      width={72}
      height={42}
    />
    {OFFER_MARKS[node]}
  </node>
);

interface MissionProps extends NodeProps {
  card: string;
  /**
   * Left out where the card should show no icon, as on _btnReversi.
   */
  icon?: string;
  lan: string;
}

/**
 * Places icon and title from the card's own size, so one component serves both the wide and the
 * small cards. On the card of 312 by 140 the icon lands at 156 - 42 = 114 and 70 - 44 = 26, near
 * the upper right corner, and the title starts at -138, -40, near the lower left. Children come
 * last and so are drawn over both.
 */
const Mission = ({ card, icon, lan, children, ...props }: MissionProps): Piece => {
  // The places below need both sizes: with the fallback of 0 they would count from the middle of
  // the card instead of its corners.
  const { width = 0, height = 0 } = props;
  return (
    <Image path={art(card)} {...props}>
      {pressable}
      {icon !== undefined && <Image path={art(icon)} width={62} height={62} x={width / 2 - 42} y={height / 2 - 44} />}
      <Text
        lan={lan}
        size={font.head}
        bold
        outline={color.deep}
        align="left"
        x={-width / 2 + 18}
        y={-height / 2 + 30}
      />
      {children}
    </Image>
  );
};

/**
 * Only the head carries a Button here, so the name, level, power and VIP plate just show values.
 * The nodes whose names start with an underscore have no text of their own yet.
 */
const Player = (): Piece => (
  <node name="_panelPlayer" width={320} height={104}>
    <UIOpacity />
    <Widget left={0} top={8} />
    <Image name="plate" path={art('plate')} width={320} height={104} />
    <node name="_head" width={92} height={92} x={-106}>
      {part(Button)}
      <Head scaleX={0.9} scaleY={0.9} />
    </node>
    <Text name="_nickName" size={font.body} bold align="left" x={-50} y={30} width={140} />
    <Text name="_level" size={font.small} tint={color.accent} bold align="left" x={-50} y={3} />
    <Bar name="_ProgressBar" width={124} height={8} x={74} y={2} />
    <Image name="power" path="kit/iconPower" width={24} height={24} x={-40} y={-27} />
    <Text name="_txt_combat" size={font.head} bold tint={color.gold} align="left" x={-24} y={-27} />
    <Frame name="vip" look="plate" border={8} tint={color.gold} width={52} height={21} x={116} y={30}>
      <Text text="VIP" size={14} bold tint={color.dark} x={-9} />
      <Text name="_vipLevel" size={14} bold tint={color.dark} x={14} />
    </Frame>
  </node>
);

/**
 * Held by its right edge, 16 from the window's side; the two item counts come first and the corner
 * buttons follow in the order of CITY.corner.
 */
const Top = (): Piece => (
  <Row name="_panelTop" gap={10} height={44}>
    <UIOpacity />
    <Widget right={16} top={14} />
    <ItemNum name="_itemNumGold" />
    <ItemNum name="_itemNumDiamond" />
    {CITY.corner.map((entry) => (
      <Corner entry={entry} />
    ))}
  </Row>
);

/**
 * _btnReversi and _btnBase have the same size and place, so with both active the later one,
 * _btnBase, covers the other. Below them two cards of 151 with a gap of 10 fill the same 312. The
 * heights add up likewise: 140 + 10 + 112 = 262, so a change to one card means moving the others.
 */
const Missions = (): Piece => (
  <node name="_panelMissions" width={312} height={262}>
    <UIOpacity />
    <Widget right={16} top={184} />
    <Mission name="_btnReversi" card="cardMainline" lan="city_mainline" width={312} height={140} y={61}>
      <Text name="_labStage" lan="" size={font.small} tint={color.accent} bold align="left" x={-138} y={42} />
    </Mission>
    <Mission name="_btnBase" card="cardMainline" icon="base" lan="city_base" width={312} height={140} y={61} />
    <Mission name="_btnPve" card="cardPve" icon="pve" lan="city_pve" width={151} height={112} x={-80.5} y={-75} />
    <Mission name="_btnPvp" card="cardPvp" icon="pvp" lan="city_pvp" width={151} height={112} x={80.5} y={-75} />
  </node>
);

/**
 * The view inside follows from these: 372 - 46 - 10 = 316 wide and 120 - 8 - 8 = 104 high. Its
 * Mask cuts off lines that do not fit. There are five line nodes, _richChatMsg0 to _richChatMsg4,
 * and all start hidden.
 */
const CHAT = { width: 372, height: 120 };

/** The newest lines of the chat, which a tap opens. */
const Chat = (): Piece => (
  <Frame name="_btnLiaotian" look={art('glass')} border={18} {...CHAT} anchorX={0} anchorY={0}>
    {part(Button)}
    {part(Reminder)}
    <UIOpacity />
    <Widget left={16} bottom={112} />
    <Image path={art('chat')} width={24} height={24} x={24} y={24} />
    <Text name="_labQuiet" lan="city_chat" size={font.tiny} tint={color.soft} align="left" x={50} y={24} />
    <node name="view" width={316} height={104}>
      <Widget left={46} right={10} top={8} bottom={8} />
      <Mask />
      <node name="_contentChat" width={316}>
        <Layout type="vertical" spacingY={2} />
        {[0, 1, 2, 3, 4].map((line) => (
          <Rich name={`_richChatMsg${line}`} size={font.tiny} align="left" width={312} x={-156} active={false} />
        ))}
      </node>
    </node>
  </Frame>
);

/**
 * Starts hidden, with both texts empty. It holds to the left edge near _btnGamePreview and is
 * declared after it, so it lies on top where they meet.
 */
const HeroWay = (): Piece => (
  <Frame name="_heroWay" look={art('glass')} border={18} width={220} height={46} active={false}>
    {part(Button)}
    {part(ButtonScaler)}
    <Widget left={16} top={112} />
    <Text name="_txtHeroWayTitle" lan="" size={font.small} bold tint={color.gold} y={10} width={200} />
    <Text name="_txtHeroWayChapter" lan="" size={font.tiny} y={-11} width={200} />
  </Frame>
);

/**
 * The order of the nodes is the order of drawing, so _scenery must stay before _root. The scenery
 * is 1760 wide, 240 more than the 1280 of the design on either side. _centerList is anchored at
 * its right end and so grows to the left as offers appear. The activity list hangs between 172
 * from the top and 268 from the bottom, which at 720 leaves exactly its 280. The shade of the dock
 * reaches 60 past both sides of the window.
 */
export default (
  <node width={1280} height={720} is={base1Prefab}>
    <Fill />
    <BlockInput />
    <node name="_scenery">
      <Background name="starport" path={art('starport')} width={1760} />
      <Image path={art('shuttle')} width={112} height={30} is={flyBy} />
      <Image path={art('shuttle')} width={60} height={16} is={flyBy} />
      <node width={1760} height={720}>
        <Cover />
        <node name="_imgMainPage" width={500} height={500} y={-2}>
          <Sprite />
        </node>
      </node>
    </node>

    <node name="_root" width={1280} height={720}>
      <Fill />
      <Player />
      <Top />
      <node name="_centerList" height={84} anchorX={1}>
        <Widget right={12} top={72} />
        <Layout type="horizontal" spacingX={4} />
        {CITY.offers.map((entry) => (
          <Offer entry={entry} />
        ))}
      </node>
      <Frame name="_btnGamePreview" look={art('glass')} border={18} width={150} height={40}>
        {pressable}
        <Widget left={16} top={122} />
        <Image path={art('preview')} width={28} height={28} x={-52} />
        <Text lan="city_preview" size={font.small} bold x={14} width={100} />
      </Frame>
      <Text name="_labCurTime" size={font.tiny} tint={color.soft} align="left" widget={{ left: 180, top: 130 }} />
      <HeroWay />
      <Memo>
        <Widget left={336} top={14} />
      </Memo>
      <node width={236} height={280}>
        <Widget left={16} top={172} bottom={268} />
        {baseActivity}
      </node>
      <Missions />
      <Chat />

      <node name="_panelDock" width={1280} height={104}>
        <UIOpacity />
        <Widget left={0} right={0} bottom={0} />
        <node name="shade" width={1280} height={110}>
          <Sprite spriteFrame={picture(art('dock'))} />
          <Widget left={-60} right={-60} bottom={0} />
        </node>
        <Image path={art('lights')} width={900} height={3} y={50} />
        <Row gap={8} y={-3}>
          {CITY.dock.map((entry) => (
            <Dock entry={entry} />
          ))}
        </Row>
      </node>
    </node>
  </node>
);
