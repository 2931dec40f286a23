/*
 * Builds the shared frame of a reset dialog: a strip for the returned items, the caller's own
 * `children`, then a cancel and a reset button.
 */
import { AmountStrip, color, Dialog, font, Row, Text, TextButton } from '@kit';
import type { Parts, Piece } from '@/engine';

/**
 * `is` goes straight to the `Dialog`, so each caller brings its own behaviour.
 */
interface ReturnProps {
  title: string;
  is: Parts;
  children?: Piece;
}

/** Asks before something is reset, and shows what comes back for it. */
export const ReturnDialog = ({ title, is, children }: ReturnProps): Piece => (
  <Dialog title={title} width={620} height={420} is={is}>
    <Text lan="reform_returned" size={font.small} tint={color.soft} y={18} />
    <AmountStrip name="_returned" width={540} y={-18} />
    {children}
    <Row gap={36} y={-150}>
      <TextButton name="_btn_cancel" lan="3_common1" width={190} />
      <TextButton name="_btn_reset" lan="3_common2" kind="main" width={190} />
    </Row>
  </Dialog>
);
