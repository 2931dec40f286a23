/*
 * Lays out the challenge page: stars and rank at the upper left, reward and ranking buttons at the
 * upper right, and a horizontal list of star tiers below.
 */
import { ActivityPage, color, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { spaceChallengeItem, spaceChallengePrefab } from '@/modes/challenge/activity/spaceChallenge';

/**
 * Start of the label column. Labels 200 wide end at -240, and the values begin at -230, 10 further
 * on.
 */
const left = { align: 'left', x: -440 } as const;

/**
 * The claim button and the claimed text share one spot, so they should not be visible together.
 * The red dot is a child of the button and disappears with it.
 */
const tier = (
  <Frame name="spaceChallengeItem" look="row" width={150} height={220} is={spaceChallengeItem}>
    <ItemIcon size={96} y={34} />
    <Text name="_labStar" bold tint={color.gold} y={-36} width={140} />
    <TextButton name="_claim" lan="activity_claim" kind="main" width={126} height={44} y={-78}>
      <Image name="_red" path="kit/dot" width={22} height={22} x={60} y={20} />
    </TextButton>
    <Text name="_claimed" lan="activity_claimed" size={font.small} tint={color.good} y={-78} width={126} />
  </Frame>
);

/**
 * Tiers 150 wide at a spacing of 164 leave 14 between them. Five span 4 * 164 + 150 = 806 of the
 * 900 width, and a sixth has to be scrolled to.
 */
export default (
  <ActivityPage
    title="activity_spaceChallenge"
    text="8_spaceChallenge_1"
    time="_timeCoutdown"
    is={spaceChallengePrefab}
  >
    <Text name="_time" lan="4_activity11" size={font.small} tint={color.soft} x={400} y={230} width={160} />
    <Text lan="8_spaceChallenge_2" size={font.small} tint={color.soft} {...left} y={196} width={200} />
    <Text name="_stars" size={font.head} bold tint={color.gold} align="left" x={-230} y={196} width={140} />
    <Text lan="8_spaceChallenge_3" size={font.small} tint={color.soft} {...left} y={150} width={200} />
    <Text name="_rank" lan="" size={font.head} bold align="left" x={-230} y={150} width={200} />
    <TextButton name="_btnReward" lan="8_spaceChallenge_5" width={200} x={130} y={172} />
    <TextButton name="_btnRank" lan="8_spaceChallenge_6" kind="main" width={200} x={350} y={172} />
    <Text lan="8_spaceChallenge_4" bold {...left} y={90} width={400} />
    <List name="_scrollview" horizontal width={900} height={240} y={-60} space={164} cell={tier} />
  </ActivityPage>
);
