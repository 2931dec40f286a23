/*
 * Builds the dialog for a unit's awakened equipment in three columns: the item with its power and
 * star progress, the core chosen by tab, and the lists of stars and attributes.
 * `varkonAwakeEqpActInfoPrefab` runs the dialog, while each star row and each need slot has its
 * own class. The middle column holds two sets of nodes in the same place, one for strengthening a
 * core and one for activating it.
 */
import { AttrLine, Bar, color, Dialog, Frame, font, Image, Line, List, Rich, Tab, Text, TextButton } from '@kit';
import { type Piece, part, Sprite, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { varkonAwakeEqpActInfoItem } from '@/units/awake/varkonAwakeEqpActInfoItem';
import { varkonAwakeEqpActInfoPrefab } from '@/units/awake/varkonAwakeEqpActInfoPrefab';
import { varkonAwakeEqpActItem } from '@/units/awake/varkonAwakeEqpActItem';
import { NeedPlace } from './needSlot';

/**
 * Column centres in the dialog. Children count x from their own column, so moving a column means
 * changing one number here.
 */
const [LEFT, MIDDLE, RIGHT] = [-370, -40, 344];

/**
 * One star's effect, also used as a separate prefab. It is 64 high and the list steps by 70, which
 * leaves 6 between rows. `_txt_star` and `_txt_des` are names in the dialog too, so a name alone
 * does not tell the nodes apart.
 */
export const StarRow = (): Piece => (
  <Frame name="varkonAwakeEqpActInfoItem" look="row" width={340} height={64} is={varkonAwakeEqpActInfoItem}>
    <Text name="_txt_star" lan="" size={font.small} bold tint={color.gold} align="left" x={-154} y={19} width={200} />
    <Text
      name="_txt_des"
      lan=""
      size={font.tiny}
      tint={color.soft}
      align="left"
      x={-154}
      y={-11}
      width={280}
      height={40}
    />
    <Image name="_img_reached" path="kit/iconCheck" tint={color.good} width={26} height={26} x={146} />
  </Frame>
);

/**
 * `type` runs from 1 to 3 and sets the name, the label and the place: (type - 2) × 112 gives -112,
 * 0 and 112. At 108 wide, the tabs stay 4 apart. The lock carries the number as well, as in
 * `_img_lock2`.
 */
const Core = ({ type }: { type: number }): Piece => (
  <Tab
    name={`_toggle${type}`}
    lan={`varkonAwake_core${type}`}
    size={font.small}
    width={108}
    height={46}
    x={(type - 2) * 112}
  >
    {part(Reminder)}
    <Image name={`_img_lock${type}`} path="kit/iconLock" tint={color.gold} width={20} height={20} x={-46} y={16} />
  </Tab>
);

/**
 * `NeedPlace` spreads its props onto its node, which is how `is` gets there. At x of -60 and 60,
 * two places 88 wide leave 32 between them.
 */
const Need = ({ name, x }: { name: string; x: number }): Piece => (
  <NeedPlace name={name} x={x} y={-60} is={varkonAwakeEqpActItem} />
);

/**
 * `_node_strong` and `_node_active` overlap, with their needs and buttons on the same heights, so
 * one has to be hidden while the other shows. Within them, `_txt_max` and `_img_active` lie at y
 * -60, right over the needs, and so stand in for them once nothing more is to be paid.
 */
export default (
  <Dialog title="varkonAwake_equipment" width={1120} height={620} stays is={varkonAwakeEqpActInfoPrefab}>
    <node x={LEFT}>
      <node name="_img_shine" width={300} height={300} y={104}>
        <Sprite />
      </node>
      <node name="_img_quality" width={200} height={200} y={104}>
        <Sprite />
      </node>
      <node name="_img_equip" width={160} height={160} y={104}>
        <Sprite />
      </node>
      <Text name="_txt_name" lan="" size={font.head} bold y={-20} width={280} />
      <Text name="_txt_owner" lan="" size={font.small} tint={color.soft} y={-50} width={280} />
      <Image path="kit/iconPower" width={28} height={28} x={-56} y={-88} />
      <Text name="_txt_power" size={font.head} bold tint={color.gold} align="left" x={-34} y={-88} />
      <Text name="_txt_star" lan="" size={font.small} bold tint={color.gold} y={-130} width={200} />
      <Bar name="_bar" width={240} y={-156} />
      <Text name="_txt_exp" size={font.tiny} bold y={-178} />
      <TextButton name="_btn_reset" lan="varkonAwake_resetCore" width={160} height={48} y={-232} />
    </node>

    <node x={MIDDLE}>
      <node y={206}>
        <ToggleGroup />
        <Core type={1} />
        <Core type={2} />
        <Core type={3} />
      </node>
      <Rich name="_txt_des" size={font.small} tint={color.soft} width={320} y={142} />
      <Text name="_txt_activation" lan="" size={font.body} tint={color.good} y={84} width={340} />
      <node name="_node_strong">
        <Text name="_txt_level" lan="" size={font.body} bold y={92} width={320} />
        <Text name="_txt_bonus" lan="" size={font.body} tint={color.good} y={58} width={340} />
        <Text name="_txt_cost" lan="varkonAwake_cost" size={font.small} tint={color.soft} y={14} />
        <Need name="_cost1" x={-60} />
        <Need name="_cost2" x={60} />
        <TextButton name="_btn_strong" lan="varkonAwake_strengthen" kind="main" width={160} x={-90} y={-232} />
        <TextButton name="_btn_oneKey" lan="varkonAwake_oneKey" width={160} x={90} y={-232} />
        <Text name="_txt_max" lan="varkonAwake_max" size={font.head} bold tint={color.gold} y={-60} />
      </node>
      <node name="_node_active">
        <Need name="_need1" x={-60} />
        <Need name="_need2" x={60} />
        <Text name="_img_active" lan="varkonAwake_active" size={font.head} bold tint={color.good} y={-60} />
        <TextButton name="_btn_active" lan="varkonAwake_activate" kind="main" size={font.head} width={200} y={-232} />
      </node>
    </node>

    <node x={RIGHT}>
      <List name="_stars" width={340} height={212} y={114} space={70} cell={<StarRow />} />
      <Line width={340} y={-4} />
      <List
        name="_attrs"
        width={340}
        height={168}
        y={-100}
        space={44}
        cell={<AttrLine name="attrLine" width={340} />}
      />
      <Text name="_img_mask" lan="varkonAwake_later" size={font.small} tint={color.soft} width={340} y={-232} />
    </node>
  </Dialog>
);
