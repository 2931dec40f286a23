import { color, Fill, Frame, font, Image, Text, TextButton } from '@kit';
import { BlockInput, type NodeProps, type Piece, part, Skeleton, Sprite, UIOpacity, Widget } from '@/engine';
import { plotTipsPrefab } from '@/mainline/events/plotTipsPrefab';
import { KVRichText } from '@/ui/widgets/KVRichText';

const FEELINGS = 'spine/uiSpine/talkFeelings';
const TEXT_WIDTH = 960;

/** The figures stand behind the text, from the waist up. */
const FIGURE = { y: -390, scaleY: 2.4 };

const Speaker = ({ name, scaleX }: NodeProps): Piece => (
  <node name={name} {...FIGURE} scaleX={scaleX}>
    <Skeleton />
    <UIOpacity />
  </node>
);

/** Beside the head of a speaker. */
const Feeling = ({ name, ...edge }: { name: string; left?: number; right?: number }): Piece => (
  <node width={0} height={0} y={-120}>
    <Widget {...edge} />
    <node name={name} active={false}>
      <Skeleton path={FEELINGS} />
      <UIOpacity />
    </node>
  </node>
);

/** Marks who speaks. */
const Name = ({ marker, label, x = 0 }: { marker: string; label: string; x?: number }): Piece => (
  <>
    <Frame name={marker} look="plate" border={8} tint={color.accent} width={240} height={40} x={x} y={84} />
    <Text name={label} lan="" size={font.body} bold tint={color.dark} width={220} x={x} y={84} />
  </>
);

export default (
  <node width={1280} height={720} is={plotTipsPrefab}>
    <Fill />
    <BlockInput />
    <node name="_btnClose" width={1280} height={720}>
      <Fill />
      <node name="_imgBg" width={1640} height={800}>
        <Sprite />
      </node>
      <node name="_node_shakeNode" width={1280} height={720}>
        <Fill />
        <node name="_img_plotChartlet" width={560} height={315} y={130}>
          <Sprite />
          <UIOpacity opacity={0} />
          <Frame look="select" tint={color.line} width={572} height={327} />
        </node>
        <Speaker name="_halfPic_Left" scaleX={FIGURE.scaleY} />
        <Speaker name="_halfPic_Right" scaleX={-FIGURE.scaleY} />
        <Feeling name="_spine_Left_emoji" left={300} />
        <Feeling name="_spine_Right_emoji" right={300} />
        <Frame name="_img_plot_bottom" look="kit/shade" width={1280} height={190}>
          <UIOpacity />
          <Widget left={-60} right={-60} bottom={-40} />
          <Image path="kit/white" tint={{ ...color.deep, a: 245 }} width={1640} height={190} />
          <Name marker="_img_plot_left" label="_img_plot_left_name" x={-360} />
          <Name marker="_img_plot_right" label="_img_plot_right_name" x={360} />
          <node width={TEXT_WIDTH} height={90} y={10}>
            <node name="_txt_plot_text" width={TEXT_WIDTH} anchorX={0} anchorY={1} x={-TEXT_WIDTH / 2} y={45}>
              {part(KVRichText, { fontSize: font.head, lineHeight: 36, c: color.text, B: false, maxWidth: TEXT_WIDTH })}
            </node>
          </node>
        </Frame>
      </node>
    </node>
    <TextButton name="_img_jump_btn" lan="plot_skip" size={font.small} width={120} height={44}>
      <Widget right={24} top={20} />
    </TextButton>
    <Image name="_blackLayer" path="kit/white" tint={{ r: 0, g: 0, b: 0, a: 255 }} active={false}>
      <Fill all={-10} />
      <BlockInput />
      <UIOpacity />
    </Image>
  </node>
);
