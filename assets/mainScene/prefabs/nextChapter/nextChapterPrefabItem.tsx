/*
 * Lays out one chapter card for the chapter screen, with its art, title, animation, lock, button
 * and a head on the upper edge. Later children lie over earlier ones, so the lock and the button
 * come after the art.
 */
import { color, Frame, font, Head, Image, Text, TextButton } from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { nextChapterPrefabItem } from '@/mainline/screens/nextChapterPrefabItem';

/**
 * Exported because the chapter list works out its spacing from the width.
 */
export const CARD = { width: 260, height: 440 };

/**
 * The highlight behind the card is 20 larger than _bg both ways, so it shows as a rim of 10.
 * _imgHead reaches y 225, a little above the card's top at 220.
 */
export default (
  <node name="nextChapterPrefabItem" {...CARD} is={nextChapterPrefabItem}>
    <Frame name="_bgCureent" look="select" tint={color.accent} width={CARD.width} height={400} y={-10} />
    <Frame name="_bg" look="panel" width={240} height={380} y={-10}>
      <node name="_imgIcon" width={224} height={328} y={16}>
        <Sprite />
      </node>
    </Frame>
    <Frame name="_bgTitle" look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={224} height={44} y={-124} />
    <Text name="_txtChapter" size={font.small} bold tint={color.accent} y={-178} width={220} />
    <Text name="_txtChapterName" size={font.head} bold y={-124} width={210} />
    <node name="_spine">
      <Skeleton path="spine/uiSpine/UI_nextChapter" />
    </node>
    <node name="_nodeLock" width={120} height={120}>
      <Image path="kit/iconLock" width={48} height={48} y={14} />
      <Text lan="nextChapter_locked" size={font.small} outline={color.deep} y={-34} width={160} />
    </node>
    <TextButton name="_btnGo" lan="nextChapter_go" kind="main" width={160} height={50} y={-70} />
    <node name="_imgHead" width={70} height={70} y={190}>
      <Head scaleX={0.7} scaleY={0.7} />
    </node>
  </node>
);
