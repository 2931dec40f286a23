import { Fill, IconButton } from '@kit';
import { adventureMap } from '@/devtools/adventure/adventureMap';
import { BlockInput, nodesOf, part, Widget } from '@/engine';
import { adventureFly } from '@/mainline/adventure/adventureFly';
import agent from './adventureAgent';

/** The adventure on a map of cells. */
export default (
  <node width={1280} height={720} is={part(adventureMap, { pfbAgent: nodesOf(agent)[0] })}>
    <Fill />
    <BlockInput />
    <node name="_content">
      <node name="_rootMap" />
      <node name="_rootTileMap" />
      <node name="_rootAgent" />
      <node name="_rootAtkEffect" />
    </node>
    <node name="rewards" width={1280} height={720} is={adventureFly}>
      <Fill />
      <node name="_flyDest">
        <Widget right={60} bottom={60} />
      </node>
      <node name="_flying" />
    </node>
    <IconButton name="_btnBack" icon="iconBack" widget={{ left: 20, top: 14 }} />
  </node>
);
