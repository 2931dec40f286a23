/*
 * Announces a raised star by setting old and new side by side, for the stars and for the skill,
 * with an arrow between them.
 */
import { AttrLine, Column, color, Image, MaxStars, RobotSkillIcon, StagedResult } from '@kit';
import { Sprite } from '@/engine';
import { reinforceUpStarSucc } from '@/fleet/reinforce/list/reinforceUpStarSucc';

const stars = (
  <>
    <MaxStars name="_stars1" size={26} x={-130} />
    <Image path="kit/iconNext" tint={color.good} width={30} height={30} />
    <MaxStars name="_stars2" size={26} x={130} />
  </>
);

/**
 * The arrow at x 20 is halfway between the skills at -90 and 130. Column spaces the attribute
 * lines, so they need no y of their own.
 */
export default (
  <StagedResult title="reinforce_starred" stars={stars} height={380} is={reinforceUpStarSucc}>
    <node name="_icon" width={130} height={130} x={-330} y={-10}>
      <Sprite />
    </node>
    <RobotSkillIcon name="_skill1" x={-90} y={70} />
    <Image path="kit/iconNext" tint={color.good} width={30} height={30} x={20} y={70} />
    <RobotSkillIcon name="_skill2" x={130} y={70} />
    <Column gap={6} x={60} y={-70}>
      {[0, 1, 2].map((i) => (
        <AttrLine name={`_attr${i}`} grows width={480} />
      ))}
    </Column>
  </StagedResult>
);
