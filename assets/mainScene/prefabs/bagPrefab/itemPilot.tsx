import { color, Dialog, Frame, font, Image, Text, TextButton } from '@kit';
import { Layout, Mask, type NodeProps, type Piece, ref, ScrollView, Sprite } from '@/engine';
import { itemPilot } from '@/player/bag/itemPilot';

const WIDTH = 520;
const SKILLS = 228;

const Bonus = (props: NodeProps): Piece => (
  <Frame look="row" width={254} height={38} {...props}>
    <node name="img_pro" width={26} height={26} x={-106}>
      <Sprite />
    </node>
    <Text name="txt_proValue" size={font.small} align="left" x={-84} width={200} />
  </Frame>
);

const Skill = (props: NodeProps): Piece => (
  <node width={WIDTH} {...props}>
    <Layout type="vertical" spacingY={4} />
    <node name="title" width={WIDTH} height={28}>
      <Image path="kit/iconStar" width={18} height={18} x={-WIDTH / 2 + 10} />
      <Text name="txtName" size={font.small} bold tint={color.accent} align="left" x={-WIDTH / 2 + 26} width={480} />
    </node>
    <Text name="txt_skillDes" size={font.small} align="left" anchorX={0.5} width={WIDTH} overflow="resizeHeight" />
  </node>
);

export default (
  <Dialog is={itemPilot} width={560} height={560} mask="_btn_close" closable={false}>
    <node name="_bgColor" width={WIDTH} height={140} y={190}>
      <Sprite />
    </node>
    <node name="_icon" width={116} height={116} x={-186} y={190}>
      <Sprite />
    </node>
    <Text name="_txt_pilotName" size={font.head} bold align="left" x={-112} y={214} width={350} />
    <Image path="kit/iconPower" width={26} height={26} x={-99} y={172} />
    <Text name="_txt_itemPowerNum" size={font.head} bold tint={color.gold} align="left" x={-80} y={172} width={200} />

    <node width={WIDTH} height={84} y={68}>
      <Layout type="grid" columns={2} spacingX={12} spacingY={8} resize={false} />
      {[1, 2, 3, 4].map((row) => (
        <Bonus name={`_attrItem${row}`} />
      ))}
    </node>

    <node width={WIDTH} height={SKILLS} y={-94}>
      <ScrollView vertical content={ref('_skillContent')} />
      <node width={WIDTH} height={SKILLS}>
        <Mask />
        <node name="_skillContent" width={WIDTH} anchorY={1} y={SKILLS / 2}>
          <Layout type="vertical" spacingY={8} />
          {[1, 2, 3, 4].map((row) => (
            <Skill name={`_nodeSkill${row}`} />
          ))}
        </node>
      </node>
    </node>
    <TextButton name="_btn_get" lan="itemInfo_ways" width={220} height={48} y={-240} />
  </Dialog>
);
