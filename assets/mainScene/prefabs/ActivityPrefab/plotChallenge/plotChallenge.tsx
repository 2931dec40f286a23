/*
 * Lays out the story challenge as an activity page with a dimmed background and a list of stage
 * rows. The page is exported as a component so that other prefabs can reuse it, and the default
 * export renders it once for this prefab. The background is declared before the list, so it stays
 * behind.
 */
import { ActivityPage, color, Image, List, PAGE, STAGE_ROW, StageRow } from '@kit';
import type { Piece } from '@/engine';
import { plotChallenge, plotChallengeItem } from '@/modes/challenge/activity/plotChallenge';

const order = (
  <StageRow
    name="plotChallengeItem"
    go="1_activityTab_plotchallenge_100001"
    won="1_handbook_100021"
    reward="1_activityTab_plotchallenge_100002"
    locked="1_activityTab_plotchallenge_100004"
    is={plotChallengeItem}
  />
);

/** The festivals have it as well. */
export const StoryPage = (): Piece => (
  <ActivityPage title="1_activityTab_plotchallenge" text="plotChallenge_text" time="_timeCoutdown" is={plotChallenge}>
    <Image
      name="_bg"
      path="public/img/bg/hangar"
      tint={{ ...color.white, a: 110 }}
      width={PAGE.width - 4}
      height={520}
    />
    <List name="_scrollview" width={STAGE_ROW.width} height={496} space={STAGE_ROW.space} cell={order} />
  </ActivityPage>
);

export default <StoryPage />;
