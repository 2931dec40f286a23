/*
 * Lays out a title bar with a button at either end, which newWorldPrefab also places in its own
 * screen.
 */
import { Frame, font, IconButton, Text } from '@kit';
import { mainLineTop1Prefab } from '@/mainline/screens/mainLineTop1Prefab';

/**
 * The title reaches 340 / 2 = 170 from the middle and the buttons begin at 202 - 22 = 180, leaving
 * 10 between them.
 */
export default (
  <Frame name="_chapterBar" look="row" width={460} height={56} is={mainLineTop1Prefab}>
    <IconButton name="_btnLast" icon="iconBack" width={44} height={44} x={-202} />
    <Text name="_title" lan="" size={font.body} bold width={340} />
    <IconButton name="_btnNext" icon="iconNext" width={44} height={44} x={202} />
  </Frame>
);
