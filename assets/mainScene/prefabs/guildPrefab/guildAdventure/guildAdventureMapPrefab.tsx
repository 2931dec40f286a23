/*
 * Lays out the adventure's map screen: a draggable map below controls that stay in place. The
 * component gets the map item as a ready node, while the chest entrance and the two views of the
 * foes are placed directly. Controls at the edges use a Widget to hold their place in windows of
 * any shape, and ClearOfNotch beside it.
 */
import { color, EntryButton, Fill, Frame, font, HomeButton, IconButton, Image, Row, Text, TitleBar } from '@kit';
import { BlockInput, nodesOf, type Piece, part, Sprite, Widget } from '@/engine';
import { guildAdventureMapPrefab } from '@/guild/adventure/guildAdventureMapPrefab';
import { MapDrag } from '@/ui/map/MapDrag';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import guildAdventureBoxEntrancePrefab from './guildAdventureBoxEntrancePrefab';
import guildAdventureMapInfoMiniPrefab from './guildAdventureMapInfoMiniPrefab';
import guildAdventureMapInfoPrefab from './guildAdventureMapInfoPrefab';
import guildAdventureMapItemPrefab from './guildAdventureMapItemPrefab';

const MAP = { width: 1600, height: 1600 };
/** Also in the widest windows. */
const GROUND = 1760;

/**
 * The name becomes part of the node name, such as _btnMap, so it has to agree with what the
 * component looks up.
 */
const BUTTONS = [
  // name, picture, text
  ['Map', 'mainScene/img/city/survey', 'adventure_map'],
  ['Records', 'kit/iconNews', 'adventure_records'],
  ['Rank', 'mainScene/img/city/rank', 'adventure_rank'],
  ['Shop', 'mainScene/img/city/shop', 'adventure_shop'],
  ['Buff', 'kit/iconPower', 'adventure_buffs'],
] as const;

const Buttons = (): Piece => (
  <Row name="buttons" gap={14} width={560} height={92}>
    <Widget right={16} bottom={12} />
    {part(ClearOfNotch)}
    {BUTTONS.map(([name, icon, lan]) => (
      <EntryButton name={`_btn${name}`} icon={icon} lan={lan} />
    ))}
  </Row>
);

/**
 * BlockInput keeps touches on this panel from reaching the map underneath and dragging it.
 */
const Facts = (): Piece => (
  <Frame name="facts" look="row" width={330} height={66}>
    <Widget left={20} top={84} />
    {part(ClearOfNotch)}
    <BlockInput />
    <Text name="_textChallengeNum" lan="" bold align="left" x={-152} y={14} width={300} />
    <Text
      name="_textfiinishTime"
      lan=""
      size={font.small}
      tint={color.soft}
      align="left"
      x={-152}
      y={-14}
      width={300}
    />
  </Frame>
);

const bar = [
  <Text name="_textTitle" lan="" size={font.title} bold align="left" widget={{ left: 92, top: 14 }} />,
  <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 78, top: 12 }} />,
  <HomeButton />,
];

/**
 * MapDrag sits on _bg, so the ground and both layers move together and items keep their places on
 * the map. The ground is 160 wider than the layers, 80 on each side. _mask covers the map but
 * comes before the title bar and the other controls, so those stay visible over it.
 */
export default (
  <node
    width={1280}
    height={720}
    is={part(guildAdventureMapPrefab, { mapItemPrefab: nodesOf(guildAdventureMapItemPrefab)[0] })}
  >
    <Fill />
    <BlockInput />
    <node name="_bg" {...MAP} is={part(MapDrag)}>
      <node name="_imgMap" width={GROUND} height={GROUND}>
        <Sprite />
      </node>
      <node name="_buildLayer" {...MAP} />
      <node name="_animationLayer" {...MAP} />
    </node>
    <Image name="_mask" path="kit/white" tint={color.deep}>
      <Fill />
    </Image>
    <TitleBar bar={bar} />
    <Facts />
    <node name="_boxLayer" width={540} height={120}>
      <Widget left={10} bottom={4} />
      {part(ClearOfNotch)}
      {guildAdventureBoxEntrancePrefab}
    </node>
    <node name="_node_mapInfo" width={400} height={330}>
      <Widget right={0} top={80} />
      {part(ClearOfNotch)}
      {guildAdventureMapInfoMiniPrefab}
      {guildAdventureMapInfoPrefab}
    </node>
    <Buttons />
  </node>
);
