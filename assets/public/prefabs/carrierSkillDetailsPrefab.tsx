import { Backdrop, color, Fill, Frame, font, Rich, ScienceIcon, Text } from '@kit';
import { BlockInput } from '@/engine';
import { carrierSkillDetailsPrefab } from '@/fleet/carrier/science/carrierSkillDetailsPrefab';

export default (
  <node width={1280} height={720} is={carrierSkillDetailsPrefab}>
    <Fill />
    <Backdrop name="_mask" />
    <Frame look="window" width={560} height={280}>
      <BlockInput />
      <ScienceIcon x={-200} y={56} />
      <Text name="_txt_skillName" lan="" size={font.head} bold align="left" x={-130} y={82} width={370} />
      <Text
        name="_txt_skilltype"
        lan=""
        size={font.small}
        tint={color.accent}
        align="left"
        x={-130}
        y={44}
        width={180}
      />
      <Text name="_skill_cd" lan="" size={font.small} tint={color.soft} align="right" x={240} y={44} width={180} />
      <Rich name="_txt_skilldes" width={490} y={-56} />
    </Frame>
  </node>
);
