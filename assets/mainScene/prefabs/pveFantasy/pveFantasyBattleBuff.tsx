/*
 * Adds a buff button to the battle view, with a plate below it that holds the boss's two buffs.
 */
import { color, Frame, font, TextButton } from '@kit';
import { Widget } from '@/engine';
import { pveFantasyBattleBuff } from '@/modes/pve/fantasy/battlePanels';
import { Buffs } from './boss';

/** At the right of the boss's own bar. */
const BESIDE = 276;

/**
 * Button and plate share their left edge: 276 - 75 and 366 - 165 are both 201. Change one width
 * and the offset of 90 must follow.
 */
export default (
  <node width={330} height={40} is={pveFantasyBattleBuff}>
    <Widget top={114} />
    <TextButton name="_btnFantasyBuff" lan="fantasy_buffs" size={font.small} width={150} height={40} x={BESIDE} />
    <Frame
      name="_buffs"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 200 }}
      width={330}
      height={104}
      x={BESIDE + 90}
      y={-78}
    >
      <Buffs width={310} />
    </Frame>
  </node>
);
