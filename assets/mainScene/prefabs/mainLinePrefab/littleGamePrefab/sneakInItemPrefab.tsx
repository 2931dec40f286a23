/*
 * Builds one cell of the sneak in game, with a layer for each state it can show. All the layers
 * start inactive, so a fresh cell is just its frame.
 */
import { color, Frame, Image } from '@kit';
import type { Piece } from '@/engine';
import { sneakInItemPrefab } from '@/mainline/events/sneakInItemPrefab';

const SIZE = 86;
const WHOLE = { width: SIZE, height: SIZE };
/**
 * Each edge is centred on the border, 43 from the middle, so half of its thickness of 4 lies
 * outside the cell.
 */
const EDGES = [
  { name: '_top', y: SIZE / 2, width: SIZE, height: 4 },
  { name: '_bottom', y: -SIZE / 2, width: SIZE, height: 4 },
  { name: '_left', x: -SIZE / 2, width: 4, height: SIZE },
  { name: '_right', x: SIZE / 2, width: 4, height: SIZE },
];

const Edge = (edge: (typeof EDGES)[number]): Piece => (
  <Image path="kit/white" tint={color.good} active={false} {...edge} />
);

/**
 * The order matters for drawing: the gold layers lie at the bottom, and the ring and the person
 * stay visible above them.
 */
export default (
  <Frame name="sneakInItemPrefab" look="row" {...WHOLE} is={sneakInItemPrefab}>
    <Image name="_gray" path="kit/white" tint={{ ...color.gold, a: 36 }} width={78} height={78} active={false} />
    <Image name="_light" path="kit/white" tint={{ ...color.gold, a: 210 }} width={78} height={78} active={false} />
    <Frame name="_sp1" look="select" tint={color.accent} {...WHOLE} active={false} />
    {EDGES.map((edge) => (
      <Edge {...edge} />
    ))}
    <Image name="_position" path="kit/ring" tint={color.accent} width={56} height={56} active={false} />
    <Image name="_sp" path="kit/iconPerson" width={44} height={44} active={false} />
  </Frame>
);
