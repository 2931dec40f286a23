/*
 * Lays out the strip of chapters, a horizontal list of cells with number, stars, reward and lock.
 * The space time screen embeds the same strip.
 */
import { color, Frame, font, Image, List, Rich, Text } from '@kit';
import { Button, part } from '@/engine';
import { pveChaptersPrefab, pveLevelPrefab } from '@/modes/pve/forgotten_land/pveChaptersPrefab';

const CELL = { width: 150, height: 104 } as const;

/**
 * The whole cell is the button. Selection, reward, check, lock and red dot start hidden, so a
 * fresh cell is a plain chapter with stars. _reward and _rewardsel share one corner, the check
 * being the smaller.
 */
const Chapter = (
  <Frame name="pveLevelPrefab" {...CELL} is={pveLevelPrefab}>
    {part(Button)}
    <Frame name="_levelItemBgsel" look="select" tint={color.accent} {...CELL} active={false} />
    <Text name="_level" size={font.title} bold y={16} width={100} />
    <node name="_levelItemStarbg" width={110} height={28} y={-28}>
      <Image path="kit/iconStar" width={22} height={22} x={-40} />
      <Rich name="_num" size={font.small} width={80} x={12} />
    </node>
    <Image name="_reward" path="kit/glow" tint={color.gold} width={34} height={34} x={52} y={30} active={false} />
    <Image
      name="_rewardsel"
      path="kit/iconCheck"
      tint={color.good}
      width={26}
      height={26}
      x={52}
      y={30}
      active={false}
    />
    <Image name="_lock" path="kit/iconLock" width={28} height={28} y={-26} active={false} />
    <Image name="_redNode" path="kit/dot" width={18} height={18} x={-60} y={38} active={false} />
  </Frame>
);

/**
 * Cells follow at 162, so seven take 1122 and the next one peeks in at the edge.
 */
export default (
  <node width={1163} height={CELL.height} is={pveChaptersPrefab}>
    <List name="_scrollviewLevel" horizontal width={1163} height={CELL.height} space={CELL.width + 12} cell={Chapter} />
  </node>
);
