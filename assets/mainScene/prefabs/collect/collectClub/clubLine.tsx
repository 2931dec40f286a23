import { font, Rich } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { collectClubLine } from '@/units/collections/club/collectClubLine';

/** A line about a level of the club, as a row of a list. */
export const ClubLine = ({ width = 400 }: NodeProps): Piece => (
  <node name="collectClubLine" width={width} height={34} is={collectClubLine}>
    <Rich name="_labText" size={font.small} align="left" x={-width / 2 + 8} width={width - 16} />
  </node>
);
