/*
 * Lays out a one line notice band whose text is clipped to the band.
 */
import { Frame, font, Rich } from '@kit';
import { BlockInput, Mask } from '@/engine';
import { pvpColstarNotice } from '@/modes/pvp_cross/star_map/pvpColstarNotice';

const BAND = { width: 620, height: 40 };

/**
 * The component sits on the outer node, which stays active while _band is hidden, so it can still
 * run and show the band.
 */
export default (
  <node {...BAND} is={pvpColstarNotice}>
    <Frame name="_band" look="toast" border={[0, 60, 0, 60]} {...BAND} active={false}>
      <BlockInput />
      <node name="view" {...BAND}>
        <Mask />
        <Rich name="_text" size={font.small} align="left" />
      </node>
    </Frame>
  </node>
);
