/*
 * Builds the sneak in game inside `LittleGame`. `_layer` starts empty, and the component gets the
 * cell's node as `cell`.
 */
import { Frame } from '@kit';
import { nodesOf, part } from '@/engine';
import { sneakInPrefab } from '@/mainline/events/sneakInPrefab';
import { LittleGame } from './decipherPrefab';
import cell from './sneakInItemPrefab';

/**
 * Lowered by 44, the window ends at 216, below the tools bar, which reaches down to 260.
 */
export default (
  <LittleGame is={part(sneakInPrefab, { cell: nodesOf(cell)[0] })}>
    <Frame look="window" width={520} height={520} y={-44}>
      <node name="_layer" width={480} height={480} />
    </Frame>
  </LittleGame>
);
