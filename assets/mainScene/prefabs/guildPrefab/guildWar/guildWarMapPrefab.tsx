/*
 * Builds the war map screen: a large draggable ground with a layer for points, and fixed controls
 * over it for the stage, zoom and shortcuts. The map component receives the two point prefabs as
 * templates and a set of pictures with their names. Points belong in `_buildLayer`, which lies
 * inside the dragged node and so moves with the ground.
 */
import { color, EntryButton, Fill, Frame, font, HomeButton, Image, Row, Text, TitleBar } from '@kit';
import { BlockInput, nodesOf, type Piece, part, picture, ref, Slider, Widget } from '@/engine';
import { guildWarMapPrefab } from '@/guild/war/guildWarMapPrefab';
import { WAR_PICTURES } from '@/guild/war/warScreens';
import { Reminder } from '@/player/Reminder';
import { MapDrag } from '@/ui/map/MapDrag';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import guildWarBuildBigPrefab from './guildWarBuildBigPrefab';
import guildWarBuildPrefab from './guildWarBuildPrefab';

const MAP = { width: 3000, height: 1600 };

/**
 * Counts from 1: `numbered('born', 8)` gives `born1` to `born8`.
 */
const numbered = (name: string, count: number): string[] => Array.from({ length: count }, (_, i) => `${name}${i + 1}`);
/**
 * Each name is both a picture file under `WAR_PICTURES` and the entry passed in `names`, so a new
 * one needs its image as well.
 */
const names = [
  ...numbered('born', 8),
  ...numbered('cell', 8),
  ...numbered('cellBig', 8),
  ...numbered('build', 6),
  ...['buildBig', 'myWar', 'otherWar'],
];

/**
 * The first column becomes the node name, as in `_btnRecords`; renaming it renames the node.
 */
const BUTTONS = [
  // name, picture, text
  ['Records', 'kit/iconNews', 'gvg_records'],
  ['Clear', 'mainScene/img/city/pve', 'gvg_wipeOuts'],
  ['Commander', 'kit/iconPerson', 'gvg_commanders'],
  ['Tasks', 'mainScene/img/city/task', 'gvg_tasks'],
  ['Rank', 'mainScene/img/city/rank', 'gvg_ranks'],
] as const;

const Buttons = (): Piece => (
  <Row name="_buttons" gap={14} width={560} height={92}>
    <Widget right={16} bottom={12} />
    {part(ClearOfNotch)}
    {BUTTONS.map(([name, icon, lan]) => (
      <EntryButton name={`_btn${name}`} icon={icon} lan={lan}>
        {part(Reminder)}
      </EntryButton>
    ))}
  </Row>
);

/**
 * `BlockInput` keeps touches on this panel from reaching the map beneath and dragging it.
 */
const Stage = (): Piece => (
  <Frame name="_stage" look="row" width={330} height={76}>
    <Widget top={22} />
    <BlockInput />
    <Text name="_title" lan="" size={font.head} bold y={16} width={300} />
    <Text name="_labNext" lan="" size={font.small} tint={color.soft} align="left" x={-150} y={-18} width={196} />
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} align="right" x={150} y={-18} width={100} />
  </Frame>
);

/**
 * The slider finds its handle by node name, so the image must stay named `knob`. Input is blocked
 * here too, or moving the knob could also drag the map.
 */
const Zoom = (): Piece => (
  <Frame name="_zoom" look="row" width={52} height={250}>
    <Widget left={16} />
    {part(ClearOfNotch)}
    <BlockInput />
    <Image path="kit/iconPlus" tint={color.soft} width={20} height={20} y={104} />
    <node name="_slider" width={40} height={164}>
      <Slider vertical handle={ref('knob')} />
      <Image path="kit/white" tint={color.line} width={4} height={164} />
      <Image name="knob" path="kit/knob" width={32} height={32} />
    </node>
    <Image path="kit/iconMinus" tint={color.soft} width={20} height={20} y={-104} />
  </Frame>
);

/**
 * `frames` is mapped from `names`, so both arrays have the same length and order, and an index in
 * one fits the other. `nodesOf(...)[0]` takes the root node of each point prefab. The ground and
 * `_buildLayer` share the `MAP` size, which keeps point coordinates aligned with the picture.
 */
export default (
  <node
    width={1280}
    height={720}
    is={part(guildWarMapPrefab, {
      pointPrefab: nodesOf(guildWarBuildPrefab)[0],
      bigPrefab: nodesOf(guildWarBuildBigPrefab)[0],
      frames: names.map((name) => picture(`${WAR_PICTURES}${name}`)),
      names,
    })}
  >
    <Fill />
    <BlockInput />
    <node name="_bg" {...MAP} is={part(MapDrag, { zooms: true })}>
      <Image path={`${WAR_PICTURES}ground`} {...MAP} />
      <node name="_buildLayer" {...MAP} />
    </node>
    <TitleBar bar={<HomeButton />} />
    <Stage />
    <Zoom />
    <Buttons />
  </node>
);
