import { color, Frame, font, Image, Row, Text } from '@kit';
import { type Piece, part, ref, Toggle, ToggleGroup } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { JOBS, RACES } from '@/units/hub/unitFilters';
import { varkonSelectRacePrefab } from '@/units/hub/varkonSelectRacePrefab';

const SIZE = 36;
const square = { width: SIZE, height: SIZE };

/** The picture of a race or job; all of them have a word. */
export const Choice = ({ name, picture }: { name: string; picture?: string }): Piece => (
  <node name={name} {...square}>
    <Toggle checkMark={ref(`${name}_on`)} isChecked={!picture} />
    <Frame name={`${name}_on`} look="select" tint={color.accent} width={SIZE + 4} height={SIZE + 4} />
    {picture ? (
      <Image path={picture} width={28} height={28} />
    ) : (
      <Text lan="varkon_all" size={font.tiny} bold width={SIZE} />
    )}
  </node>
);

export const jobPicture = (job: number): string => `$bundleRes/public/preload/job/${job}`;

export default (
  <node width={316} height={44} is={varkonSelectRacePrefab}>
    <Row name="_toggleGroupRace" gap={1} x={-22}>
      <ToggleGroup />
      {RACES.map((race) => (
        <Choice name={`_toggleRace_${race}`} picture={race ? `$bundleRes/public/preload/race/${race}` : undefined} />
      ))}
    </Row>
    <Frame name="_btnOpen" look="buttonPlain" border={16} width={40} height={40} x={134}>
      {part(ButtonScaler)}
      <Image name="_imgOpen" path="kit/iconDown" width={22} height={22} />
    </Frame>
    <Frame name="_jobbg" look="panel" width={316} height={50} y={-46} />
    <Row name="_toggleGroupJob" gap={12} y={-46}>
      <ToggleGroup />
      {JOBS.map((job) => (
        <Choice name={`_toggle_job${job}`} picture={job ? jobPicture(job) : undefined} />
      ))}
    </Row>
  </node>
);
