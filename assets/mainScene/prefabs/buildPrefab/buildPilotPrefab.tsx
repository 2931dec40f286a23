/*
 * Lays out the pilot draw page with two portraits, two tabs, a short list of contents and two draw
 * buttons. The portraits, the date and the counters sit inside _advanced, while tabs, list and
 * buttons are its siblings, so hiding _advanced leaves those in place.
 */
import { color, DrawButton, Fill, Frame, font, Image, ItemList, Text, TextButton } from '@kit';
import { buildPilotPrefab } from '@/economy/draws/pilots/buildPilotPrefab';
import { Button, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * The tabs stand at x 352 and 524, which is 172 apart, so at this width they overlap by 18, with
 * _img_Pilot_nor drawn on top.
 */
const TAB = { width: 190, height: 56 };
const BUST = { width: 420, height: 420 };

/**
 * The map puts the role number into the node names and sets the portraits at -160 and 180. Of the
 * two tabs, only _img_Pilot_nor carries a Button. The draw label ends at x -110 and the number
 * starts at -100, so a longer number grows away from the label.
 */
export default (
  <node width={1280} height={720} is={buildPilotPrefab}>
    <Fill />
    <node name="_advanced" width={1280} height={720}>
      {[1, 2].map((i) => (
        <node name={`role${i}`} x={i === 1 ? -160 : 180} y={-10}>
          <Image path="mainScene/img/buildPrefab/light" tint={color.accent} width={520} height={520} />
          <node name={`_img_role${i}`} {...BUST}>
            <Sprite />
          </node>
          <Text name={`_txt_role${i}Name`} lan="" size={font.head} bold outline={color.deep} y={-170} width={300} />
        </node>
      ))}
      <Text name="_txt_pilotDate" lan="" size={font.body} tint={color.gold} outline={color.deep} x={10} y={222} />
      <Text name="_txt_summonCount" lan="" size={font.small} bold outline={color.deep} x={10} y={192} />
      <Text
        name="_txt_drawLabel"
        lan="draws_pilotsDrawn"
        size={font.small}
        tint={color.soft}
        align="right"
        x={-110}
        y={-300}
      />
      <Text name="_txt_cardNum" size={font.small} bold align="left" x={-100} y={-300} />
      <Text name="_txt_resetdraw" lan="" size={font.small} tint={color.soft} x={295} y={-338} />
    </node>
    <node name="_img_Pilot_sel" {...TAB} x={352} y={248}>
      <Sprite />
      <Text name="_labCurrent" lan="" size={font.small} bold tint={color.gold} width={170} />
    </node>
    <node name="_img_Pilot_nor" {...TAB} x={524} y={248}>
      <Sprite />
      {part(Button)}
      {part(Reminder)}
      <Text name="_labOther" lan="" size={font.small} width={170} />
    </node>
    <Frame look="row" width={300} height={280} x={474} y={62}>
      <Text lan="draws_contents" size={font.small} tint={color.soft} y={114} />
      <ItemList name="_rewards" columns={2} lines={2} size={84} y={10} />
      <TextButton name="_btnRates" lan="draws_rates" size={font.small} width={160} height={42} y={-112} />
    </Frame>
    <DrawButton name="_btnWishOne" lan="4_wish61" money="_oneMoney" icon="_oneSp" x={180} y={-282}>
      {part(Reminder)}
    </DrawButton>
    <DrawButton name="_btnWishTen" lan="4_wish60" money="_tenMoney" icon="_tenSp" isMain x={412} y={-282}>
      {part(Reminder)}
    </DrawButton>
  </node>
);
