/*
 * Arranges a dialog with a strip of days on top and two reward blocks below it.
 */
import { Dialog } from '@kit';
import { halfMonthGiftPreview } from '@/economy/gifts/halfMonth/halfMonthGiftPreview';
import { PackDays, PackRewards } from './parts';

/**
 * The blocks are 440 wide at x ±240, so their outer edges at ±460 match the 920 strip.
 */
export default (
  <Dialog title="halfMonth_preview" width={1000} height={560} is={halfMonthGiftPreview}>
    <PackDays name="_days" width={920} y={110} />
    <PackRewards name="_fixed" x={-240} y={-126} />
    <PackRewards name="_choice" x={240} y={-126} />
  </Dialog>
);
