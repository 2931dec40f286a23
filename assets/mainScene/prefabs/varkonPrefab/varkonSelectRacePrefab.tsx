/*
 * Lays out a row of race choices with a button at its end, and a row of job choices just below.
 */
import { color, Frame, Image, JobChoices, RaceChoices } from '@kit';
import { part, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonSelectRacePrefab } from '@/units/hub/varkonSelectRacePrefab';

/**
 * The button holds an arrow and a job picture in one place; the picture starts inactive. `_jobbg`
 * comes before the job choices to lie behind them.
 */
export default (
  <node width={316} height={44} is={varkonSelectRacePrefab}>
    <RaceChoices name="_toggleGroupRace" room={38} x={-23} />
    <Frame name="_btnOpen" look="buttonPlain" border={16} width={40} height={40} x={134}>
      {part(ButtonScaler)}
      <Image name="_imgOpen" path="kit/iconDown" width={22} height={22} />
      <node name="_imgJob" width={28} height={28} active={false}>
        <Sprite />
        <Frame look="select" tint={color.accent} width={40} height={40} />
      </node>
    </Frame>
    <Frame name="_jobbg" look="panel" width={316} height={50} y={-46} />
    <JobChoices name="_toggleGroupJob" toggle="_toggle_job" y={-46} />
  </node>
);
