/*
 * Lays out the dialog of one mine point in three layers from top to bottom: its defenders, its
 * income and the actions. Defence and Income are fragments, so their nodes become direct children
 * of the dialog and use its coordinates. Several nodes occupy the same place for different cases,
 * and pveMineItemInfo has to show the fitting ones.
 */
import { color, Dialog, font, Head, ItemList, Line, Tab, TeamUnits, Text, TextButton } from '@kit';
import { Sprite, ToggleGroup } from '@/engine';
import { pveMineItemInfo } from '@/modes/pve/mine/pveMineItemInfo';
import { Fact, Holder } from './parts';

const WIDE = 640;

/**
 * The holder and the pair of _headPrefabNpc and _labNobody share y = 194, one for a held point and
 * the other for a free one. The tabs sit at -120, 0 and 120 under one ToggleGroup. They share a
 * single TeamUnits, so its content has to be replaced when another queue is chosen.
 */
const Defence = (
  <>
    <Holder name="_holder" width={WIDE} y={194} />
    <Head name="_headPrefabNpc" x={-250} y={194} scaleX={0.8} scaleY={0.8} />
    <Text name="_labNobody" lan="5_pveMine_60" size={font.head} bold align="left" x={-190} y={194} width={300} />
    <node name="toggles" width={360} height={42} x={-140} y={116}>
      <ToggleGroup />
      {[1, 2, 3].map((place) => (
        <Tab
          name={`_toggle${place}`}
          lan={`embattle_queue${place}`}
          size={font.small}
          width={110}
          height={40}
          x={120 * (place - 2)}
        />
      ))}
    </node>
    <Text lan="embattle_combat" size={font.small} tint={color.soft} align="right" x={200} y={116} width={120} />
    <Text name="_labCombat" bold tint={color.gold} align="right" x={WIDE / 2} y={116} width={110} />
    <TeamUnits name="_scrollView" width={WIDE} y={52} />
  </>
);

/**
 * Rows are 34 apart, from -24 to -126. _valueRow is built by hand instead of with Fact because its
 * title changes too, and Fact gives its title no name. _iconRes1 belongs to that row but lies
 * outside it, so hiding the row does not hide the icon.
 */
const Income = (
  <>
    <Line width={WIDE} y={2} />
    <Fact name="_labSpeed" lan="mine_pointIncome" width={270} x={-176} y={-24} />
    <node name="_iconRes" width={30} height={30} x={-22} y={-24}>
      <Sprite />
    </node>
    <Text name="_labDifference" size={font.small} align="left" x={0} y={-24} width={90} />
    <node name="_valueRow" width={270} height={30} x={-176} y={-58}>
      <Text name="_labValueTitle" lan="" size={font.small} tint={color.soft} align="left" x={-135} width={150} />
      <Text name="_labValue" bold align="right" x={135} width={110} />
    </node>
    <node name="_iconRes1" width={30} height={30} x={-22} y={-58}>
      <Sprite />
    </node>
    <Fact name="_labRobCount" lan="mine_robLeft" width={270} x={-176} y={-92} />
    <Fact name="_labDayTime" lan="mine_timeLeft" width={270} x={-176} y={-126} />
    <Text name="_lootTitle" lan="mine_loot" size={font.small} tint={color.soft} x={220} y={-24} width={180} />
    <ItemList name="_scrollViewRes" columns={1} lines={1} size={80} x={220} y={-84} />
  </>
);

/**
 * Shared by the three action blocks, including y, so they stay exactly on top of each other.
 */
const BOX = { width: WIDE, height: 70, y: -206 } as const;

/**
 * The three blocks are alternatives: the player's own point, a protected one, and one that can be
 * taken. None is hidden here, so two of them must be switched off before the dialog is usable. In
 * the last block the buttons span -240 to -20 and 20 to 240.
 */
export default (
  <Dialog title="mine_point" width={720} height={620} is={pveMineItemInfo}>
    {Defence}
    {Income}
    <node name="_selfMineItem" {...BOX}>
      <Text lan="mine_own" size={font.small} tint={color.good} y={40} width={WIDE} />
      <TextButton name="_btnSelf" lan="battle_ok" width={200} y={-14} />
    </node>
    <node name="_safeMineItem" {...BOX}>
      <Text lan="mine_safe" size={font.small} tint={color.soft} y={40} width={WIDE} />
      <TextButton name="_btnSafe" lan="battle_ok" width={200} y={-14} />
    </node>
    <node name="_enableOccupyMineItem" {...BOX}>
      <TextButton name="_btnPlunder" lan="mine_plunder" width={220} x={-130} y={-14} />
      <TextButton name="_btnBattle" lan="5_pveMine_31" label="_labBattle" kind="main" width={220} x={130} y={-14} />
    </node>
  </Dialog>
);
