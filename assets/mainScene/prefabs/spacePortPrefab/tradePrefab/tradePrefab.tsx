/*
 * Builds the full trade screen from small local pieces: money in the bar, the board in the centre,
 * clock and events on the left, dice and buttons on the right. The layers are siblings drawn in
 * order, so a later one covers an earlier one and _messageLayer ends up on top. Several nodes are
 * empty holders or sprites without a picture, which show nothing until they are filled.
 */
import { color, Frame, font, HomeButton, IconButton, Image, List, Screen, Text, TextButton } from '@kit';
import { tradeItem3Prefab } from '@/economy/trade/tradeItem3Prefab';
import { tradePrefab } from '@/economy/trade/tradePrefab';
import { BlockInput, type Piece, picture, Sprite } from '@/engine';
import tradeEventItemPrefab, { EVENT_ROW } from './tradeEventItemPrefab';
import tradeStartPrefab from './tradeStartPrefab';

/**
 * Shared by the full-size layers, so positions inside them are measured from the same origin and a
 * piece can move between layers without new coordinates.
 */
const LAYER = { width: 1280, height: 720 };
const ART = 'mainScene/img/tradePrefab/';

const Money = (): Piece => (
  <Frame name="_itemNumDiamond" look="field" width={160} height={36} x={460} y={-36}>
    <node name="_imgIcon" width={40} height={40} x={-64}>
      <Sprite />
    </node>
    <Text name="_labNum" size={font.small} bold x={12} width={100} />
  </Frame>
);

/**
 * Back, radial fill and middle sprite are drawn in that order, so the fill lies between the other
 * two. The fill turns about the centre of the picture and begins a quarter turn round, at 0.25.
 */
const Clock = (): Piece => (
  <node name="_clockBg" width={120} height={120} x={-556} y={206} is={tradeItem3Prefab}>
    <Image path={`${ART}clockBack`} width={120} height={120} />
    <node name="_progressZao" width={120} height={120}>
      <Sprite type="filled" fillType="radial" fillCenter={{ x: 0.5, y: 0.5 }} fillStart={0.25} />
    </node>
    <node name="_clockZao" width={72} height={72}>
      <Sprite />
    </node>
  </node>
);

/**
 * The height must come after the EVENT_ROW spread, because the later prop wins: the list keeps the
 * row width of 330 but is 110 tall. With a step of 30 + 4 = 34, about three rows are in view.
 */
const Events = (): Piece => (
  <Frame name="_events" look="panel" width={366} height={186} x={-440} y={-254}>
    <Text name="_eventDesc" lan="" size={font.small} align="left" x={-168} y={62} width={250} height={50} />
    <Text name="_nextTradeIndex" size={font.small} tint={color.soft} x={136} y={76} width={60} />
    <TextButton name="_nextTrade" label="_nextTradeLb" lan="" size={font.tiny} width={84} height={32} x={134} y={48} />
    <List
      name="_scrollview"
      {...EVENT_ROW}
      height={110}
      space={EVENT_ROW.height + 4}
      y={-30}
      cell={tradeEventItemPrefab}
    />
  </Frame>
);

/**
 * _diceMask follows _diceLayer so that it covers the dice: once active it dims them and its
 * BlockInput stops touches. It starts inactive, as does the no-dice text.
 */
const Dice = (): Piece => (
  <Frame look="panel" width={480} height={124} x={384} y={-286}>
    <Text lan="trade_laps" size={font.small} tint={color.soft} align="left" x={-224} y={42} width={110} />
    <Text name="_leftDiceNum" size={font.head} bold tint={color.gold} x={-90} y={42} width={40} />
    <Text name="_allDiceNum" size={font.small} align="left" x={-66} y={40} width={60} />
    <Text name="_labNoDice" lan="trade_noDice" size={font.small} tint={color.soft} y={-14} active={false} />
    <node name="_diceLayer" width={470} height={72} y={-16} />
    <node name="_diceMask" width={480} height={90} y={-16} active={false}>
      <Sprite spriteFrame={picture('kit/white')} color={{ ...color.deep, a: 130 }} />
      <BlockInput />
    </node>
  </Frame>
);

/**
 * Sibling order decides the overlap on the board: _itemsLayerTop lies beneath _itemsLayer, then
 * come the start marker, _cell, _people and the reward layer.
 */
export default (
  <Screen title="trade_title" background="public/img/bg/trade" bar={[<Money />, <HomeButton />]} is={tradePrefab}>
    <node name="_centerLayer" {...LAYER}>
      <Image path={`${ART}board`} width={1060} height={560} y={10} />
      <node name="_itemsLayerTop" {...LAYER} />
      <node name="_itemsLayer" {...LAYER} />
      {tradeStartPrefab}
      <Image name="_cell" path={`${ART}cellLight`} width={96} height={64} />
      <node name="_people" width={84} height={104}>
        <Sprite />
      </node>
      <node name="_rewardLayer" {...LAYER} />
    </node>
    <node name="_leftLayer" {...LAYER}>
      <Clock />
      <Events />
    </node>
    <node name="_rightLayer" {...LAYER}>
      <IconButton name="_btnWarehouse" icon="$bundleRes/public/itemIcon/crate_trade" x={580} y={232} />
      <IconButton name="_btnRank" icon="iconStar" x={580} y={164} />
      <IconButton name="_btnHelp" icon="iconHelp" x={512} y={232} />
      <Dice />
    </node>
    <node name="_messageLayer" {...LAYER} />
  </Screen>
);
