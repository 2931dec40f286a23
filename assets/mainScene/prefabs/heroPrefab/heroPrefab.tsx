import { HeroItem, HomeButton, List, Row, Screen, Tab, TextButton } from '@kit';
import { ToggleGroup } from '@/engine';
import { RACES } from '@/units/hub/unitFilters';
import { heroPrefab } from '@/units/info/heroPrefab';
import { Choice } from '../varkonPrefab/varkonSelectRacePrefab';

export default (
  <Screen title="varkon_title" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={heroPrefab}>
    <Row name="_tabs" gap={10} x={-440} y={252}>
      <ToggleGroup />
      <Tab name="own" lan="heroInfo_own" />
      <Tab name="atlas" lan="handbook_title" />
    </Row>
    <TextButton name="_btnStarHall" lan="starHall_title" width={180} height={46} x={-180} y={252} />
    <Row gap={10} x={440} y={252}>
      <ToggleGroup />
      {RACES.map((race) => (
        <Choice name={`_toggleRace_${race}`} picture={race ? `$bundleRes/public/preload/race/${race}` : undefined} />
      ))}
    </Row>
    <List name="_scrollview" width={1220} height={570} y={-70} space={222} columns={7} cell={<HeroItem />} />
  </Screen>
);
