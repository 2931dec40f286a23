/*
 * Lists star conditions on a translucent plate. Three rows of 34 come to 102 and just fit the
 * list's height of 104; more would have to scroll.
 */
import { color, Frame, List, StarCondition } from '@kit';
import { pveSTDetailEmbattle, pveSTDetailEmbattleItem } from '@/modes/pve/hub/pveSTDetailEmbattle';

const WIDTH = 300;

export default (
  <Frame
    look="plate"
    border={8}
    tint={{ ...color.deep, a: 170 }}
    width={WIDTH + 20}
    height={116}
    is={pveSTDetailEmbattle}
  >
    <List
      name="_Layout"
      width={WIDTH}
      height={104}
      space={34}
      cell={<StarCondition name="pveSTDetailEmbattleItem" width={WIDTH} is={pveSTDetailEmbattleItem} />}
    />
  </Frame>
);
