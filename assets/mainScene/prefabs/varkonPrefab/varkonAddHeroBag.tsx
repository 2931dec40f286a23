/*
 * Asks whether to buy more unit places, with the present number on the left, an arrow, and the new
 * number in green on the right. The price stands below, its icon left for code to set.
 */
import { color, Dialog, font, Image, Row, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { varkonAddHeroBag } from '@/units/hub/varkonAddHeroBag';

/**
 * `_txtTip` has an empty `lan` and the two numbers have none, so their words come from
 * `varkonAddHeroBag`.
 */
export default (
  <Dialog title="varkon_addPlaces" width={620} height={400} is={varkonAddHeroBag}>
    <Image path="mainScene/img/city/units" width={64} height={64} x={-150} y={62} />
    <Text name="_txtCurrentNum" size={34} bold align="right" x={-30} y={62} width={90} />
    <Image path="kit/iconNext" tint={color.good} width={26} height={26} x={0} y={62} />
    <Text name="_num" size={34} bold tint={color.good} align="left" x={28} y={62} width={120} />
    <Text name="_txtTip" lan="" size={font.body} tint={color.soft} y={4} width={520} />
    <node y={-50}>
      <node name="_itemIconMin" width={44} height={44} x={-34}>
        <Sprite />
      </node>
      <Text name="_diamonds" size={font.head} bold tint={color.gold} align="left" x={-4} />
    </node>
    <Row gap={36} y={-132}>
      <TextButton name="_btnCancel" lan="3_common1" width={200} />
      <TextButton name="_buy" lan="varkon_buy" width={200} kind="main" />
    </Row>
  </Dialog>
);
