/*
 * Lays out the welfare hub with two hand-placed side tabs, each carrying a `Reminder`, under one
 * `ToggleGroup` that ties their selection together.
 */
import { ActivityHubScreen, TAB_WIDTH, Tab } from '@kit';
import { welfarePrefab } from '@/economy/gifts/welfare/welfarePrefab';
import { ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';

const TAB = { side: true, width: TAB_WIDTH, height: 70 };

/**
 * The tabs stand 78 apart (264 and 186) and are 70 high, which leaves a gap of 8.
 */
const tabs = (
  <node name="toggles" width={TAB_WIDTH} height={616}>
    <ToggleGroup />
    <Tab name="_toggle1" lan="activity_upLevelGift" {...TAB} y={264} is={Reminder} />
    <Tab name="_toggle2" lan="activity_localWeekGift" {...TAB} y={186} is={Reminder} />
  </node>
);

export default <ActivityHubScreen title="activity_wonderfulActivities" tabs={tabs} is={welfarePrefab} />;
