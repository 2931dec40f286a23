/*
 * Holds the building blocks that the equipment panels and pop-ups share: frames for the two halves
 * of a panel, star rows, attribute pairs, skill rows, suit lists and the table of refine gains.
 * The functions place and name nodes, and the content comes later from code that finds them by
 * name, so a changed name breaks its filler. Where a part spreads `props` decides what callers may
 * change: values written before the spread are defaults, those after it are fixed.
 */
import { AttrLine, color, Frame, font, Image, ItemIcon, List, Row, Tag, Text } from '@kit';
import { BlockInput, Label, Layout, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { KVRichText } from '@/ui/widgets/KVRichText';
import { equip_detailsItem } from '@/units/gear/promote/equip_detailsItem';

/** The room for a panel of the hub. */
export const PANEL = { width: 1080, height: 580 };

/**
 * Counted from 1 because the number is appended to the name: the default gives `_img_star1` to
 * `_img_star5`.
 */
const STARS = [1, 2, 3, 4, 5];

/** The stars of a piece, named "…1" to "…5"; fill them with `lightStars`. */
export const RefineStars = ({ name = '_img_star', size = 24, ...props }: NodeProps & { size?: number }): Piece => (
  <Row gap={4} {...props}>
    {STARS.map((place) => (
      <Image name={name + place} path="kit/iconStar" tint={color.line} width={size} height={size} />
    ))}
  </Row>
);

/** The piece that a panel develops; `PromotePanel.showName` fills it. */
export const PieceHead = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="panel" {...props} width={340} height={PANEL.height}>
    <BlockInput />
    <Text name="_txt_equipName" lan="" size={font.head} bold y={250} width={300} />
    <ItemIcon name="_itemIcon" size={128} y={156} />
    {children}
  </Frame>
);

/**
 * The right half of a panel, beside a `PieceHead` at x -370. The head spans -540 to -200 and this
 * spans -184 to 540, which leaves 16 between them and fills the 1080 of `PANEL`. Size and `x`
 * precede the spread, so a caller can override them. `BlockInput` keeps touches from reaching what
 * lies behind.
 */
export const Panel = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="panel" width={724} height={PANEL.height} x={178} {...props}>
    <BlockInput />
    {children}
  </Frame>
);

/** Of what pop-ups about a piece list. */
const WIDTH = 552;

/** The attributes of a piece, two in a row; fill them with `showAttrPairs`. */
export const AttrPairs = ({ width = WIDTH, ...props }: NodeProps): Piece => (
  <node {...props}>
    {[0, 1, 2, 3].map((place) => (
      <AttrLine
        name={`_attr${place + 1}`}
        width={width / 2 - 4}
        x={(place % 2 ? 1 : -1) * (width / 4 + 2)}
        y={place < 2 ? 0 : -44}
      />
    ))}
  </node>
);

/** A blessing skill; fill its nodes with `showBlessSkill`. */
export const BlessSkillRow = ({
  icon,
  title,
  text,
  ...props
}: NodeProps & { icon: string; title: string; text: string }): Piece => {
  // Read without taking it out of `props`, so the spread below passes it on as well; the explicit
  // `width` after the spread makes sure that the default applies.
  const { width = 552 } = props;
  // Where both texts start, to the right of the icon. At width 308 that is -154 + 74 = -80, and a
  // text width of 308 - 90 = 218 ends at 138, 16 short of the edge.
  const words = { align: 'left', x: -width / 2 + 74 } as const;
  // Positions count from the centre, so they derive from half the width and the row can be
  // narrowed, as the slot cards of the blessing panel do.
  return (
    <Frame look="row" {...props} width={width} height={66}>
      <node name={icon} width={50} height={50} x={-width / 2 + 38}>
        <Sprite />
      </node>
      <Text name={title} lan="" size={font.small} bold tint={color.gold} {...words} y={14} width={width - 90} />
      <Text name={text} lan="" size={font.tiny} tint={color.soft} {...words} y={-13} width={width - 90} />
    </Frame>
  );
};

/** The skills of a suit. */
export const SuitList = ({ lines = 2, width = WIDTH, ...props }: NodeProps & { lines?: number }): Piece => {
  // One size for the cell and its backgrounds, so that the active and inactive looks cover each
  // other exactly.
  const row = { width, height: 74 };
  // The left edge of name and description. At width 552 it is -198, so the name, 280 wide, ends at
  // 82, and the condition, right-aligned to 262 with 150, starts at 112.
  const words = { align: 'left', x: -width / 2 + 78 } as const;
  // A row is 74 high in a step of 80, and the height is 80 times `lines`, so 2 lines give 160.
  // `name` precedes the spread and can be replaced; width and height follow it and can't. The gold
  // frame sits inside `_bgActive`, so it comes and goes with it. The description's node is
  // anchored at its left so that the rich text grows to the right.
  return (
    <List
      name="_suits"
      {...props}
      width={width}
      height={80 * lines}
      space={80}
      cell={
        <node name="equip_detailsItem" {...row} is={equip_detailsItem}>
          <Frame name="_bgInactive" look="row" {...row} />
          <Frame name="_bgActive" look="row" {...row}>
            <Frame look="select" tint={color.gold} {...row} />
          </Frame>
          <node name="_icon" width={54} height={54} x={-width / 2 + 40}>
            <Sprite />
          </node>
          <Text name="_labName" lan="" size={font.small} bold {...words} y={16} width={width - 272} />
          <Text
            name="_labCondition"
            lan=""
            size={font.tiny}
            tint={color.accent}
            align="right"
            x={width / 2 - 14}
            y={16}
            width={150}
          />
          <node name="_labDesc" anchorX={0} x={words.x} y={-14}>
            {part(KVRichText, { fontSize: font.tiny, lineHeight: 20, c: color.soft, B: false, maxWidth: width - 102 })}
          </node>
        </node>
      }
    />
  );
};

/** The head of a pop-up about a piece. */
export const ItemHead = ({ children, width = 586, ...props }: NodeProps): Piece => {
  // The left edge, from which icon and name are placed. At width 586 it is -293: the icon centres
  // on -224, and the name starts at -158 and ends at 172, leaving room on the right for what a
  // caller adds.
  const left = -width / 2;
  // `children` come last and so lie over the colour ground; their positions count from the centre
  // of the head.
  return (
    <node {...props}>
      <node name="_color" width={width} height={116}>
        <Sprite />
      </node>
      <node name="_icon" width={104} height={104} x={left + 69}>
        <Sprite />
      </node>
      <Text
        name="_labName"
        lan=""
        size={font.head}
        bold
        outline={color.deep}
        align="left"
        x={left + 135}
        y={22}
        width={width - 256}
      />
      {children}
    </node>
  );
};

/**
 * Both the distance between rows and the line height of the column texts. The two must stay equal,
 * or the text drifts off its rows.
 */
const GAIN_LINE = 40;
/**
 * Columns of the table. `x` is the left edge of a left-aligned column and the right edge of a
 * right-aligned one, since the anchor follows `align`. The nodes hang from their top at 40 * 1.5 =
 * 60, so the first line centres on 40, the height of row 1, and the next two on 0 and -40. The gap
 * after `_num1`, which ends at 40, holds the arrow at 58.
 */
const gains = [
  { name: '_text', x: -210, align: 'left', tint: color.soft },
  { name: '_num1', x: 40, align: 'right', tint: color.text },
  { name: '_num2', x: 166, align: 'right', tint: color.good },
  { name: '_num3', x: 262, align: 'right', tint: color.gold },
] as const;

/** What a star brings; fill it with `showRefineGains`. One text holds a column of all rows. */
export const RefineGains = (props: NodeProps): Piece => (
  <node {...props}>
    {[1, 2, 3].map((place) => (
      <node name={`_card_up_text${place}`} y={(2 - place) * GAIN_LINE}>
        <Frame look="row" width={560} height={GAIN_LINE - 4} />
        <node name="_img" width={28} height={28} x={-236}>
          <Sprite />
        </node>
        <Image path="kit/iconNext" tint={color.good} width={16} height={16} x={58} />
      </node>
    ))}
    {gains.map(({ name, x, align, tint }) => (
      <node name={name} x={x} y={GAIN_LINE * 1.5} anchorX={align === 'left' ? 0 : 1} anchorY={1}>
        <Label fontSize={font.small} lineHeight={GAIN_LINE} color={tint} horizontalAlign={align} />
      </node>
    ))}
    <Text name="_txt_effect1" lan="" size={font.small} tint={color.accent} y={-86} width={300} />
    <node height={28} y={-120}>
      <Layout type="horizontal" spacingX={12} />
      <Tag name="_img_title_val2" lan="equipPromote_opensBless" tint={color.gold} width={140} height={28} />
      <Tag name="_img_title_val3" lan="equipPromote_opensReform" tint={color.gold} width={140} height={28} />
    </node>
  </node>
);
