/*
 * Lays out the result panel for a rise in stars: the shared RiseRows on top, a dividing line, then
 * a block for one hero.
 */
import { color, font, ItemIcon, Line, Result, Rich, Text } from '@kit';
import { workshopHeroAddStar } from '@/economy/workshop/workshopHeroAddStar';
import { RiseRows } from './facilityRise';

/**
 * The hero block is centred at y -66 and 140 high, so it reaches up to y 4 and stays below the
 * line at 26. Its texts start at x -146, 22 clear of the icon's right edge.
 */
export default (
  <Result title="workshop_starRise" height={340} is={workshopHeroAddStar}>
    <RiseRows level="workshop_stars" y={92} />
    <Line width={620} y={26} />
    <node name="_featured" width={620} height={140} y={-66}>
      <ItemIcon size={104} x={-220} />
      <Text name="_labUpHeroName" lan="" bold tint={color.gold} align="left" x={-146} y={34} width={400} />
      <Rich name="_richtextIsGet" size={font.small} align="left" x={-146} y={2} width={440} />
      <Rich name="_richtextAdd" size={font.small} align="left" x={-146} y={-30} width={440} />
    </node>
  </Result>
);
