/*
 * Shows what the draws can give, as a grid of items with their odds under four tabs, run by
 * collectBuildPool.
 */
import { color, Dialog, font, ItemIcon, List, Row, Tab, Text } from '@kit';
import { collectBuildPool } from '@/economy/draws/collections/collectBuildPool';
import { collectBuildPoolItem } from '@/economy/draws/collections/collectBuildPoolItem';
import { ToggleGroup } from '@/engine';

const cell = (
  <node name="collectBuildPoolItem" width={110} height={160} is={collectBuildPoolItem}>
    <ItemIcon size={92} y={28} />
    <Text name="_labName" lan="" size={font.small} y={-42} width={116} height={46} />
    <Text name="_labOdds" size={font.small} tint={color.gold} y={-72} />
  </node>
);

/**
 * Tab names are bare numbers: 0 goes with all rooms and 1 to 3 with the room of that number. Six
 * columns in 720 give 120 each, enough for the 116-wide names.
 */
export default (
  <Dialog title="collect_pool" width={800} height={580} is={collectBuildPool}>
    <Row name="_tabs" gap={8} y={184}>
      <ToggleGroup />
      <Tab name="0" lan="collect_all" width={150} />
      <Tab name="1" lan="collect_room1" width={150} />
      <Tab name="2" lan="collect_room2" width={150} />
      <Tab name="3" lan="collect_room3" width={150} />
    </Row>
    <List name="_list" width={720} height={400} y={-60} space={168} columns={6} cell={cell} />
  </Dialog>
);
