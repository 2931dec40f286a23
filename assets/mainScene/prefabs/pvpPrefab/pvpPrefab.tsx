/*
 * Builds the hub from which the player enters the PvP modes, as six upright cards side by side.
 * Every card comes from Mode, which stacks a closed and an open face and derives all node names
 * from one short name. The pvpPrefab component on the screen can then switch faces and fill in the
 * texts by those names.
 */
import { color, Frame, font, HomeButton, Image, Screen, Text, TextButton } from '@kit';
import { Button, type Piece, part } from '@/engine';
import { pvpPrefab } from '@/modes/pvp_hub/pvpPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Used for the card's node and both its faces, so the faces cover each other and the whole card
 * acts as the button.
 */
const CARD = { width: 198, height: 430 } as const;

/**
 * The name is built into the node names: Top gives _nodeTop, _imgTop_0, _imgTop_1 and _labTopLock.
 * The emblem picks the picture with that number, and place counts from 0 at the left. Leaving lock
 * out means the card can be locked; children appear on the open face only.
 */
interface ModeProps {
  name: string;
  title: string;
  emblem: number;
  place: number;
  lock?: boolean;
  children?: Piece;
}

/**
 * Spread into the small texts on the cards. A property written after the spread wins, so a text
 * that needs its own key has to give lan after it.
 */
const label = { lan: '', size: font.small, width: 180 } as const;

/** A mode with its closed and its open face; what can be locked is closed until more is known. */
const Mode = ({ name, title, emblem, place, lock = true, children }: ModeProps): Piece => (
  <node name={`_node${name}`} {...CARD} x={(place - 2.5) * 207}>
    {part(Button)}
    {[0, 1].map((face) => (
      <Frame
        name={`_img${name}_${face}`}
        {...CARD}
        tint={face ? color.white : color.line}
        active={face === (lock ? 0 : 1)}
      >
        <Image path={`mainScene/prefabs/pvpTop/img/dw${emblem}`} width={160} height={160} y={84} />
        <Text lan={title} size={font.head} bold y={-36} width={184} />
        {face === 0 && lock && <Text name={`_lab${name}Lock`} {...label} height={52} tint={color.soft} y={-106} />}
        {face === 1 && children}
      </Frame>
    ))}
    {part(Reminder)}
  </node>
);

/**
 * Two lines for the open face. The name must be the one given to the surrounding Mode, so that Top
 * yields _labTop1 and _labTop2 next to _nodeTop.
 */
const timed = (name: string): Piece => (
  <>
    <Text name={`_lab${name}1`} {...label} y={-96} />
    <Text name={`_lab${name}2`} {...label} y={-126} />
  </>
);

/**
 * Places 0 to 5 are each used once, and (place - 2.5) * 207 spreads them from -517.5 to 517.5 with
 * 9 between cards. The two cards with lock set to false start on their open face and have no lock
 * text. On the Champion card, _labChampion and the group _bgLabChampion start at the same height,
 * so they are alternatives; the group's second line drops 30, to the height of the second line
 * from timed.
 */
const Modes = (
  <>
    <Mode name="PointsRace" title="13_pvp_4" emblem={1} place={0} lock={false} />
    <Mode name="Champion" title="pvpHub_elite" emblem={6} place={1}>
      <Text name="_labChampion" {...label} y={-96} />
      <node name="_bgLabChampion" y={-96}>
        <Text {...label} lan="5_pvpTop46" />
        <Text name="_labChampion2" {...label} tint={color.gold} y={-30} />
      </node>
    </Mode>
    <Mode name="Top" title="13_pvp_5" emblem={4} place={2}>
      {timed('Top')}
    </Mode>
    <Mode name="Rank" title="5_pvpPeak31" emblem={5} place={3}>
      {timed('Rank')}
    </Mode>
    <Mode name="Duel" title="pvpHub_duel" emblem={3} place={4}>
      <Text name="_labDuel1" {...label} y={-96} />
      <node name="_bgLabDuel2" y={-126}>
        <Text name="_labDuel2" {...label} tint={color.gold} />
      </node>
    </Mode>
    <Mode name="Qualifying" title="5_pvpQualifying1" emblem={2} place={5} lock={false}>
      {timed('Qualifying')}
    </Mode>
  </>
);

/**
 * Passed to the screen as its bar, which puts the server button beside the usual home button.
 */
const bar = (
  <>
    <TextButton name="_btnServers" lan="crossServer_title" size={font.small} width={170} height={48} x={470} y={-36} />
    <HomeButton />
  </>
);

export default (
  <Screen title="pvpHub_title" bar={bar} is={pvpPrefab}>
    <node y={-30}>{Modes}</node>
  </Screen>
);
