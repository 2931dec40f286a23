/*
 * Lays out the boss challenge page: the boss in the middle, damage and side buttons on the left,
 * the ranking and the challenge button on the right, and a strip of damage chests along the
 * bottom. Ranks is placed once as a ready piece, while Chest is the template that the _chests list
 * repeats. Both carry a class of their own, so the page class need not drive their inner nodes.
 */
import { ActivityPage, color, Frame, font, IconButton, Image, List, Text, TextButton, TopThree } from '@kit';
import { bossChallengeItemPrefab } from '@/activities/general/bossChallenge/bossChallengeItemPrefab';
import { bossChallengePrefab } from '@/activities/general/bossChallenge/bossChallengePrefab';
import { bossChallengeRankPrefab } from '@/activities/general/bossChallenge/bossChallengeRankPrefab';
import { Skeleton } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * _box0 and _box1 are the same picture at the same spot, the second tinted and off at first, so a
 * chest can change its look by switching nodes.
 */
const Chest = (
  <node name="bossChallengeItemPrefab" width={110} height={110} is={bossChallengeItemPrefab}>
    <Image name="_box0" path="$bundleRes/public/itemIcon/box_damage" width={72} height={72} y={12} />
    <Image
      name="_box1"
      path="$bundleRes/public/itemIcon/box_damage"
      tint={color.line}
      width={72}
      height={72}
      y={12}
      active={false}
    />
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={34} height={34} x={24} y={-2} />
    <Text name="_labDamage" size={font.small} bold outline={color.deep} y={-36} width={106} />
  </node>
);

/**
 * The frame reaches from y = -60 to 240, which leaves 14 above the challenge button, whose top
 * edge is at -74. _btnDetail starts hidden.
 */
const Ranks = (
  <Frame name="_ranks" look="row" width={270} height={300} x={342} y={90} is={bossChallengeRankPrefab}>
    <TopThree y={54} />
    <Text lan="rank_own" size={font.small} tint={color.soft} align="left" x={-120} y={-62} width={120} />
    <Text name="_labMyRank" lan="" size={font.small} bold align="right" x={120} y={-62} width={120} />
    <TextButton name="_btnDetail" lan="rank_title" size={font.small} width={200} height={44} y={-112} active={false} />
  </Frame>
);

/**
 * Chests stand 124 apart, so seven take 868 of the list's 940 and an eighth would pass its edge.
 */
export default (
  <ActivityPage
    title="3_activityTab_boosChallenge"
    text="bossChallenge_text"
    time="_timeCoutdown"
    is={bossChallengePrefab}
  >
    <node name="_boss" x={-120} y={-90}>
      <Skeleton />
    </node>
    <Text name="_labName" lan="" size={font.title} bold outline={color.deep} x={-120} y={212} width={420} />
    <Text lan="bossChallenge_damage" size={font.small} tint={color.soft} align="left" x={-470} y={212} width={220} />
    <Text name="_labDamage" size={font.title} bold tint={color.gold} align="left" x={-470} y={180} width={260} />
    <TextButton name="_btnTasks" lan="bossChallenge_tasks" width={180} x={-380} y={116} is={Reminder} />
    <TextButton name="_btnTiers" lan="bossChallenge_tiers" width={180} x={-380} y={56} />
    <IconButton name="_btnExplain" icon="iconHelp" width={44} height={44} x={-448} y={0} />
    {Ranks}
    <TextButton
      name="_btnChallenge"
      lan="guildBoss_challenge"
      kind="main"
      width={250}
      height={64}
      x={342}
      y={-106}
      is={Reminder}
    />
    <Frame name="track" look="row" width={960} height={116} y={-198}>
      <List name="_chests" horizontal width={940} height={110} space={124} cell={Chest} />
    </Frame>
  </ActivityPage>
);
