/*
 * Lays out the result of a star-up: the chip with its stars on the left, attribute growth on the
 * right and a notice below.
 */
import { ChipIcon, color, font, MaxStars, Result, Text } from '@kit';
import { chipUpStarSucc } from '@/units/chips/develop/chipUpStarSucc';
import { ChipGrowth, GROWTH_LINE } from './chipGrowth';

/**
 * Five growth lines run from y 84 down to -84 and start inactive, so unused ones stay hidden.
 */
export default (
  <Result title="chip_starUp" height={330} is={chipUpStarSucc}>
    <ChipIcon size={150} x={-310} y={24} />
    <node x={-310} y={-76}>
      <MaxStars />
    </node>
    <node name="_attrs" x={100} y={24}>
      {[2, 1, 0, -1, -2].map((line) => (
        <ChipGrowth grows width={560} y={line * GROWTH_LINE} active={false} />
      ))}
    </node>
    <Text name="_labNotice" lan="" size={font.body} bold tint={color.accent} y={-134} width={800} />
  </Result>
);
