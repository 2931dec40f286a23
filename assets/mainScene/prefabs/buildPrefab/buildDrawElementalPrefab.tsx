/*
 * Lays out the dialog for choosing one of the race pools and drawing from it. A card is made per
 * entry of ELEMENTS, and the toggles share one ToggleGroup, so picking a card releases the one
 * picked before.
 */
import { color, Dialog, Frame, font, Image, ItemNum, NeedNum, Text, TextButton } from '@kit';
import { buildDrawElementalPrefab } from '@/economy/draws/elements/buildDrawElementalPrefab';
import { ref, Skeleton, Toggle, ToggleGroup } from '@/engine';
import { ELEMENTS } from './elements';

const CARD = { width: 144, height: 210 };

/**
 * Card i stands at (i - 2) * 156, so five cards run from -312 to 312 with gaps of 12; another
 * count would sit off centre. The ref in checkMark and the name of the select frame must stay the
 * same string, _on1 to _on5.
 */
export default (
  <Dialog title="13_build_7" width={880} height={520} stays is={buildDrawElementalPrefab}>
    <Text lan="13_build_8" size={font.small} tint={color.soft} y={160} width={780} />
    <ItemNum x={-330} y={220} />
    <node name="tags" width={800} height={CARD.height} y={22}>
      <ToggleGroup />
      {ELEMENTS.map(({ tint, icon, lan }, i) => (
        <Frame name={`_tag_${i + 1}`} look="row" {...CARD} x={(i - 2) * 156}>
          <Toggle checkMark={ref(`_on${i + 1}`)} />
          <Image path="mainScene/img/buildPrefab/light" tint={tint} width={190} height={190} y={24} />
          <Image path={icon} width={92} height={92} y={32} />
          <Text lan={lan} size={font.body} bold tint={tint} y={-40} width={130} />
          <NeedNum name={`_needNum${i + 1}`} x={22} y={-78} />
          <Frame name={`_on${i + 1}`} look="select" tint={color.accent} {...CARD} />
        </Frame>
      ))}
    </node>
    <node name="_spine" y={-190} scaleX={0.8} scaleY={0.8}>
      <Skeleton path="spine/uiSpine/recruit_strip" animation="stand" loop />
    </node>
    <TextButton name="_btn" lan="4_wish59" kind="main" size={font.head} width={240} height={62} y={-190} />
  </Dialog>
);
