/*
 * Lays out the level-up activity as a plain list page. ListPage gets the row as a template and the
 * spacing from CLAIM_ROW, so rows and spacing come from the same kit measure.
 */
import { CLAIM_ROW, ClaimRow, color, font, ListPage, Text } from '@kit';
import { openServerLvUpItemPrefab } from '@/activities/open_server/levelUp/openServerLvUpItemPrefab';
import { openServerLvUpPrefab } from '@/activities/open_server/levelUp/openServerLvUpPrefab';

/**
 * The row has no progress bar, and the extra _none text is placed at its right end, x 386.
 */
const cell = (
  <ClaimRow name="openServerLvUpItemPrefab" text="_left" hasBar={false} go="_btnGo" is={openServerLvUpItemPrefab}>
    <Text name="_none" lan="openServerLvUp_none" size={font.small} tint={color.soft} x={386} width={136} />
  </ClaimRow>
);

export default (
  <ListPage
    title="openServerLvUp_title"
    text="openServerLvUp_text"
    space={CLAIM_ROW.space}
    cell={cell}
    is={openServerLvUpPrefab}
  />
);
