import { Artifact, ArtifactCosts, AttrLine, color, Dialog, Frame, font, Image, List, Text, TextButton } from '@kit';
import { revStudyStrongUpAddItem } from '@/fleet/artifacts/revStudyStrongUpAddItem';
import { revStudyStrongUpPrefab } from '@/fleet/artifacts/revStudyStrongUpPrefab';

const STEP = { width: 272, height: 44 };

const step = (
  <Frame name="revStudyStrongUpAddItem" look="row" {...STEP} is={revStudyStrongUpAddItem}>
    <Image name="_img_strongAddNor" path="kit/dot" tint={color.line} width={16} height={16} x={-116} />
    <Image name="_img_strongAddSel" path="kit/dot" tint={color.gold} width={16} height={16} x={-116} />
    <Text name="_txt_proLev" lan="" size={font.small} bold align="left" x={-98} width={44} />
    <Text name="_txt_desc" lan="" size={font.small} align="left" x={-50} width={176} />
  </Frame>
);

export default (
  <Dialog title="6_pilot_10019" width={880} height={620} is={revStudyStrongUpPrefab}>
    <Artifact x={-320} y={130} />
    <Text name="_txt_level" lan="" bold tint={color.gold} x={-320} y={28} width={200} />
    <AttrLine name="_attr1" grows width={560} x={94} y={194} />
    <AttrLine name="_attr2" grows width={560} x={94} y={148} />
    <Text lan="revStudy_steps" size={font.small} tint={color.soft} align="left" x={-186} y={108} width={560} />
    <List name="_steps" width={560} height={140} space={50} columns={2} x={94} y={24} cell={step} />
    <ArtifactCosts name="_costs" width={600} y={-126} />
    <TextButton name="_btnUp" lan="6_pilot_10019" kind="main" width={250} height={60} y={-238} />
    <Text name="_labMax" lan="revStudy_capped" tint={color.gold} y={-180} width={600} />
  </Dialog>
);
