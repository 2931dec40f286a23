/*
 * Shows the combat total on a toast with the change beside it.
 */
import { color, Frame, Image, Text } from '@kit';
import { UIOpacity } from '@/engine';
import { CombatChange } from '@/ui/overlays/CombatChange';

/**
 * UIOpacity sits on the frame so that one value fades everything in it. The gain and loss labels
 * share a spot and differ in tint, so only one should be active.
 */
export default (
  <node is={CombatChange}>
    <Frame name="_imgCombatChange" look="toast" border={[90, 0, 90, 0]} width={620} height={84} y={302}>
      <UIOpacity />
      <Image path="kit/iconPower" width={52} height={52} x={-150} />
      <Text name="_labCombat" size={44} bold tint={color.gold} outline={color.deep} width={200} x={-10} />
      <Text name="_labCombatAdd" size={30} bold tint={color.good} align="left" width={130} x={104} />
      <Text name="_labCombatSub" size={30} bold tint={color.bad} align="left" width={130} x={104} />
    </Frame>
  </node>
);
