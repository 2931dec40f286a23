import { color, Fill, Frame, font, IconButton, Image, Text, TextButton } from '@kit';
import { battle3dUI } from '@/battle_ui/battle3dUI';
import { type Piece, Skeleton, UIOpacity, Widget } from '@/engine';

const Side = ({ name, right = false }: { name: string; right?: boolean }): Piece => (
  <Frame look="bar" border={4} width={300} height={38}>
    <Widget top={14} {...(right ? { right: 250 } : { left: 250 })} />
    <Text name={name} lan="" size={font.body} bold width={270} tint={right ? color.bad : color.accent} />
  </Frame>
);

const Effects = ({ name }: { name: string }): Piece => (
  <node name={name} active={false}>
    <Skeleton />
  </node>
);

export default (
  <node width={1280} height={720} is={battle3dUI}>
    <Fill />
    <Effects name="_uiBottomSpineRoot" />
    <Side name="_playName1" />
    <Side name="_playName2" right />
    <node width={160} height={38}>
      <Widget top={14} centerX={0} />
      <Text name="_labRound" lan="" size={font.title} bold outline={color.deep} tint={color.gold} />
    </node>
    <IconButton name="_btnLevelBattle" icon="iconBack" widget={{ left: 20, top: 14 }} />
    <TextButton name="_btnQuit" lan="5_battleQuit" kind="danger" width={120} height={48}>
      <Widget left={92} top={18} />
    </TextButton>
    <TextButton name="_btnSkip1" lan="5_battleSkip" width={120} height={48}>
      <Widget right={96} top={18} />
    </TextButton>
    <TextButton name="_btnSpeed" label="_labSpeed" text="×1" width={64} height={48}>
      <Widget right={20} top={18} />
    </TextButton>
    <node name="_banner" active={false}>
      <UIOpacity />
      <Image path="kit/glow" width={900} height={200} />
      <Text name="_labBanner" lan="" size={64} bold outline={color.deep} tint={color.gold} />
    </node>
    <Effects name="_topSpineRoot" />
  </node>
);
