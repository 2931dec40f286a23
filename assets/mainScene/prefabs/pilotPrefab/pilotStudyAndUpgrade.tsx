import { Column, color, Frame, HomeButton, Screen, TextButton } from '@kit';
import { pilotStudyAndUpgrade } from '@/fleet/driver/pilotStudyAndUpgrade';

const tab = { width: 170, height: 60 };

const Chosen = ({ name }: { name: string }) => (
  <Frame name={name} look="select" tint={color.accent} width={178} height={68} active={false} />
);

export default (
  <Screen title="driver_develop" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={pilotStudyAndUpgrade}>
    <node name="_rootUpgrade" width={1000} height={600} x={70} y={-40} />
    <node name="_rootStudy" width={1000} height={600} x={70} y={-40} />
    <Column gap={16} x={-540} y={160}>
      <TextButton name="_btnUpgrade" lan="driver_upgrade" {...tab}>
        <Chosen name="_selectTag0" />
      </TextButton>
      <TextButton name="_btnStudy" lan="driver_study" {...tab}>
        <Chosen name="_selectTag1" />
      </TextButton>
    </Column>
  </Screen>
);
