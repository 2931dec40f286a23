/*
 * Adds a rich text line to the kit's amount picker, run by collectBuildGiftBuy.
 */
import { AmountPicker, Rich } from '@kit';
import { collectBuildGiftBuy } from '@/economy/draws/collections/collectBuildGiftBuy';

export default (
  <AmountPicker title="collect_packs" is={collectBuildGiftBuy}>
    <Rich name="_richtext" y={-108} width={400} />
  </AmountPicker>
);
