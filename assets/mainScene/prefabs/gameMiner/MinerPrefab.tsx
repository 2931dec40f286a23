/*
 * Hands the ore prefab's node to the miner game as pfbOre, so that it can be copied, and puts the
 * score bar into the frame of the screen.
 */
import { Bar, color, font, HookScreen, Ore, Text } from '@kit';
import { nodesOf, part } from '@/engine';
import { MinerPrefab } from '@/modes/challenge/minigames/MinerPrefab';
import { OrePrefab } from '@/modes/challenge/minigames/OrePrefab';

const [ore] = nodesOf(<Ore is={OrePrefab} />);

const score = (
  <Bar name="_barScore" width={360} height={26} y={-36} tint={color.gold}>
    <Text name="_labScore" size={font.small} bold outline={color.deep} />
  </Bar>
);

export default <HookScreen title="miner_title" score={score} is={part(MinerPrefab, { pfbOre: ore })} />;
