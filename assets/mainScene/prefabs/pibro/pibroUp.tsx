import { Column, Frame, HomeButton, RobotFacts, Screen, Tab, TextButton } from '@kit';
import { part, ToggleGroup } from '@/engine';
import { pibroUp } from '@/fleet/pibro/pibroUp';
import { Reminder } from '@/player/Reminder';

const TABS = {
  pibroUpLv: 'pibro_level',
  pibroUpStar: 'pibro_star',
  pibroUpStep: 'pibro_step',
  pibroUpStrong: 'pibro_strong',
  pibroUpPartner: 'pibro_partner',
};

export default (
  <Screen title="pibro_develop" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={pibroUp}>
    <Frame look="panel" width={550} height={600} x={-336} y={-40}>
      <RobotFacts y={214} attributes={264} />
      <TextButton name="_btnReset" lan="pibro_reset" width={130} height={46} x={190} y={264} />
    </Frame>
    <node name="_content" width={520} height={600} x={218} y={-40} />
    <Column name="_tabs" gap={10} x={560} y={100}>
      <ToggleGroup />
      {Object.entries(TABS).map(([name, lan]) => (
        <Tab name={`_${name}`} lan={lan} side width={130} height={58}>
          {part(Reminder)}
        </Tab>
      ))}
    </Column>
  </Screen>
);
