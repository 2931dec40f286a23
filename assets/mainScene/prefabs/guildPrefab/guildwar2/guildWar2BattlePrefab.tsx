/*
 * Lays out the dialog before an attack: both fighters with their formations, the rewards and three
 * ways to attack. FormationGrid comes from the battle scene's embattle prefab, so a change there
 * shows here as well.
 */
import { color, Dialog, font, Head, HitPoints, ItemList, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { guildWar2BattlePrefab } from '@/guild/matched/guildWar2BattlePrefab';
import { FormationGrid } from '../../../../battleScene/prefabs/embattle/embattleEnemyFormation';

/**
 * The number ends the node names, as in _head1 and _combat2, which lets one layout serve both
 * sides. The grid's name is passed in because the two do not follow that pattern.
 */
const Fighter = ({ n, grid, x }: { n: 1 | 2; grid: string; x: number }): Piece => (
  <node name={`side${n}`} width={340} height={330} x={x} y={66}>
    <Head name={`_head${n}`} x={-112} y={120} scaleX={0.8} scaleY={0.8} />
    <Text name={`_nickName${n}`} lan="" bold align="left" x={-60} y={138} width={220} />
    <Text lan="4_guild93" size={font.tiny} tint={color.soft} align="left" x={-60} y={108} width={70} />
    <Text name={`_combat${n}`} size={font.small} tint={color.gold} align="left" x={14} y={108} width={130} />
    <FormationGrid name={grid} y={-34} cell={60} />
  </node>
);

/**
 * Ends the names of the buttons and their labels, and places them at -152, 0 and 152.
 */
const OPTIONS = [0, 1, 2];

export default (
  <Dialog title="guild_war" width={900} height={650} is={guildWar2BattlePrefab}>
    <Fighter n={1} grid="_scrollviewMy" x={-226} />
    <Fighter n={2} grid="_scrollviewEnemy" x={226} />
    <Text text="VS" size={font.title} bold tint={color.gold} y={186} />
    <HitPoints x={0} y={120} size={24} />
    <TextButton name="_btnBz" lan="gvg_edit" width={130} height={46} size={font.small} y={30} />
    <Text name="_titleReward" lan="7_activity160" size={font.small} tint={color.soft} align="left" x={-410} y={-148} />
    <ItemList name="_scrollview" columns={3} lines={1} size={72} x={-290} y={-206} />
    <Text lan="gvg2_attack" size={font.small} tint={color.soft} x={168} y={-148} width={440} />
    <node name="options" width={460} height={70} x={168} y={-206}>
      {OPTIONS.map((i) => (
        <TextButton
          name={`_btn_property${i}`}
          label={`_lab_up_level${i}`}
          kind="main"
          width={140}
          height={62}
          x={(i - 1) * 152}
        />
      ))}
    </node>
    <Text
      name="_encourageLayer"
      lan="gvg2_encourage"
      size={font.small}
      tint={color.good}
      x={168}
      y={-262}
      width={460}
    />
  </Dialog>
);
