import { type NodeProps, type Piece, ref, Toggle, ToggleGroup } from '@/engine';
import { JOBS, RACES } from '@/units/hub/unitFilters';
import { Frame, Image } from './frames';
import { Row } from './layout';
import { Text } from './text';
import { color, font } from './theme';

const SIZE = 36;

/** The picture of a race or job; all of them have a word. A finger finds it in all of its room. */
const Choice = ({ name, picture, room = 48 }: { name: string; picture?: string; room?: number }): Piece => (
  <node name={name} width={room} height={52}>
    <Toggle checkMark={ref(`${name}_on`)} isChecked={!picture} />
    <Frame name={`${name}_on`} look="select" tint={color.accent} width={SIZE + 4} height={SIZE + 4} />
    {picture ? (
      <Image path={picture} width={28} height={28} />
    ) : (
      <Text lan="varkon_all" size={font.tiny} bold width={SIZE} />
    )}
  </node>
);

interface RaceChoicesProps extends NodeProps {
  /** How the names of the toggles begin. */
  toggle?: string;
  /** How wide each of them is. */
  room?: number;
}

/** All races side by side, of which one is chosen. */
export const RaceChoices = ({ toggle = '_toggleRace_', room, ...props }: RaceChoicesProps): Piece => (
  <Row {...props}>
    <ToggleGroup />
    {RACES.map((race) => (
      <Choice
        name={`${toggle}${race}`}
        room={room}
        picture={race ? `$bundleRes/public/preload/race/${race}` : undefined}
      />
    ))}
  </Row>
);

interface JobChoicesProps extends NodeProps {
  /** How the names of the toggles begin. */
  toggle: string;
  /** Without 0 there is none for all of them. */
  jobs?: readonly number[];
}

/** Jobs side by side, of which one is chosen. */
export const JobChoices = ({ toggle, jobs = JOBS, ...props }: JobChoicesProps): Piece => (
  <Row {...props}>
    <ToggleGroup />
    {jobs.map((job) => (
      <Choice name={`${toggle}${job}`} picture={job ? `$bundleRes/public/preload/job/${job}` : undefined} />
    ))}
  </Row>
);
