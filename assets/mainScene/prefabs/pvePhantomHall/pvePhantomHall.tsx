/*
 * Lays out the phantom hall screen in three columns: tabs for the halls on the left, the next
 * floor in the middle, and buttons for daily rewards, floor rewards and gifts on the right. The
 * middle panel has two states, a floor to fight or a text saying that the hall is done. Reminder
 * sits on the tabs and on two of the three buttons.
 */
import { color, Frame, font, HomeButton, ItemList, Line, List, Screen, Text, TextButton } from '@kit';
import { Button, part } from '@/engine';
import { pvePhantomHall, pvePhantomHallType } from '@/modes/pve/phantom_hall/pvePhantomHall';
import { Reminder } from '@/player/Reminder';

/**
 * With 102 from tab to tab, five take 4 * 102 + 92 = 500, exactly the height of the list.
 */
const TAB = { width: 300, height: 92 } as const;
const PANEL = { width: 620, height: 500 } as const;
/**
 * The inner left edge of the panel: 30 - 310 = -280.
 */
const left = 30 - PANEL.width / 2;

/**
 * The reminder node is a sibling of _bg, not a child, so it stays out of the button. It is 12
 * narrower and 10 lower than the tab, which keeps its edges inside the frame.
 */
const Hall = (
  <Frame name="pvePhantomHallType" look="row" {...TAB} is={pvePhantomHallType}>
    <node name="_bg" {...TAB}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...TAB} active={false} />
      <Text name="_labName" lan="" bold align="left" x={-126} y={16} width={240} />
      <Text name="_labFloor" lan="" size={font.small} tint={color.gold} align="left" x={-126} y={-16} width={240} />
    </node>
    <node name="_red" width={TAB.width - 12} height={TAB.height - 10} is={Reminder} />
  </Frame>
);

/**
 * _next groups what belongs to an open floor so that it can be hidden in one go when _done is
 * shown. It has no position of its own, so its children use the panel's coordinates.
 */
export default (
  <Screen title="13_pvePhantomHall1" background="public/img/bg/hangar" bar={<HomeButton />} is={pvePhantomHall}>
    <List name="_types" width={TAB.width} height={500} x={-450} y={10} space={TAB.height + 10} cell={Hall} />
    <Frame {...PANEL} x={50} y={10}>
      <Text name="_labFloor" lan="" size={font.title} bold align="left" x={left} y={214} width={400} />
      <Line width={PANEL.width - 40} y={182} />
      <node name="_next">
        <Text lan="drill_enemies" size={font.small} tint={color.soft} align="left" x={left} y={156} width={300} />
        <ItemList name="_enemies" columns={5} lines={1} size={92} y={88} />
        <Text lan="drill_rewards" size={font.small} tint={color.soft} align="left" x={left} y={14} width={300} />
        <ItemList name="_rewards" columns={5} lines={1} size={92} y={-54} />
        <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={280} y={-186} />
      </node>
      <Text name="_done" lan="drill_done" tint={color.good} width={400} active={false} />
    </Frame>
    <TextButton name="_btnDay" lan="drill_day" width={210} x={490} y={200} is={Reminder} />
    <TextButton name="_btnReward" lan="drill_floorRewards" width={210} x={490} y={120} is={Reminder} />
    <TextButton name="_btnGift" lan="drill_gifts" width={210} x={490} y={40} />
  </Screen>
);
