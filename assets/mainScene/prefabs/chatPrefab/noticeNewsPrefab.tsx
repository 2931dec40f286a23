/*
 * Builds a band of news whose text is clipped by a mask.
 */
import { color, Frame, font, Rich, Text } from '@kit';
import { Mask } from '@/engine';
import { noticeNewsPrefab } from '@/social/news/noticeNewsPrefab';

const BAND = { width: 720, height: 64 };

/**
 * The component sits on the outer node, which stays active while _band starts hidden, so it can
 * still run and show the band.
 */
export default (
  <node {...BAND} is={noticeNewsPrefab}>
    <Frame name="_band" look="plateDark" border={8} {...BAND} active={false}>
      <node name="view" {...BAND}>
        <Mask />
        <node name="_layer" width={0} height={BAND.height}>
          <Rich name="_text" align="left" y={8} />
          <Text name="_link" lan="7_notice2" size={font.tiny} tint={color.accent} align="left" y={-18} />
        </node>
      </node>
    </Frame>
  </node>
);
