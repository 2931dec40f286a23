/*
 * Lays out the skill dialog, with filter tabs and a grid of skills at the left and the chosen
 * skill's details at the right. `ReformSkill` serves as both the grid cell and the large picture
 * in the details, so a change to it shows in both places.
 */
import { color, Dialog, Frame, font, Image, Line, List, Tab, Tag, Text, TextButton } from '@kit';
import { Button, Layout, type NodeProps, type Piece, part, Sprite, ToggleGroup } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonReformSkillItem } from '@/units/reform/varkonReformSkillItem';
import { varkonReformSkillPrefab } from '@/units/reform/varkonReformSkillPrefab';

/**
 * In the grid, four columns share 548, so 137 each leaves 13 between cells; the row step of 162
 * leaves 12.
 */
const CELL = { width: 124, height: 150 };

/**
 * `CELL` is spread after `props`, so a caller can set the name and position but not the size. The
 * button sits on `_img_grayLock` rather than on the root, so hiding that frame would also take
 * away the press area.
 */
export const ReformSkill = ({ name = 'varkonReformSkillItem', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...CELL} is={varkonReformSkillItem}>
    <Frame name="_img_grayLock" look="row" {...CELL}>
      {[part(Button), part(ButtonScaler)]}
    </Frame>
    <node name="_icon" width={88} height={88} y={20}>
      <Sprite />
    </node>
    <Image name="_img_skillMask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={92} height={92} y={20} />
    <Text name="_txt_name" lan="" size={font.tiny} bold y={-40} width={118} />
    <Text name="_txt_lv" lan="" size={font.tiny} tint={color.gold} y={-60} />
    <Tag name="_img_dressing" lan="varkonReform_carried" tint={color.accent} x={24} y={62} />
    <Frame name="_img_greenLock" look="select" tint={color.good} width={132} height={158} />
  </node>
);

/**
 * Builds the node name from the number, so `tab={2}` gives `_toggle2`. Four tabs take 4 × 126 + 3
 * × 6 = 522 of the 540 available.
 */
const Filter = ({ tab, lan, label }: { tab: number; lan: string; label?: string }): Piece => (
  <Tab name={`_toggle${tab}`} lan={lan} label={label} size={font.small} width={126} height={46} />
);

/**
 * The description keeps its width of 300 and grows in height with its text, while the buttons
 * below stay at a fixed place.
 */
export default (
  <Dialog title="reform_skill" width={960} height={600} is={varkonReformSkillPrefab}>
    <node width={540} height={46} x={-176} y={204}>
      <ToggleGroup />
      <Layout type="horizontal" spacingX={6} />
      <Filter tab={1} lan="varkon_all" />
      <Filter tab={2} lan="" label="_txt_skillAtk" />
      <Filter tab={3} lan="" label="_txt_skillDef" />
      <Filter tab={4} lan="" label="_txt_skillSup" />
    </node>
    <List
      name="_scrollview"
      width={548}
      height={430}
      x={-176}
      y={-48}
      space={162}
      columns={4}
      settings={{ paddintgT: 6 }}
      cell={<ReformSkill />}
    />
    <Line width={1} height={480} x={116} y={-30} />
    <node name="_details" x={292}>
      <ReformSkill name="_node_skill" y={120} />
      <Text name="_txt_name" lan="" size={font.head} bold y={20} width={300} />
      <Text name="_txt_level" lan="" size={font.body} tint={color.gold} y={-14} />
      <Text name="_txt_des" size={font.small} tint={color.soft} overflow="resizeHeight" width={300} y={-80} />
      <TextButton name="_btn_upLev" lan="varkonReform_raise" width={140} x={-78} y={-236} />
      <TextButton name="_btn_carry" lan="varkonReform_carry" kind="main" width={140} x={78} y={-236} />
    </node>
  </Dialog>
);
