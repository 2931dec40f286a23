/*
 * Lays out the collection page of the handbook as two panels. The lower one shows the global level
 * with its progress and four attributes. The right one shows a single entry: its level, the
 * attributes gained, and the items that can be used on it. The nodes hold no data; the component
 * fills them by name.
 */
import { AttrLine, Bar, color, Frame, font, IconButton, Image, ItemIcon, Line, List, Text, TextButton } from '@kit';
import { BlockInput, Button, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { handbookCollectItem } from '@/units/handbook/handbookCollectItem';
import { handbookCollectPrefab } from '@/units/handbook/handbookCollectPrefab';

/**
 * Width of the cell and size of its icon.
 */
const ITEM = 84;

/**
 * The cell is 28 higher than the icon, which is raised by 12 to leave room for the count below.
 * The mask is 78 wide, so 3 of the icon's edge stays uncovered, and the selection frame reaches 4
 * beyond it.
 */
const item = (
  <node name="handbookCollectItem" width={ITEM} height={112} is={handbookCollectItem}>
    {part(Button)}
    <ItemIcon size={ITEM} y={12} />
    <Image name="_img_Mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={78} height={78} y={12} />
    <Frame name="_item_sel_small" look="select" tint={color.accent} width={92} height={92} y={12} />
    <Text name="_txt_count" size={font.tiny} bold outline={color.deep} y={-42} width={80} height={20} />
  </node>
);

/**
 * A step of the level bar. The gold picture lies exactly over the grey one, so showing or hiding
 * it is enough to switch the step.
 */
const pip = (
  <node name="ScrollViewEItem" width={22} height={14}>
    <Image name="_img_exp_nor" path="kit/white" tint={color.line} width={18} height={8} />
    <Image name="_img_exp" path="kit/white" tint={color.gold} width={18} height={8} />
  </node>
);

/**
 * Each panel blocks input for itself, so touches on a panel stop there while the space around
 * stays open to what lies behind. The attributes fill two columns: index 1 goes to 101 by -10,
 * index 2 to -101 by -50. The list of gained attributes is 84 high at a spacing of 42, which shows
 * two rows. The done notice lies at the same height as the two buttons and across both, so it is
 * meant to stand in their place.
 */
export default (
  <node width={1280} height={720} is={handbookCollectPrefab}>
    <Frame look="panel" width={426} height={160} x={-76} y={-272}>
      <BlockInput />
      <Text lan="handbook_globalLevel" tint={color.soft} align="left" x={-196} y={56} width={200} />
      <Text name="_txt_global_num" size={font.head} bold tint={color.gold} align="right" x={146} y={56} width={100} />
      <IconButton name="_btn_global" icon="iconHelp" width={36} height={36} x={182} y={56} />
      <Bar name="_progressBar_global" width={396} height={20} y={24}>
        <Text name="_txt_vglobal" size={font.tiny} bold outline={color.deep} width={400} height={20} />
      </Bar>
      {[0, 1, 2, 3].map((i) => (
        <AttrLine name={`_node_attr${i}`} width={195} height={34} x={i % 2 ? 101 : -101} y={i < 2 ? -10 : -50} />
      ))}
    </Frame>
    <Frame look="panel" width={474} height={630} x={382} y={-30}>
      <BlockInput />
      <node name="_img_hero" width={76} height={96} x={-180} y={248}>
        <Sprite />
      </node>
      <Text name="_nickName" lan="" size={font.head} bold align="left" x={-130} y={278} width={200} />
      <Text name="_txt_singleLv" size={font.head} bold tint={color.gold} align="right" x={216} y={278} width={110} />
      <Text name="_txt_max_lev" lan="" size={font.tiny} tint={color.soft} align="left" x={-130} y={250} width={340} />
      <Bar name="_img_progress_bar" width={346} height={20} x={43} y={224}>
        <Text name="_txt_pro_add" size={font.tiny} bold outline={color.deep} width={330} height={20} />
      </Bar>
      <List name="_scrollviewLev" width={346} height={16} x={43} y={202} space={24} horizontal cell={pip} />
      <node name="_img_reward" width={440} height={36} y={168}>
        <Text name="_txt_item_get" lan="" size={font.small} align="left" x={-216} width={280} />
        <node name="_img_cost_icon" width={34} height={34} x={120}>
          <Sprite />
        </node>
        <Text name="_txt_cost_num" size={font.small} bold align="left" x={144} width={70} />
      </node>
      <Line width={440} y={144} />
      <Text lan="handbook_gained" size={font.small} tint={color.soft} align="left" x={-216} y={124} width={300} />
      <List
        name="_scrollviewAdd"
        width={440}
        height={84}
        y={62}
        space={42}
        columns={2}
        cell={<AttrLine name="attrLine" width={212} height={36} />}
      />
      <Line width={440} y={12} />
      <List name="_scrollview" width={440} height={222} y={-106} space={112} columns={4} cell={item} />
      <Text name="_txt_gain" lan="" size={font.small} tint={color.good} y={-234} width={430} />
      <Text name="_done" lan="handbook_done" size={font.small} tint={color.soft} y={-278} width={400} />
      <TextButton name="_btn_use" lan="handbook_use" width={190} x={-108} y={-278}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btn_use_all" kind="main" lan="handbook_useAll" width={190} x={108} y={-278}>
        {part(Reminder)}
      </TextButton>
    </Frame>
  </node>
);
