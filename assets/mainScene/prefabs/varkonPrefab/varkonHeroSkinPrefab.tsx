/*
 * Lays out the skin panel at the right of the window, with the unit's animated figure, job and
 * power above a sideways list of skins and a button below. `SkinCell` is both the template that
 * the list repeats and a layout that can be shown alone. Pictures and figures are bare `Sprite`
 * and `Skeleton` parts without a source, so this code gives them no content.
 */
import { color, Frame, font, IconButton, Image, List, RaceAndName, Text, TextButton } from '@kit';
import { BlockInput, Button, type Piece, part, Skeleton, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonHeroSkinItem } from '@/units/skin/varkonHeroSkinItem';
import { varkonHeroSkinPrefab } from '@/units/skin/varkonHeroSkinPrefab';

/**
 * The list's `space` of 166 is this width plus a gap of 16, so change both together.
 */
const CELL = { width: 150, height: 200 };

/**
 * The soft frame is part of the cell's look, while the gold `_img_skinSel` stands 6 outside the
 * cell on each side to mark a choice. `_img_mask` follows the picture and the name, so its lock
 * and shade lie over both.
 */
export const SkinCell = (): Piece => (
  <node name="varkonHeroSkinItem" {...CELL} is={varkonHeroSkinItem}>
    {[part(Button), part(ButtonScaler)]}
    <Frame look="row" {...CELL} />
    <node name="_img_bust" width={142} height={192}>
      <Sprite />
    </node>
    <Image path="kit/shade" tint={{ ...color.deep, a: 230 }} width={142} height={60} y={-66} scaleY={-1} />
    <Text name="_txt_name" lan="" size={font.small} bold outline={color.deep} width={138} y={-80} />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} width={142} height={192}>
      <Image path="kit/iconLock" tint={color.gold} width={40} height={40} />
    </Image>
    <Frame look="select" tint={color.soft} {...CELL} />
    <Frame name="_img_skinSel" look="select" tint={color.gold} width={162} height={212} />
    <node name="_nodeRed" {...CELL}>
      {part(Reminder)}
    </node>
  </node>
);

/**
 * The list is 224 high so that the 212 high selection frame of a cell fits with 6 to spare above
 * and below.
 */
export default (
  <node width={1280} height={720} is={varkonHeroSkinPrefab}>
    <Frame look="panel" width={500} height={640} x={370}>
      <BlockInput />
      <RaceAndName x={-70} y={262} />
      <IconButton name="_btnClose" icon="iconClose" x={212} y={280} />
      <node name="_spine" x={-150} y={58} scaleX={0.64} scaleY={0.64}>
        <Skeleton />
      </node>
      <node name="_img_job" width={32} height={32} x={-20} y={180}>
        <Sprite />
      </node>
      <Text name="_txt_job" lan="" size={font.body} align="left" x={6} y={180} width={220} />
      <Image path="kit/iconPower" width={30} height={30} x={-20} y={132} />
      <Text name="_labFight" size={font.title} bold tint={color.gold} align="left" x={4} y={132} />
      <List
        name="_scrollview"
        width={474}
        height={224}
        y={-72}
        space={166}
        horizontal
        settings={{ paddintgT: 8 }}
        cell={<SkinCell />}
      />
      <TextButton
        name="_btnDress"
        lan="varkonSkin_wear"
        kind="main"
        size={font.head}
        width={220}
        height={58}
        y={-256}
      />
    </Frame>
  </node>
);
