import { color, Frame, font, Image, Text } from '@kit';
import { pibroUpStep } from '@/fleet/pibro/pibroUpStep';
import { RobotPanel } from './pibroUpLv';

const HALF = { width: 210, height: 150, y: 60 };
const line = { size: font.small, width: 196 };

export default (
  <RobotPanel lan="pibro_stepUp" is={pibroUpStep}>
    <Text name="_labStep" lan="" size={font.title} bold tint={color.gold} y={210} width={400} />
    <Frame name="_bgCur" look="row" {...HALF} x={-132}>
      <Text lan="pibro_now" size={font.small} bold tint={color.soft} y={50} width={180} />
      <Text name="_labLvAttrAdd" lan="" {...line} y={6} />
      <Text name="_labStarAttrAdd" lan="" {...line} y={-34} />
    </Frame>
    <Image name="_imgNext" path="kit/iconNext" tint={color.accent} width={34} height={34} y={60} />
    <Frame name="_bgNext" look="row" {...HALF} x={132}>
      <Text lan="pibro_next" size={font.small} bold tint={color.good} y={50} width={180} />
      <Text name="_labNextLvAttrAdd" lan="" {...line} y={6} />
      <Text name="_labNextStarAttrAdd" lan="" {...line} y={-34} />
    </Frame>
  </RobotPanel>
);
