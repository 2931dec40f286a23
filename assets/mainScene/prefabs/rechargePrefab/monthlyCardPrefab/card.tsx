import { Bar, color, Frame, font, ItemIcon, List, Text, TextButton, View } from '@kit';
import type { NodeProps, Piece } from '@/engine';

/** A monthly card; its nodes carry the number of the card, and the list that of its own. */
export const Card = ({ card, list, ...props }: NodeProps & { card: number; list: number }): Piece => (
  <node {...props} width={960} height={520}>
    <View path="public/img/bg/hangar" tint={{ ...color.white, a: 70 }} width={960} height={200} y={150} />
    <Text lan={`monthlyCard_${card}`} size={36} bold tint={color.gold} align="left" x={-440} y={206} />
    <Text name="_labNeeded" lan="" size={font.body} align="left" x={-440} y={150} width={560} />
    <Bar name="_bar" width={420} height={16} tint={color.gold} x={-230} y={104} />
    <Text name="_labProgress" size={font.small} align="left" x={-8} y={104} />
    <Frame
      name="_timeBg"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 200 }}
      width={250}
      height={36}
      x={330}
      y={206}
    />
    <Text name={`_labLevelDay${card}`} lan="" size={font.small} tint={color.gold} x={330} y={206} width={236} />
    <Text lan="monthlyCard_daily" size={font.head} bold y={10} />
    <List
      name={`_scrollview${list}`}
      horizontal
      width={800}
      height={108}
      y={-66}
      space={112}
      settings={{ center: true }}
      cell={<ItemIcon name="itemIconPrefab" />}
    />
    <TextButton name={`_btn_linqu${card}`} lan="activity_claim" kind="main" width={240} height={62} y={-190} />
    <Text name={`_btn_yilinqu${card}`} lan="monthlyCard_claimed" size={font.head} tint={color.good} y={-190} />
    <TextButton name="_btn_jihuo" label="_labActivate" lan="" kind="main" width={240} height={62} y={-190} />
    <TextButton name="_btnDesc" lan="monthlyCard_rules" size={font.small} width={120} height={46} x={400} y={-206} />
    <Frame name="_descBg" look="window" width={520} height={130} x={200} y={-108} active={false}>
      <Text lan="monthlyCard_desc" size={font.small} width={460} overflow="resizeHeight" />
    </Frame>
  </node>
);
