/*
 * Builds the dialog of one mail, with its text in a scrolling view and a row of rewards beside the
 * claim button.
 */
import { Dialog, Frame, List, Rich, TextButton } from '@kit';
import { Mask, ref, ScrollView } from '@/engine';
import { mailRewadItem } from '@/social/mail/mailRewadItem';
import { MailGoods } from './mailGoodsItem';

/**
 * Leaves a margin of 15 at the sides and 10 above and below inside the frame of 710 by 290. The
 * text hangs from the top edge at 135 and grows downward.
 */
const TEXT = { width: 680, height: 270 };

export default (
  <Dialog title="" width={760} height={520} is={mailRewadItem}>
    <Frame width={710} height={290} y={32}>
      <node name="view" {...TEXT}>
        <ScrollView vertical content={ref('_richtext')} />
        <Mask />
        <Rich name="_richtext" align="left" width={TEXT.width} x={-TEXT.width / 2} anchorY={1} y={TEXT.height / 2} />
      </node>
    </Frame>
    <List
      name="_goods"
      horizontal
      width={500}
      height={104}
      space={110}
      x={-104}
      y={-184}
      cell={<MailGoods name="mailGoodsItem" />}
    />
    <TextButton name="_btnClaim" lan="mail_claim" kind="main" width={180} height={54} x={262} y={-184} />
  </Dialog>
);
