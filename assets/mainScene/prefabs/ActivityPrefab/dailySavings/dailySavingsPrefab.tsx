/*
 * Lists the savings days as claim rows under a picture header with a title, a description and a
 * countdown.
 */
import { Bar, CLAIM_ROW, ClaimRow, color, font, HeadPicture, ListPage, PAGE, Text } from '@kit';
import { dailySavingsItem } from '@/economy/gifts/daily/dailySavingsItem';
import { dailySavingsPrefab } from '@/economy/gifts/daily/dailySavingsPrefab';

/**
 * The edge where left-aligned header text starts, 28 in from the page's side.
 */
const LEFT = -PAGE.width / 2 + 28;
const RIGHT = PAGE.width / 2 - 26;

const head = (
  <>
    <HeadPicture />
    <Text lan="8_royalSupply_4" size={font.title} bold align="left" x={LEFT} y={16} width={560} />
    <Text name="_string" lan="" size={font.small} tint={color.soft} align="left" x={LEFT} y={-22} width={560} />
    <Text lan="8_dailySavings_5" size={font.small} tint={color.soft} align="right" x={RIGHT} y={16} width={260} />
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={RIGHT} y={-14} width={260} />
  </>
);

/**
 * The row's built-in bar is turned off because the child `_pro` takes its place. Its number starts
 * at x 124 from the bar's centre, 9 past the bar's right end at 115.
 */
const cell = (
  <ClaimRow
    name="dailySavingsItem"
    title="_day"
    received="_btnReceive1"
    ahead="_unlocked"
    go="_btnJump"
    hasBar={false}
    is={dailySavingsItem}
  >
    <Bar name="_pro" width={230} height={10} x={-337} y={-32}>
      <Text name="_num" size={font.small} align="left" x={124} width={110} />
    </Bar>
  </ClaimRow>
);

export default <ListPage head={head} space={CLAIM_ROW.space} cell={cell} is={dailySavingsPrefab} />;
