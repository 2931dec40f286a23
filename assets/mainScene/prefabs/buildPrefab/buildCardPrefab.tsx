/*
 * Builds the screen that shows what a draw gave. The card is described once as a template and
 * handed to buildCardPrefab as cardNode; it is not a child of the screen, and _cardLayer stands
 * empty here. The button layer holds the confirm and draw again buttons, the price and the sharing
 * reward. A blocking layer lies over all of it.
 */
import { Background, color, Fill, Frame, font, Image, ItemIcon, Stars, Tag, Text, TextButton } from '@kit';
import { buildCardPrefab } from '@/economy/draws/reveal/buildCardPrefab';
import { drawnCard } from '@/economy/draws/reveal/drawnCard';
import { BlockInput, Mask, nodesOf, part, Skeleton, Sprite, UIOpacity } from '@/engine';

const SIZE = { width: 1280, height: 720 };
/**
 * Shared by the card's root, body, ground, frame and flash, so that they cover each other exactly.
 * The window inside is 108 by 246, which leaves a rim of 3 all round.
 */
const CARD = { width: 114, height: 252 };

/**
 * The shine is larger than the card and stands before _card, so it shows behind it as a glow. The
 * art is 188 wide in a window of 108, so the Mask cuts 40 from each side. The shade is turned
 * upside down by scaleY and ends at -75 - 48 = -123, the lower edge of the window. _flash comes
 * last to cover the whole face.
 */
const card = (
  <node name="drawnCard" {...CARD} is={drawnCard}>
    <Image name="_shine" path="mainScene/img/buildPrefab/light" tint={color.gold} width={250} height={420}>
      <UIOpacity />
    </Image>
    <node name="_card" {...CARD}>
      <Image path="kit/white" tint={{ ...color.deep, a: 235 }} {...CARD} />
      <node name="window" width={108} height={246}>
        <Mask />
        <node name="_art" width={188} height={246}>
          <Sprite />
        </node>
      </node>
      <ItemIcon name="_icon" size={88} y={20} />
      <Image path="kit/shade" tint={{ ...color.deep, a: 240 }} width={108} height={96} y={-75} scaleY={-1} />
      <node name="_frame" {...CARD}>
        <Sprite />
      </node>
      <node name="_race" width={28} height={28} x={-38} y={106}>
        <Sprite />
      </node>
      <node name="_grade" width={46} height={29} x={30} y={106}>
        <Sprite />
      </node>
      <Text name="_name" lan="" size={font.small} bold outline={color.deep} width={104} y={-78} />
      <Stars size={18} y={-104} />
      <Tag name="_new" lan="hero_new" tint={color.gold} width={50} height={22} y={134} />
      <Image name="_flash" path="kit/white" {...CARD}>
        <UIOpacity />
      </Image>
    </node>
  </node>
);

/**
 * nodesOf gives a list of nodes, and its first is the drawnCard root, since the template has a
 * single root. _oneBg shares the x of _again, so the price stands right above that button.
 * _blockLayer must stay last: while it is active it takes the taps meant for the buttons below.
 */
export default (
  <node {...SIZE}>
    {part(buildCardPrefab, { cardNode: nodesOf(card)[0] })}
    <Fill />
    <BlockInput />
    <Background path="public/img/bg/space_recruit" />
    <node name="vault">
      <Skeleton path="spine/uiSpine/recruit_vault" animation="stand" loop />
    </node>
    <Image name="_bg" path="kit/white" tint={{ ...color.deep, a: 150 }} width={1760} height={400} y={12} />
    <Frame name="_bg1" look="band" border={[0, 4, 0, 4]} width={1760} height={340} y={12} />
    <Frame name="_bg2" look="band" border={[0, 4, 0, 4]} width={1760} height={150} />
    <node name="_cardLayer" {...SIZE} />
    <node name="_btnLayer" width={1280} height={150} y={-252}>
      <UIOpacity />
      <TextButton name="_qure" lan="3_common2" width={200} height={60} x={-150} y={-10} />
      <TextButton name="_again" label="_labAgain" lan="" kind="main" width={200} height={60} x={150} y={-10} />
      <node name="_oneBg" width={160} height={34} x={150} y={42}>
        <node name="_sp" width={34} height={34} x={-34}>
          <Sprite />
        </node>
        <Text name="_money" size={font.body} bold align="left" x={-10} />
      </node>
      <Frame name="_bgLose2" look="row" width={300} height={76} x={460} y={-4}>
        <Text name="_txt_wxreward" lan="" size={font.small} width={170} x={-56} />
      </Frame>
      <TextButton name="_btnShare" lan="draws_share" size={font.small} width={96} height={46} x={546} y={-4} />
    </node>
    <node name="_blockLayer" {...SIZE}>
      <Fill />
      <BlockInput />
    </node>
  </node>
);
