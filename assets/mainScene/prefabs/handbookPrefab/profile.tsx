/*
 * Builds the profile block that the handbook dialogs share, with icon and names on top, six
 * labelled facts below and the story text last. The story hangs from its top edge at y -102 and
 * grows downwards, so long text never runs up into the facts.
 */
import { color, font, Text, ValueRow } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';

/**
 * The order decides which value goes with which label: role is third, so it labels _txtInfo3 at y
 * 48.
 */
const FACTS = ['name', 'model', 'role', 'pattern', 'duty', 'origin'].map((fact) => `handbook_fact_${fact}`);

/** What the atlas tells of a unit, 420 wide; for `showProfile`. */
export const Profile = (props: NodeProps): Piece => (
  <node width={420} height={450} {...props}>
    <node name="_imgIcon" width={56} height={56} x={-178} y={190}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.title} bold align="left" x={-138} y={204} width={340} />
    <Text name="_labNickName" lan="" size={font.small} tint={color.soft} align="left" x={-138} y={174} width={340} />
    {FACTS.map((lan, i) => (
      <ValueRow lan={lan} valueName={`_txtInfo${i + 1}`} width={420} y={128 - i * 40}>
        {null}
      </ValueRow>
    ))}
    <Text
      name="_txtStory"
      lan=""
      size={font.small}
      align="left"
      verticalAlign="top"
      overflow="resizeHeight"
      x={-205}
      anchorY={1}
      y={-102}
      width={410}
    />
  </node>
);
