/*
 * Lays out a tall, narrow strip for mainLineMiniPrefab, holding a pressable arrow panel that
 * starts fully transparent because its UIOpacity is 0.
 */
import { Frame, Image } from '@kit';
import { Button, part, UIOpacity } from '@/engine';
import { mainLineMiniPrefab } from '@/mainline/screens/mainLineMiniPrefab';

/**
 * Shared by the strip and the panel in it, so that the panel fills the strip's width exactly.
 */
const WIDTH = 50;

export default (
  <node width={WIDTH} height={400} is={mainLineMiniPrefab}>
    <Frame name="_img_mapInfoBg" look="panel" width={WIDTH} height={90} y={-114}>
      {part(Button)}
      <UIOpacity opacity={0} />
      <Image path="kit/iconNext" width={26} height={26} />
    </Frame>
  </node>
);
