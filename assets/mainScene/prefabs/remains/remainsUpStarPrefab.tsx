/*
 * Lays out the star-raising dialog of a relic for the remainsUpStarPrefab component. The relic
 * with its stars and preview button stands on the left; attributes, cost and the main button fill
 * the right.
 */
import { AmountStrip, AttrLine, color, Dialog, font, ItemIcon, List, MaxStars, Text, TextButton } from '@kit';
import { remainsUpStarPrefab } from '@/fleet/relic/remainsUpStarPrefab';

/**
 * The attribute list is 184 high with a step of 46, so four lines show at once.
 */
export default (
  <Dialog title="pilot_develop" width={760} height={540} stays is={remainsUpStarPrefab}>
    <ItemIcon size={130} x={-250} y={90} />
    <Text name="_name" lan="" size={font.body} bold x={-250} y={4} width={210} />
    <MaxStars size={22} x={-250} y={-30} />
    <TextButton
      name="_btnPreview"
      lan="pilot_awakePreview"
      width={170}
      height={46}
      size={font.small}
      x={-250}
      y={-90}
    />
    <List
      name="_attrs"
      width={470}
      height={184}
      x={110}
      y={52}
      space={46}
      cell={<AttrLine name="attrLine" grows width={470} />}
    />
    <AmountStrip name="_costs" width={470} x={110} y={-100} />
    <TextButton name="_btnUp" label="_labUp" lan="" kind="main" width={250} height={60} x={110} y={-184} />
    <Text name="_labMax" lan="pilot_top" tint={color.gold} x={110} y={-150} />
  </Dialog>
);
