/*
 * Builds the adventure view from two layers: the battle scene with its map and content, and in
 * front of it the map button and the idle rewards. `_front` follows `scene` in the tree, so it is
 * drawn above the battle. Each layer has its own component, and the root carries the one for the
 * whole view.
 */
import { color, Fill, font, Image, Text } from '@kit';
import { BlockInput, Button, nodesOf, part, Sprite, Widget } from '@/engine';
import { adventureBattle } from '@/mainline/adventure/adventureBattle';
import { adventureFly } from '@/mainline/adventure/adventureFly';
import { adventurePrefab } from '@/mainline/adventure/adventurePrefab';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import adventureMapSpine from '../../battleAuto/prefabs/adventureMapSpine';
import adventureSpine from '../../battleAuto/prefabs/adventureSpine';
import { HangupIcon } from '../../battleAuto/prefabs/hangup/hangupIconPrefab';

/**
 * Hands the battle component the first top-level node of each spine prefab; a second top-level
 * node in either of them would be left out.
 */
const scene = part(adventureBattle, {
  pfbAgent: nodesOf(adventureSpine)[0],
  pfbMapSpine: nodesOf(adventureMapSpine)[0],
});

/**
 * `BlockInput` keeps touches from reaching whatever lies under the view. The widgets tie the map
 * button, the idle icon and `_flyDest` to the right and bottom edges.
 */
export default (
  <node width={1280} height={720} is={adventurePrefab}>
    <Fill />
    <BlockInput />
    <node name="scene" is={scene}>
      <node name="_root">
        <node name="_imgMap">
          <Sprite sizeMode="picture" />
        </node>
        <node name="_content" />
      </node>
    </node>

    <node name="_front" width={1280} height={720}>
      <Fill />
      <Image name="_btnMap" path="mainScene/img/city/cardMainline" width={312} height={140}>
        {part(Button)}
        {part(ButtonScaler)}
        {part(Reminder)}
        <Widget right={16} bottom={118} />
        <Text lan="adventure_toMap" size={font.head} bold outline={color.deep} align="left" x={-138} y={-40} />
      </Image>
      <node name="rewards" width={1280} height={720} is={adventureFly}>
        <Fill />
        <HangupIcon>
          <Widget right={340} bottom={112} />
        </HangupIcon>
        <node name="_flyDest">
          <Widget right={415} bottom={170} />
        </node>
        <node name="_flying" />
      </node>
    </node>
  </node>
);
