/*
 * Lists the requests for help with a boss, each with player, stars, time, rewards and a button to
 * answer it.
 */
import { color, Dialog, Frame, font, ItemIcon, ItemList, List, Text, TextButton } from '@kit';
import { pveFantasyHelp, pveFantasyHelpItem } from '@/modes/pve/fantasy/pveFantasyHelp';
import { StarRows } from './boss';

const ROW = { width: 960, height: 124 } as const;
/**
 * Left edge of a row, -480; positions written as `left + n` are distances from it.
 */
const left = -ROW.width / 2;

/**
 * Ten stars of 24 scaled by 0.8 are 192 wide, so they end at `left + 316`, just short of
 * `_labStar` at `left + 324`. A larger scale would run into it.
 */
const Request = (
  <Frame name="pveFantasyHelpItem" look="row" {...ROW} is={pveFantasyHelpItem}>
    <ItemIcon size={92} x={left + 62} />
    <Text name="_labPlayer" lan="" bold align="left" x={left + 124} y={38} width={270} />
    <StarRows x={left + 124} y={2} scaleX={0.8} scaleY={0.8} anchorX={0} />
    <Text name="_labStar" lan="" size={font.small} tint={color.gold} align="left" x={left + 324} y={12} width={70} />
    <Text name="_labTime" lan="" size={font.small} tint={color.soft} align="left" x={left + 124} y={-40} width={270} />
    <ItemList name="_rewards" columns={4} lines={1} size={80} x={120} />
    <TextButton name="_btnHelp" lan="fantasy_doHelp" kind="main" width={140} x={390} />
  </Frame>
);

/**
 * `_none` lies over the list area and starts inactive, so the empty notice has to be switched on.
 */
export default (
  <Dialog title="fantasy_help" width={1040} height={620} is={pveFantasyHelp}>
    <Text name="_labTimes" lan="" size={font.small} tint={color.gold} y={226} width={400} />
    <List name="_list" {...ROW} height={460} y={-36} space={ROW.height + 10} cell={Request} />
    <Text name="_none" lan="fantasy_noHelp" tint={color.soft} width={600} active={false} />
  </Dialog>
);
