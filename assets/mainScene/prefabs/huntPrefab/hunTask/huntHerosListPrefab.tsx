/*
 * Builds the roster dialog of the hunt, a grid of cards with a tip and a button below.
 */
import { color, Dialog, HuntCard, List, Text, TextButton } from '@kit';
import { part } from '@/engine';
import { huntHerosListItemPrefab, huntHerosListPrefab } from '@/modes/challenge/hunt/huntHerosListPrefab';
import { Reminder } from '@/player/Reminder';

const cell = (
  <node name="huntHerosListItemPrefab" width={160} height={208} is={huntHerosListItemPrefab}>
    <HuntCard />
  </node>
);

/**
 * Five columns in 900 give each card 180 for its width of 160. Two rows take 208 + 222 = 430 of
 * the height of 436.
 */
export default (
  <Dialog title="hunt_roster" width={1000} height={630} is={huntHerosListPrefab}>
    <List name="_list" width={900} height={436} y={16} columns={5} space={222} cell={cell} />
    <Text lan="hunt_campTip" tint={color.soft} align="left" x={-450} y={-256} width={620} />
    <TextButton name="_btnLvUp" kind="main" lan="hunt_camps" width={220} x={340} y={-256}>
      {part(Reminder)}
    </TextButton>
  </Dialog>
);
