/*
 * Lays out the draw page: six robot strips above, a row of reward boxes for points below them, and
 * the draw buttons with the diamond text on the right. Robot builds a strip from a masked window
 * with a light behind and in front of the figure, and box is the cell of the reward list. The
 * strips, the boxes and the page have separate components. Later siblings are drawn over earlier
 * ones, so the order of the nodes is part of the design.
 */
import { color, Fill, Frame, font, Image, ItemList, List, PoolButtons, Row, Text, TextButton } from '@kit';
import { reinforceBuild } from '@/economy/draws/reinforce/reinforceBuild';
import { reinforceBuildBg } from '@/economy/draws/reinforce/reinforceBuildBg';
import { reinforceBuildBgItem } from '@/economy/draws/reinforce/reinforceBuildBgItem';
import { reinforceBuildReward } from '@/economy/draws/reinforce/reinforceBuildReward';
import { Button, Layout, Mask, type Piece, part, Skeleton, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * Six strips with five gaps of 4 take 6 * 155.6 + 20 = 953.6, which fits the 1090 of the bg node.
 */
const STRIP = { width: 155.6, height: 420 };
const BOX = { width: 96, height: 96 };
const LIGHT = 'spine/uiSpine/robot_light';

/**
 * Starts inactive, so neither light of a strip shows until something switches it on.
 */
const Light = ({ name }: { name: string }): Piece => (
  <node name={name} y={-20} scaleX={1.6} scaleY={2} active={false}>
    <Skeleton path={LIGHT} />
  </node>
);

/**
 * The 360 by 520 picture is larger than the strip, and the Mask cuts it to the window. The figure
 * must stay between the two lights to be lit from both sides. Spreading the colour before setting
 * a copies it, so the shared palette keeps its own alpha.
 */
const Robot = ({ name }: { name: string }): Piece => (
  <node name={name} {...STRIP} is={reinforceBuildBgItem}>
    <Sprite />
    <node name="window" {...STRIP}>
      <Fill />
      <Mask />
      <Image path="mainScene/img/buildPrefab/light" tint={{ ...color.accent, a: 70 }} width={360} height={520} />
      <Light name="_spineEffectBack" />
      <node name="_spine" y={-130}>
        <Skeleton />
      </node>
      <Light name="_spineEffectFront" />
    </node>
    <Frame look="panel" {...STRIP} tint={{ ...color.white, a: 60 }}>
      <Fill />
    </Frame>
  </node>
);

/**
 * Button and ButtonScaler are put on the root itself, so the whole box reacts to a press. The tick
 * shares the box picture's centre and comes later, hence it covers it.
 */
const box = (
  <node name="reinforceBuildReward" {...BOX} is={reinforceBuildReward}>
    {[part(Button), part(ButtonScaler)]}
    <node name="_spineBox" scaleX={0.45} scaleY={0.45}>
      <Skeleton path="spine/uiSpine/box_light" />
    </node>
    <node name="_imgBox" width={64} height={64} y={10}>
      <Sprite />
    </node>
    <Image name="_img_tick" path="kit/iconCheck" tint={color.good} width={34} height={34} y={10} />
    <Image name="_red" path="kit/dot" width={16} height={16} x={30} y={36} />
    <Text name="_lab" size={font.small} bold outline={color.deep} y={-36} width={90} />
  </node>
);

/**
 * _tip spans y -122 to -2, right above the reward row and over the feet of the strips, so it has
 * to come after bg to be seen.
 */
export default (
  <node width={1120} height={640} is={reinforceBuild}>
    <node name="bg" width={1090} height={420} y={96} is={reinforceBuildBg}>
      <Layout type="horizontal" spacingX={4} resize={false} />
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <Robot name={`_reinforceBuildBgItem${i}`} />
      ))}
    </node>
    <Frame look="row" width={560} height={126} x={-264} y={-190}>
      <Text
        name="_labPoints"
        lan=""
        size={font.small}
        bold
        tint={color.gold}
        align="left"
        x={-264}
        y={46}
        width={300}
      />
      <List name="_rewards" horizontal width={520} height={BOX.height} y={-12} space={124} cell={box} />
    </Frame>
    <Text name="_labDiamonds" lan="" size={font.small} tint={color.accent} x={290} y={-272} width={440} />
    <PoolButtons x={290} y={-220} />
    <Row x={-450} y={-286}>
      <TextButton name="_btnPrivilege" lan="reinforce_privilege" width={180} height={48} />
    </Row>
    <Frame name="_tip" look="window" width={286} height={120} x={-264} y={-62} active={false}>
      <ItemList name="_tipItems" columns={3} lines={1} size={72} />
    </Frame>
  </node>
);
