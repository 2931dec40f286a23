/*
 * Lays out the altar screen, with two currency counters in the bar, a column of four tabs on the
 * left and an empty 1280 by 720 node for content.
 */
import { Column, HomeButton, ItemNum, Row, Screen, Tab } from '@kit';
import { ToggleGroup, Widget } from '@/engine';
import { heroAltar } from '@/units/altar/heroAltar';

/**
 * The position sets the toggle's number, so reordering the labels gives _toggle1 to _toggle4 other
 * texts.
 */
const TABS = ['heroAltar_assembly', 'heroAltar_rebirth', 'heroAltar_fallback', 'heroAltar_more'];

const bar = [
  <Row gap={12} height={48}>
    <Widget right={84} top={12} />
    <ItemNum name="_itemNumGold" />
    <ItemNum name="_itemNumDiamond" />
  </Row>,
  <HomeButton />,
];

export default (
  <Screen title="heroAltar_title" background="mainScene/img/varkon/bay" bar={bar} is={heroAltar}>
    <node name="_content" width={1280} height={720} />
    <Column gap={10} x={-540} y={80}>
      <ToggleGroup />
      {TABS.map((lan, i) => (
        <Tab name={`_toggle${i + 1}`} lan={lan} side width={170} height={60} />
      ))}
    </Column>
  </Screen>
);
