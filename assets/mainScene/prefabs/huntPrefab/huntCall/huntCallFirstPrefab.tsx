/*
 * Lays out the screen for the first call: a grid of hero cards to select from, a tip above, and a
 * count with the confirm button below. The cell stacks the card, a selection frame that starts
 * hidden, and two places to tap.
 */
import { color, Frame, font, HuntCard, IconButton, Image, List, Screen, Text, TextButton } from '@kit';
import { huntCallFirstItemPrefab } from '@/modes/challenge/hunt/huntCallFirstItemPrefab';
import { huntCallFirstPrefab } from '@/modes/challenge/hunt/huntCallFirstPrefab';

const card = { width: 160, height: 208 };

/**
 * _btnSelect has no picture and covers the card's 160 by 208. _btnLook lies within that area, so
 * it must come after it to stay on top and get its own taps.
 */
const cell = (
  <node name="huntCallFirstItemPrefab" width={190} height={226} is={huntCallFirstItemPrefab}>
    <HuntCard />
    <Frame name="_select" look="select" tint={color.accent} width={172} height={220} active={false}>
      <Image path="kit/iconCheck" tint={color.accent} width={40} height={40} x={56} y={-80} />
    </Frame>
    <node name="_btnSelect" {...card} />
    <IconButton name="_btnLook" icon="iconHelp" width={38} height={38} x={60} y={82} />
  </node>
);

export default (
  <Screen title="hunt_firstCall" is={huntCallFirstPrefab}>
    <Text name="_tip" lan="" size={font.head} bold y={244} width={900} />
    <List
      name="_list"
      width={820}
      height={484}
      y={-20}
      columns={4}
      space={240}
      settings={{ singleLineCenterSpace: 200 }}
      cell={cell}
    />
    <Text name="_count" lan="" tint={color.gold} x={-190} y={-308} width={240} />
    <TextButton name="_btnConfirm" kind="main" lan="hunt_confirm" width={220} x={50} y={-308} />
  </Screen>
);
