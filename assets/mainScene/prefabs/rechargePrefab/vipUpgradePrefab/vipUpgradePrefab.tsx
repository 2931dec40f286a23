/*
 * Announces a new VIP level: the old and new level side by side, the rights below, then the pack's
 * items and a button to go on. The rights rows are the same ones the VIP page shows.
 */
import { color, Dialog, font, Image, ItemIcon, List, Row, Text, TextButton } from '@kit';
import { vipUpgradePrefab } from '@/economy/vip/vipUpgradePrefab';
import { RIGHT, VipRightRow } from '../vipPrefab/vipInfoItem';

/**
 * The rights list shows five rows at once, 5 * 42 = 210 high, and scrolls beyond that. The items
 * are centred, and six fit the width: 6 * 98 = 588 of 600.
 */
export default (
  <Dialog width={760} height={580} is={vipUpgradePrefab}>
    <Text name="_labTitle" lan="" size={font.title} bold tint={color.gold} y={240} width={560} />
    <Row gap={24} y={188}>
      <Text name="_labBefore" lan="" size={font.head} tint={color.soft} width={120} />
      <Image path="kit/iconNext" width={26} height={26} />
      <Text name="_labNow" lan="" size={font.head} bold tint={color.gold} width={120} />
    </Row>
    <List name="_rights" {...RIGHT} height={RIGHT.space * 5} y={52} cell={<VipRightRow />} />
    <Text name="_labPack" lan="vip_packOpen" size={font.body} tint={color.gold} y={-54} width={600} />
    <List
      name="_items"
      horizontal
      width={600}
      height={94}
      y={-118}
      space={98}
      settings={{ center: true }}
      cell={<ItemIcon name="itemIconPrefab" size={88} />}
    />
    <TextButton name="_btnGo" lan="activity_go" kind="main" width={220} height={58} y={-222} />
  </Dialog>
);
