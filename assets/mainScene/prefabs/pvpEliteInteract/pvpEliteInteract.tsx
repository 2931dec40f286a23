/*
 * Builds the live match screen, with a player and a betting block on each side and the phase,
 * progress bar, controls and chat between them. The two sides come from the same pieces, told
 * apart by out, which is -1 for left and 1 for right. pvpEliteInteract drives the whole from the
 * root, while the chat node carries its own component.
 */
import { Bar, Bullet, color, font, LiveChatBox, LiveEffect, LivePhase, LivePlayer, Text, TextButton } from '@kit';
import { nodesOf, type Piece, part, Sprite } from '@/engine';
import { pvpEliteChat } from '@/modes/elite/pvpEliteChat';
import { pvpEliteInteract } from '@/modes/elite/pvpEliteInteract';
import { pvpEliteInteractHero } from '@/modes/elite/pvpEliteInteractHero';
import { Reminder } from '@/player/Reminder';

/** Bets on one of the two. */
const Support = ({ out }: { out: -1 | 1 }): Piece => {
  // The letter goes into every node name and the effect name of the block, so out -1 gives
  // _labSupportL, _btnSupportL and elite_supportL, placed at x -300.
  const side = out < 0 ? 'L' : 'R';
  return (
    <node x={out * 300}>
      <Text name={`_labSupport${side}`} size={font.small} bold y={-110} width={90} />
      <LiveEffect name={`_spineSupport${side}`} effect={`elite_support${side}`} y={-166} scaleX={0.5} scaleY={0.5} />
      <TextButton name={`_btnSupport${side}`} lan="live_support" kind="main" width={200} y={-166} />
      <Text name={`_labOdds${side}`} lan="" size={font.small} tint={color.gold} y={-212} width={240} />
    </node>
  );
};

/**
 * The video button starts hidden in the middle of the row, while the task button also carries the
 * Reminder component.
 */
const Controls: Piece = (
  <node y={-280}>
    <node name="_icon" width={40} height={40} x={-590}>
      <Sprite />
    </node>
    <Text name="_labItemCount" bold align="left" x={-560} width={120} />
    <TextButton name="_btnVideo" lan="record_watch" width={200} active={false} />
    <TextButton name="_btnTask" lan="elite_tasks" width={150} x={370} is={Reminder} />
    <TextButton name="_btnChat" lan="elite_chat" width={150} x={536} />
  </node>
);

/**
 * The chat component is handed the first node built from Bullet as its pfbItem, so a change to
 * what Bullet puts first changes what the chat receives.
 */
export default (
  <node width={1280} height={640} is={pvpEliteInteract}>
    <LivePlayer out={-1} slot={pvpEliteInteractHero} />
    <LivePlayer out={1} slot={pvpEliteInteractHero} />
    <Support out={-1} />
    <Support out={1} />
    <LivePhase effect="elite" />
    <Bar name="_ProgressBar" width={480} height={14} y={-110} />
    {Controls}
    <node name="_chat" width={1280} height={330} y={60} is={part(pvpEliteChat, { pfbItem: nodesOf(Bullet)[0] })} />
    {LiveChatBox}
  </node>
);
