/*
 * Lays out a gift dialog with a row of tabs on top, one gift panel below and arrow buttons at its
 * sides. The panel has a component separate from the dialog's, and one panel serves whichever gift
 * is chosen.
 */
import { color, Dialog, Frame, font, IconButton, ItemList, List, Text, TextButton } from '@kit';
import { specialGift } from '@/economy/gifts/special/specialGift';
import { specialGift1 } from '@/economy/gifts/special/specialGift1';
import { specialGiftItemPrefab } from '@/economy/gifts/special/specialGiftItemPrefab';
import { hex, Sprite } from '@/engine';

/**
 * The list takes its height and its spacing of 190 + 8 = 198 from here. Four tabs need 3 * 198 +
 * 190 = 784 and fit the 800 width; a fifth makes the row scroll.
 */
const TAB = { width: 190, height: 52 };
/**
 * Gives the panel and its background the same size, so the picture fills it. The panel's edge is
 * at 400 and the arrows begin at 434 - 22 = 412, clear of it.
 */
const GIFT = { width: 800, height: 420 };

/**
 * Both select frames fill the tab, the second covering the first when both show.
 */
const tab = (
  <node name="specialGiftItemPrefab" {...TAB} is={specialGiftItemPrefab}>
    <Frame name="_imgSelect0" look="row" {...TAB} />
    <Frame name="_imgSelect1" look="plate" border={8} tint={hex('#d0903a')} {...TAB} />
    <Text name="_title" lan="" size={font.small} bold outline={{ r: 178, g: 97, b: 31, a: 255 }} width={170} />
  </node>
);

export default (
  <Dialog box="_main" title="specialGift_title" width={940} height={620} is={specialGift}>
    <List
      name="_scrollview"
      horizontal
      width={800}
      height={TAB.height}
      y={206}
      space={TAB.width + 8}
      settings={{ center: true }}
      cell={tab}
    />
    <node name="_gift" {...GIFT} y={-50} is={specialGift1}>
      <node name="_bg" {...GIFT}>
        <Sprite />
      </node>
      <Frame look="plate" border={8} tint={{ ...color.deep, a: 190 }} width={760} height={200} y={-80} />
      <Text name="_labValue" lan="" size={36} bold tint={color.gold} outline={color.deep} y={150} width={700} />
      <Text name="_labDesc" lan="" size={font.body} bold outline={color.deep} y={98} width={700} />
      <Text name="_labTime" lan="" size={font.small} tint={color.gold} outline={color.deep} y={52} width={400} />
      <ItemList columns={6} lines={1} size={92} y={-34} />
      <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={240} height={60} y={-134} />
    </node>
    <IconButton name="_btnLeft" icon="iconBack" width={44} height={60} x={-434} y={-50} />
    <IconButton name="_btnRight" icon="iconNext" width={44} height={60} x={434} y={-50} />
  </Dialog>
);
