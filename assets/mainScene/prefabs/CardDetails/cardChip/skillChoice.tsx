/*
 * Provides the skill list and the dialog around it that the star-up choices share.
 * `SkillChoiceDialog` takes the script and title from its caller, places a `SkillList` above the
 * cost and the confirm button, and adds the caller's `children` last. `SkillList` also serves
 * without the dialog, as in the list of combined skills. The row script is fixed here, so the
 * lists behave alike.
 */
import { color, Dialog, Frame, font, Image, List, Text, TextButton } from '@kit';
import { type NodeProps, type Parts, type Piece, Sprite } from '@/engine';
import { chipUpStarSkillItem } from '@/units/chips/develop/chipUpStarSkillItem';

/**
 * Spread after the caller's props in `SkillList`, so a caller can move the list but not resize it;
 * `rows` sets the height, with 4 giving 368 and 3 giving 276.
 */
const ROW = { width: 560, height: 92 };

/** Skills that a chip can have. */
export const SkillList = ({ rows = 4, ...props }: NodeProps & { rows?: number }): Piece => (
  <List
    name="_items"
    {...props}
    {...ROW}
    height={ROW.height * rows}
    space={ROW.height}
    cell={
      <Frame name="chipUpStarSkillItem" look="row" width={ROW.width} height={ROW.height - 8} is={chipUpStarSkillItem}>
        <node name="_icon" width={60} height={60} x={-236}>
          <Sprite />
        </node>
        <Text name="_labName" lan="" size={font.body} bold align="left" x={-194} y={20} width={380} />
        <Text name="_labDesc" lan="" size={font.small} align="left" x={-194} y={-14} width={400} height={44} />
        <Image name="_chosen" path="kit/iconCheck" tint={color.good} width={34} height={34} x={246} active={false} />
      </Frame>
    }
  />
);

/** The dialog in which a skill is chosen for a chip. */
export const SkillChoiceDialog = ({ is, title, children }: { is: Parts; title: string; children?: Piece }): Piece => (
  <Dialog is={is} title={title} width={640} height={580} closable={false}>
    <SkillList y={32} />
    <Text name="_labEmpty" lan="chip_noChoice" size={font.body} tint={color.soft} y={40} width={500} />
    <node name="_cost" width={160} height={36} x={-170} y={-222}>
      <node name="_costIcon" width={38} height={38} x={-40}>
        <Sprite />
      </node>
      <Text name="_labCost" size={font.body} bold align="left" x={-14} width={80} />
    </node>
    <TextButton name="_btnSure" label="_labSure" lan="3_common2" kind="main" width={200} y={-222} />
    {children}
  </Dialog>
);
