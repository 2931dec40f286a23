/*
 * Builds the upgrade panel: four picture slots in a row, each holding an enlarged skill tile.
 */
import { Frame } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { guildReformLabSkillUpPrefab } from '@/guild/reform_lab/guildReformLabSkillUpPrefab';
import { LabSkill } from './guildReformLabSkillItem';

/**
 * Centres come out at -426, -142, 142 and 426, leaving 24 between slots. The tiles are `bare`
 * because each slot has its own sprite behind them.
 */
export const UpgradePanel = (props: NodeProps): Piece => (
  <Frame {...props} width={1216} height={520} is={guildReformLabSkillUpPrefab}>
    {[1, 2, 3, 4].map((slot) => (
      <node name={`_slot${slot}`} width={260} height={400} x={(slot - 2.5) * 284}>
        <Sprite />
        <LabSkill name={`_skill${slot}`} scaleX={1.4} scaleY={1.4} bare />
      </node>
    ))}
  </Frame>
);

export default <UpgradePanel name="guildReformLabSkillUpPrefab" />;
