/*
 * Lays out the trial activity: a heading and two buttons on one line, with the list of stages
 * below. Each row is a ClaimRow that shows a fight button instead of a claim button. The tasks
 * button carries a Reminder component, the records button does not.
 */
import { ActivityPage, CLAIM_ROW, ClaimRow, color, font, List, Text, TextButton } from '@kit';
import { openserverTrialItemPrefab } from '@/activities/open_server/trial/openserverTrialItemPrefab';
import { openserverTrialPrefab } from '@/activities/open_server/trial/openserverTrialPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * claim is null because _btnGo, added as a child at x 386, takes the action place; received and
 * ahead name the row's two other states.
 */
const cell = (
  <ClaimRow
    name="openserverTrialItemPrefab"
    text="_power"
    hasBar={false}
    claim={null}
    received="_labComplete"
    ahead="_labNoComplete"
    is={openserverTrialItemPrefab}
  >
    <TextButton name="_btnGo" lan="trial_fight" kind="main" size={font.small} width={136} height={50} x={386} />
  </ClaimRow>
);

/**
 * The buttons reach down to y 203 and the list up to 190, so only 13 separates them.
 */
export default (
  <ActivityPage title="trial_title" text="trial_text" time="_timeCoutdown" is={openserverTrialPrefab}>
    <Text lan="trial_stages" size={font.body} bold tint={color.accent} align="left" x={-470} y={226} width={400} />
    <TextButton
      name="_btnTask"
      lan="trial_tasks"
      size={font.small}
      width={150}
      height={46}
      x={222}
      y={226}
      is={Reminder}
    />
    <TextButton name="_btnRecord" lan="trial_records" size={font.small} width={150} height={46} x={392} y={226} />
    <List name="_scrollview" width={960} height={440} y={-30} space={CLAIM_ROW.space} cell={cell} />
  </ActivityPage>
);
