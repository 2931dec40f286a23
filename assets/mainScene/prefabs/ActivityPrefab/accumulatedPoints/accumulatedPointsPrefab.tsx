/*
 * Points activity: a list of claimable rows under a head of its own, which shows the points owned,
 * a line of text and the time.
 */
import { CLAIM_ROW, ClaimRow, color, font, HeadPicture, ListPage, PAGE, Text } from '@kit';
import { accumulatedPointsItemPrefab } from '@/activities/general/points/accumulatedPointsItemPrefab';
import { accumulatedPointsPrefab } from '@/activities/general/points/accumulatedPointsPrefab';
import type { Piece } from '@/engine';

/**
 * Left edge of the head's texts, 28 inside the page; `-LEFT` mirrors it for the time at the right.
 * The number starts at `LEFT + 160`, 10 past its label of width 150.
 */
const LEFT = -PAGE.width / 2 + 28;

const head: Piece = (
  <>
    <HeadPicture />
    <Text lan="accumulatedPoints_own" size={font.body} align="left" x={LEFT} y={18} width={150} />
    <Text name="_labPoint" size={font.title} bold tint={color.gold} align="left" x={LEFT + 160} y={18} width={300} />
    <Text name="_labText" lan="" size={font.small} tint={color.soft} align="left" x={LEFT} y={-22} width={640} />
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={-LEFT} width={280} />
  </>
);

const cell = (
  <ClaimRow name="accumulatedPointsItemPrefab" go="_btnGo" hasBar={false} is={accumulatedPointsItemPrefab} />
);

export default <ListPage head={head} space={CLAIM_ROW.space} cell={cell} is={accumulatedPointsPrefab} />;
