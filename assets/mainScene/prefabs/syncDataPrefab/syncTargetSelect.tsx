/*
 * Dialog for choosing a hero: race tabs in one toggle group, a grid of icons six across, and a
 * confirm button. The text for an empty result lies over the middle of the grid.
 */
import { color, Dialog, font, Image, ItemIcon, List, Row, Text, TextButton } from '@kit';
import { type Piece, picture, ref, Sprite, Toggle, ToggleGroup } from '@/engine';
import { syncTargetSelect } from '@/units/sync/slots/syncTargetSelect';
import { syncTargetSelectItem } from '@/units/sync/slots/syncTargetSelectItem';

const RACES = [0, 1, 2, 3, 4, 5, 6];
const TAB = { width: 76, height: 54 };

/**
 * The node name is the race number itself and checkMark refers to the child named on plus that
 * number, so race 3 needs both 3 and on3. Race 0 is falsy and gets the text for all races, while 1
 * to 6 load a picture.
 */
const RaceTab = ({ race }: { race: number }): Piece => (
  <node name={`${race}`} {...TAB}>
    <Toggle checkMark={ref(`on${race}`)} />
    <node name={`on${race}`} {...TAB}>
      <Sprite spriteFrame={picture('kit/tab')} type="sliced" border={[0, 0, 0, 4]} />
    </node>
    {race ? (
      <Image path={`$bundleRes/public/preload/race/${race}`} width={40} height={40} />
    ) : (
      <Text lan="sync_allRaces" width={70} />
    )}
  </node>
);

/**
 * The cover and its tick follow the icon so that they lie over it.
 */
const cell = (
  <node name="syncTargetSelectItem" width={100} height={100} is={syncTargetSelectItem}>
    <ItemIcon />
    <Image name="_imgSelect" path="kit/white" tint={{ ...color.deep, a: 120 }} width={92} height={92}>
      <Image path="kit/iconCheck" tint={color.good} width={50} height={50} />
    </Image>
  </node>
);

export default (
  <Dialog title="sync_choose" width={760} height={600} is={syncTargetSelect}>
    <Row name="_tabs" gap={8} y={190}>
      <ToggleGroup />
      {RACES.map((race) => (
        <RaceTab race={race} />
      ))}
    </Row>
    <List name="_list" width={666} height={330} y={-14} space={111} columns={6} cell={cell} />
    <Text name="_labEmpty" lan="sync_nobody" size={font.head} tint={color.soft} y={-14} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={58} y={-234} />
  </Dialog>
);
