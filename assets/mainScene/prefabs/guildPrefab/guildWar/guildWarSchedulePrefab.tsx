/*
 * Lays out the season calendar: two strips for the days, the start and end times between them, a
 * marker for today and a legend of the phases. The strips are empty here; the component receives
 * the day prefab to fill them with.
 */
import { color, Dialog, font, Row, Text } from '@kit';
import { nodesOf, type Piece, part, picture, Sprite } from '@/engine';
import { guildWarSchedulePrefab } from '@/guild/war/guildWarSchedulePrefab';
import { WAR_PICTURES } from '@/guild/war/warScreens';
import guildWarStagePrefab from './guildWarStagePrefab';

/**
 * The number completes the picture path, so phase 2 loads the picture ending in stage2; the key
 * beside it names the phase in the legend.
 */
const PHASES = [
  [1, 'gvg_signUpDays'],
  [2, 'gvg_peaceDays'],
  [3, 'gvg_warDays'],
] as const;

const Legend = (): Piece => (
  <Row name="legend" gap={36} y={-196}>
    {PHASES.map(([phase, lan]) => (
      <node width={110} height={32}>
        <node width={28} height={28} x={-40}>
          <Sprite spriteFrame={picture(`${WAR_PICTURES}stage${phase}`)} />
        </node>
        <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-18} width={74} />
      </node>
    ))}
  </Row>
);

/**
 * nodesOf gives a list, and its first entry is the single root node of the day prefab. The ring is
 * 80 wide against a day's 64, so it stands out by 8 on each side, and it stays hidden until the
 * component places it.
 */
export default (
  <Dialog
    title="gvg_schedule"
    width={820}
    height={490}
    is={part(guildWarSchedulePrefab, { dayPrefab: nodesOf(guildWarStagePrefab)[0] })}
  >
    <node name="_stageLayer" width={740} height={70} y={100} />
    <Text name="_starTime" size={font.small} tint={color.gold} align="left" x={-350} y={30} />
    <Text name="_endTime" size={font.small} tint={color.gold} align="right" x={350} y={30} />
    <node name="_stageLayer1" width={740} height={70} y={-44} />
    <node name="_currentStage" width={80} height={80} active={false}>
      <Sprite spriteFrame={picture('kit/ring')} color={color.gold} />
      <Text lan="gvg_today" size={font.tiny} tint={color.gold} y={50} />
    </node>
    <Legend />
  </Dialog>
);
