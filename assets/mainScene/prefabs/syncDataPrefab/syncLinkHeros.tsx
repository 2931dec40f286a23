/*
 * Shows the linked heroes in a grid of nine columns under a hint. In a cell, the empty slot and
 * the icon share one place, as do _labAll and _reward, and none of them starts inactive.
 */
import { color, Dialog, font, Image, ItemIcon, List, Tag, Text } from '@kit';
import { Sprite } from '@/engine';
import { syncLinkHeros } from '@/units/sync/link/syncLinkHeros';
import { syncLinkItem } from '@/units/sync/link/syncLinkItem';

const cell = (
  <node name="syncLinkItem" width={100} height={150} is={syncLinkItem}>
    <Image name="_imgEmpty" path="kit/slotBack" tint={color.line} width={96} height={96} y={24} />
    <ItemIcon size={96} y={24} />
    <Tag name="_imgNew" lan="sync_link_open" tint={color.gold} width={70} height={20} x={11} y={60} />
    <Text name="_labAll" lan="sync_link_all" size={font.tiny} tint={color.good} y={-44} width={96} />
    <node name="_reward" width={96} height={32} y={-44}>
      <node name="_imgReward" width={30} height={30} x={-24}>
        <Sprite />
      </node>
      <Text name="_labReward" size={font.small} align="left" x={-4} width={52} />
    </node>
  </node>
);

/**
 * Nine cells of 100 take 900 of the 981 width, and a step of 158 leaves 8 between cells 150 high.
 */
export default (
  <Dialog title="sync_link_heroes" width={1060} height={580} is={syncLinkHeros}>
    <Text lan="sync_link_heroesHint" size={font.small} tint={color.soft} y={198} width={900} />
    <List name="_list" width={981} height={440} y={-48} space={158} columns={9} cell={cell} />
  </Dialog>
);
