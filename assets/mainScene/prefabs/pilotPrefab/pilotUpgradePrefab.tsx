import { AmountStrip, color, Frame, font, Image, Row, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pilotUpgradePrefab } from '@/fleet/driver/pilotUpgradePrefab';

export default (
  <Frame look="panel" width={900} height={560} is={pilotUpgradePrefab}>
    <node name="_icon" width={160} height={160} x={-290} y={60}>
      <Sprite />
    </node>
    <Text name="_txt_name" lan="" size={font.title} bold x={-290} y={-54} width={260} />
    <Text name="_txt_level" size={40} bold x={60} y={190} width={140} />
    <Image name="_arrow" path="kit/iconNext" tint={color.accent} width={36} height={36} x={150} y={190} />
    <Text name="_txt_next" size={40} bold tint={color.good} x={240} y={190} width={140} />
    <Frame name="_skill" look="row" width={520} height={130} x={150} y={70}>
      <Text
        name="_txt_skill"
        lan=""
        size={font.small}
        bold
        tint={color.gold}
        align="left"
        x={-246}
        y={42}
        width={490}
      />
      <Text
        name="_txt_skillText"
        lan=""
        size={font.small}
        align="left"
        verticalAlign="top"
        x={-246}
        y={-16}
        width={490}
        height={80}
      />
    </Frame>
    <AmountStrip name="_costs" width={500} x={150} y={-70} />
    <Row x={150} y={-160}>
      <TextButton name="_btnUp" lan="driver_upgrade" kind="main" width={240} height={60} />
    </Row>
    <Text name="_labMax" lan="driver_max" tint={color.gold} x={150} y={-120} width={500} />
  </Frame>
);
