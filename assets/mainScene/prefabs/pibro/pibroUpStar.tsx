import { AttrList, color, Frame, font, MaxStars, Text } from '@kit';
import { pibroUpStar } from '@/fleet/pibro/pibroUpStar';
import { RobotPanel } from './pibroUpLv';

const HALF = { width: 230, height: 150, y: 130 };
const words = { size: font.small, verticalAlign: 'top', y: -14, width: 206, height: 104 } as const;

export default (
  <RobotPanel lan="pibro_starUp" is={pibroUpStar}>
    <MaxStars name="_starsMaxPrefab" y={246} />
    <Frame look="row" {...HALF} x={-122}>
      <Text lan="pibro_now" size={font.small} bold tint={color.soft} y={58} width={200} />
      <Text name="_labSkill" lan="" {...words} />
    </Frame>
    <Frame name="_bgNext" look="row" {...HALF} x={122}>
      <Text lan="pibro_next" size={font.small} bold tint={color.good} y={58} width={200} />
      <Text name="_labNextSkill" lan="" {...words} />
    </Frame>
    <AttrList name="_scrollviewAttr" grows width={470} height={180} y={-50} />
  </RobotPanel>
);
