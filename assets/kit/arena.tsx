/*
 * Builds the ranking page, the dan value and the reward dialog of an arena, each run by the
 * component that the caller passes as `is`. The ranking page only adds a line of controls above
 * the list it is given. In the reward dialog the lists lie on top of each other and none starts
 * hidden, so that component has to show one at a time.
 */
import { type Parts, type Piece, part, Sprite, ToggleGroup } from '@/engine';
import { pvpTopRewardItem1, pvpTopRewardItem3 } from '@/modes/arena/ArenaReward';
import { Reminder } from '@/player/Reminder';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';
import { CLAIM_ROW, ClaimRow } from './activities';
import { IconButton, Tab, TextButton } from './buttons';
import { Dialog } from './frames';
import { List } from './list';
import { RankBand } from './ranks';
import { Text } from './text';
import { color, font } from './theme';

/** The ranking of an area of an arena, with the ways to other seasons and areas; the look of an `ArenaRank`. */
export const ArenaRankPage = ({ is, ranking }: { is: Parts; ranking: Piece }): Piece => (
  <node width={1000} height={640} is={is}>
    <IconButton name="_btnL" icon="iconBack" width={44} height={44} x={-374} y={298} />
    <Text name="_matchId" lan="" bold x={-264} y={298} width={160} />
    <IconButton name="_btnR" icon="iconNext" width={44} height={44} x={-154} y={298} />
    <Text name="_matchAreaName" lan="" tint={color.gold} x={0} y={298} width={230} />
    <TextButton name="_btnAreas" lan="5_pvpTop39" size={font.small} width={170} height={44} x={310} y={298} />
    {ranking}
  </node>
);

/** A dan level with the points beside it; the look of an `ArenaRankValue`. */
export const DanValue = ({ is, name }: { is: Parts; name: string }): Piece => (
  <node name={name} width={236} height={32} is={is}>
    <node name="_imgLevel" width={34} height={34} x={-88}>
      <Sprite />
    </node>
    <Text name="_labLevelName" lan="" size={font.small} align="left" x={-66} width={110} />
    <Text name="_labValue" size={font.small} bold tint={color.gold} align="right" x={104} width={54} />
  </node>
);

/**
 * Shared by both kinds of row, so that their components find the same node names. `ClaimRow` puts
 * the button and the two labels at the same x of 386, so they have to take turns. Without a bar
 * and a second line, the title sits at y 0, the middle of the row.
 */
const claim = { claim: '_btnReceive', received: '_labReceive', ahead: '_labNotComplete', hasBar: false } as const;

/**
 * The picture is passed as a child, which `ClaimRow` draws after its own nodes. It is 70 wide at x
 * -130 and so ends at -95, just before the rewards, which start at 108 - 192 = -84.
 */
const Dan = (
  <ClaimRow name="pvpTopRewardItem1" title="_labLevelName" {...claim} is={pvpTopRewardItem1}>
    <node name="_imgLevel" width={70} height={70} x={-130}>
      <Sprite />
    </node>
  </ClaimRow>
);

const Day = <ClaimRow name="pvpTopRewardItem3" title="_lab" {...claim} is={pvpTopRewardItem3} />;

/**
 * The index gives a tab both its name and its place: the first is `_toggleMain1` at 210 * -1.5 =
 * -315, the fourth `_toggleMain4` at 315. Reordering the keys therefore moves a label to another
 * toggle, and the 1.5 centres the row just for four tabs.
 */
const TABS = ['arena_seasonRewards', 'arena_danRewards', 'arena_dayRewards', 'arena_weekRewards'];
/**
 * The lists all take this, so switching between them doesn't move anything. The width is that of a
 * `ClaimRow`, so its rows fill the list exactly.
 */
const LIST = { width: CLAIM_ROW.width, height: 460, y: -52 };

/** What an arena brings; the look of an `ArenaReward`. */
export const ArenaRewardDialog = ({ is }: { is: Parts }): Piece => (
  <Dialog title="arena_rewards" width={1040} height={650} is={is}>
    <node name="tabs" width={900} height={50} y={216}>
      <ToggleGroup />
      {TABS.map((lan, i) => (
        <Tab name={`_toggleMain${i + 1}`} lan={lan} size={font.small} width={200} height={44} x={210 * (i - 1.5)}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <List
      name="_scrollviewR1"
      {...LIST}
      space={112}
      cell={<RankBand name="rankSingleRewardItem" width={LIST.width} is={rankSingleRewardItem} />}
    />
    <List name="_scrollviewR2" {...LIST} space={CLAIM_ROW.height + 8} cell={Dan} />
    <List name="_scrollviewR3" {...LIST} space={CLAIM_ROW.height + 8} cell={Day} />
  </Dialog>
);
