/*
 * Lays out the hunt's shop: a row of traits on offer, five at a step of 240, above the buttons for
 * what was bought and for the paid renewal.
 */
import { ItemNum, List, NeedNum, Screen, Text, TextButton, TraitCard } from '@kit';
import { huntShopPrefab } from '@/modes/challenge/hunt/huntShopPrefab';

export default (
  <Screen title="hunt_event3" is={huntShopPrefab} bar={<ItemNum name="_itemNum" x={540} y={-36} />}>
    <List name="_list" width={1200} height={440} y={30} horizontal space={240} cell={<TraitCard isOffer />} />
    <TextButton name="_btnLook" lan="hunt_bought" width={210} x={-490} y={-290} />
    <Text name="_left" align="right" x={232} y={-290} />
    <NeedNum x={314} y={-290} />
    <TextButton name="_btnRenew" lan="hunt_renew" width={190} x={490} y={-290} />
  </Screen>
);
