/*
 * Builds the mail screen, with the list of mails, a text for an empty list, the count and four
 * buttons below.
 */
import { color, font, HomeButton, List, Screen, Text, TextButton } from '@kit';
import { mailPrefab } from '@/social/mail/mailPrefab';
import mailItem, { MAIL } from './mailItem';

/**
 * The buttons stand 202 apart, from x -160 to 446, which leaves 12 between them. Their upper edge
 * at -292 is 8 below the list, which ends at -284.
 */
const button = { width: 190, height: 52, y: -318 };

export default (
  <Screen title="mail_title" bar={<HomeButton />} is={mailPrefab}>
    <List name="_scrollview" width={MAIL.width} height={560} space={MAIL.height + 8} y={-4} cell={mailItem} />
    <Text name="_node_no_data" lan="mail_none" size={font.head} outline={color.deep} />
    <Text name="_txt_mail_num" tint={color.soft} align="left" x={-540} y={-318} width={220} />
    <TextButton name="_btn_allDel" lan="mail_deleteRead" {...button} x={-160} />
    <TextButton name="_btn_del" lan="mail_delete" {...button} x={42} />
    <TextButton name="_btn_get" lan="mail_claim" {...button} x={244} />
    <TextButton name="_btn_allGet" lan="mail_claimAll" kind="main" {...button} x={446} />
  </Screen>
);
