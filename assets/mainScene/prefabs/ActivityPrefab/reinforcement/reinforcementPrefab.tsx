/*
 * Builds the activity's hub screen and hands it a column of three side tabs as a ready-made piece.
 */
import { ActivityHubScreen, font, TAB_WIDTH, Tab } from '@kit';
import { reinforcementPrefab } from '@/activities/general/reinforcement/reinforcementPrefab';
import { ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Each name serves as node name and as text key suffix, so "gift" reads reinforcement_gift. The
 * tabs step down 72 from 262, to 190 and 118, leaving 10 between buttons 62 high.
 */
const tabs = (
  <node name="_tabs" width={TAB_WIDTH} height={616}>
    <ToggleGroup />
    {['score', 'gift', 'rank'].map((name, i) => (
      <Tab
        name={name}
        lan={`reinforcement_${name}`}
        side
        size={font.body}
        width={200}
        height={62}
        y={262 - i * 72}
        is={Reminder}
      />
    ))}
  </node>
);

export default <ActivityHubScreen title="reinforcement_title" tabs={tabs} is={reinforcementPrefab} />;
