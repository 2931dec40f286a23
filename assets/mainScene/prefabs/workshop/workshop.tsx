/*
 * Main workshop dialog. The left column holds the chest animation, the elapsed time and three side
 * buttons; the right one shows supply speed, gathered items and possible random items, with the
 * quicken and receive buttons below. `workshopSupplySpeed` is a ready element placed as it is,
 * while `RandomItem` is a component used as a list cell; `workshop` drives the rest.
 */
import { Bar, color, Dialog, Frame, font, ItemList, Line, List, Text, TextButton } from '@kit';
import { workshop } from '@/economy/workshop/workshop';
import { Skeleton, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { RandomItem } from './workshopRandomItem';
import workshopSupplySpeed from './workshopSupplySpeed';

/**
 * Centre of the right column; moving it does not move the headings, which have their own x.
 */
const RIGHT = { x: 138 };
/**
 * Left-aligned text starts at its x, so the headings share a left edge at -166.
 */
const heading = { size: font.small, tint: color.soft, align: 'left', x: -166, width: 420 } as const;
/**
 * Same x as the chest frame, which keeps the buttons centred under it. They are 46 high and placed
 * 54 apart, leaving gaps of 8.
 */
const side = { width: 214, height: 46, x: -330, size: font.small };

/**
 * Some texts share a place and start inactive: `_labEmpty` lies over the item list, and
 * `_lab_lv_up_enable` over `_lab_lv_up_time`. Whoever shows one should hide its partner.
 * `_btnQuicken` has an empty label because its own children carry the text, icon and count. The
 * random list fits seven cells, 588 / 84.
 */
export default (
  <Dialog title="workshop_title" width={960} height={620} is={workshop}>
    <Frame look="row" width={240} height={496} x={-330} y={-24}>
      <node y={64}>
        <Skeleton path="spine/uiSpine/hangupChest" animation="wait5" loop />
      </node>
    </Frame>
    <Text name="_lab_work_shop_time" size={font.head} bold y={-2} x={-330} width={210} />
    <Text name="_lab_work_shop_max_time" size={font.small} tint={color.soft} y={-28} x={-330} width={210} />
    <Bar name="_progressBar" width={200} height={10} x={-330} y={-54} />
    <TextButton name="_btnFacilities" is={Reminder} lan="workshop_facilities" {...side} y={-96} />
    <TextButton name="_btnUpgrade" is={Reminder} lan="workshop_upgrade" {...side} y={-150} />
    <TextButton name="_btnSpeedUp" is={Reminder} lan="workshop_speedUp" {...side} y={-204} />

    <Text lan="workshop_speed" {...heading} y={206} />
    <node {...RIGHT} y={172}>
      {workshopSupplySpeed}
    </node>
    <Text lan="workshop_gathered" {...heading} y={134} />
    <ItemList name="_scrollview" columns={6} lines={1} size={84} {...RIGHT} y={78} />
    <Text name="_labEmpty" lan="workshop_empty" tint={color.soft} {...RIGHT} y={78} width={420} active={false} />
    <Text
      name="_lab_lv_up_enable"
      lan="workshop_levelNow"
      size={font.small}
      bold
      tint={color.good}
      {...RIGHT}
      y={16}
      active={false}
    />
    <Text name="_lab_lv_up_time" lan="" size={font.small} tint={color.gold} {...RIGHT} y={16} width={480} />
    <Line width={600} {...RIGHT} y={-8} />
    <Text lan="workshop_random" {...heading} y={-32} />
    <TextButton name="_btnRewardView" lan="workshop_all" size={font.small} width={110} height={36} x={382} y={-34} />
    <List
      name="_scrollviewRand"
      width={588}
      height={86}
      space={84}
      horizontal
      {...RIGHT}
      y={-100}
      cell={<RandomItem />}
    />
    <TextButton name="_btnQuicken" label="" width={250} height={60} x={-8} y={-216}>
      <node name="_speedUpLabRoot" width={130} height={40}>
        <Text lan="workshop_quicken" bold width={140} />
      </node>
      <node name="_imgUseBg" width={80} height={40} x={-72}>
        <node name="_imgUse" width={36} height={36} x={-20}>
          <Sprite />
        </node>
        <Text name="_labUseCount" size={font.small} bold align="left" x={0} width={48} />
      </node>
    </TextButton>
    <TextButton name="_btnReceive" lan="workshop_receive" kind="main" width={250} height={60} x={278} y={-216} />
  </Dialog>
);
