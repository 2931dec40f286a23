/*
 * Lists the tasks a unit must meet to awaken, in the hub's side panel, with the awaken button
 * below. `AwakeRow` is the list's cell and also a prefab of its own.
 */
import { Bar, color, Frame, font, IconButton, Image, List, Text, TextButton } from '@kit';
import { type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { varkonAwakeItem } from '@/units/awake/varkonAwakeItem';
import { varkonAwakePrefab } from '@/units/awake/varkonAwakePrefab';
import { SidePanel } from './sidePanel';

/**
 * Rows step by 108, so four of them take 3 × 108 + 100 = 424, exactly the height of the list.
 */
const ROW = { width: 440, height: 100 };

/**
 * The check and the go button cover nearly the same spot, so a row should show one of them. The
 * progress text lies on the middle of the bar.
 */
export const AwakeRow = (): Piece => (
  <Frame name="varkonAwakeItem" look="row" {...ROW} is={varkonAwakeItem}>
    <node name="_icon" width={68} height={68} x={-174}>
      <Sprite />
    </node>
    <Text name="_txt_name" lan="" size={font.body} bold align="left" x={-128} y={28} width={210} />
    <Text name="_txt_des" lan="" size={font.tiny} tint={color.soft} align="left" x={-128} y={2} width={230} />
    <Bar name="_bar" width={220} x={-18} y={-28} />
    <Text name="_txt_progress" size={font.tiny} bold outline={color.deep} x={-18} y={-28} />
    <Image name="_img_done" path="kit/iconCheck" tint={color.good} width={44} height={44} x={164} />
    <TextButton name="_btn_goto" lan="varkonAwake_go" width={96} height={46} x={160}>
      {part(Reminder)}
    </TextButton>
  </Frame>
);

/**
 * `_txt_condition` and `_btn_awake` share y -242, so they take turns.
 */
export default (
  <SidePanel is={varkonAwakePrefab}>
    <Text lan="6_varkon_10057" size={font.head} bold tint={color.gold} y={246} />
    <IconButton name="_btn_help" icon="iconHelp" width={40} height={40} x={200} y={246} />
    <List name="_scrollview" width={440} height={424} y={4} space={108} cell={<AwakeRow />} />
    <Text name="_txt_condition" lan="" size={font.body} tint={color.soft} y={-242} width={420} />
    <TextButton
      name="_btn_awake"
      lan="varkonAwake_awaken"
      kind="main"
      size={font.head}
      width={220}
      height={58}
      y={-242}
    >
      {part(Reminder)}
    </TextButton>
  </SidePanel>
);
