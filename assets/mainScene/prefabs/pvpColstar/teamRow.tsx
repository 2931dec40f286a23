import { color, Dialog, Frame, font, ItemIcon, List, QueueBadge, Text, TextButton } from '@kit';
import { type NodeProps, type Parts, type Piece, Sprite } from '@/engine';

const UNIT = 72;
const SPACE = UNIT + 6;

interface RowProps extends NodeProps {
  is: Parts;
  width: number;
  height: number;
  /** The text key of the button. */
  act: string;
  /** Where the combat begins. */
  combatX: number;
}

/** A team of the star-map war with its units, and the button that sends it, which takes a token. */
export const TeamRow = ({ act, width, height, combatX, children, ...props }: RowProps): Piece => (
  <Frame look="row" {...props} width={width} height={height}>
    <List
      name="_units"
      horizontal
      width={SPACE * 5}
      height={UNIT + 4}
      x={20}
      space={SPACE}
      cell={<ItemIcon name="itemIconPrefab" size={UNIT} />}
    />
    <Text name="_labCombat" size={font.small} bold tint={color.gold} align="left" x={combatX} y={-26} width={130} />
    {children}
    <TextButton name="_btn" lan={act} kind="main" size={font.small} width={150} height={54} x={width / 2 - 92}>
      <node name="_token" width={26} height={26} x={-57}>
        <Sprite />
      </node>
    </TextButton>
  </Frame>
);

const ROW = { width: 800, height: 104 };

interface PickerProps {
  is: Parts;
  row: Piece;
  title: string;
  /** The text key that says why no team can act. */
  stuck: string;
}

/** The dialog in which the player picks one of the own teams for a point; the look of a `TeamPicker`. */
export const TeamPickerDialog = ({ is, row, title, stuck }: PickerProps): Piece => (
  <Dialog title={title} width={880} height={520} is={is}>
    <List name="_scrollview" {...ROW} height={336} y={10} space={ROW.height + 8} cell={row} />
    <Text name="_stuck" lan={stuck} size={font.small} tint={color.gold} y={-170} width={800} active={false} />
    <TextButton name="_btnTeam" lan="colstar_teams" width={200} y={-216} />
  </Dialog>
);

/** One of its rows. */
export const OwnTeamRow = (props: { name: string; is: Parts; act: string }): Piece => (
  <TeamRow {...ROW} combatX={-376} {...props}>
    <QueueBadge x={-344} y={30} active />
    <Text name="_labPoint" lan="" size={font.small} tint={color.soft} align="left" x={-376} y={6} width={140} />
  </TeamRow>
);
