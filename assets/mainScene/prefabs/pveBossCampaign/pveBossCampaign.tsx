/*
 * Lays out the screen of boss campaigns as a horizontal list of cards. A card shows the boss
 * picture, name and time, and near its top either a damage tier with its reward or a tag saying
 * that the campaign is over. The whole card is a button, while the tier has a touch area of its
 * own.
 */
import { Bar, color, Frame, font, HelpAndHome, Image, List, Screen, Tag, Text } from '@kit';
import { itemIconMin } from '@/bag/itemIconMin';
import { Button, part, Sprite } from '@/engine';
import { pveBossCampaignHurtItemPrefab } from '@/modes/pve/boss_campaign/campaignTiers';
import { pveBossCampaign, pveBossCampaignItem } from '@/modes/pve/boss_campaign/pveBossCampaign';
import { Reminder } from '@/player/Reminder';

const CARD = { width: 340, height: 440 } as const;

/**
 * Used for the row and for `_touch`, so that the touch area covers the whole row.
 */
const TIER = { width: 290, height: 44 } as const;

/**
 * `_touch` comes last and so lies above the other parts; it starts inactive, and until it is
 * switched on a tap isn't caught by it. The gold frame and the check mark start hidden too.
 */
const Tier = (
  <Frame name="_tier" look="row" {...TIER} y={190} active={false} is={pveBossCampaignHurtItemPrefab}>
    <Frame name="_hurt" look="select" tint={color.gold} width={298} height={50} scaleX={-1} active={false} />
    <Text lan="boss_total" size={font.tiny} tint={color.soft} align="left" x={-134} y={8} width={86} />
    <Text name="_hurtNum" size={font.tiny} bold align="right" x={16} y={8} width={62} />
    <Bar name="_bar" tint={color.gold} width={150} height={8} x={-59} y={-11} />
    <node name="_itemIconMin" width={36} height={36} x={48} is={itemIconMin}>
      <node name="_icon" width={36} height={36}>
        <Sprite />
      </node>
    </node>
    <Text name="_labNum" size={font.small} bold align="left" x={70} width={68} />
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={28} height={28} x={48} active={false} />
    <node name="_touch" {...TIER} active={false}>
      {part(Button)}
    </node>
  </Frame>
);

/**
 * The tier and `_endView` share y 190, and both start hidden. `_labTime` and `_lab` share y -178
 * but are both active, so only one of them should hold text at a time.
 */
const Campaign = (
  <node name="pveBossCampaignItem" width={CARD.width} height={520} is={pveBossCampaignItem}>
    <Frame name="_bg" look="window" {...CARD}>
      <node name="_btn" {...CARD}>
        {part(Button)}
        <node name="_img" width={310} height={310} y={50}>
          <Sprite />
        </node>
      </node>
      <Frame name="_openView" look="select" tint={color.accent} {...CARD} scaleX={-1} active={false} />
      {Tier}
      <Tag name="_endView" lan="boss_over" tint={color.soft} width={110} height={28} y={190} active={false} />
      <Text name="_labName" lan="" size={font.head} bold y={-136} width={310} />
      <Text name="_labTime" lan="" size={font.small} tint={color.gold} y={-178} width={310} />
      <Text name="_lab" lan="" size={font.small} bold y={-178} width={310} />
      <node name="_red" {...CARD} is={Reminder} />
    </Frame>
  </node>
);

/**
 * The pitch is 340 + 24 = 364, so a width of 1180 has room for three cards and part of a fourth.
 */
export default (
  <Screen title="13_pveBossCampaign1" background="public/img/bg/space" bar={<HelpAndHome />} is={pveBossCampaign}>
    <List name="_scrollView" horizontal width={1180} height={520} y={-30} space={CARD.width + 24} cell={Campaign} />
  </Screen>
);
