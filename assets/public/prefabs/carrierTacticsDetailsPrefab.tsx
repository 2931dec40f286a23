import { Backdrop, color, Fill, Frame, font, Rich, TacticsSkillIcon, Text } from '@kit';
import { BlockInput, type NodeProps, type Piece } from '@/engine';
import { carrierTacticsDetailsPrefab } from '@/fleet/carrier/tactics/carrierTacticsDetailsPrefab';

/** Explains a skill that grows with levels, and what follows it. */
export const SkillDetails = ({ icon, ...props }: NodeProps & { icon: Piece }): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <Backdrop name="_mask" />
    <Frame name="_img_tactics_bg" look="window" width={560} height={280} anchorY={1} y={200}>
      <BlockInput />
      {icon}
      <Text name="_txt_skillName" lan="" size={font.head} bold align="left" x={-130} y={-60} width={370} />
      <Text name="_txt_skilltype" lan="" size={font.small} tint={color.accent} align="left" x={-130} y={-98} />
      <Rich name="_txt_skilldes" size={font.body} width={490} y={-196} />
      <Frame name="_baseAttr" look="row" width={510} height={150} y={-346}>
        <Rich name="_txt_next_skillTips" size={font.small} width={480} y={44} />
        <Rich name="_txt_next_skilldes" size={font.small} width={480} y={-20} />
      </Frame>
    </Frame>
  </node>
);

export default <SkillDetails icon={<TacticsSkillIcon x={-200} y={-84} />} is={carrierTacticsDetailsPrefab} />;
