/*
 * Lets the player choose units as material from a grid and confirm with one button. `MaterialCell`
 * is both the list's cell and the content of the separate item prefab, so a change to it reaches
 * both.
 */
import { color, Dialog, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { varkonAddHeroItem } from '@/units/star/varkonAddHeroItem';
import { varkonAddHeroPrefab } from '@/units/star/varkonAddHeroPrefab';

/**
 * The list steps by 111, so cells of 100 keep a gap of 11, and six columns fill 6 × 111 = 666.
 */
const CELL = { width: 100, height: 100 };

/**
 * The lock and the check overlay start inactive, so a fresh cell looks free and unchosen.
 */
export const MaterialCell = (): Piece => (
  <node name="varkonAddHeroItem" {...CELL} is={varkonAddHeroItem}>
    <ItemIcon size={100} />
    <node name="_img_grade" width={36} height={22} x={28} y={11}>
      <Sprite />
    </node>
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={92} height={92} active={false}>
      <Image path="kit/iconLock" tint={color.gold} width={36} height={36} />
    </Image>
    <Image name="_img_chosen" path="kit/white" tint={{ ...color.deep, a: 120 }} width={92} height={92} active={false}>
      <Image path="kit/iconCheck" tint={color.good} width={50} height={50} />
    </Image>
  </node>
);

export default (
  <Dialog title="varkon_chooseMaterial" width={720} height={540} is={varkonAddHeroPrefab}>
    <List name="_scrollview" width={666} height={336} y={16} space={111} columns={6} cell={<MaterialCell />} />
    <Text name="_labEmpty" lan="varkon_noMaterial" size={font.head} tint={color.soft} y={16} />
    <Text name="_labCount" size={font.head} bold tint={color.gold} x={-120} y={-208} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={200} x={60} y={-208} />
  </Dialog>
);
