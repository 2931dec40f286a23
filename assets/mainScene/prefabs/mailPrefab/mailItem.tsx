/*
 * Builds one row of the mail list, with its state icon, title, time, one reward and a reminder.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { hex } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { mailItem } from '@/social/mail/mailItem';
import { MailGoods } from './mailGoodsItem';

/**
 * mailPrefab.tsx takes its list width and row step from this, 84 + 8 = 92.
 */
export const MAIL = { width: 1080, height: 84 };
/**
 * The read and unread images share this place and differ in tint alone, so one has to be hidden
 * for the other to be seen.
 */
const icon = { path: 'mainScene/img/city/mail', width: 44, height: 44, x: -490 };

/**
 * The reminder's node is inset by 10 at the sides and 8 above and below.
 */
export default (
  <node name="mailItem" {...MAIL} is={mailItem}>
    <Frame name="_node_event" look="row" {...MAIL} />
    <Frame name="_selected" look="select" tint={color.accent} {...MAIL} />
    <Image name="_img_read" {...icon} tint={hex('#8d9fae')} />
    <Image name="_img_unread" {...icon} tint={color.accent} />
    <Text name="_txt_title_lb" size={font.head} bold align="left" x={-440} width={620} />
    <Text name="_txt_time_lb" size={font.small} tint={color.soft} align="right" x={400} width={170} />
    <node name="_node_scale" x={472}>
      <MailGoods name="_mailGoodsItem" size={68} />
    </node>
    <node name="_nodeRed" width={MAIL.width - 20} height={MAIL.height - 16} is={Reminder} />
  </node>
);
