/*
 * Builds one row of the decipher game, with an empty `_layer` and a `_move` node holding the
 * arrow. Letters come from the node passed as `letter`.
 */
import { IconButton } from '@kit';
import { nodesOf, part } from '@/engine';
import { dpLinePrefab } from '@/mainline/events/dpLinePrefab';
import letter from './dpLineItemPrefab';

export default (
  <node name="dpLinePrefab" width={350} height={76} is={part(dpLinePrefab, { letter: nodesOf(letter)[0] })}>
    <node name="_layer" width={350} height={76} />
    <node name="_move" width={150} height={72}>
      <IconButton icon="iconNext" width={84} height={56} />
    </node>
  </node>
);
