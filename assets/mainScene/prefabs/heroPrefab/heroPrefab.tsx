/*
 * Lays out the screen listing units, with tabs for owned units and the atlas, a choice of race and
 * a grid of seven columns. The text for an empty result lies over the grid, so it must be hidden
 * while there are units to show.
 */
import { color, font, HeroItem, HomeButton, List, RaceChoices, Row, Screen, Tab, Text, TextButton } from '@kit';
import { ToggleGroup } from '@/engine';
import { heroPrefab } from '@/units/info/heroPrefab';

export default (
  <Screen title="varkon_title" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={heroPrefab}>
    <Row name="_tabs" gap={10} x={-440} y={252}>
      <ToggleGroup />
      <Tab name="own" lan="heroInfo_own" />
      <Tab name="atlas" lan="handbook_title" />
    </Row>
    <TextButton name="_btnStarHall" lan="starHall_title" width={180} height={46} x={-180} y={252} />
    <RaceChoices room={46} x={440} y={252} />
    <List name="_scrollview" width={1220} height={570} y={-70} space={222} columns={7} cell={<HeroItem />} />
    <Text name="_labEmpty" lan="varkon_noneShown" size={font.head} outline={color.deep} y={-30} />
  </Screen>
);
