import { color, Dialog, DriverFacts, Frame, font, IconButton, ItemIcon, Text, TextButton } from '@kit';
import { part } from '@/engine';
import { pilotDetailPrefab } from '@/fleet/driver/pilotDetailPrefab';
import { Reminder } from '@/player/Reminder';

const button = { width: 150, height: 54, y: -296 };

export default (
  <Dialog width={600} height={680} is={pilotDetailPrefab}>
    <DriverFacts y={240} skills={180} />
    <node name="_img_driver" width={120} height={60} x={150} y={204}>
      <Text lan="driver_mounted" size={font.tiny} tint={color.good} align="right" x={-2} width={80} />
      <ItemIcon name="_itemIconDriver" size={56} x={34} />
    </node>
    <Frame name="_node_studyAttr" look="row" width={520} height={110} y={-170}>
      <Text lan="driver_learnt" size={font.small} bold tint={color.gold} align="left" x={-246} width={120} />
      <Text name="_txt_studyAttr" size={font.small} align="left" x={-116} width={360} height={100} overflow="shrink" />
    </Frame>
    <node name="_node_mainAttr" width={500} height={26} y={-250}>
      <Text lan="driver_forAll" size={font.tiny} tint={color.soft} width={500} />
    </node>
    <TextButton name="_btnDrop" lan="driver_drop" {...button} />
    <TextButton name="_btnDress" lan="driver_dress" kind="main" {...button} />
    <TextButton name="_btnGoto" lan="itemInfo_ways" kind="main" {...button} width={500} />
    <TextButton name="_btnUpgrade" lan="driver_develop" {...button}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnChange" lan="driver_change" kind="main" {...button}>
      {part(Reminder)}
    </TextButton>
    <node name="_arrows">
      <IconButton name="_btnLeft" icon="iconBack" x={-350} />
      <node x={350} scaleX={-1}>
        <IconButton name="_btnRight" icon="iconBack" />
      </node>
    </node>
  </Dialog>
);
