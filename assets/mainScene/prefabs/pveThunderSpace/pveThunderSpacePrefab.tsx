/*
 * Lays out the thunder space screen: the boss with its title and the ranking on the left, the
 * floors and the sweep on the right. Ranks and Floors are built apart and placed after the boss
 * picture, so they are drawn over it. Each floor is a list cell with pveThunderSpaceItemPrefab,
 * while pveThunderSpacePrefab sits on the screen. Both side layers carry a Widget that ties them
 * to their edge of the screen.
 */
import { color, Frame, font, HomeButton, Image, ItemList, List, SlidingScreen, Text, TextButton, TopThree } from '@kit';
import { Sprite, Widget } from '@/engine';
import { pveThunderSpaceItemPrefab, pveThunderSpacePrefab } from '@/modes/pve/thunder_space/pveThunderSpacePrefab';

/**
 * Gives the row, its `_mask` and the list their width; the height applies to a row alone, as the
 * list sets its own.
 */
const ROW = { width: 640, height: 118 } as const;
/**
 * Left text edge, 20 in from the border: 20 - 320 = -300. Floors uses it too, which works because
 * its layer is as wide as a row.
 */
const left = 20 - ROW.width / 2;

/**
 * `_mask` must stay the last child: it covers the whole row with a half transparent layer, and its
 * lock sits at x 226, over the column of the two buttons. It starts visible, so a row looks locked
 * until the mask is hidden. `_done` starts visible as well.
 */
const Floor = (
  <Frame name="pveThunderSpaceItemPrefab" look="row" {...ROW} is={pveThunderSpaceItemPrefab}>
    <Text name="_labFloor" lan="" bold align="left" x={left} y={36} width={110} />
    <Image name="_done" path="kit/iconCheck" tint={color.good} width={28} height={28} x={left + 126} y={36} />
    <Text name="_labDes" lan="" size={font.tiny} tint={color.soft} align="left" x={left} y={8} width={180} />
    <TextButton name="_see" lan="treasure_records" size={font.tiny} width={130} height={38} x={left + 66} y={-30} />
    <Text name="_labReward" lan="" size={font.tiny} tint={color.gold} x={14} y={44} width={220} />
    <ItemList name="_rewards" columns={3} lines={1} size={70} x={14} y={-10} />
    <TextButton name="_btnPreview" lan="thunder_grades" size={font.small} width={150} height={42} x={226} y={28} />
    <TextButton name="_btnChanllenge" lan="" label="_labBtn" kind="main" width={150} height={48} x={226} y={-26} />
    <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} {...ROW}>
      <Image path="kit/iconLock" width={40} height={40} x={226} />
    </Image>
  </Frame>
);

/**
 * The Widget holds the plate 20 from the left edge. On a width of 1280 that agrees with the given
 * x: -340 - 280 = -620, which is 20 in from -640.
 */
const Ranks = (
  <Frame
    name="_leftLayer"
    look="plate"
    border={8}
    tint={{ ...color.deep, a: 215 }}
    width={560}
    height={194}
    x={-340}
    y={-244}
  >
    <Widget left={20} />
    <TopThree x={-140} y={0} />
    <Text lan="rank_own" size={font.small} tint={color.soft} x={130} y={74} width={240} />
    <Text name="_labMyRank" lan="" bold tint={color.gold} x={130} y={48} width={240} />
    <Text name="_labMyScore" lan="" size={font.tiny} x={130} y={24} width={240} />
    <TextButton name="_btnRank" lan="rank_title" size={font.small} width={134} height={42} x={56} y={-18} />
    <TextButton name="_btnReward" lan="rank_rewards" size={font.small} width={134} height={42} x={196} y={-18} />
    <TextButton name="_btnBoss" lan="treasure_aboutBoss" size={font.small} width={134} height={42} x={56} y={-68} />
    <TextButton name="_btnBuff" lan="thunder_buffs" size={font.small} width={134} height={42} x={196} y={-68} />
  </Frame>
);

/**
 * `height` has to follow the spread of ROW, since the later property wins; the other way round the
 * list would be 118 high, a single row. At 450 with a step of 126 it shows about three and a half
 * floors. The red dot is a child of the sweep button, so it moves and hides with it, and it starts
 * hidden.
 */
const Floors = (
  <node name="_rightLayer" width={ROW.width} height={620} x={300}>
    <Widget right={20} />
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} y={254} width={ROW.width} />
    <List name="_floors" {...ROW} height={450} y={12} space={ROW.height + 8} cell={Floor} />
    <Text lan="thunder_units" size={font.tiny} tint={color.soft} align="left" x={left} y={-236} width={260} />
    <ItemList name="_units" columns={4} lines={1} size={64} x={-174} y={-284} />
    <Text name="_labLeft" lan="" size={font.small} x={206} y={-236} width={230} />
    <TextButton name="_btnSweep" lan="anni_sweep" width={200} x={206} y={-284}>
      <Image name="_redSweep" path="kit/dot" width={18} height={18} x={92} y={22} active={false} />
    </TextButton>
  </node>
);

/**
 * The order of the children is the drawing order. The boss picture reaches from y -250 to 270, so
 * the title plate lies over its upper end and the ranking over its lower one; placed later, it
 * would cover both.
 */
export default (
  <SlidingScreen title="7_thunder19" background="public/img/bg/space" bar={<HomeButton />} is={pveThunderSpacePrefab}>
    <node name="_imgBoss" width={520} height={520} x={-370} y={10}>
      <Sprite />
    </node>
    <Frame
      name="_title"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 200 }}
      width={420}
      height={64}
      x={-400}
      y={232}
    >
      <node name="_imgType" width={46} height={46} x={-176}>
        <Sprite />
      </node>
      <Text name="_labBoss" lan="" size={font.head} bold align="left" x={-140} y={13} width={320} />
      <Text name="_labType" lan="" size={font.small} tint={color.gold} align="left" x={-140} y={-15} width={320} />
    </Frame>
    {Ranks}
    {Floors}
  </SlidingScreen>
);
