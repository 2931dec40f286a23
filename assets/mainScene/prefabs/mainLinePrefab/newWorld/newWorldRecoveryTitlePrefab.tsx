/*
 * Lays out one tab, with a Sprite that has no picture set here.
 */
import { font, Text } from '@kit';
import { Sprite } from '@/engine';

export default (
  <node name="newWorldRecoveryTitlePrefab" width={170} height={56}>
    <Sprite />
    <Text name="title" lan="" size={font.body} bold width={150} />
  </node>
);
