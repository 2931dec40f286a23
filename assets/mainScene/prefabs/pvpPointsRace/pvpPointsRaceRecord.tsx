/*
 * Shows the player's history in two layers of one dialog: a list of battles, and an overview of
 * six season figures with a list of units. The first pair of tabs stands outside both layers and
 * the other three inside the second, so these come and go with it. pvpPointsRaceRecord drives the
 * dialog, and each kind of row has its own component.
 */
import { Bar, BattleRecord, color, Dialog, Frame, font, ItemIcon, Layer, List, RecordList, Tab, Text } from '@kit';
import { type Piece, ToggleGroup } from '@/engine';
import {
  pvpPointsRaceRecord,
  pvpPointsRaceRecordHero,
  pvpPointsRaceRecordVs,
} from '@/modes/points_race/pvpPointsRaceRecord';

/**
 * Adds a score under each side of the shared battle row. The index counts from 0 but the names
 * from 1, so _labScore_1 is on the left and _labScore_2 on the right.
 */
const battle = (
  <BattleRecord name="pvpPointsRaceRecordVs" rank="3_pvpPointsRaceRecordVs2" is={pvpPointsRaceRecordVs}>
    {[-190, 190].map((x, i) => (
      <node x={x} y={-22}>
        <Text lan="3_pvpPointsRaceRecordVs3" size={font.tiny} tint={color.soft} y={12} />
        <Text name={`_labScore_${i + 1}`} size={font.small} bold tint={color.gold} y={-12} />
      </node>
    ))}
  </BattleRecord>
);

/**
 * A row is 84 high and the list steps by 92, which leaves 8 between rows.
 */
const unit = (
  <Frame name="pvpPointsRaceRecordHero" look="row" width={980} height={84} is={pvpPointsRaceRecordHero}>
    <ItemIcon size={70} x={-440} />
    <Text lan="3_pvpPointsRaceRecord13" size={font.tiny} tint={color.soft} x={-330} y={16} width={130} />
    <Text name="_labTimes" size={font.small} bold x={-330} y={-12} />
    <Bar name="_progressBar" width={540} height={14} x={0} />
    <Text name="_labProgress" bold align="left" x={290} width={180} />
  </Frame>
);

/**
 * Each pair is the node that takes the number and the text key of its caption. The centring below
 * counts on six entries: (i - 2.5) * 166 runs from -415 to 415, so another entry means changing
 * the 2.5 as well.
 */
const FIGURES = [
  ['_labMaxScore', '3_pvpPointsRaceRecord3'],
  ['_labMaxRank', '3_pvpPointsRaceRecord4'],
  ['_labMaxWinRepeat', '3_pvpPointsRaceRecord5'],
  ['_labWin', '3_pvpPointsRaceRecord6'],
  ['_labWinRate', '3_pvpPointsRaceRecord7'],
  ['_labTotalRate', '3_pvpPointsRaceRecord8'],
] as const;

/**
 * Here names is a prefix, completed by a number from 1, so _toggle with two texts yields _toggle1
 * and _toggle2. The width is the step from tab to tab, and the tab itself is 10 narrower.
 */
interface TabsProps {
  names: string;
  lans: readonly string[];
  width: number;
  y: number;
}

/**
 * Centres any number of tabs on the node: three at 240 land on -240, 0 and 240, two at 200 on -100
 * and 100. Each call makes its own node with its own ToggleGroup, which keeps the two sets of tabs
 * in this dialog separate.
 */
const Tabs = ({ names, lans, width, y }: TabsProps): Piece => (
  <node width={width * lans.length} height={44} y={y}>
    <ToggleGroup />
    {lans.map((lan, i) => (
      <Tab
        name={`${names}${i + 1}`}
        lan={lan}
        size={font.small}
        width={width - 10}
        height={44}
        x={width * (i - (lans.length - 1) / 2)}
      />
    ))}
  </node>
);

/**
 * Both layers fill the same space below the first tabs, so they are meant to be seen in turn. The
 * tab names _toggleMgRecord1 to _toggleMgRecord3 extend the prefix of the outer _toggle1 and
 * _toggle2 without clashing with them.
 */
export default (
  <Dialog title="record_title" width={1090} height={690} is={pvpPointsRaceRecord}>
    <Tabs names="_toggle" lans={['3_pvpPointsRaceRecord1', '3_pvpPointsRaceRecord2']} width={200} y={236} />
    <Layer name="_bgVs">
      <RecordList name="_scrollviewVs" height={500} y={-50} space={132} cell={battle} />
    </Layer>
    <Layer name="_bgMgRecord">
      {FIGURES.map(([name, lan], i) => (
        <node x={(i - 2.5) * 166} y={164}>
          <Text name={name} size={font.head} bold tint={color.gold} y={12} />
          <Text lan={lan} size={font.tiny} tint={color.soft} y={-18} width={160} />
        </node>
      ))}
      <Tabs
        names="_toggleMgRecord"
        lans={['3_pvpPointsRaceRecord9', '3_pvpPointsRaceRecord10', '3_pvpPointsRaceRecord11']}
        width={240}
        y={104}
      />
      <List name="_scrollviewHero" width={980} height={340} y={-106} space={92} cell={unit} />
      <Text lan="3_pvpPointsRaceRecord12" size={font.tiny} tint={color.soft} y={-300} width={900} />
    </Layer>
  </Dialog>
);
