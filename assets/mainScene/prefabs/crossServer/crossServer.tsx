/*
 * Draws a screen with two horizontal lists: a chain of servers above and a row of game modes
 * below. Server and Mode are cell templates, each carrying its own component, which the lists take
 * as their cell. The constants tie cell sizes to list spacing, so a change to one moves both.
 */
import { color, Frame, font, HomeButton, IconButton, Image, List, Screen, Text } from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { crossServer, crossServerBItem, crossServerTItem } from '@/modes/pvp_cross/crossServer';

/** As far apart as the rows of the chain are high: the lines between them are slanted by 45 degrees. */
const SPACE = 180;
/**
 * Both name plates of a server use this size and lie on the same spot, so only one of the two can
 * be seen at a time. At 172 it leaves a gap of 8 between neighbours that stand 180 apart.
 */
const PLATE = { width: 172, height: 62 };
/**
 * The list of modes takes its height from here and its step from the width: 190 + 10 gives a card
 * every 200.
 */
const CARD = { width: 190, height: 226 };

/**
 * The connecting line is SPACE * √2, about 255 long, because a line at 45 degrees that long spans
 * exactly 180 across. Its centre at x 90 lies halfway to the next cell, so it joins this server
 * with its right neighbour.
 */
const Server = (
  <node name="crossServerTItem" width={SPACE} height={330} is={crossServerTItem}>
    <Image name="_line" path="kit/white" tint={color.line} width={SPACE * Math.SQRT2} height={3} x={SPACE / 2} />
    <node name="_place">
      <node name="_sp" y={22}>
        <Skeleton path="spine/uiSpine/serverBeacon" animation="skill0" loop />
      </node>
      <node y={-42}>
        <Frame name="_bgOwn" look="row" tint={color.gold} {...PLATE} />
        <Frame name="_bgOther" look="row" {...PLATE} />
        <Text name="_labName" lan="" size={font.small} bold y={12} width={156} />
        <Text name="_labLevel" lan="" size={font.tiny} tint={color.soft} y={-14} width={156} />
      </node>
    </node>
  </node>
);

/**
 * The picture reaches down to y -62 and the name takes -110 to -66, so a name of two lines still
 * stays clear of it. The sprite has no picture here; it has to be set for each mode.
 */
const Mode = (
  <Frame name="crossServerBItem" look="row" {...CARD} is={crossServerBItem}>
    <node name="_picture" width={178} height={168} y={22}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.small} bold y={-88} width={174} height={44} />
  </Frame>
);

const bar = (
  <>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 80, top: 12 }} />
    <HomeButton />
  </>
);

export default (
  <Screen title="crossServer_title" background="public/img/bg/space" bar={bar} is={crossServer}>
    <List name="_servers" horizontal width={1180} height={330} y={106} space={SPACE} cell={Server} />
    <Text lan="crossServer_modes" bold tint={color.gold} align="left" x={-590} y={-86} />
    <List name="_modes" horizontal width={1180} height={CARD.height} y={-224} space={CARD.width + 10} cell={Mode} />
  </Screen>
);
