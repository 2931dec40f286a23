/*
 * Lays out the screen for recruiting heroes: a row of panels, each with a card, role, traits,
 * price and call button, above a bar with the roster, a time text and the paid renewal.
 */
import {
  color,
  Frame,
  font,
  HuntCard,
  HuntTraits,
  IconButton,
  ItemNum,
  List,
  NeedNum,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { huntCallNormalItemPrefab } from '@/modes/challenge/hunt/huntCallNormalItemPrefab';
import { huntCallNormalPrefab } from '@/modes/challenge/hunt/huntCallNormalPrefab';

/**
 * The card is raised by 126, so the look button moves from 82, its height in the first call's
 * cell, to 208 and keeps its corner. The price, _free and _called share y -160 as alternatives, so
 * showing two at once would overlap them.
 */
const cell = (
  <Frame name="huntCallNormalItemPrefab" look="panel" width={228} height={486} is={huntCallNormalItemPrefab}>
    <HuntCard y={126} />
    <IconButton name="_btnLook" icon="iconHelp" width={38} height={38} x={60} y={208} />
    <Text name="_role" lan="" size={font.small} tint={color.soft} y={2} width={204} />
    <HuntTraits width={204} y={-20} />
    <NeedNum y={-160} x={16} />
    <Text name="_free" lan="9_hunt_133" bold tint={color.good} y={-160} width={200} />
    <Text name="_called" lan="hunt_called" tint={color.soft} y={-160} width={200} />
    <TextButton name="_btnCall" kind="main" lan="hunt_recruit" width={190} height={50} y={-206} />
  </Frame>
);

/**
 * Five cells at a step of 240 fill the list's 1200 exactly.
 */
export default (
  <Screen title="hunt_btnCall" is={huntCallNormalPrefab} bar={<ItemNum name="_itemNum" x={540} y={-36} />}>
    <List name="_list" width={1200} height={496} y={30} horizontal space={240} cell={cell} />
    <TextButton name="_btnLook" lan="hunt_roster" width={210} x={-490} y={-290} />
    <Text name="_time" lan="" tint={color.soft} x={-130} y={-290} width={420} />
    <Text name="_left" tint={color.soft} align="right" x={232} y={-290} />
    <NeedNum x={314} y={-290} />
    <TextButton name="_btnRenew" lan="hunt_renew" width={190} x={490} y={-290} />
  </Screen>
);
