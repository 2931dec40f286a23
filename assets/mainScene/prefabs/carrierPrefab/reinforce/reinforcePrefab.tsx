/*
 * Frames the reinforce screen: five tabs at the side, five page holders, and item counts in the
 * bar.
 */
import { HelpAndHome, ItemNum, Screen, Tab } from '@kit';
import { part, ToggleGroup } from '@/engine';
import { reinforcePrefab } from '@/fleet/reinforce/reinforcePrefab';
import { Reminder } from '@/player/Reminder';

/**
 * One id yields the holder _rootSub, the toggle _toggle and the text key reinforce_tab, so a new
 * tab needs its text too.
 */
const TABS = [1, 2, 3, 4, 5];

const bar = (
  <>
    {[0, 1, 2].map((i) => (
      <ItemNum name={`_itemNum${i}`} x={180 + 160 * i} y={-36} />
    ))}
    <HelpAndHome />
  </>
);

/**
 * The holders overlap and start inactive.
 */
export default (
  <Screen title="carrier_reinforce" background="public/img/bg/deck" bar={bar} is={reinforcePrefab}>
    <node x={60} y={-36}>
      {TABS.map((id) => (
        <node name={`_rootSub${id}`} width={1120} height={640} active={false} />
      ))}
    </node>
    <node name="_tabs" x={-556} y={0}>
      <ToggleGroup />
      {TABS.map((id, i) => (
        <Tab name={`_toggle${id}`} lan={`reinforce_tab${id}`} side width={140} height={64} y={200 - 78 * i}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
  </Screen>
);
