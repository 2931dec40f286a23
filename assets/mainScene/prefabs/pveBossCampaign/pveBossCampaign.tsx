import { color, Frame, font, HelpAndHome, List, Screen, Tag, Text } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { pveBossCampaign, pveBossCampaignItem } from '@/modes/pve/boss_campaign/pveBossCampaign';

const CARD = { width: 340, height: 440 } as const;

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
      <Tag name="_endView" lan="boss_over" tint={color.soft} width={110} height={28} y={190} active={false} />
      <Text name="_labName" lan="" size={font.head} bold y={-136} width={310} />
      <Text name="_labTime" lan="" size={font.small} tint={color.gold} y={-178} width={310} />
      <Text name="_lab" lan="" size={font.small} bold y={-178} width={310} />
    </Frame>
  </node>
);

export default (
  <Screen title="13_pveBossCampaign1" background="public/img/bg/space" bar={<HelpAndHome />} is={pveBossCampaign}>
    <List name="_scrollView" horizontal width={1180} height={520} y={-30} space={CARD.width + 24} cell={Campaign} />
  </Screen>
);
