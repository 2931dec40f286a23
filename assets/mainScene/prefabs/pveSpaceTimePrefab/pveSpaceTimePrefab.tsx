/*
 * Lays out the space time screen: a map to be dragged, with controls fixed over it. The ten levels
 * are children of the map and move with it, while the chapter strip, the buttons and the details
 * panel are its siblings and stay in place. The strip, the level tile and the star rewards are
 * reused from other prefabs.
 */
import {
  Claimed,
  color,
  Frame,
  font,
  HomeButton,
  ItemList,
  SlidingScreen,
  StarConditions,
  Text,
  TextButton,
} from '@kit';
import { BlockInput, part, Sprite, Widget } from '@/engine';
import { pveSpaceTimePrefab } from '@/modes/pve/space_time/pveSpaceTimePrefab';
import { Reminder } from '@/player/Reminder';
import { MapDrag } from '@/ui/map/MapDrag';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import { StarRewards } from '../pveForgottenLand/pveStarRewardLayerPrefab';
import Chapters from './pveChaptersPrefab';
import { Level } from './pveSpaceTimeItemPrefab';

const MAP = { width: 2560, height: 720 } as const;
const PANEL = { width: 1060, height: 168 } as const;
/**
 * Half the panel to the left, -530. Columns are measured from it, and the right-hand buttons from
 * the mirrored edge at -left - 136 = 394.
 */
const left = -PANEL.width / 2;

/**
 * BlockInput keeps touches on the panel from reaching the map beneath. _common_mask has the same
 * centre as the reward list and covers it once the rewards are taken. The two right-hand buttons
 * name their labels, so that their texts can be told apart.
 */
const Details = (
  <Frame name="_bottomRight" {...PANEL}>
    <Widget right={12} bottom={12} />
    {part(ClearOfNotch)}
    <BlockInput />
    <Text name="_labLevel" size={font.head} bold x={left + 62} y={44} width={100} />
    <TextButton
      name="_btnFriendHelp"
      lan="spaceTime_help"
      size={font.small}
      width={104}
      height={44}
      x={left + 64}
      y={-36}
    />
    <StarConditions width={360} x={left + 310} />
    <Text lan="rift_first" size={font.small} tint={color.soft} x={left + 636} y={60} width={280} />
    <ItemList name="_scrollviewItem" columns={3} lines={1} size={84} x={left + 636} y={-12} />
    <Claimed name="_common_mask" width={282} x={left + 636} y={-12} active={false} />
    <TextButton
      name="_btnSweep"
      label="_labSweep"
      lan=""
      width={230}
      height={60}
      x={-left - 136}
      y={38}
      is={Reminder}
    />
    <TextButton
      name="_btnChallenge"
      label="_labChallenge"
      lan=""
      kind="main"
      width={230}
      height={60}
      x={-left - 136}
      y={-38}
    />
  </Frame>
);

const bar = (
  <>
    <node width={400} height={80}>
      <Widget right={90} top={-2} />
      <StarRewards name="_stars" scaleX={0.86} scaleY={0.86} />
    </node>
    <HomeButton />
  </>
);

/**
 * The grounds lie at 1280 * (side - 1.5), so at -640 and 640, and together cover the map's 2560
 * without a seam. The levels get names but no positions here, so they would all lie at the centre
 * until they are placed. The strip and the details panel both keep to the bottom of the screen;
 * the panel comes later and lies on top when both are visible.
 */
export default (
  <SlidingScreen title="spaceTime_name" background="public/img/bg/space" bar={bar} is={pveSpaceTimePrefab}>
    <node name="_map" {...MAP}>
      {part(MapDrag)}
      {[1, 2].map((side) => (
        <node name={`_ground${side}`} width={1280} height={960} x={1280 * (side - 1.5)}>
          <Sprite />
        </node>
      ))}
      {[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((lev) => (
        <Level name={`_level${lev}`} />
      ))}
    </node>
    <node name="_bottomLeft" width={170} height={140}>
      <Widget left={12} bottom={20} />
      {part(ClearOfNotch)}
      <Text name="_labChapter" size={48} bold outline={color.deep} y={46} />
      <TextButton name="_btnSelect" lan="spaceTime_chapters" width={150} y={-24} is={Reminder} />
    </node>
    <node name="_chapters" width={1163} height={104} x={96} scaleX={0.92} scaleY={0.92}>
      <Widget bottom={18} />
      {Chapters}
    </node>
    <TextButton name="_btnFindStar" lan="spaceTime_findStar" width={150} height={48} is={Reminder}>
      <Widget right={12} top={92} />
      {part(ClearOfNotch)}
    </TextButton>
    {Details}
  </SlidingScreen>
);
