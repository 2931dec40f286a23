/*
 * Builds the dialog for choosing one of the player's saved teams, with a row for each team and a
 * text for when there are none.
 */
import { color, Dialog, Frame, List, SavedQueue, Text, TextButton } from '@kit';
import { heroIntroductionTeamItem, heroIntroductionTeams } from '@/social/introduction/heroIntroductionTeams';

const ROW = { width: 700, height: 200 };

/**
 * The formation keeps its normal size and its default slots here, unlike on the line-up page,
 * which enlarges it and passes its own.
 */
const team = (
  <Frame name="heroIntroductionTeamItem" look="row" {...ROW} is={heroIntroductionTeamItem}>
    <SavedQueue x={-120} />
    <Text name="_labName" lan="" bold y={50} x={226} width={190} />
    <TextButton name="_btnChoose" kind="main" lan="heroIntroduction_take" width={170} x={226} y={-20} />
  </Frame>
);

export default (
  <Dialog title="heroIntroduction_chooseTeam" width={760} height={560} is={heroIntroductionTeams}>
    <List name="_scrollview" width={720} height={430} y={-30} space={208} cell={team} />
    <Text name="_labEmpty" lan="heroIntroduction_noTeams" tint={color.soft} width={600} />
  </Dialog>
);
