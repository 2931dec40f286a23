import { Bar, color, Frame, font, IconButton, Text } from '@kit';
import { Sprite } from '@/engine';
import { pibroUpStrong } from '@/fleet/pibro/pibroUpStrong';
import { RobotPanel } from './pibroUpLv';

const PLACES = [
  [-158, 90],
  [0, 90],
  [158, 90],
  [-80, -60],
  [80, -60],
] as const;

export default (
  <RobotPanel lan="pibro_strengthen" is={pibroUpStrong}>
    <Text name="_labTotalLevel" lan="" bold align="left" x={-230} y={256} width={300} />
    <Text name="_labResonanceLv" lan="" size={font.small} tint={color.gold} align="left" x={-230} y={200} width={380} />
    <Bar name="_progressBar" width={400} height={12} x={-30} y={228} />
    <IconButton name="_btnAttr" icon="iconHelp" width={48} height={48} x={216} y={232} />
    {PLACES.map(([x, y], i) => (
      <Frame name={`_pibroUpStrongItem${i}`} look="row" width={146} height={136} x={x} y={y}>
        <node name="_spr" width={44} height={44} y={38}>
          <Sprite />
        </node>
        <Text name="_labLevel" size={font.small} bold tint={color.accent} y={2} width={130} />
        <Text name="_labAttrName" lan="" size={font.tiny} tint={color.soft} y={-24} width={130} />
        <Text name="_labAttrValue" size={font.small} bold y={-48} width={130} />
      </Frame>
    ))}
    <Text name="_labAddLv" size={font.title} bold tint={color.good} width={80} />
  </RobotPanel>
);
