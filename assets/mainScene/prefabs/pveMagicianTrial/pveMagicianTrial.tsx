/*
 * Lays out a screen with a horizontal list of trial cards and two buttons, sweep and challenge.
 * The list repeats the Card template, whose logic class fills one card, while pveMagicianTrial
 * drives the screen. Reminder is attached both to a small node on the card and directly to the
 * sweep button.
 */
import { Claimed, color, Frame, font, HomeButton, Image, ItemList, List, Screen, Text, TextButton } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { pveMagicianTrial, pveMagicianTrialItem } from '@/modes/pve/magician_trial/pveMagicianTrial';
import { Reminder } from '@/player/Reminder';

const CARD = { width: 228, height: 470 } as const;
const INNER = { width: CARD.width - 16, height: CARD.height - 16 } as const;

/**
 * The dark panel ends flush with the picture: -132 - 95 = -227, which is half of 454. Claimed lies
 * at the same y as the rewards and after them, so it covers them when shown.
 */
const Card = (
  <Frame name="pveMagicianTrialItem" look="window" {...CARD} is={pveMagicianTrialItem}>
    <node name="_itemBg" {...INNER}>
      <Sprite />
      {part(Button)}
    </node>
    <Image path="kit/white" tint={{ ...color.deep, a: 190 }} width={INNER.width} height={190} y={-132}>
      <Text name="_labName" lan="" size={font.head} bold y={70} width={190} />
      <Text name="_labLv" lan="" size={font.small} tint={color.gold} y={38} width={190} />
      <ItemList name="_rewards" columns={2} lines={1} size={80} y={-32} />
      <Claimed name="_claimed" width={180} height={86} y={-32} />
    </Image>
    <node name="_select" {...CARD} active={false}>
      <Sprite />
    </node>
    <node name="_nodeRed" width={20} height={20} x={100} y={220} is={Reminder} />
  </Frame>
);

/**
 * Five cards fit without scrolling: 5 × 228 + 4 × 20 = 1220 of 1236.
 */
export default (
  <Screen title="13_pveMagicianTrial1" background="public/img/bg/deck" bar={<HomeButton />} is={pveMagicianTrial}>
    <List name="_types" horizontal width={1236} height={CARD.height} y={20} space={CARD.width + 20} cell={Card} />
    <TextButton name="_btnSweep" lan="trial_sweep" width={190} x={230} y={-296} is={Reminder} />
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={220} x={460} y={-296} />
  </Screen>
);
