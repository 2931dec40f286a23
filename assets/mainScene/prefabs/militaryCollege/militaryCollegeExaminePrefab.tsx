/*
 * Lays out a promotion dialog: the current rank beside the next one, a list of requirements, and a
 * button below.
 */
import { CLAIM_ROW, ClaimRow, color, Dialog, font, Image, List, Text, TextButton } from '@kit';
import { militaryCollegeExamineItemPrefab } from '@/fleet/academy/instructors/militaryCollegeExamineItemPrefab';
import { militaryCollegeExaminePrefab } from '@/fleet/academy/instructors/militaryCollegeExaminePrefab';

/**
 * The strings passed as received, ahead and go are names for parts of the row, so a rename must
 * also reach whatever looks them up.
 */
const row = (
  <ClaimRow
    name="militaryCollegeExamineItemPrefab"
    received="_labComplete"
    ahead="_ahead"
    go="_btnGo"
    is={militaryCollegeExamineItemPrefab}
  />
);

/**
 * The arrow, the next rank and the heading of the list are grouped under _next, so hiding that one
 * node removes them together. Its y of 200 is added to its children: 200 + 22 = 222 and 200 - 8 =
 * 192, level with the two texts of the current rank. _labMax lies in the area of the list.
 */
export default (
  <Dialog title="7_military25" width={1010} height={640} is={militaryCollegeExaminePrefab}>
    <Text lan="4_guild76" size={font.small} tint={color.soft} x={-180} y={222} width={260} />
    <Text name="_txt_now" lan="" size={font.head} bold x={-180} y={192} width={260} />
    <node name="_next" y={200}>
      <Image path="kit/iconNext" tint={color.accent} width={34} height={34} />
      <Text lan="3_workShopUpgrade5" size={font.small} tint={color.soft} x={180} y={22} width={260} />
      <Text name="_txt_next" lan="" size={font.head} bold tint={color.gold} x={180} y={-8} width={260} />
      <Text lan="7_military26" size={font.small} tint={color.soft} align="left" x={-470} y={-50} width={400} />
    </node>
    <List name="_scrollview" width={CLAIM_ROW.width} height={366} space={CLAIM_ROW.space} y={-48} cell={row} />
    <TextButton name="_btnUp" lan="6_militaryCollege_10016" kind="main" width={240} y={-268} />
    <Text name="_labMax" lan="6_militaryCollege_10015" size={font.head} tint={color.gold} y={-30} width={600} />
  </Dialog>
);
