/*
 * Lays out a purchase: the item with its name and price, a row to pick the count, and a row to
 * cancel or buy.
 */
import { Dialog, Frame, font, IconButton, ItemIcon, Rich, Row, Text, TextButton } from '@kit';
import { buySysShop } from '@/shops/buySysShop';

/**
 * The count row reads from least to most: minimum, minus, count, plus, maximum. Its widths add up
 * to 414, and four gaps of 12 make 462 of the dialog's 640.
 */
export default (
  <Dialog title="shop_buy" width={640} height={420} closable={false} is={buySysShop}>
    <ItemIcon x={-200} y={64} />
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-120} y={84} width={380} />
    <Rich name="_labPrice" align="left" x={-120} y={44} width={380} />
    <Row gap={12} y={-34}>
      <TextButton name="_btnMin" lan="countPicker_min" size={font.small} width={84} height={48} />
      <IconButton name="_btnMinus" icon="iconMinus" width={48} height={48} />
      <Frame look="field" width={150} height={48}>
        <Text name="_labCount" bold width={130} />
      </Frame>
      <IconButton name="_btnPlus" icon="iconPlus" width={48} height={48} />
      <TextButton name="_btnMax" lan="countPicker_max" size={font.small} width={84} height={48} />
    </Row>
    <Row gap={40} y={-136}>
      <TextButton name="_btnCancel" lan="3_common1" />
      <TextButton name="_btnBuy" lan="shop_buy" kind="main" />
    </Row>
  </Dialog>
);
