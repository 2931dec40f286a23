/*
 * Dialog with a large square place for a picture and a name under it; the Sprite starts with no
 * frame of its own.
 */
import { Dialog, font, Text } from '@kit';
import { abountyBigRewardPrefab } from '@/activities/capsules/abountyShopPrefab';
import { Sprite } from '@/engine';

export default (
  <Dialog title="abounty_grand" width={640} height={600} is={abountyBigRewardPrefab}>
    <node name="_hero" width={460} height={460} y={-10}>
      <Sprite />
    </node>
    <Text name="_heroName" lan="" size={font.title} bold y={-250} width={500} />
  </Dialog>
);
