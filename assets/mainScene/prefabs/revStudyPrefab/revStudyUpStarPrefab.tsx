import {
  Artifact,
  ArtifactCosts,
  AttrLine,
  color,
  Dialog,
  Frame,
  font,
  Image,
  Rich,
  Stars,
  Text,
  TextButton,
} from '@kit';
import { revStudyUpStarPrefab } from '@/fleet/artifacts/revStudyUpStarPrefab';

const HALF = { width: 260, height: 116 };

export default (
  <Dialog title="revStudy_starUp" width={880} height={640} is={revStudyUpStarPrefab}>
    <Artifact x={-320} y={130} />
    <Text name="_txt_starMaxLev" lan="" size={font.small} tint={color.soft} x={-320} y={30} width={200} />
    <Stars name="_starsPrefab" size={26} x={-60} y={204} />
    <Image path="kit/iconNext" tint={color.accent} width={26} height={26} x={94} y={204} />
    <Stars name="_nextStarsPrefab" size={26} x={248} y={204} />
    <AttrLine name="_attr1" grows width={560} x={94} y={152} />
    <AttrLine name="_attr2" grows width={560} x={94} y={106} />
    <Frame look="row" {...HALF} x={-56} y={14}>
      <Rich name="_txt_lStarAdd" size={font.small} tint={color.soft} anchorY={1} y={48} width={236} />
    </Frame>
    <Frame look="row" {...HALF} x={244} y={14}>
      <Rich name="_txt_rStarAdd" size={font.small} anchorY={1} y={48} width={236} />
    </Frame>
    <ArtifactCosts name="_scrollview" width={600} y={-132} />
    <TextButton name="_btnUpStar" lan="revStudy_starUp" kind="main" width={250} height={60} y={-246} />
  </Dialog>
);
