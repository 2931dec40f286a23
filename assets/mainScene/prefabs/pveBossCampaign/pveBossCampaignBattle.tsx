/*
 * Lays out the battle screen of a boss campaign in two halves. The boss stands on the left, above
 * a horizontal strip of damage tiers; a panel on the right holds the time, the favoured camps, the
 * rewards and the buttons for rewards, ranking, sweeping and fighting.
 */
import {
  Bar,
  BossName,
  color,
  Frame,
  font,
  HelpAndHome,
  Image,
  ItemIcon,
  ItemList,
  Line,
  List,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { Button, part, Sprite } from '@/engine';
import { pveBossCampaignHurtRewardPrefab } from '@/modes/pve/boss_campaign/campaignTiers';
import { pveBossCampaignBattle } from '@/modes/pve/boss_campaign/pveBossCampaignBattle';
import { Reminder } from '@/player/Reminder';

const WIDTH = 520;
/**
 * The height is also that of the strip, so a taller tile enlarges the list with it.
 */
const TIER = { width: 180, height: 130 } as const;

/**
 * The bar fills the tile's 180, and with a pitch of 190 only 10 separate it from the next, so the
 * bars read as one line of progress. `_hurt2` is an invisible button over the icon; it starts
 * inactive, as do the highlight, the check mark and the red dot.
 */
const Tier = (
  <node name="pveBossCampaignHurtRewardPrefab" {...TIER} is={pveBossCampaignHurtRewardPrefab}>
    <Bar name="_bar" tint={color.gold} width={TIER.width} height={12} y={-56} />
    <ItemIcon size={72} y={-6} />
    <Image name="_hurt" path="kit/slot" tint={color.gold} width={80} height={80} y={-6} active={false} />
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={44} height={44} y={-6} active={false} />
    <node name="_hurt2" width={80} height={80} y={-6} active={false}>
      {part(Button)}
    </node>
    <Image name="_red" path="kit/dot" width={18} height={18} x={40} y={32} active={false} />
    <Text name="_hurtNum" size={font.small} bold outline={color.deep} y={50} width={TIER.width - 10} />
  </node>
);

/**
 * The panel is centred at x 346 and reaches from 86 to 606, clear of the tier strip, which ends at
 * 0. The camp pictures stand at x 90, 144 and 198.
 */
const Details = (
  <Frame width={WIDTH} height={480} x={346} y={-26}>
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} y={204} width={WIDTH - 50} />
    <node name="_attrBg" width={WIDTH - 48} height={50} y={154}>
      <Text lan="boss_camps" size={font.small} tint={color.soft} align="left" x={-236} width={280} />
      {[0, 1, 2].map((place) => (
        <node name={`_camp_${place}`} width={42} height={42} x={90 + 54 * place}>
          <Sprite />
        </node>
      ))}
    </node>
    <Line width={WIDTH - 40} y={118} />
    <Text lan="boss_rewards" size={font.small} tint={color.soft} y={94} width={300} />
    <ItemList name="_rewards" columns={5} lines={1} size={84} y={32} />
    <TextButton name="_btnReward" lan="treasure_damageReward" width={220} x={-120} y={-62} size={font.small} />
    <TextButton name="_btnRank" lan="rank_title" width={220} x={120} y={-62} size={font.small} />
    <Text name="_sweepLb" lan="" size={font.small} y={-124} width={400} />
    <TextButton name="_btnSweep" lan="anni_sweep" width={220} x={-120} y={-180} />
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={220} x={120} y={-180} is={Reminder} />
  </Frame>
);

/**
 * 580 / 190 leaves room for three tiers at once; the others are reached by scrolling.
 */
export default (
  <Screen title="13_pveBossCampaign1" background="public/img/bg/space" bar={<HelpAndHome />} is={pveBossCampaignBattle}>
    <BossName x={-290} y={20} />
    <List
      name="_scrollviewHurts"
      horizontal
      width={580}
      height={TIER.height}
      x={-290}
      y={-276}
      space={190}
      cell={Tier}
    />
    {Details}
  </Screen>
);
