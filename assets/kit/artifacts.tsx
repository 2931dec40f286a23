/*
 * Draws the card of an artifact and a row of what its next step costs. The card carries
 * `revStudyItem` on its root and passes `showRedPoint` on to it, which is off unless the caller
 * asks for it. The lock is a child of the dark mask, so hiding the mask hides both.
 */
import { type NodeProps, type Piece, part, Sprite } from '@/engine';
import { revStudyItem } from '@/fleet/artifacts/revStudyItem';
import { pilotStrongUpCostItem } from '@/fleet/pilot/pilotStrongUpCostItem';
import { Reminder } from '@/player/Reminder';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { List } from './list';
import { Stars } from './stars';
import { Text } from './text';
import { color, font } from './theme';

/**
 * Spread after the caller's props, so a card keeps this size whatever is passed in. The select
 * frame repeats 130 by 164 as plain numbers and the picture is 6 smaller each way, so they have to
 * be changed along with it.
 */
export const ARTIFACT = { width: 130, height: 164 } as const;

/** An artifact with its stars; fill it with the component's `setData`. */
export const Artifact = ({
  name = '_revStudyItem',
  showRedPoint = false,
  ...props
}: NodeProps & { showRedPoint?: boolean }): Piece => (
  <node name={name} {...props} {...ARTIFACT}>
    {part(revStudyItem, { showRedPoint })}
    <node name="_img_roleNor" width={124} height={158}>
      <Sprite />
      {part(Reminder)}
      <node name="_img_head" width={104} height={104} y={18}>
        <Sprite />
      </node>
      <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={118} height={152}>
        <Image path="kit/iconLock" tint={color.soft} width={30} height={30} />
      </Image>
    </node>
    <Text name="_txt_level" size={font.small} bold outline={color.deep} align="right" x={44} y={64} />
    <Stars size={18} y={-33} />
    <Text name="_txt_roleName" lan="" size={font.tiny} y={-60} width={118} height={38} />
    <Frame name="_img_roleSel" look="select" tint={color.accent} width={130} height={164} />
  </node>
);

/**
 * A cell is 110 wide and the list places one every 120, which leaves 10 between them. At the
 * default width of 360, three of them fit without scrolling.
 */
const cost = (
  <node name="pilotStrongUpCostItem" width={110} height={124} is={pilotStrongUpCostItem}>
    <ItemIcon size={80} y={18} />
    <Frame look="row" width={108} height={26} y={-44}>
      <Text name="_itemNum" size={font.small} bold width={102} />
    </Frame>
  </node>
);

/** What an artifact's next step costs. */
export const ArtifactCosts = ({ width = 360, ...props }: NodeProps): Piece => (
  <List {...props} width={width} height={124} space={120} horizontal settings={{ center: true }} cell={cost} />
);
