/*
 * Builds the panel that describes one extra skill and the cost of raising it, both as a prefab and
 * as a part of the skill screen. From top to bottom come the icon with name and level, the
 * progress, the power and description, two attributes and the cost. `_img_max` lies across the row
 * of costs and so fits only where there is nothing left to pay. The row and its `Layout` both use
 * a gap of 28; they must agree, or the slots shift when the layout arranges them.
 */
import { Bar, color, Frame, font, IconButton, Image, Line, Rich, Row, Text, TextButton } from '@kit';
import { Button, Layout, type NodeProps, type Piece, part, Skeleton, Sprite } from '@/engine';
import { varkonExUpHeroItem } from '@/units/ex/varkonExUpHeroItem';
import { varkonExUpPrefab } from '@/units/ex/varkonExUpPrefab';
import { NeedPlace } from '../varkonPrefab/needSlot';
import { ExSkill } from './varkonExSkillViewItem';

/**
 * `name` serves twice: as the text key of the label and as the end of the node's name, so `atk`
 * gives `_attr_atk`. Renaming one changes the other. At x = -176 and 176 two boxes of 340 leave 12
 * between them.
 */
const Attr = ({ name, x }: { name: string; x: number }): Piece => (
  <Frame name={`_attr_${name}`} look="row" width={340} height={40} x={x} y={34}>
    <node name="icon" width={26} height={26} x={-146}>
      <Sprite />
    </node>
    <Text lan={name} size={font.small} tint={color.soft} align="left" x={-124} width={110} />
    <Text name="value" lan="" size={font.body} bold align="right" x={156} width={160} />
  </Frame>
);

/** What an extra skill does and what it takes to grow. */
export const ExPanel = (props: NodeProps): Piece => (
  <Frame name="varkonExUpPrefab" look="panel" {...props} width={740} height={600} is={varkonExUpPrefab}>
    <node name="_img_skill" width={124} height={124} x={-280} y={204}>
      {part(Button)}
      <ExSkill name="_skill" />
    </node>
    <Text name="_txt_name" lan="" size={font.title} bold align="left" x={-200} y={250} width={270} />
    <Text name="_txt_level" lan="" size={font.head} bold tint={color.gold} align="left" x={80} y={250} width={100} />
    <Text
      name="_txt_unlearnt"
      lan="varkonEx_unlearnt"
      size={font.small}
      tint={color.bad}
      align="right"
      x={344}
      y={250}
      width={150}
    />
    <Bar name="_bar" width={420} x={10} y={212} />
    <Text name="_txt_steps" size={font.small} bold align="left" x={236} y={212} />
    <Image path="kit/iconPower" width={28} height={28} x={-186} y={172} />
    <Text name="_txt_power" size={font.head} bold tint={color.gold} align="left" x={-164} y={172} />
    <Rich name="_txt_des" width={680} size={font.small} tint={color.soft} y={108} />
    <Attr name="atk" x={-176} />
    <Attr name="hp_max" x={176} />
    <Line width={700} y={-2} />

    <Text name="_txt_need" lan="" size={font.small} x={-20} y={-32} width={620} />
    <IconButton name="_btn_need" icon="iconHelp" width={36} height={36} x={330} y={-32} />
    <Row name="_node_cost" gap={28} y={-112}>
      <Layout type="horizontal" spacingX={28} />
      {[0, 1, 2, 3].map((slot) => (
        <NeedPlace name={`_cost${slot}`} is={varkonExUpHeroItem} />
      ))}
    </Row>
    <TextButton name="_btn_up" lan="varkonEx_up" kind="main" size={font.head} width={220} height={58} y={-248} />
    <Text name="_img_max" lan="varkonEx_max" size={font.title} bold tint={color.gold} y={-140} />
    <node name="_spine" x={-280} y={204} active={false}>
      <Skeleton />
    </node>
  </Frame>
);

export default <ExPanel />;
