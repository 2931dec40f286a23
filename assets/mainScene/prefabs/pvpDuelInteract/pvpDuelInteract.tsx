/*
 * Lays out the live page of a duel: two players, the phase and a progress bar, support controls
 * for either side, a bottom row of coins and buttons, and the chat. `out` is -1 for the left side
 * and 1 for the right; it multiplies the x offsets, which mirrors the layout, and it selects the
 * letter in the names of the support nodes.
 */
import {
  Bar,
  Bullet,
  color,
  font,
  IconButton,
  LiveChatBox,
  LiveEffect,
  LivePhase,
  LivePlayer,
  Text,
  TextButton,
} from '@kit';
import { nodesOf, type Piece, part, Sprite } from '@/engine';
import { pvpDuelChat } from '@/modes/duel/pvpDuelChat';
import { pvpDuelInteract } from '@/modes/duel/pvpDuelInteract';
import { pvpDuelInteractHero } from '@/modes/duel/pvpDuelInteractHero';

/** What spectators do for one of the two. */
const Support = ({ out }: { out: -1 | 1 }): Piece => {
  // Keeps the names of the two instances apart: -1 gives `_btnHelpL`, 1 gives `_btnHelpR`. The
  // effect key takes the letter too, so both `duel_supportL` and `duel_supportR` have to exist.
  const side = out < 0 ? 'L' : 'R';
  // Offsets count from the node at `out * 300`; a positive factor leads outwards, a negative one
  // inwards. On the left, `_btnHelpL` ends up at -300 - 240 = -540 and `_btnScoreL` at -300 + 104
  // = -196.
  return (
    <node x={out * 300}>
      <TextButton
        name={`_btnHelp${side}`}
        label={`_labHelp${side}`}
        lan=""
        size={font.tiny}
        width={130}
        height={40}
        x={out * 240}
        y={-20}
      />
      <Text name={`_labSupport${side}`} size={font.small} bold y={-110} width={90} />
      <LiveEffect
        name={`_spineSupport${side}`}
        effect={`duel_support${side}`}
        x={out * 70}
        y={-164}
        scaleX={0.55}
        scaleY={0.55}
      />
      <TextButton name={`_btnSupport${side}`} lan="live_support" kind="main" width={180} x={out * 70} y={-164} />
      <TextButton name={`_btnScore${side}`} lan="duel_honour" size={font.small} width={150} x={out * -104} y={-164} />
      <Text name={`_labOdds${side}`} lan="" size={font.small} tint={color.gold} y={-212} width={240} />
    </node>
  );
};

/**
 * The amount starts at x = 26, past the icon's right edge at 19, and is left-aligned, so longer
 * numbers grow away from the icon.
 */
const Coin = ({ icon, label, x }: { icon: string; label: string; x: number }): Piece => (
  <node x={x}>
    <node name={icon} width={38} height={38}>
      <Sprite />
    </node>
    <Text name={label} bold align="left" x={26} width={74} />
  </node>
);

/**
 * `_btnVideo` starts inactive, so the middle of the row stays empty until code activates it.
 */
const Controls: Piece = (
  <node y={-280}>
    <Coin icon="_icon" label="_labCoin1" x={-596} />
    <Coin icon="_icon2" label="_labCoin2" x={-476} />
    <IconButton name="_btnBuy" icon="iconPlus" width={42} height={42} x={-356} />
    <TextButton name="_btnVideo" lan="record_watch" width={180} x={0} active={false} />
    <TextButton name="_btnDetail" lan="duel_bets" size={font.small} width={140} x={238} />
    <TextButton name="_btnHelp" label="_labHelp" lan="" size={font.small} width={160} x={396} />
    <TextButton name="_btnChat" lan="duel_chat" size={font.small} width={130} x={549} />
  </node>
);

/**
 * The chat takes a built node as its bullet template, not a piece: `nodesOf(Bullet)` gives a list,
 * and its first entry is handed over as `pfbItem`.
 */
export default (
  <node width={1280} height={640} is={pvpDuelInteract}>
    <LivePlayer out={-1} slot={pvpDuelInteractHero} />
    <LivePlayer out={1} slot={pvpDuelInteractHero} />
    <LivePhase effect="duel" />
    <Bar name="_ProgressBar" width={480} height={14} y={-110} />
    <Support out={-1} />
    <Support out={1} />
    {Controls}
    <node name="_chat" width={1280} height={330} y={60} is={part(pvpDuelChat, { pfbItem: nodesOf(Bullet)[0] })} />
    {LiveChatBox}
  </node>
);
