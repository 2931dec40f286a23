import { color, DRIVER_CARD, DriverCard, font, HomeButton, List, Screen, Text } from '@kit';
import { pilotPrefab } from '@/fleet/driver/pilotPrefab';

const GAP = 18;
const COLUMNS = 7;

export default (
  <Screen title="driver_title" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={pilotPrefab}>
    <Text
      name="_labCount"
      lan=""
      size={font.small}
      tint={color.soft}
      outline={color.deep}
      align="left"
      x={-580}
      y={256}
      width={400}
    />
    <List
      name="_scrollview"
      width={(DRIVER_CARD.width + GAP) * COLUMNS}
      height={560}
      y={-50}
      space={DRIVER_CARD.height + GAP}
      columns={COLUMNS}
      settings={{ paddintgT: 10 }}
      cell={<DriverCard />}
    />
  </Screen>
);
