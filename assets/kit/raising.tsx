/*
 * Lays out the dialogs that raise a level or a star, and the result shown after a new star. The
 * layouts hold no values of their own: the component handed in as `is` works with the nodes by
 * name, so the names belong to that component as much as to the layout. They differ between the
 * dialogs, for example the costs are `_costs` for a level and `_scrollview` for a star. In both
 * dialogs the children come first, at the left, and the attributes, costs and button are placed
 * around them.
 */
import type { NodeProps, Piece } from '@/engine';
import { pilotStrongUpAddItem } from '@/fleet/pilot/pilotStrongUpAddItem';
import { ArtifactCosts } from './artifacts';
import { TextButton } from './buttons';
import { Dialog, Frame, Image } from './frames';
import { List } from './list';
import { AttrLine, Result } from './results';
import { Stars } from './stars';
import { Rich, Text } from './text';
import { color, font } from './theme';

/**
 * The list of steps is 560 wide with two columns, and 2 * 272 = 544 fits in it. Rows are 50 apart,
 * which leaves 6 between them, and three rows need 2 * 50 + 44 = 144 of the list's 146. Change
 * these numbers together.
 */
const STEP = { width: 272, height: 44 };

/**
 * A ready piece that the list takes as its cell. Both dots lie on the same spot and start active,
 * so it is up to the component which one is seen.
 */
const step = (
  <Frame name="pilotStrongUpAddItem" look="row" {...STEP} is={pilotStrongUpAddItem}>
    <Image name="_img_strongAddNor" path="kit/dot" tint={color.line} width={16} height={16} x={-116} />
    <Image name="_img_strongAddSel" path="kit/dot" tint={color.gold} width={16} height={16} x={-116} />
    <Text name="_txt_proLev" lan="" size={font.small} bold align="left" x={-98} width={44} />
    <Text name="_txt_desc" lan="" size={font.small} align="left" x={-50} width={176} />
  </Frame>
);

/** Raises the level of who or what the children show, at the left of (-320, 130); the look of a `LevelDialog`. */
export const RaiseLevel = ({ children, is }: NodeProps): Piece => (
  <Dialog title="6_pilot_10019" width={880} height={620} stays is={is}>
    {children}
    <Text name="_txt_level" lan="" bold tint={color.gold} x={-320} y={28} width={200} />
    <AttrLine name="_attr1" grows width={560} x={94} y={194} />
    <AttrLine name="_attr2" grows width={560} x={94} y={148} />
    <Text lan="revStudy_steps" size={font.small} tint={color.soft} align="left" x={-186} y={108} width={560} />
    <List name="_steps" width={560} height={146} space={50} columns={2} x={94} y={24} cell={step} />
    <ArtifactCosts name="_costs" width={600} y={-126} />
    <TextButton name="_btnUp" lan="6_pilot_10019" kind="main" width={250} height={60} y={-238} />
    <Text name="_labMax" lan="revStudy_capped" tint={color.gold} y={-180} width={600} />
  </Dialog>
);

/**
 * The two halves stand at x -56 and 244, so they span -186 to 74 and 114 to 374. That is the same
 * 560 as the attribute lines above, with a gap of 40 whose middle, 94, is also the x of the arrow
 * between the stars.
 */
const HALF = { width: 260, height: 116 };

/** The same for stars; the look of a `StarDialog`. */
export const RaiseStar = ({ children, is }: NodeProps): Piece => (
  <Dialog title="revStudy_starUp" width={880} height={640} stays is={is}>
    {children}
    <Text name="_txt_starMaxLev" lan="" size={font.small} tint={color.soft} x={-320} y={30} width={200} />
    <Stars name="_starsPrefab" size={26} x={-60} y={204} />
    <Image path="kit/iconNext" tint={color.accent} width={26} height={26} x={94} y={204} />
    <Stars name="_nextStarsPrefab" size={26} x={248} y={204} />
    <AttrLine name="_attr1" grows width={560} x={94} y={152} />
    <AttrLine name="_attr2" grows width={560} x={94} y={106} />
    <Frame look="row" {...HALF} x={-56} y={14}>
      <Rich name="_txt_lStarAdd" size={font.small} tint={color.soft} anchorY={1} y={48} width={236} />
    </Frame>
    <Frame look="row" {...HALF} x={244} y={14}>
      <Rich name="_txt_rStarAdd" size={font.small} anchorY={1} y={48} width={236} />
    </Frame>
    <ArtifactCosts name="_scrollview" width={600} y={-132} />
    <TextButton name="_btnUpStar" lan="revStudy_starUp" kind="main" width={250} height={60} y={-246} />
  </Dialog>
);

/** Celebrates a new star; the look of a `StarResult`. */
export const NewStar = ({ is }: NodeProps): Piece => (
  <Result title="revStudy_starred" height={340} is={is}>
    <Stars name="_starsPrefab" size={30} x={-180} y={120} />
    <Image path="kit/iconNext" tint={color.accent} width={30} height={30} y={120} />
    <Stars name="_starsPrefab1" size={30} x={180} y={120} />
    <AttrLine name="_attr1" grows width={600} y={64} />
    <AttrLine name="_attr2" grows width={600} y={18} />
    <Rich name="_txt_desc" size={font.small} tint={color.soft} anchorY={1} x={-160} y={-14} width={280} />
    <Rich name="_txt_descNext" size={font.small} anchorY={1} x={160} y={-14} width={280} />
  </Result>
);
