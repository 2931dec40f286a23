/*
 * Shows that a core was strengthened: its level before and after, then the attribute that changed.
 * `Change` has fixed node names, `_txt_before` and `_txt_after`, which the class of any screen
 * that uses it has to fill.
 */
import { AttrLine, color, font, Image, Result, Text } from '@kit';
import type { Piece } from '@/engine';
import { varkonAwakeStrongSuccPrefab } from '@/units/awake/varkonAwakeStrongSuccPrefab';

/** From one state to another. */
export const Change = ({ y }: { y: number }): Piece => (
  <node y={y}>
    <Text name="_txt_before" lan="" size={font.title} bold x={-120} width={180} />
    <Image path="kit/iconNext" tint={color.good} width={30} height={30} />
    <Text name="_txt_after" lan="" size={font.title} bold tint={color.gold} x={120} width={180} />
  </node>
);

export default (
  <Result title="varkonAwake_strengthened" height={220} is={varkonAwakeStrongSuccPrefab}>
    <Change y={46} />
    <AttrLine name="_attr" width={480} height={48} y={-36} grows />
  </Result>
);
