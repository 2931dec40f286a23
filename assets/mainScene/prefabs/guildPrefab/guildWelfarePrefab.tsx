/*
 * Builds the welfare dialog from its parts: three tabs, the packs to buy, the gift grid, the
 * records and a tip. The grid, records and tip come from their own prefab files and get new names
 * here, by which this dialog's component can tell them apart.
 */
import { color, Dialog, Frame, font, Input, ItemList, List, Tab, Text, TextButton } from '@kit';
import { type Piece, part, ToggleGroup } from '@/engine';
import { guildWelfarePrefab } from '@/guild/welfare/guildWelfarePrefab';
import { Reminder } from '@/player/Reminder';
import guildWelfareItemPrefab, { GIFT } from './guildWelfareItemPrefab';
import { Gifts } from './guildWelfareLuckyLayerPrefab';
import { Records } from './guildWelfareRecordPrefab';
import { GiftTip } from './guildWelfareTipPrefab';

/**
 * Node name and text key of each tab. The index places them at -180, 0 and 180.
 */
const TABS = [
  ['_buy', 'welfare_buy'],
  ['_lucky', 'welfare_lucky'],
  ['_receive', 'welfare_receive'],
] as const;

/**
 * The packs run in one row at a pitch of 160, so four fill the 640. The list is 186 high, which
 * leaves room for the selection frame of 184. The button takes a label name in place of a fixed
 * text, because the price has to be written at run time.
 */
const Packs = (): Piece => (
  <node name="_headLayer" width={640} height={440} x={-176} y={-50}>
    <List
      name="_packs"
      horizontal
      width={640}
      height={GIFT.height + 8}
      space={GIFT.width + 10}
      y={126}
      cell={guildWelfareItemPrefab}
    />
    <Frame look="row" width={640} height={236} y={-100}>
      <Text lan="welfare_senderReward" size={font.small} tint={color.soft} align="left" x={-304} y={96} />
      <ItemList name="_rewards" columns={3} lines={1} size={76} x={-176} y={38} />
      <Text name="_personalbuyNum" lan="" size={font.small} align="left" x={20} y={56} width={280} />
      <Text name="_guildbuyNum" lan="" size={font.small} align="left" x={20} y={26} width={280} />
      <Input name="_editbox" hint="welfare_message" maxLength={30} width={400} x={-104} y={-70} />
      <TextButton name="_give" label="_money" kind="main" width={190} x={206} y={-70} />
    </Frame>
  </node>
);

/**
 * Packs and gifts cover the same area, so the component has to hide one of them. The tip comes
 * last, over the other layers.
 */
export default (
  <Dialog title="guild_welfare" width={1080} height={600} is={guildWelfarePrefab}>
    <node name="tabs" width={560} height={54} x={-176} y={206}>
      <ToggleGroup />
      {TABS.map(([name, lan], i) => (
        <Tab name={name} lan={lan} x={(i - 1) * 180} width={170}>
          {part(Reminder)}
        </Tab>
      ))}
    </node>
    <node name="_main" width={1040} height={540}>
      <Packs />
      <Gifts name="_luckyLayer" x={-176} y={-50} />
      <Records name="_records" x={338} y={-50} />
      <GiftTip name="_tip" />
    </node>
  </Dialog>
);
