/*
 * Lays out the mail gifts as a list page. Its rows have no claim button or progress bar; they use
 * a go button, and add a reached text and a daily tag of their own.
 */
import { CLAIM_ROW, ClaimRow, color, font, ListPage, Tag, Text } from '@kit';
import { rechargeMailGiftItem } from '@/economy/gifts/mail/rechargeMailGiftItem';
import { rechargeMailGiftPrefab } from '@/economy/gifts/mail/rechargeMailGiftPrefab';

const cell = (
  <ClaimRow
    name="rechargeMailGiftItem"
    claim={null}
    received="_blackBg"
    go="_btnGo"
    hasBar={false}
    is={rechargeMailGiftItem}
  >
    <Text name="_reached" lan="rechargeMail_reached" size={font.small} tint={color.gold} x={386} width={136} />
    <Tag name="_daily" lan="rechargeMail_daily" tint={color.gold} width={96} height={22} x={-404} y={36} />
  </ClaimRow>
);

export default (
  <ListPage title="" text="rechargeMail_text" space={CLAIM_ROW.space} cell={cell} is={rechargeMailGiftPrefab} />
);
