/*
 * Lays out the waiting screen of the expedition: a marching skeleton, chat bubbles above it, and
 * the task and chat buttons in the lower corners. The waiting panel and the enter button share one
 * spot as alternatives.
 */
import { color, Frame, font, Head, HomeButton, LiveChatBox, Screen, Text, TextButton } from '@kit';
import { Layout, nodesOf, part, Skeleton } from '@/engine';
import { knightExpChatItem } from '@/modes/challenge/knight/knightExpChatItem';
import { knightExpWait } from '@/modes/challenge/knight/knightExpWait';

/**
 * Template for one chat line, handed to knightExpChatItem below. With anchorX 0 its left edge
 * stays put however long the text is.
 */
const bubble = (
  <node name="bubble" height={50} anchorX={0}>
    {part(Layout, { spacingX: 10, scaled: true })}
    <Head scaleX={0.5} scaleY={0.5} />
    <Text name="_lab" outline={color.deep} />
  </node>
);

const chat = part(knightExpChatItem, { pfbItem: nodesOf(bubble)[0] });
/**
 * The buttons add x -530 and 530, so they end 35 from the screen's sides.
 */
const corner = { width: 150, y: -300 };

export default (
  <Screen title="5_knightExp_1" background="public/img/bg/space" bar={<HomeButton />} is={knightExpWait}>
    <node name="_spine" y={-160}>
      <Skeleton path="spine/uiSpine/knight_march" />
    </node>
    <node name="_chat" width={1280} height={240} y={140} is={chat} />
    <Frame name="_nodeWait" look="panel" width={420} height={92} y={-240}>
      <Text lan="knight_waiting" size={font.small} tint={color.soft} y={22} width={390} />
      <Text name="_labWaitTime" lan="" size={font.head} bold tint={color.gold} y={-14} width={390} />
    </Frame>
    <TextButton name="_nodeEnter" lan="knight_enter" kind="main" size={font.head} width={300} height={72} y={-240} />
    <TextButton name="_btnTask" lan="knight_tasks" {...corner} x={-530} />
    <TextButton name="_btnChat" lan="knight_talk" {...corner} x={530} />
    {LiveChatBox}
  </Screen>
);
