/*
 * Lays out the details of one envelope: a result at the top, two counters below it and the ranked
 * list of receivers. The names _labName, _img and _num occur both in the header and in each row,
 * so a lookup by name has to start from the right node.
 */
import { color, Dialog, Frame, font, Head, List, Text } from '@kit';
import { redGiftSendDetailItemPrefab } from '@/activities/general/redGift/redGiftSendDetailItemPrefab';
import { redGiftSendDetailPrefab } from '@/activities/general/redGift/redGiftSendDetailPrefab';
import { Sprite } from '@/engine';

const ROW = { width: 620, height: 70 };

const cell = (
  <Frame name="redGiftSendDetailItemPrefab" look="row" {...ROW} is={redGiftSendDetailItemPrefab}>
    <Text name="_labRank" size={font.head} bold tint={color.soft} x={-276} width={50} />
    <Head scaleX={0.56} scaleY={0.56} x={-210} />
    <Text name="_labName" size={font.body} bold align="left" x={-164} width={270} />
    <node name="_img" width={46} height={46} x={190}>
      <Sprite />
    </node>
    <Text name="_num" size={font.body} bold tint={color.gold} align="left" x={220} width={80} />
  </Frame>
);

/**
 * _itemLayer and _tip share y 186 as alternative headers. The counters are aligned outwards from x
 * -306 and 306, which leaves 52 free between them.
 */
export default (
  <Dialog title="redGift_detail" width={700} height={620} is={redGiftSendDetailPrefab}>
    <node name="_itemLayer" width={620} height={90} y={186}>
      <Text name="_labName" lan="" size={font.small} tint={color.soft} y={30} width={560} />
      <node name="_img" width={56} height={56} x={-34} y={-16}>
        <Sprite />
      </node>
      <Text name="_num" size={font.title} bold tint={color.gold} align="left" x={4} y={-16} width={160} />
    </node>
    <Text name="_tip" lan="" size={font.body} tint={color.soft} y={186} width={560} />
    <Text name="_labLeftNum" lan="" size={font.small} align="left" x={-306} y={116} width={280} />
    <Text name="_labLimitNum" lan="" size={font.small} align="right" x={306} y={116} width={280} />
    <List name="_scrollview" width={ROW.width} height={380} y={-94} space={ROW.height + 8} cell={cell} />
  </Dialog>
);
