/*
 * Lays out a dialog with a sideways list of cards, a time line above it and a privilege button
 * below. midasPrefab drives the dialog and midasItemPrefab sits on the card the list repeats.
 */
import { color, Dialog, Frame, font, IconButton, Image, List, NeedNum, Text, TextButton } from '@kit';
import { midasItemPrefab } from '@/economy/midas/midasItemPrefab';
import { midasPrefab } from '@/economy/midas/midasPrefab';
import { Button, part } from '@/engine';

/**
 * The list spacing of 236 leaves 20 between cards, and its width of 708 is exactly three such
 * steps.
 */
const CARD = { width: 216, height: 270 };

/**
 * Picture n holds n coins, 38 apart and centred: for n = 3 they lie at -38, 0 and 38, for n = 2 at
 * -19 and 19. The glow grows stronger with n, from alpha 100 to 200. The three pictures share one
 * place, as do _free and _cost, and none starts hidden.
 */
const card = (
  <Frame name="midasItemPrefab" look="row" {...CARD} is={midasItemPrefab}>
    {part(Button)}
    {[1, 2, 3].map((n) => (
      <node name={`_picture${n}`} width={120} height={100} y={68}>
        <Image path="kit/glow" tint={{ ...color.gold, a: 50 + n * 50 }} width={180} height={120} />
        {Array.from({ length: n }, (_, i) => (
          <Image path="$bundleRes/public/itemIcon/gold" width={74} height={74} x={(i - (n - 1) / 2) * 38} />
        ))}
      </node>
    ))}
    <NeedNum name="_gold" x={14} y={2} />
    <Frame look="row" width={170} height={28} y={-40}>
      <Text name="_labLeft" lan="" size={font.small} bold width={160} />
    </Frame>
    <Frame look="button" border={16} width={176} height={50} y={-92}>
      <Text name="_free" lan="4_guild104" size={font.body} bold tint={color.dark} width={150} />
      <node name="_cost" width={150} height={40}>
        <NeedNum tint={color.dark} x={10} />
      </node>
    </Frame>
    <Frame name="_mask" look="row" tint={{ ...color.deep, a: 175 }} {...CARD} />
  </Frame>
);

export default (
  <Dialog title="gold_6" width={780} height={500} stays is={midasPrefab}>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} x={-342} y={210} />
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} y={166} width={600} />
    <List name="_scrollview" horizontal width={708} height={CARD.height} space={236} y={10} cell={card} />
    <Text lan="gold_1" size={font.small} tint={color.soft} align="left" x={-350} y={-190} width={400} />
    <TextButton
      name="_btnPrivilege"
      lan="Privilege_monthcard40"
      size={font.small}
      width={240}
      height={52}
      x={230}
      y={-190}
    />
  </Dialog>
);
