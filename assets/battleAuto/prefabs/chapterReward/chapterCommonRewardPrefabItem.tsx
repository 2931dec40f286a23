/*
 * Lays out one row of the common chapter rewards: chapter at the left, items in the middle and the
 * state of the claim at the right.
 */
import { color, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { chapterCommonRewardPrefabItem } from '@/mainline/screens/chapterCommonRewardPrefabItem';

/**
 * Shared with the dialog, whose list takes its width and step from here.
 */
export const ROW = { width: 680, height: 110 };

/**
 * _btnGet, _btnGo and _isGot share x 256, so two shown together would overlap.
 */
export default (
  <node name="chapterCommonRewardPrefabItem" {...ROW} is={chapterCommonRewardPrefabItem}>
    <Frame name="_bg" look="row" {...ROW} />
    <Text name="_txtChapter" size={font.body} bold align="left" x={-320} width={220} />
    <List
      name="_items"
      horizontal
      width={250}
      height={84}
      x={36}
      space={82}
      cell={<ItemIcon name="itemIconPrefab" size={74} />}
    />
    <TextButton name="_btnGet" lan="chapter_reward_get" kind="main" width={130} height={50} x={256} />
    <TextButton name="_btnGo" lan="1_common_4" width={130} height={50} x={256} />
    <Text name="_isGot" lan="chapter_reward_got" size={font.body} tint={color.good} x={256} width={130} />
  </node>
);
