/*
 * Lays out the wish draw page: the hero with the draws left, a line with race, rarity and name,
 * and a button to set the hero.
 */
import { ActivityPage, color, DrawsLeft, font, PoolButtons, PoolExtras, Text, TextButton } from '@kit';
import { buildActivityWishPrefab } from '@/economy/draws/activity/buildActivityWishPrefab';
import { Sprite } from '@/engine';

/**
 * Shared by the race and rarity pictures. The second one ends at x = -60 and the name starts at
 * -50, so a long name grows away from them.
 */
const badge = { width: 40, height: 40 };

export default (
  <ActivityPage title="draws_wishPool" time="_openTIme" is={buildActivityWishPrefab}>
    <node name="_nodeSelect1">
      <node name="_hero" width={470} height={470} x={-60} y={20}>
        <Sprite />
      </node>
      <DrawsLeft x={312} y={176} />
    </node>
    <node name="_selectLayer" width={300} height={60} x={-340} y={12}>
      <node name="_img_race" {...badge} x={-126}>
        <Sprite />
      </node>
      <node name="_img_rarity" {...badge} x={-80}>
        <Sprite />
      </node>
      <Text name="_labName" lan="" size={font.head} bold outline={color.deep} align="left" x={-50} width={200} />
    </node>
    <TextButton name="_btnSetHero" width={170} height={46} x={-396} y={-38}>
      <Text name="_changLb" lan="" size={font.small} width={160} />
    </TextButton>
    <PoolExtras />
    <PoolButtons x={248} y={-206} />
  </ActivityPage>
);
