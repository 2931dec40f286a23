/*
 * Lays out a small labelled button whose single root newWorldPrefab takes as its recoveryButton
 * part; no screen component sits on it.
 */
import { color, Frame, font, Text } from '@kit';
import { Button, part } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

export default (
  <Frame name="newWorldRecoveryBtnPrefab" look="button" width={118} height={46}>
    {part(Button)}
    {part(ButtonScaler)}
    <Text lan="recovery_13" size={font.small} bold tint={color.dark} width={104} />
  </Frame>
);
