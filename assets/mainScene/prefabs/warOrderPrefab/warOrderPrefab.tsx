/*
 * Full screen for passes: a column of tabs on the left picks what the centre shows, a `PassBoard`
 * with a second, horizontal row of tabs over it. That row is the ready element exported by
 * `warOrderTabPrefab`, placed as a child and not as a list cell.
 */
import { color, Frame, font, HomeButton, ItemNum, List, PassBoard, SlidingScreen, Text } from '@kit';
import { warOrderPrefab } from '@/economy/battle_pass/warOrderPrefab';
import { warOrderTagItemPrefab } from '@/economy/battle_pass/warOrderTagItemPrefab';
import { Button, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import Members from './warOrderTabPrefab';

/**
 * The list derives its width and pitch from this size: 60 + 8 puts a tab every 68 units.
 */
const TAB = { width: 176, height: 60 };

/**
 * Both frames fill the whole tab, with `_checkmark` drawn over `_background`, so hiding the former
 * shows the unselected look.
 */
const tab = (
  <node name="warOrderTagItemPrefab" {...TAB} is={[warOrderTagItemPrefab, Reminder]}>
    {part(Button)}
    <Frame name="_background" look="buttonPlain" {...TAB} />
    <Frame name="_checkmark" look="button" border={16} {...TAB} />
    <Text name="_title" lan="" bold size={font.small} tint={color.dark} width={TAB.width - 20} />
  </node>
);

const bar = (
  <>
    <ItemNum name="_itemNumGold" x={-392} y={-36} />
    <ItemNum name="_itemNumDiamond" x={-222} y={-36} />
    <HomeButton />
  </>
);

export default (
  <SlidingScreen title="warOrder_title" background="public/img/bg/hangar" bar={bar} is={warOrderPrefab}>
    <Frame name="_leftNode" look="row" width={196} height={606} x={-535} y={-30}>
      <List name="_scrollviewTag" width={TAB.width + 18} height={586} space={TAB.height + 8} cell={tab} />
    </Frame>
    <Frame name="_centerNode" width={1064} height={606} x={98} y={-30}>
      <PassBoard />
      {Members}
    </Frame>
  </SlidingScreen>
);
