/*
 * Lays out a dialog about a boss, with tabs for the current and the next one. The boss's picture,
 * race and name fill the left side; its strengths, skills, formations and units are stacked on the
 * right. The Sprite nodes name no picture, so nothing in the layout decides which boss is seen.
 */
import { BossSkills, color, Dialog, Formations, Frame, font, ItemList, Tab, Text } from '@kit';
import { Sprite, ToggleGroup } from '@/engine';
import { pveThunderSpaceBossPrefab } from '@/modes/pve/thunder_space/aboutBoss';

/**
 * Shared by the text lines on the right. Their x of -60 is the left edge of the blocks below them,
 * which are centred on 160 and 440 wide: 160 - 220 = -60.
 */
const fact = { size: font.small, align: 'left', x: -60 } as const;

/**
 * The plain row frame comes before `_imgBoss` with the same size and position, which makes it the
 * picture's background.
 */
export default (
  <Dialog title="treasure_aboutBoss" width={940} height={640} is={pveThunderSpaceBossPrefab}>
    <node name="tabs" width={440} height={50} y={220}>
      <ToggleGroup />
      <Tab name="_cunrrent" lan="thunder_now" size={font.small} width={200} height={46} x={-110} />
      <Tab name="_next" lan="thunder_next" size={font.small} width={200} height={46} x={110} />
    </node>
    <Frame look="row" width={330} height={400} x={-270} y={-30} />
    <node name="_imgBoss" width={330} height={400} x={-270} y={-30}>
      <Sprite />
    </node>
    <node name="_race" width={44} height={44} x={-410} y={-250}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.head} bold x={-250} y={-250} width={260} />
    <Text name="_add" lan="" {...fact} tint={color.good} y={166} width={480} />
    <Text name="_reduce" lan="" {...fact} tint={color.bad} y={136} width={480} />
    <BossSkills x={160} y={52} width={440} />
    <Text lan="thunder_formations" {...fact} tint={color.soft} y={-36} width={400} />
    <Formations x={160} y={-86} width={440} />
    <Text lan="thunder_units" {...fact} tint={color.soft} y={-142} width={400} />
    <ItemList name="_units" columns={5} lines={1} size={80} x={160} y={-202} />
  </Dialog>
);
