/*
 * Shows one VIP level at a time: its rights in a list on the left, its pack on the right, and
 * arrows beside the heading to go to the previous or next level. The page header carries the
 * player's level, a progress bar and the experience text.
 */
import { ActivityPage, Bar, color, Frame, font, IconButton, List, Text } from '@kit';
import { vipPrefab } from '@/economy/vip/vipPrefab';
import { part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { VipPack } from './vip_item';
import { RIGHT, VipRightRow } from './vipInfoItem';

/**
 * A fragment, so the three parts become direct children of the header.
 */
const head = (
  <>
    <Text name="_labVip" size={font.title} bold tint={color.gold} align="left" x={-440} />
    <Bar name="_bar" width={520} height={16} tint={color.gold} x={0} />
    <Text name="_labExp" size={font.small} align="left" x={280} />
  </>
);

/**
 * The height of 386 follows the spread and replaces the row height of RIGHT. It leaves 12 free
 * above and below inside the frame of 410.
 */
export default (
  <ActivityPage head={head} is={vipPrefab}>
    <Text name="_labRights" lan="" size={font.head} bold y={224} width={420} />
    <IconButton name="_btnPrevious" icon="iconBack" width={52} height={52} x={-260} y={224}>
      {part(Reminder)}
    </IconButton>
    <IconButton name="_btnNext" icon="iconNext" width={52} height={52} x={260} y={224}>
      {part(Reminder)}
    </IconButton>
    <Frame look="row" width={460} height={410} x={-238} y={-34} />
    <List name="_rights" {...RIGHT} height={386} x={-238} y={-34} cell={<VipRightRow />} />
    <VipPack name="_pack" x={236} y={-34} />
  </ActivityPage>
);
