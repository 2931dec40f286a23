/*
 * Compares two workshop levels side by side, each panel with a level label and a list of speeds,
 * above the cost and the upgrade button. Both lists share one set of props, so their rows stay
 * level with each other.
 */
import { color, Dialog, Frame, font, Image, List, OwnedCost, Text, TextButton } from '@kit';
import { workshopLevelSpeed } from '@/economy/workshop/workshopLevelSpeed';
import { workshopUpgrade } from '@/economy/workshop/workshopUpgrade';
import { Sprite } from '@/engine';

/**
 * With panels 300 wide at x -190 and 190, a gap of 80 stays between them for the arrow.
 */
const SIDE = { width: 300, height: 330 };

const Speed = () => (
  <Frame look="field" name="workshopLevelSpeed" width={260} height={42} is={workshopLevelSpeed}>
    <node name="_imgIcon" width={36} height={36} x={-100}>
      <Sprite />
    </node>
    <Text name="_labSpeed" size={font.body} bold align="right" x={112} width={170} />
  </Frame>
);

/**
 * Five rows fit, as 250 / 50 = 5, and a row of 42 leaves 8 between neighbours.
 */
const speeds = { width: 270, height: 250, space: 50, y: -26, cell: <Speed /> };

/**
 * The arrow is a child of the right panel, so its x of -190 cancels the panel's 190 and puts it in
 * the middle of the dialog; hiding that panel hides the arrow too. The two buttons share one
 * place, and the max one starts hidden, so showing it calls for hiding the other.
 */
export default (
  <Dialog title="workshop_upgrade" width={800} height={560} close="_btnBack" stays is={workshopUpgrade}>
    <Frame look="row" {...SIDE} x={-190} y={36}>
      <Text name="_labCurLvL" size={font.head} bold y={134} />
      <List name="_scrollviewL" {...speeds} />
    </Frame>
    <Frame name="_imgLvInfoR" look="row" {...SIDE} x={190} y={36}>
      <Image path="kit/iconNext" width={44} height={44} tint={color.accent} x={-190} />
      <Text name="_labCurLvR" size={font.head} bold tint={color.good} y={134} />
      <List name="_scrollviewR" {...speeds} />
    </Frame>
    <node name="_imgUseBg" width={150} height={36} x={12} y={-158}>
      <OwnedCost icon="_imgUse" count="_labUseCount" />
    </node>
    <TextButton name="_btn_upgrade_workshop" kind="main" lan="workshop_upgradeNow" width={240} height={60} y={-214} />
    <TextButton name="_btn_upgrade_max" lan="workshop_max" width={240} height={60} y={-214} active={false} />
  </Dialog>
);
