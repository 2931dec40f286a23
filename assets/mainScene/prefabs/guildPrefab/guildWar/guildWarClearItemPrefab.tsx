/*
 * Lays out one team row of the clearing dialog: facts on top, unit icons in the middle, remaining
 * actions below and a column of buttons at the right. Several controls share a position because
 * they belong to different states of the row.
 */
import { color, Frame, font, ItemIcon, List, QueueMark, Rich, Tag, Text, TextButton } from '@kit';
import { guildWarClearItemPrefab } from '@/guild/war/guildWarClearItemPrefab';

/**
 * The step of 136 leaves 8 between rows of 128; the dialog's list reads it from here.
 */
export const TEAM_ROW = { width: 570, height: 128, space: 136 } as const;

const fact = { size: font.small, align: 'left', y: 44 } as const;
/**
 * Spread first, so later props such as `height` and `size` can override it per button.
 */
const button = { width: 120, height: 42, size: font.small, x: 210 } as const;

/**
 * `_btn` is centred in the button column and overlaps the stacked buttons, so it replaces them.
 * `_btnHit` and `_btnHited` share one place, as do `_toggle` and `_weituoLabel1`. The unit list
 * shows five icons at a step of 68, using 340 of its 350 width.
 */
export default (
  <Frame
    name="guildWarClearItemPrefab"
    look="row"
    width={TEAM_ROW.width}
    height={TEAM_ROW.height}
    is={guildWarClearItemPrefab}
  >
    <QueueMark x={-238} y={44} />
    <node name="_facts" width={TEAM_ROW.width} height={TEAM_ROW.height}>
      <Text name="_power" {...fact} bold tint={color.gold} x={-192} width={80} />
      <Text name="_entrustName" lan="" {...fact} x={-106} width={110} />
      <Text name="_position" lan="" {...fact} tint={color.soft} x={10} width={116} />
      <Text lan="gvg_actions" size={font.tiny} tint={color.soft} align="left" x={-276} y={-50} width={60} />
      <Text name="_sweepLb" size={font.small} align="left" x={-214} y={-50} width={60} />
    </node>
    <List
      name="_units"
      horizontal
      width={350}
      height={66}
      x={-100}
      y={-4}
      space={68}
      cell={<ItemIcon name="itemIconPrefab" size={62} />}
    />
    <Rich name="_tip" size={font.small} tint={color.soft} width={480} />
    <Text name="_setTip" lan="gvg_setTip" tint={color.soft} align="left" x={-180} width={260} />
    <TextButton name="_btn" label="_labBtn" kind="main" {...button} />
    <TextButton name="_btnHit" lan="gvg_garrison" kind="main" {...button} y={40} />
    <Tag name="_btnHited" lan="7_guild114" tint={color.good} width={110} height={30} x={210} y={40} />
    <TextButton name="_btn1" lan="gvg_edit" {...button} y={-4} height={38} />
    <TextButton name="_toggle" label="_weituoLabel" {...button} y={-44} height={34} size={font.tiny} />
    <Text name="_weituoLabel1" lan="" size={font.tiny} tint={color.soft} x={210} y={-44} width={130} />
  </Frame>
);
