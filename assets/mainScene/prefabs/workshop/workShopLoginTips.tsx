/*
 * Full-size reminder window about the workshop, with a list of items and a choice between later
 * and going there. `BlockInput` sits on the backdrop behind the window, so touches stop there
 * while the window's own buttons still work.
 */
import { Backdrop, Fill, Frame, font, ItemList, Text, TextButton } from '@kit';
import { workShopLoginTips } from '@/economy/workshop/workShopLoginTips';
import { BlockInput } from '@/engine';

export default (
  <node width={1280} height={720} is={workShopLoginTips}>
    <Fill />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Frame name="_bg" look="window" width={640} height={360}>
      <Text lan="workshop_title" size={font.title} bold y={140} />
      <Text name="_labTips" lan="" y={86} width={560} />
      <ItemList columns={5} lines={1} size={88} y={6} />
      <TextButton name="_btnLeft" lan="workshop_later" width={200} x={-120} y={-116} />
      <TextButton name="_btnRight" lan="workshop_go" kind="main" width={200} x={120} y={-116} />
    </Frame>
  </node>
);
