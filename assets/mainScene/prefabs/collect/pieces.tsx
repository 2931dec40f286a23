/*
 * Holds the parts that the collection's screens share: a framed piece, its scores, a row for a
 * group's star and a lock. Sprites and texts start empty under fixed names, which the filling code
 * needs. A frame of 130 puts its name at -130 / 2 - 16 = -81, in the larger font because it is
 * over 100. Three score rows fill the height of 120, at 40, 0 and -40.
 */
import { color, Frame, font, Image, MaxStars, Rich, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { SCORE_KINDS } from '@/units/collections/collectTables';
import { collectGroupEffect } from '@/units/collections/room/collectGroupEffect';

/** A piece of the collection in its frame, with its name below; `showPiece` fills it. */
export const PieceFrame = ({ size = 96, ...props }: NodeProps & { size?: number }): Piece => (
  <node {...props} width={size} height={size}>
    <node name="_frame" width={size} height={size}>
      <Sprite />
    </node>
    <node name="_icon" width={size * 0.8} height={size * 0.8}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={size > 100 ? font.head : font.small} y={-size / 2 - 16} width={size + 30} />
  </node>
);

/** The scores of a piece, one below the other; `showScores` fills them. */
export const Scores = ({ width = 300, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={120}>
    {SCORE_KINDS.map((kind, i) => (
      <Frame look="row" width={width} height={36} y={40 - i * 40}>
        <node name={`_icon_${kind}`} width={28} height={28} x={-width / 2 + 24}>
          <Sprite />
        </node>
        <Text name={`_name_${kind}`} lan="" size={font.small} tint={color.soft} align="left" x={-width / 2 + 46} />
        <Text name={`_lab_${kind}`} bold align="right" x={width / 2 - 14} width={width * 0.5} />
      </Frame>
    ))}
  </node>
);

/**
 * Lists of these rows use this width and a pitch of 60, which leaves 6 between rows.
 */
export const GROUP_STEP = { width: 560, height: 54 } as const;

/** What a group gives with a star, as a row of a list. */
export const GroupStep = (): Piece => (
  <Frame name="collectGroupEffect" look="row" {...GROUP_STEP} is={collectGroupEffect}>
    <Text name="_labActive" lan="collect_complete" size={font.small} tint={color.gold} x={-216} width={110} />
    <MaxStars size={20} x={-216} />
    <Rich name="_rich" size={font.small} align="left" x={-146} width={410} />
  </Frame>
);

/**
 * The props come last, so a caller can move or resize the shade; the icon inside keeps its size.
 */
export const Lock = (props: NodeProps): Piece => (
  <Image name="_imgLock" path="kit/white" tint={{ ...color.deep, a: 150 }} width={90} height={90} {...props}>
    <Image path="kit/iconLock" tint={color.soft} width={34} height={34} />
  </Image>
);
