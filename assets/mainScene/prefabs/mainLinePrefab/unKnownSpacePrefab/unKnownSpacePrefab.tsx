/*
 * Lays out a game board inside the shared LittleGame frame. The board itself is the empty _layer;
 * the sector is handed to unKnownSpacePrefab as its cell part.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { nodesOf, part } from '@/engine';
import { unKnownSpacePrefab } from '@/mainline/events/unKnownSpacePrefab';
import { LittleGame } from '../littleGamePrefab/decipherPrefab';

const SECTOR = { width: 86, height: 86 };

/**
 * The number and the gate share the same centre and neither is hidden here, so which one is seen
 * is left to the component.
 */
const sector = (
  <Frame look="row" {...SECTOR}>
    <Text name="distance" size={font.title} bold tint={color.accent} width={80} />
    <node name="gate" {...SECTOR}>
      <Image path="kit/glow" tint={color.gold} width={110} height={90} />
      <Image path="kit/ring" tint={color.gold} width={66} height={66} />
    </node>
  </Frame>
);

/**
 * The window's top edge is at -44 + 260 = 216, so _lblProbes at 240 sits above it.
 */
export default (
  <LittleGame is={part(unKnownSpacePrefab, { cell: nodesOf(sector)[0] })}>
    <Frame look="window" width={690} height={520} y={-44}>
      <node name="_layer" width={644} height={460} />
    </Frame>
    <Text name="_lblProbes" lan="" size={font.body} bold tint={color.gold} outline={color.deep} y={240} width={400} />
  </LittleGame>
);
