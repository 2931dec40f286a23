/*
 * Lays out the wave challenge page from three blocks built beforehand: a reward cell, the reward
 * strip that repeats it, and the ranking panel. The strip and the panel are finished elements, not
 * components, so they are placed as values and take no props. The strip runs along the bottom,
 * with the helper, challenge and ranking frames side by side above it. The page, the strip and the
 * reward cell each carry a component of their own.
 */
import { ActivityPage, Bar, Claimed, color, Frame, font, ItemIcon, List, Text, TextButton, TopThree } from '@kit';
import { waveChallengePrefab } from '@/modes/challenge/activity/waveChallengePrefab';
import {
  waveChallengeTimesRewardsItemPrefab,
  waveChallengeTimesRewardsPrefab,
} from '@/modes/challenge/activity/waveChallengeTimesRewardsPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Width of a cell and of its bar, and also the spacing of the list, so the bars of neighbouring
 * cells meet and read as one line.
 */
const CELL = 124;
/**
 * Gives the total and the buff line the same left edge; as const keeps align the literal 'left'
 * instead of a plain string.
 */
const left = { align: 'left', x: -470 } as const;

/**
 * The claim button is just 84 by 30, but its reach of 96 by 100 takes in the height of the icon
 * too.
 */
const Reward = (
  <node name="waveChallengeTimesRewardsItemPrefab" width={CELL} height={140} is={waveChallengeTimesRewardsItemPrefab}>
    <ItemIcon size={72} y={30} />
    <Claimed name="_claimed" scaleX={0.72} scaleY={0.72} y={30} />
    <TextButton
      name="_btnClaim"
      lan="activity_claim"
      kind="main"
      size={font.tiny}
      width={84}
      height={30}
      y={4}
      reach={{ width: 96, height: 100, y: 16 }}
    />
    <Bar name="_progressBar" width={CELL} height={8} y={-24} />
    <Text name="_labWave" lan="" size={font.small} y={-48} width={CELL - 8} />
  </node>
);

/**
 * The list spans x -310 to 470 and shows about six cells of 124; the total and the preview button
 * keep to the left of it.
 */
const Rewards = (
  <Frame name="_timesRewards" look="row" width={960} height={150} y={-180} is={waveChallengeTimesRewardsPrefab}>
    <Text name="_labTotalWaves" lan="" bold tint={color.gold} x={-402} y={24} width={140} />
    <TextButton name="_btnPreview" lan="wave_preview" size={font.small} width={136} height={42} x={-402} y={-28} />
    <List name="_scrollview" horizontal width={780} height={140} space={CELL} x={80} cell={Reward} />
  </Frame>
);

/**
 * Its right edge is at x 479, almost level with the strip's 480, and its bottom at -92 stays 13
 * above the strip.
 */
const Ranks = (
  <Frame name="_ranks" look="row" width={290} height={344} x={334} y={80}>
    <TopThree y={80} />
    <Text lan="rank_own" size={font.small} tint={color.soft} align="left" x={-126} y={-28} width={120} />
    <Text name="_labMyRank" lan="" size={font.small} bold align="right" x={126} y={-28} width={120} />
    <List
      name="_rankRewards"
      horizontal
      width={250}
      height={72}
      space={76}
      y={-76}
      cell={<ItemIcon name="itemIconPrefab" size={66} />}
    />
    <TextButton name="_btnRank" lan="rank_title" size={font.small} width={200} height={42} y={-140} />
  </Frame>
);

/**
 * The help, daily reward and challenge buttons also carry Reminder. The claimed mark lies over the
 * right end of the daily reward button.
 */
export default (
  <ActivityPage title="wave_title" text="wave_text" time="_timeCoutdown" is={waveChallengePrefab}>
    <Text name="_labPhase" lan="" size={font.small} tint={color.soft} align="right" x={474} y={276} width={260} />
    <Text name="_labTotal" lan="" size={font.title} bold tint={color.gold} {...left} y={222} width={360} />
    <Text name="_labBuff" lan="" size={font.small} tint={color.good} {...left} y={184} width={620} />
    <Frame look="row" width={300} height={240} x={-330} y={30}>
      <Text name="_labHelpers" lan="" bold y={74} width={270} />
      <Text name="_labHelpLeft" lan="" size={font.small} tint={color.soft} y={34} width={270} />
      <TextButton name="_btnHelp" lan="wave_help" width={200} y={-54} is={Reminder} />
    </Frame>
    <Frame look="row" width={300} height={240} x={-10} y={30}>
      <TextButton name="_btnReward" lan="wave_daily" size={font.small} width={200} height={46} y={74} is={Reminder} />
      <Claimed name="_rewarded" scaleX={0.46} scaleY={0.46} x={78} y={74} />
      <Text name="_labTries" lan="" size={font.small} y={16} width={270} />
      <TextButton name="_btnChallenge" lan="wave_challenge" kind="main" width={230} height={64} y={-54} is={Reminder} />
    </Frame>
    {Ranks}
    {Rewards}
  </ActivityPage>
);
