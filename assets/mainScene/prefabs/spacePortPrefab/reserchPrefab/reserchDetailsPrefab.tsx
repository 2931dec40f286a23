/*
 * Lays out the details of a research plot: the item on top, three output rows, and the price for
 * finishing at once.
 */
import { color, Dialog, font, ItemIcon, NeedNum, Text, TextButton } from '@kit';
import { reserchDetailsPrefab } from '@/units/research/reserchDetailsPrefab';
import { Output } from './reserchDetailScrollviewPrefab';

/**
 * The rows stand 110 apart and are 100 high, leaving gaps of 10; `_moneyLayer` follows at the same
 * step.
 */
export default (
  <Dialog title="reserch_field" width={680} height={640} is={reserchDetailsPrefab}>
    <ItemIcon size={88} x={-254} y={186} />
    <Text name="_itemName" lan="" size={font.head} bold align="left" x={-190} y={206} width={460} />
    <Text name="_itemDescrip" lan="" size={font.small} tint={color.soft} align="left" x={-190} y={172} width={480} />
    <Output name="_output0" y={78} />
    <Output name="_output1" y={-32} />
    <Output name="_output2" y={-142} />
    <node name="_moneyLayer" width={600} height={60} y={-252}>
      <NeedNum x={-90} />
      <TextButton name="_btnComplete" lan="reserch_quick" kind="main" width={200} x={90} />
    </node>
  </Dialog>
);
