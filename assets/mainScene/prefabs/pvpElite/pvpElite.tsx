/*
 * Lays out the elite screen: a bar with three tabs, help and home, above three empty roots that
 * share one size and place. `pvpElite` is attached to the whole screen.
 */
import { font, HelpAndHome, Screen, Tab } from '@kit';
import { type Piece, part, ToggleGroup } from '@/engine';
import { pvpElite } from '@/modes/elite/pvpElite';
import { Reminder } from '@/player/Reminder';

const TABS = [
  ['_btnMatchHall', 'elite_hall'],
  ['_btnInteract', 'elite_live'],
  ['_btnMatchSchedule', 'elite_bracket'],
] as const;

/**
 * Only `_btnInteract` carries a `Reminder`; for the other tabs the condition is `false` and adds
 * no child. The tabs stand at x = -176, 0 and 176 within their group.
 */
const bar: Piece = (
  <>
    <node name="tabs" width={540} height={54} x={70} y={-36}>
      <ToggleGroup />
      {TABS.map(([name, lan], i) => (
        <Tab name={name} lan={lan} size={font.small} width={170} height={50} x={176 * (i - 1)}>
          {name === '_btnInteract' && part(Reminder)}
        </Tab>
      ))}
    </node>
    <HelpAndHome />
  </>
);

export default (
  <Screen title="pvpHub_elite" bar={bar} is={pvpElite}>
    <node name="_pvpEliteHallRoot" width={1280} height={640} y={-36} />
    <node name="_pvpEliteInteractRoot" width={1280} height={640} y={-36} />
    <node name="_pvpEliteScheduleRoot" width={1280} height={640} y={-36} />
  </Screen>
);
