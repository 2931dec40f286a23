/*
 * Lays out a gift dialog with a list of lines, a time text and a collect button.
 */
import { color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { militaryCollegeGiftPrefab } from '@/fleet/academy/daily/militaryCollegeGiftPrefab';
import { militaryCollegeGiftTitlePrefab } from '@/fleet/academy/daily/militaryCollegeGiftTitlePrefab';

/**
 * At 62 high and a list spacing of 72, three lines take 216 of the list's 220.
 */
const line = (
  <Frame name="militaryCollegeGiftTitlePrefab" look="row" width={580} height={62} is={militaryCollegeGiftTitlePrefab}>
    <Text name="_title" size={font.head} bold tint={color.gold} x={-250} width={60} />
    <Text name="_desc" lan="" align="left" x={-210} width={480} />
  </Frame>
);

/**
 * _btnGet and _received share the same spot and neither is hidden here, so showing one calls for
 * hiding the other.
 */
export default (
  <Dialog title="academy_gift" width={660} height={460} is={militaryCollegeGiftPrefab}>
    <List name="_scrollview" width={580} height={220} space={72} y={40} cell={line} />
    <Text name="_txt_time" lan="" size={font.small} tint={color.soft} y={-98} width={560} />
    <TextButton name="_btnGet" lan="academy_collect" kind="main" width={220} y={-160} />
    <Text name="_received" lan="activity_claimed" tint={color.good} y={-160} width={220} />
  </Dialog>
);
