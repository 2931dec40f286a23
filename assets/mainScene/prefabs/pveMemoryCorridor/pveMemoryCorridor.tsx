/*
 * Lays out a screen that shows one chapter at a time, with arrows at the sides to change it. The
 * chapter's figure, name and progress bar live in _chapterView, and the actions below it are
 * siblings, so a change to the look of that view does not reach them. pveMemoryCorridor decides
 * which of the actions is shown.
 */
import { Bar, color, Frame, font, HelpAndHome, IconButton, Image, Layer, Screen, Text, TextButton } from '@kit';
import { Button, part, Skeleton } from '@/engine';
import { pveMemoryCorridor } from '@/modes/pve/memory_corridor/pveMemoryCorridor';
import { Reminder } from '@/player/Reminder';

/**
 * _btnBattle, _completed and _notOpen share the spot at y = -270 and are alternatives for the
 * state of the chapter. _notOpen has its own button, so a tap on the lock can still be answered.
 */
export default (
  <Screen
    title="13_pveMemoryCorridor1"
    background="mainScene/img/pveMemoryCorridor/bg"
    bar={<HelpAndHome />}
    is={pveMemoryCorridor}
  >
    <Layer name="_view">
      <node name="_chapterView" width={760} height={480} y={30}>
        <Frame look="window" width={760} height={480} />
        <Image path="kit/glow" tint={{ ...color.accent, a: 100 }} width={520} height={150} y={-130} />
        <node name="_hero" width={10} height={10} y={-150} scaleX={1.6} scaleY={1.6}>
          <Skeleton />
        </node>
        {/* Dark by itself: a tint is lost when the view of a finished chapter is greyed. */}
        <Frame look="plateDark" border={8} tint={{ ...color.white, a: 190 }} width={744} height={86} y={-188}>
          <Text name="_labName" lan="" size={font.title} bold y={16} width={600} />
          <Bar name="_bar" width={420} height={10} tint={color.gold} x={-30} y={-20} />
          <Text name="_labProgress" size={font.small} tint={color.gold} align="left" x={200} y={-20} width={90} />
        </Frame>
      </node>
      <IconButton name="_btnLeft" icon="iconBack" width={64} height={64} x={-470} y={30} />
      <IconButton name="_btnRight" icon="iconBack" width={64} height={64} x={470} y={30} scaleX={-1} />
      <TextButton name="_btnBattle" lan="3_pveVirtualDrill1" kind="main" width={240} y={-270} is={Reminder} />
      <Text name="_completed" lan="memory_4" size={font.head} bold tint={color.good} y={-270} width={240} />
      <Frame name="_notOpen" look="plate" border={8} tint={color.deep} width={240} height={56} y={-270}>
        {part(Button)}
        <Image path="kit/iconLock" width={30} height={30} />
      </Frame>
      <TextButton name="_btnHidden" lan="memory_hidden" width={200} x={470} y={-270} />
    </Layer>
  </Screen>
);
