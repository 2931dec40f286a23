/*
 * Draws a screen on which a group is picked from a looping carousel at the top and its heroes
 * appear as cards in the middle. A band at the foot shows the progress, the rewards and a button
 * for the bonuses. The entries of the carousel and the hero cards are not placed in the tree:
 * their templates go to the fetterPrefab component as properties, and the containers _types and
 * _heroes start empty.
 */
import { color, Frame, font, HomeButton, Image, ItemNum, List, Screen, Text, TextButton, TickedItem } from '@kit';
import { Layout, nodesOf, part, ref, Sprite, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ScrollViewLoop } from '@/ui/list/ScrollViewLoop';
import { fetterItem } from '@/units/fetter/fetterItem';
import { fetterPrefab } from '@/units/fetter/fetterPrefab';
import { fetterTypeItem } from '@/units/fetter/fetterTypeItem';

/**
 * The carousel sets its entries 230 apart, so entries of this width keep at least 30 between them;
 * the scale never goes above 1.
 */
const TYPE = { width: 200, height: 104 };
/**
 * The container has room for five cards: 5 * 196 + 4 * 16 = 1044, while a sixth would need 1256 of
 * the 1200.
 */
const CARD = { width: 196, height: 350 };

/**
 * The selection frame lies between the panel and the logo, so it never covers the logo. The
 * Reminder is attached to _imgName and not to the root of the entry.
 */
const typeItem = (
  <node name="fetterTypeItem" {...TYPE} is={fetterTypeItem}>
    <Frame look="panel" {...TYPE} />
    <Frame name="_imgSelected" look="select" tint={color.accent} {...TYPE} />
    <node name="_imgName" {...TYPE}>
      {part(Reminder)}
      <node name="_imgLogo" width={80} height={80}>
        <Sprite />
      </node>
    </node>
  </node>
);

/**
 * Active and inactive versions of the frame and of the title are pairs on the same spot, and both
 * are on in the template. Whoever fills a card must hide one of each pair, or the later one covers
 * the other.
 */
const heroItem = (
  <node name="fetterItem" {...CARD} is={fetterItem}>
    <Frame name="_imgActive" look="panel" tint={color.accent} {...CARD} />
    <Frame name="_imgInactive" look="panel" {...CARD} />
    <node name="_imgHero" width={172} height={224} y={50}>
      <Sprite />
    </node>
    <Frame name="_titleActive" look="plate" border={8} tint={color.deep} width={100} height={28} y={148}>
      <Text lan="fetter_active" size={font.tiny} bold tint={color.good} width={90} />
    </Frame>
    <Frame name="_titleInactive" look="plate" border={8} tint={color.deep} width={100} height={28} y={148}>
      <Text lan="fetter_inactive" size={font.tiny} tint={color.soft} width={90} />
    </Frame>
    <Text name="_labName" lan="" size={font.body} bold y={-82} width={176} />
    <Text name="_labModel" lan="" size={font.tiny} y={-108} width={176} />
    <TextButton name="_btnActive" kind="main" lan="fetter_activate" width={150} height={44} y={-144} />
  </node>
);

/**
 * The Widget holds the currency display 90 from the right edge and 16 from the top, so it keeps
 * its distance whatever the width of the screen.
 */
const bar = [
  <node width={150} height={40}>
    <Widget right={90} top={16} />
    <ItemNum />
  </node>,
  <HomeButton />,
];

/**
 * nodesOf turns each template into a list of nodes, and the component takes the first, so a
 * template needs exactly one root. The carousel finds its content by the name _types and reports a
 * selection to onGroup; renaming either breaks that link without an error here. The dark band is
 * 1760 wide so that it still reaches both edges on screens wider than 1280.
 */
export default (
  <Screen
    title="fetter_title"
    bar={bar}
    is={part(fetterPrefab, { typeItem: nodesOf(typeItem)[0], heroItem: nodesOf(heroItem)[0] })}
  >
    <node name="_loop" width={1200} height={120} y={212}>
      <ScrollViewLoop content={ref('_types')} deltaX={230} centerScale={1} minScale={0.8} selectEvents={['onGroup']} />
      <node name="_types" width={1200} height={120} />
    </node>
    <node name="_heroes" width={1200} height={CARD.height} y={-44}>
      <Layout type="horizontal" spacingX={16} />
    </node>
    <Image path="kit/white" tint={{ ...color.deep, a: 190 }} width={1760} height={104} y={-300} />
    <Text name="_labProgress" lan="" bold align="left" x={-590} y={-300} width={300} />
    <Text lan="fetter_reward" size={font.small} tint={color.soft} align="right" x={-60} y={-300} width={180} />
    <List
      name="_rewards"
      width={255}
      height={85}
      x={80}
      y={-300}
      space={85}
      columns={3}
      cell={<TickedItem size={76} />}
    />
    <TextButton name="_btnTips" lan="fetter_bonus" width={200} x={490} y={-300} />
  </Screen>
);
