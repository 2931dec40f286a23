/*
 * Shows the rewards by rank in one list under four tabs. The tabs share a ToggleGroup and the list
 * is not repeated per tab, so pvpPointsRaceReward has to refill it when another tab is chosen.
 */
import { Dialog, font, List, RankBand, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { pvpPointsRaceReward, pvpPointsRaceRewardItem } from '@/modes/points_race/pvpPointsRaceReward';

/**
 * Used for the list and its cell alike, so a row fills the list's width.
 */
const WIDTH = 920;
/**
 * The position decides the node name, from _toggle1 for the first to _toggle4 for the last, so
 * reordering the texts changes which name each one belongs to.
 */
const TABS = ['pointsRace_all', 'pointsRace_server', 'pointsRace_group', 'pointsRace_daily'];

/**
 * Tabs 210 wide step by 220 from -330 to 330; the 1.5 centres exactly four of them.
 */
export default (
  <Dialog title="arena_rewards" width={1000} height={650} is={pvpPointsRaceReward}>
    <node width={900} height={50} y={216}>
      <ToggleGroup />
      {TABS.map((lan, i) => (
        <Tab name={`_toggle${i + 1}`} lan={lan} size={font.small} width={210} height={44} x={220 * (i - 1.5)} />
      ))}
    </node>
    <List
      name="_scrollviewR"
      width={WIDTH}
      height={470}
      y={-52}
      space={112}
      cell={<RankBand name="pvpPointsRaceRewardItem" width={WIDTH} is={pvpPointsRaceRewardItem} />}
    />
  </Dialog>
);
