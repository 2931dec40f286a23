/*
 * Lays out a screen with a horizontal row of mode cards. Each card stacks a background, a type
 * picture, a time, an information strip and a running tag; its button, lock, title and tip come
 * from `ModeCard`.
 */
import { color, Frame, font, HomeButton, List, ModeCard, Screen, Tag, Text } from '@kit';
import { Sprite } from '@/engine';
import { pveDemonPalaceItem } from '@/modes/pve/hub/pveDemonPalaceItem';
import { pveDemonPalacePrefab } from '@/modes/pve/hub/pveDemonPalacePrefab';

const CARD = { width: 286, height: 500 } as const;
/**
 * Pitch of the cards: 300 - 286 leaves a gap of 14.
 */
const SPACE = 300;
/**
 * Tells `ModeCard` which node names to give its parts, so that they suit the component on the
 * card.
 */
const NAMES = { button: '_btnClick', lock: '_lock', title: '_labName', tip: '_labLock' };
/**
 * Look of both `_bossBg` and `_numBg`. They share y 190 and start hidden, since only one can be
 * read at a time.
 */
const strip = { look: 'plate', border: 8, tint: { ...color.deep, a: 215 }, width: 200, height: 30 } as const;

const Card = (
  <ModeCard name="pveDemonPalaceItem" {...CARD} names={NAMES} is={pveDemonPalaceItem}>
    <node name="_bg" width={CARD.width - 16} height={CARD.height - 16}>
      <Sprite />
    </node>
    <node name="_bgType" width={270} height={270} y={24}>
      <Sprite />
    </node>
    <Text name="_labTime" lan="" size={font.small} outline={color.deep} y={222} width={250} />
    <Frame name="_bossBg" {...strip} y={190} active={false}>
      <Text name="_labChapter" lan="" size={font.small} width={190} />
    </Frame>
    <Frame name="_numBg" {...strip} y={190} active={false}>
      <Text name="_labInfo1" lan="" size={font.small} width={190} />
    </Frame>
    <Tag name="_ani" lan="pve_running" tint={color.accent} width={110} x={0} y={-130} active={false} />
  </ModeCard>
);

export default (
  <Screen title="" background="public/img/bg/deck" bar={<HomeButton />} is={pveDemonPalacePrefab}>
    <List
      name="_cards"
      // As wide as the window: a card that is cut off tells that there are more.
      width={1280}
      height={CARD.height + 10}
      space={SPACE}
      horizontal
      settings={{ center: true }}
      y={-30}
      cell={Card}
    />
  </Screen>
);
