/*
 * Compares the two sides of a battle in one dialog. Each side has a head with names, result tags
 * and a total bar, and below it a list whose rows show three values with bars. `VALUES` drives
 * both the column headings and the row cells, and `xOf` places both, so they stay in line. Six
 * queue tabs run along the bottom.
 */
import { Bar, color, Dialog, Frame, font, Head, Image, ItemIcon, List, Tab, Tag, Text } from '@kit';
import { battleStatistics } from '@/battle/ui/config/battleStatistics';
import { battleStatisticsItem } from '@/battle/ui/config/battleStatisticsItem';
import { type Color, Layout, type Piece, Sprite, ToggleGroup, Widget } from '@/engine';

const WIDTH = 520;
/**
 * Anchored at its top edge, so the rows start at y 165, just under the headings at 180, and end at
 * -165.
 */
const LIST = { width: WIDTH, height: 330, anchorY: 1, y: 165 };
/**
 * Distance of each list's centre from the dialog's centre. With a width of 520 the left list spans
 * -535 to -15 and the right one 15 to 535, leaving a gap of 30.
 */
const MIDDLE = 275;
const VALUE = 140;

/**
 * The first entry is the suffix of the node names, as in `_labAtk` and `_ProgressBarAtk`, so it
 * must match what `battleStatisticsItem` expects. The order here is the column order.
 */
const VALUES = [
  ['Atk', 'battle_damage', color.bad],
  ['Def', 'battle_taken', color.accent],
  ['Cure', 'battle_repaired', color.good],
] as const satisfies readonly (readonly [string, string, Color])[];

/**
 * Gives -110, 38 and 186 for the three columns. The last bar, 128 wide, ends at 250, inside the
 * row's half width of 260.
 */
const xOf = (i: number): number => -110 + i * (VALUE + 8);

/**
 * The item icon and the ship tech node share one spot at x -226, so showing both would overlap
 * them.
 */
const row = (
  <node name="battleStatisticsItem" width={WIDTH} height={62} is={battleStatisticsItem}>
    <node name="_row">
      <Frame look="row" width={WIDTH} height={58} />
      <ItemIcon size={52} x={-226} />
      <node name="_nodeShipTech" x={-226}>
        <node name="_iconShipTech" width={52} height={52}>
          <Sprite />
        </node>
        <Text name="_labShipTechLv" size={font.tiny} bold outline={color.deep} x={16} y={-18} />
      </node>
      {VALUES.map(([name, , tint], i) => (
        <node x={xOf(i)}>
          <Text name={`_lab${name}`} size={font.small} bold y={10} />
          <Bar name={`_ProgressBar${name}`} tint={tint} width={VALUE - 12} height={8} y={-14} />
        </node>
      ))}
    </node>
  </node>
);

/** A player with the fight's result, at the outer edge of the side. */
const Side = ({ side }: { side: 1 | 2 }): Piece => {
  // Result tags are named by letter, while the other nodes of a side use its number.
  const letter = side === 1 ? 'L' : 'R';
  const sign = side === 1 ? -1 : 1;
  const align = side === 1 ? 'left' : 'right';
  // Gives 445 to either side. The text grows from there towards the centre, clear of the head at
  // 499.
  const x = sign * (MIDDLE + WIDTH / 2 - 90);
  return (
    <>
      <Head name={`_head${side}`} x={sign * (MIDDLE + WIDTH / 2 - 36)} y={206} scaleX={0.7} scaleY={0.7} />
      <Text name={`_nickName${side}`} lan="" size={font.body} bold align={align} width={240} x={x} y={216} />
      <Text name={`_labGameId${side}`} lan="" size={font.tiny} tint={color.soft} align={align} x={x} y={190} />
      <Tag name={`_win${letter}`} lan="battle_won" tint={color.gold} width={84} height={32} x={sign * 110} y={206} />
      <Tag name={`_lose${letter}`} lan="battle_lost" tint={color.soft} width={84} height={32} x={sign * 110} y={206} />
      <node name={`_totalHp${side}`} x={sign * MIDDLE} y={158}>
        <Bar name={`_barTotalHp${side}`} tint={color.good} width={WIDTH} height={18} />
        <Text name={`_labTotalHp${side}`} size={font.tiny} bold outline={color.deep} />
      </node>
    </>
  );
};

const Columns = ({ x }: { x: number }): Piece => (
  <node x={x} y={180}>
    {VALUES.map(([, lan], i) => (
      <Text lan={lan} size={font.tiny} tint={color.soft} x={xOf(i)} />
    ))}
  </node>
);

/**
 * The toggle group sits on the band, one level above the tabs, which are laid out by a node of
 * their own: six of 90 with gaps of 8 take 580.
 */
export default (
  <Dialog width={1160} height={640} is={battleStatistics}>
    <Text name="_titleLabel" lan="battle_statistics" size={font.title} bold y={280} width={980} />
    <Side side={1} />
    <Side side={2} />
    <Text name="_labRound" lan="" size={font.small} tint={color.soft} y={206} />
    <node name="_detailsView" width={1120} height={390}>
      <Widget top={170} />
      <Columns x={-MIDDLE} />
      <Columns x={MIDDLE} />
      <List name="_scrollviewL" {...LIST} x={-MIDDLE} space={62} cell={row} />
      <List name="_scrollviewR" {...LIST} x={MIDDLE} space={62} cell={row} />
    </node>
    <Image name="_bgQueueSelect" path="kit/band" tint={color.deep} width={1000} height={48} y={-288}>
      <ToggleGroup />
      <node height={44}>
        <Layout type="horizontal" spacingX={8} />
        {[1, 2, 3, 4, 5, 6].map((queue) => (
          <Tab name={`_ToggleQueue${queue}`} text={String(queue)} width={90} height={44} />
        ))}
      </node>
    </Image>
  </Dialog>
);
