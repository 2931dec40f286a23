/*
 * Builds the cross examination dialog, whose stages share one area. Three large buttons first
 * offer disguises and later answers. `Items` lies over them while the player looks for what is
 * missing, and `_resultLayer` takes the place at the end. Both of these start inactive, and
 * `crossExaminationPrefab` has to switch between the stages.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, List, Row, Text, TextButton } from '@kit';
import { Button, type NodeProps, type Piece, part } from '@/engine';
import { crossExaminationPrefab } from '@/mainline/events/crossExaminationPrefab';
import { disguiseItem } from '@/mainline/events/disguiseItem';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

const WIDTH = 980;
/**
 * A cell is 26 higher than this to make room for the label, and the list steps by 104 + 6 = 110.
 */
const CELL = 104;
/** Answers stand lower than the names of disguises, in the middle of their buttons. */
const CHOICE = { width: 290, height: 150, anchorY: 0.5 + 26 / 150 };

/**
 * The icon is raised by 12 and reaches down to -34. The label ends up near -47 (12 - 62 × 0.95),
 * just below the icon but still inside the cell, whose lower edge is at -65.
 */
const item = (
  <node name="disguiseItem" width={CELL} height={CELL + 26} is={disguiseItem}>
    <ItemIcon size={92} y={12} />
    <node name="select" width={92} height={92} y={12} scaleX={0.95} scaleY={0.95}>
      <Image name="item_mask" path="kit/white" tint={{ ...color.deep, a: 170 }} width={92} height={92} />
      <Text name="label" size={font.small} bold tint={color.good} outline={color.deep} y={-62} />
    </node>
  </node>
);

/** A disguise to choose, and later an answer. */
const Choice = ({ index }: { index: number }): Piece => (
  <Frame name={`_btn${index + 1}`} look="panel" {...CHOICE}>
    {part(Button)}
    {part(ButtonScaler)}
    <Text name={`label${index}`} lan="" bold width={CHOICE.width - 40} height={90} overflow="shrink" />
    <Text name={`persent${index}`} lan="" size={font.small} tint={color.accent} y={-54} width={CHOICE.width - 40} />
  </Frame>
);

/**
 * Nodes count from one, `tag1` to `tag3`, while `index` counts from zero. The names `sp1` and
 * `name` repeat in each tag, so they are unique only below their own tag. `sp1` starts inactive,
 * so no profession looks chosen at first.
 */
const Profession = ({ index }: { index: number }): Piece => (
  <Frame name={`tag${index + 1}`} look="row" width={150} height={46}>
    {part(Button)}
    <Frame name="sp1" look="select" tint={color.accent} width={150} height={46} active={false} />
    <Text name="name" lan="" size={font.small} bold width={130} />
  </Frame>
);

/** Lies over the choices while the player looks what is missing. */
const Items = (props: NodeProps): Piece => (
  <Frame name="_tips" look="window" width={700} height={250} active={false} {...props}>
    <Row name="_tagLayer" gap={14} y={84}>
      {[0, 1, 2].map((index) => (
        <Profession index={index} />
      ))}
    </Row>
    <List name="_scrollview" width={640} height={CELL + 30} y={-30} space={CELL + 6} horizontal cell={item} />
  </Frame>
);

/**
 * Three choices of 290 with gaps of 20 take 910 of the 980. Their buttons are named from one but
 * their labels from zero, so `_btn1` holds `label0` and `persent0`. `_desc` and `_titleLabel`
 * share y 118 and are not meant to be read together. `Items` and `_resultLayer` come after the
 * choices because later nodes are drawn on top, and for the same reason `_timeNode` follows the
 * button it lies on.
 */
export default (
  <Dialog width={WIDTH} height={600} is={crossExaminationPrefab}>
    <Text name="_title" lan="" size={font.title} bold y={260} width={WIDTH - 200} />
    <Text name="_help" lan="" size={font.small} tint={color.soft} y={206} width={WIDTH - 120} height={60} />
    <node name="_camp" />
    <Text name="_desc" lan="" size={font.head} y={118} width={WIDTH - 140} height={80} />
    <Text name="_titleLabel" lan="inquiry_choose" size={font.head} bold tint={color.gold} y={118} />
    <Row name="_btnsLayer" gap={20} y={-20}>
      {[0, 1, 2].map((index) => (
        <Choice index={index} />
      ))}
    </Row>
    <TextButton name="_btn" lan="inquiry_items" width={240} y={-236} />
    <Items y={-60} />
    <node name="_resultLayer" width={WIDTH} height={260} y={-90} active={false}>
      <Text name="_resultTip" lan="" size={font.title} bold y={90} width={600} />
      <Text name="_resultLabel" lan="" size={font.head} y={30} width={700} />
      <TextButton name="_levelBtn" lan="inquiry_go" kind="main" width={240} y={-90} />
      <Text name="_timeNode" size={font.small} bold tint={color.deep} x={55} y={-90} />
    </node>
  </Dialog>
);
