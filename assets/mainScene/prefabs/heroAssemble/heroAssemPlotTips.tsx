/*
 * Lays out a full-screen speech tip, where a speaker on the left talks in a bubble with a small
 * hint to go on.
 */
import { Backdrop, color, Fill, font, Text } from '@kit';
import { BlockInput } from '@/engine';
import { heroAssemPlotTips } from '@/modes/challenge/minigames/heroAssemPlotTips';
import { Speaker } from '../guidePrefab';

/**
 * The backdrop's BlockInput keeps touches from reaching what lies beneath the tip.
 */
export default (
  <node width={1280} height={720} is={heroAssemPlotTips}>
    <Fill />
    <Backdrop name="_btnClose">
      <BlockInput />
    </Backdrop>
    <Speaker
      side="L"
      names={{ character: '_role', frame: '_bubble', text: '_text' }}
      width={980}
      room={240}
      padding={36}
      size={font.head}
      y={-190}
    >
      <node width={668} height={24}>
        <Text lan="guide_next" size={font.small} tint={color.accent} align="right" widget={{ right: 0, bottom: -14 }} />
      </node>
    </Speaker>
  </node>
);
