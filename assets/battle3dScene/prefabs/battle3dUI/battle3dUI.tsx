/*
 * Builds the HUD that lies over a battle: names, races and round at the top, tactics, skills and
 * supports along the bottom, and the buttons for leaving, speed, pause and status. Both sides come
 * from the same small components, where `right` turns round the position, the edge, the filling
 * order and the node names. The cut-ins for units, pilots, captains and reinforcements are placed
 * straight into the tree, while the spine prefab goes to battle3dUI as a template.
 */
import {
  color,
  Fill,
  Frame,
  font,
  Halo,
  IconButton,
  Image,
  RaceChart,
  Rounds,
  ShipSkillIcon,
  Text,
  TextButton,
} from '@kit';
import { battle3dUI } from '@/battle/ui/hud/battle3dUI';
import { battleDamageTotal } from '@/battle/ui/hud/battleDamageTotal';
import { Button, Layout, type NodeProps, nodesOf, type Piece, part, ref, Sprite, Toggle, Widget } from '@/engine';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import captain from './battleAnimCaptain';
import pilot from './battleAnimPilot';
import support from './battleAnimReinforce';
import unit from './battleHeroEffect';
import spine from './battleSpine';

/**
 * Width and height of a square in the bottom rows. The support icon's prefab has the same 52, so a
 * change here must be made there too.
 */
const SLOT = 52;
const GAP = 6;
/**
 * Distance in layout units between a side's content and its edge of the screen.
 */
const EDGE = 20;

/** One of the two sides: what stands at its edge of the screen is mirrored. */
interface SideProps {
  /**
   * Left out, it counts as false and gives the left side.
   */
  right?: boolean;
}

/**
 * Names only one edge, so the widget is not stretched between both: atEdge(true, 20) gives {
 * right: 20 }.
 */
const atEdge = (right: boolean, distance: number) => (right ? { right: distance } : { left: distance });

/**
 * At x ±210 and 260 wide, the plates reach from 80 to 340 on either side, which keeps 160 free in
 * the middle for the round at the same height.
 */
const Name = ({ right = false }: SideProps): Piece => (
  <Frame look="bar" border={4} width={260} height={36} y={322} x={right ? 210 : -210}>
    <Text
      name={right ? '_playName2' : '_playName1'}
      lan=""
      size={font.body}
      bold
      width={236}
      tint={right ? color.bad : color.accent}
    />
  </Frame>
);

/**
 * Sits under the name plate at the same x. The inner Halo has the same name on both sides, so only
 * the outer node tells them apart.
 */
const Races = ({ right = false }: SideProps): Piece => (
  <node name={right ? '_imgHalo_2' : '_imgHalo_1'} width={176} height={36} y={284} x={right ? 210 : -210}>
    {part(Button)}
    <Halo name="embattleHalo" />
  </node>
);

/**
 * The name is a side and an index: `R0` gives `_nodeExR0` and `_iconExR0`. The icon is 8 smaller
 * than its slot, so 4 of the back shows all round.
 */
const ExSkill = ({ name }: { name: string }): Piece => (
  <node name={`_nodeEx${name}`} width={SLOT} height={SLOT}>
    <Image path="kit/slotBack" tint={color.accent} width={SLOT} height={SLOT} />
    <node name={`_iconEx${name}`} width={SLOT - 8} height={SLOT - 8}>
      <Sprite />
    </node>
    <Rounds name="labCD" />
  </node>
);

/**
 * Here the side is 1 or 2, not L or R as in the other slots of the row.
 */
const Tactics = ({ side }: { side: 1 | 2 }): Piece => (
  <node name={`_imgTactics${side}`} width={SLOT} height={SLOT}>
    <Sprite />
    <Text name={`_labTacticsLevel${side}`} size={font.tiny} bold outline={color.deep} y={-18} />
  </node>
);

/**
 * Room for eight slots, 8 * 58 = 464. The bottom row holds seven, 7 * 52 + 6 * 6 = 400, so it
 * fits. Line spreads this after its props, so a width or height from the caller has no effect.
 */
const LINE = { width: 8 * (SLOT + GAP), height: SLOT };

/** A row from the side's edge of the screen towards the middle, without gaps for what is missing. */
const Line = ({ right = false, bottom, children, ...props }: SideProps & NodeProps & { bottom: number }): Piece => (
  <node {...props} {...LINE} anchorX={right ? 1 : 0}>
    <Widget bottom={bottom} {...atEdge(right, EDGE)} />
    {part(ClearOfNotch)}
    <Layout type="horizontal" spacingX={GAP} reversed={right} resize={false} />
    {children}
  </node>
);

/** What supports the side's units, its ship above the others. */
const Support = ({ right = false }: SideProps): Piece => {
  // Becomes part of the node names, as in `_battleSupportL0` or `_shipR`.
  const letter = right ? 'R' : 'L';
  // The lower row ends at 20 + 52 = 72 and the upper begins at 82, hence the gap of 10. The
  // support slots are bare nodes that only keep their place in the row.
  return (
    <>
      <Line right={right} bottom={EDGE}>
        <Tactics side={right ? 2 : 1} />
        <ExSkill name={`${letter}0`} />
        <ExSkill name={`${letter}1`} />
        {[0, 1, 2, 3].map((i) => (
          <node name={`_battleSupport${letter}${i}`} width={SLOT} height={SLOT} />
        ))}
      </Line>
      <Line name={`_ship${letter}`} right={right} bottom={EDGE + SLOT + 10}>
        {[0, 1, 2, 3].map((i) => (
          <ShipSkillIcon name={`skill${i}`} />
        ))}
      </Line>
    </>
  );
};

/**
 * The three steps stand on the same spot, one over the other, so those that are active together
 * would overlap.
 */
const Speed = ({ step }: { step: 1 | 2 | 3 }): Piece => (
  <TextButton name={`_btnSpeed${step}`} text={`×${step}`} width={64} height={48} x={-52} y={-38} />
);

/**
 * An empty holder that starts inactive. One comes first in the tree and lies under the HUD, the
 * other comes last and lies over it.
 */
const Effects = ({ name }: { name: string }): Piece => <node name={name} active={false} />;

/**
 * Order in the tree is order of drawing, so the cut-ins lie under names, rows and buttons. In
 * `_topRight` the anchor is the upper right corner, which is why its children count in negative x
 * and y. The toggle starts checked and so shows the pause sign; its handler is given by name and
 * must stay in step with the method.
 */
export default (
  <node width={1280} height={720} is={part(battle3dUI, { pfbSpine: nodesOf(spine)[0] })}>
    <Fill />
    <Effects name="_uiBottomSpineRoot" />
    {unit}
    {pilot}
    {captain}
    {support}
    <node name="top" width={1280} height={720}>
      <Widget top={0} centerX={0} />
      <Name />
      <Name right />
      <Races />
      <Races right />
      <Text name="_labRound" lan="" size={font.title} bold outline={color.deep} tint={color.gold} y={322} />
      <node name="_rootBossHP" y={226} />
    </node>
    <Support />
    <Support right />
    <Frame
      name="_battleDamageTotal"
      look="band"
      border={[0, 4, 0, 4]}
      width={280}
      height={52}
      y={126}
      is={battleDamageTotal}
    >
      <Text lan="battle_damageTotal" size={font.small} tint={color.soft} align="left" x={-120} />
      <Text name="_labDamageTotal" size={36} bold tint={color.gold} outline={color.deep} align="right" x={120} />
    </Frame>
    <IconButton name="_btnLevelBattle" icon="iconBack" widget={{ left: EDGE, top: 14 }}>
      {part(ClearOfNotch)}
    </IconButton>
    <TextButton name="_btnQuit" lan="5_battleQuit" kind="danger" width={110} height={48}>
      <Widget left={92} top={18} />
      {part(ClearOfNotch)}
    </TextButton>
    <node name="_topRight" width={320} height={140} anchorX={1} anchorY={1}>
      <Widget right={0} top={0} />
      {part(ClearOfNotch)}
      <Speed step={1} />
      <Speed step={2} />
      <Speed step={3} />
      <TextButton name="_btnSkip1" lan="5_battleSkip" width={100} height={48} x={-140} y={-38} />
      <node name="_btnplay" width={48} height={48} x={-52} y={-94}>
        <Toggle checkMark={ref('playing')} uncheckMark={ref('paused')} onToggle="onPlayToggled" isChecked />
        <Text name="playing" text="❚❚" size={font.small} bold />
        <Text name="paused" text="▶" size={font.small} bold />
      </node>
      <RaceChart x={-108} y={-94} />
      <TextButton name="_btnStatus" lan="battle_status" size={font.small} width={90} height={40} x={-190} y={-94} />
      <TextButton name="_btnWuzhi" lan="battle_fortSkills" size={font.small} width={110} height={40} x={-300} y={-94} />
    </node>
    <Effects name="_topSpineRoot" />
  </node>
);
