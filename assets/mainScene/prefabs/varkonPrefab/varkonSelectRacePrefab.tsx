import { color, Frame, font, Image, Row, Text } from '@kit';
import { type NodeProps, type Piece, part, ref, Toggle, ToggleGroup } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { JOBS, RACES } from '@/units/hub/unitFilters';
import { varkonSelectRacePrefab } from '@/units/hub/varkonSelectRacePrefab';

const SIZE = 36;

/** The picture of a race or job; all of them have a word. A finger finds it in all of its room. */
export const Choice = ({ name, picture, room = 48 }: { name: string; picture?: string; room?: number }): Piece => (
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

export const jobPicture = (job: number): string => `$bundleRes/public/preload/job/${job}`;

export default (
  <node width={316} height={44} is={varkonSelectRacePrefab}>
    <RaceChoices name="_toggleGroupRace" room={38} x={-23} />
    <Frame name="_btnOpen" look="buttonPlain" border={16} width={40} height={40} x={134}>
      {part(ButtonScaler)}
      <Image name="_imgOpen" path="kit/iconDown" width={22} height={22} />
    </Frame>
    <Frame name="_jobbg" look="panel" width={316} height={50} y={-46} />
    <Row name="_toggleGroupJob" y={-46}>
      <ToggleGroup />
      {JOBS.map((job) => (
        <Choice name={`_toggle_job${job}`} picture={job ? jobPicture(job) : undefined} />
      ))}
    </Row>
  </node>
);
