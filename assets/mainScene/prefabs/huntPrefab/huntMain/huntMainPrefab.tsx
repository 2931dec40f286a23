/*
 * Lays out the hunt's main screen. The map and the column are not placed in the tree but handed to
 * the component as templates, each the first node of its prefab.
 */
import { HomeButton, IconButton, Layer, Screen } from '@kit';
import { nodesOf, part } from '@/engine';
import { huntMainPrefab } from '@/modes/challenge/hunt/huntMainPrefab';
import huntMapPrefab from '../huntMap/huntMapPrefab';
import huntMainItemPrefab from './huntMainItemPrefab';

const bar = [
  <Layer name="_nodePublic" />,
  <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 78, top: 12 }} />,
  <HomeButton />,
];

/**
 * The factor map - 2.5 centres four places around 0: -462, -154, 154 and 462. They are 290 wide,
 * which leaves gaps of 18.
 */
export default (
  <Screen
    title="hunt_title"
    background="mainScene/img/huntPrefab/huntMainPrefab/home"
    bar={bar}
    is={part(huntMainPrefab, {
      mapPrefab: nodesOf(huntMapPrefab)[0],
      mainItemPrefab: nodesOf(huntMainItemPrefab)[0],
    })}
  >
    <node name="_bigMap" width={1240} height={600} y={-30}>
      {[1, 2, 3, 4].map((map) => (
        <node name={`_node${map}`} width={290} height={560} x={308 * (map - 2.5)} />
      ))}
    </node>
    <Layer name="_smallMap" />
  </Screen>
);
