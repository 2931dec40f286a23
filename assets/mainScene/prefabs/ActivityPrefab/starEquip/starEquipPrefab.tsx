/*
 * Builds a list page from a picture head and a claim row, with starEquipPrefab on the page and
 * starEquipItemPrefab on the row.
 */
import { CLAIM_ROW, ClaimRow, color, font, HeadPicture, ListPage, PAGE, Text } from '@kit';
import { starEquipItemPrefab } from '@/activities/festival/panels/starEquip/starEquipItemPrefab';
import { starEquipPrefab } from '@/activities/festival/panels/starEquip/starEquipPrefab';
import type { Piece } from '@/engine';

/**
 * Lies 28 inside the page's left edge. The countdown uses the negative of it with right alignment,
 * so one change here moves both margins alike.
 */
const LEFT = -PAGE.width / 2 + 28;

const head: Piece = (
  <>
    <HeadPicture />
    <Text name="_title" lan="" size={font.title} bold align="left" x={LEFT} y={16} width={640} />
    <Text name="_desc" lan="" size={font.small} tint={color.soft} align="left" x={LEFT} y={-22} width={640} />
    <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={-LEFT} width={280} />
  </>
);

const cell = (
  <ClaimRow
    name="starEquipItemPrefab"
    title="_textTitle"
    received="_txtReceived"
    ahead="_txtNoNum"
    is={starEquipItemPrefab}
  />
);

export default <ListPage head={head} space={CLAIM_ROW.space} cell={cell} is={starEquipPrefab} />;
