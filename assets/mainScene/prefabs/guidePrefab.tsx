/*
 * Lays out the overlay of the tutorial: a darkness with a lit rectangle, small speech bubbles, a
 * click area, a pointing hand and a large dialogue. These sections start inactive, for the
 * component to show as a step needs them. Later siblings are drawn in front, so the hand lies over
 * the darkness and the large dialogue over both. Speaker is the layout behind the small and the
 * large dialogue alike.
 */
import { color, Fill, Frame, font, Image, Rich, Text, TextButton } from '@kit';
import { type Color, Layout, type NodeProps, type Piece, picture, Skeleton, Sprite, UIOpacity, Widget } from '@/engine';
import { guidePrefab } from '@/guidance/guide/guidePrefab';

type Side = 'L' | 'R';

const DARK: Color = { r: 3, g: 8, b: 14, a: 140 };
/** Farther than any window reaches. */
const FAR = 3000;

/** A dark band that begins at one edge of the lit rectangle. */
const Band = (edges: { left?: number; right?: number; top?: number; bottom?: number }): Piece => (
  <node width={FAR} height={FAR}>
    <Sprite spriteFrame={picture('kit/white')} color={DARK} />
    <Widget {...edges} />
  </node>
);

/**
 * The bands surround _nodeMask and follow its size. For a lit area of 100 by 60, the upper and
 * lower bands are 6100 wide, while the side bands are just 60 high. So no two bands overlap, which
 * would show as darker patches because DARK is translucent.
 */
const Darkness = (): Piece => (
  <node name="_nodeMaskRoot" width={0} height={0} active={false}>
    <Image name="_imgDark" path="kit/white" tint={DARK} width={FAR} height={FAR} />
    <node name="_nodeMask">
      <Fill />
      <Band left={-FAR} right={-FAR} top={-FAR} />
      <Band left={-FAR} right={-FAR} bottom={-FAR} />
      <Band left={-FAR} top={0} bottom={0} />
      <Band right={-FAR} top={0} bottom={0} />
    </node>
    <Image name="_imgMask" path="kit/white" tint={{ ...color.accent, a: 24 }}>
      <Fill />
    </Image>
  </node>
);

/** A character beside what it says. */
export const Speaker = ({
  side,
  names,
  room,
  width,
  padding,
  size,
  children,
  ...props
}: NodeProps & {
  side: Side;
  /**
   * Node names differ per use and side, so that the component can tell the copies apart.
   */
  names: { character: string; frame: string; text: string };
  /** For the character. */
  room: number;
  /**
   * Left free on both sides of the text, and above and below it.
   */
  padding: number;
  size?: number;
}): Piece => {
  // Points from the middle to the character's side. The character stands at that end, mirrored on
  // the right, and the bubble moves the other way by half the room. With width 480 and room 130,
  // the left bubble spans -110 to 240, leaving -240 to -110 for the character.
  const towards = side === 'L' ? -1 : 1;
  // Needs a width from the caller, although NodeProps leaves it optional. The small bubbles get
  // 480 - 130 - 2 * 22 = 306.
  const text = width! - room - 2 * padding;
  return (
    <node width={0} height={0} {...props}>
      <node width={0} height={0} x={towards * (width! / 2)} scaleX={-towards}>
        <node name={names.character}>
          <Skeleton />
        </node>
      </node>
      <Frame name={names.frame} look="bubble" border={20} width={width! - room} x={(-towards * room) / 2}>
        <UIOpacity />
        <Layout type="vertical" paddingTop={padding} paddingBottom={padding} />
        <Rich name={names.text} size={size} align="left" width={text} x={-text / 2} />
        {children}
      </Frame>
    </node>
  );
};

const Guide = ({ side }: { side: Side }): Piece => (
  <Speaker
    name={`_guide${side}`}
    side={side}
    names={{ character: `_guideRole${side}`, frame: `_guideFrame${side}`, text: `_guideText${side}` }}
    width={480}
    room={130}
    padding={22}
  />
);

const TALK = { width: 980, room: 240, padding: 28 };

/**
 * The extra node below the text is as wide as the text, 980 - 240 - 2 * 28 = 684, so the hint to
 * go on ends at the text's right edge.
 */
const Talker = ({ side }: { side: Side }): Piece => (
  <Speaker
    name={`_talk${side}`}
    side={side}
    names={{ character: `_hero${side}`, frame: `_talkFrame${side}`, text: `_talkText${side}` }}
    {...TALK}
    size={font.head}
  >
    <node name={`_minH${side}`} width={TALK.width - TALK.room - 2 * TALK.padding}>
      <Text lan="guide_next" size={font.small} tint={color.accent} align="right" widget={{ right: 24, bottom: 0 }} />
      <Text
        name={`_next${side}`}
        text="▶"
        size={font.small}
        tint={color.accent}
        align="right"
        widget={{ right: 0, bottom: 0 }}
      />
    </node>
  </Speaker>
);

/**
 * The hand hangs from a point near its top left, so that point, not the middle of the picture,
 * lands on the target. The arrow has anchorX 0 and so lengthens away from its start.
 */
const Hand = (): Piece => (
  <Frame name="_nodeGuideClick" look="select" tint={color.gold} active={false}>
    <node name="_nodeArrow" width={0} height={0}>
      <Frame name="_arrow" look="guideArrow" border={[0, 0, 44, 0]} height={40} anchorX={0} />
    </node>
    <node name="_handScale" width={0} height={0}>
      <Image name="_handPoint" path="kit/ring" tint={color.gold} width={64} height={64} />
      <Image name="_handMovePoint" path="kit/ring" tint={color.gold} width={64} height={64} />
      <Image name="_hand" path="kit/hand" width={72} height={84} anchorX={0.3} anchorY={0.9} />
    </node>
  </Frame>
);

export default (
  <node width={1280} height={720} is={guidePrefab}>
    <Fill />
    <node name="_nodeRoot" width={1280} height={720}>
      <Fill />
      <Darkness />
      <node name="_nodeDialogue1" width={0} height={0} active={false}>
        <Guide side="L" />
        <Guide side="R" />
      </node>
      <node name="_nodeClick" active={false}>
        <Fill />
      </node>
      <Hand />
      <node name="_nodeDialogue2" width={1280} height={720} active={false}>
        <Fill />
        <node width={0} height={0} y={-190}>
          <Talker side="L" />
          <Talker side="R" />
        </node>
        <TextButton name="_btnSkip" lan="guide_skip" width={110} height={40} x={-168} y={-252} />
      </node>
    </node>
  </node>
);
