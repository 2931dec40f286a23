/*
 * Lays out the details of one gift: a banner with the sender, message, remaining number and time,
 * and below it the list of claims. The claim row and its width come from
 * guildWelfareDetailItemPrefab.
 */
import { color, Dialog, font, Head, List, Text } from '@kit';
import { Sprite } from '@/engine';
import { guildWelfareDetailPrefab } from '@/guild/welfare/guildWelfareDetailPrefab';
import guildWelfareDetailItemPrefab, { WIDTH } from './guildWelfareDetailItemPrefab';

/**
 * The banner picture spans y 47 to 217 and comes first, so the head and texts lie on it; their
 * dark outline sets them off from the picture. The list reaches up to 29, which leaves 18 below
 * the banner. Rows 62 high at a spacing of 66 stay 4 apart.
 */
export default (
  <Dialog title="welfare_detail" width={600} height={600} is={guildWelfareDetailPrefab}>
    <node name="_giftBg" width={560} height={170} y={132}>
      <Sprite />
    </node>
    <node name="_giftIcon" width={96} height={96} x={196} y={146}>
      <Sprite />
    </node>
    <Text
      name="_giftName"
      lan=""
      size={font.head}
      bold
      outline={color.deep}
      align="left"
      x={-262}
      y={190}
      width={380}
    />
    <Head x={-230} y={128} scaleX={0.62} scaleY={0.62} />
    <Text name="_sendName" lan="" size={font.small} outline={color.deep} align="left" x={-188} y={142} width={320} />
    <Text name="_content" lan="" size={font.small} outline={color.deep} align="left" x={-188} y={114} width={320} />
    <Text name="_leftNum" lan="" size={font.small} outline={color.deep} align="left" x={-262} y={72} width={220} />
    <Text name="_leftTime" lan="" size={font.small} outline={color.deep} align="right" x={262} y={72} width={260} />
    <List name="_claims" width={WIDTH} height={310} space={66} y={-126} cell={guildWelfareDetailItemPrefab} />
  </Dialog>
);
