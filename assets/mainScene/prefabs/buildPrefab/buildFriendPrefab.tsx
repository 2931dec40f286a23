/*
 * Lays out a full page for one pool: a fixed hero picture over a light, the contents at the right
 * and two draw buttons at the bottom. The buttons name separate cost labels and icons, so the two
 * prices can be set independently.
 */
import { color, DrawButton, Fill, Frame, font, Image, ItemList, Text } from '@kit';
import { buildFriendPrefab } from '@/economy/draws/buildFriendPrefab';
import { part } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Later children draw on top, so the light has to stay before the hero. The free label is a child
 * of the first button and moves with it.
 */
export default (
  <node width={1280} height={720} is={buildFriendPrefab}>
    <Fill />
    <Image path="mainScene/img/buildPrefab/light" tint={{ ...color.good, a: 120 }} width={760} height={760} x={70} />
    <Image path="$bundleRes/public/heroPicture/22401" width={560} height={560} x={20} y={0} />
    <Frame look="row" width={380} height={392} x={430} y={92}>
      <Text lan="13_build_23" size={font.head} bold tint={color.gold} y={164} />
      <Text lan="draws_contents" size={font.small} tint={color.soft} y={132} />
      <ItemList name="_rewards" columns={4} lines={3} size={78} y={-24} />
    </Frame>
    <DrawButton name="_wishOne" lan="4_wish61" money="_oneMoney" icon="_oneSp" x={180} y={-282}>
      {part(Reminder)}
      <Text name="_labFree" lan="draws_freeToday" size={font.body} bold tint={color.good} outline={color.deep} y={50} />
    </DrawButton>
    <DrawButton name="_wishTen" lan="4_wish60" money="_tenMoney" icon="_tenSp" isMain x={412} y={-282}>
      {part(Reminder)}
    </DrawButton>
  </node>
);
