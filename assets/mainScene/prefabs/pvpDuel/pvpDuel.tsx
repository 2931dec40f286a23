/*
 * Lays out the duel screen: a bar with three tabs, a palace button and the help and home buttons,
 * above four empty roots that share one size and place. `pvpDuel` is attached to the whole screen.
 */
import { font, HelpAndHome, Screen, Tab, TextButton } from '@kit';
import { type Piece, part, ToggleGroup } from '@/engine';
import { pvpDuel } from '@/modes/duel/pvpDuel';
import { Reminder } from '@/player/Reminder';

const TABS = [
  ['_btnInteract', 'duel_live'],
  ['_btnHall', 'duel_hall'],
  ['_btnSchedule', 'duel_schedule'],
] as const;
/**
 * Four roots for three tabs: `_rootWait` has no tab of its own.
 */
const ROOTS = ['_rootInteract', '_rootWait', '_rootHall', '_rootSchedule'];

/**
 * `156 * (i - 1)` gives x = -156, 0 and 156, which is centred for three tabs only; a fourth needs
 * another offset.
 */
const bar: Piece = (
  <>
    <node name="tabs" width={480} height={54} x={0} y={-36}>
      <ToggleGroup />
      {TABS.map(([name, lan], i) => (
        <Tab name={name} lan={lan} size={font.small} width={150} height={50} x={156 * (i - 1)}>
          {name === '_btnInteract' && part(Reminder)}
        </Tab>
      ))}
    </node>
    <TextButton name="_btnPalace" lan="duel_palace" size={font.small} width={150} height={48} x={350} y={-36}>
      {part(Reminder)}
    </TextButton>
    <HelpAndHome />
  </>
);

export default (
  <Screen title="pvpHub_duel" bar={bar} is={pvpDuel}>
    {ROOTS.map((name) => (
      <node name={name} width={1280} height={640} y={-36} />
    ))}
  </Screen>
);
