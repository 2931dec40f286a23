/*
 * Lays out the choice of one treasure; three cards at a step of 244 fill the list's 732.
 */
import { color, Dialog, List, Text, TreasureCard } from '@kit';
import { huntTreasurePrefab } from '@/modes/challenge/hunt/huntTreasurePrefab';

export default (
  <Dialog title="hunt_event4" width={830} height={510} is={huntTreasurePrefab}>
    <Text lan="hunt_chooseOne" tint={color.soft} y={172} width={680} />
    <List name="_list" width={732} height={346} y={-44} horizontal space={244} cell={<TreasureCard isOffer />} />
  </Dialog>
);
