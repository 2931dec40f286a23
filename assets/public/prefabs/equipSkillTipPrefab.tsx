import { color, Dialog, font, Text } from '@kit';
import { Sprite } from '@/engine';
import { equipSkillTipPrefab } from '@/units/gear/promote/equipSkillTipPrefab';

export default (
  <Dialog title="equipPromote_skills" width={540} height={300} is={equipSkillTipPrefab}>
    <node name="_icon" width={96} height={96} x={-186} y={-26}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.head} bold tint={color.gold} align="left" x={-120} y={10} width={350} />
    <Text
      name="_labDesc"
      lan=""
      size={font.small}
      tint={color.soft}
      align="left"
      x={-120}
      y={-52}
      width={350}
      height={80}
    />
  </Dialog>
);
