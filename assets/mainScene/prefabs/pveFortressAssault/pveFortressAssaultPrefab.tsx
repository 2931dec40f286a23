/*
 * Lays out the floor list of the fortress assault. Each floor row carries two layouts in the same
 * space, and the single one holds a nested list of rewards. So three components work at three
 * levels: the screen, the floor and the reward icon.
 */
import { color, Frame, font, HomeButton, Image, ItemIcon, List, Screen, Text } from '@kit';
import { Button, part } from '@/engine';
import { pveFALevItem, pveFALevItemIconPrefab } from '@/modes/pve/space_warp/pveFALevItem';
import { pveFortressAssaultPrefab } from '@/modes/pve/space_warp/pveFortressAssaultPrefab';

const ROW = { width: 900, height: 96 } as const;
/**
 * Left edge of a row, -450; `-left` serves as the right edge.
 */
const left = -ROW.width / 2;

/**
 * Cell of the nested reward list; at 76 wide it leaves a gap of 6 in the list's step of 82.
 */
const Reward = (
  <node name="pveFALevItemIconPrefab" width={76} height={76} is={pveFALevItemIconPrefab}>
    <ItemIcon size={72} />
  </node>
);

/**
 * `_full` and `_single` overlap completely, and inside `_full` the lock, the check and the arrow
 * all sit at x 390. None of them starts inactive, so `pveFALevItem` has to decide which ones show.
 * The button is on the row itself and thus covers either layout.
 */
const Floor = (
  <node name="pveFALevItem" {...ROW} is={pveFALevItem}>
    {part(Button)}
    <node name="_full" {...ROW}>
      <Frame name="_levBg1" look="row" {...ROW}>
        <Text name="_labLev" size={font.title} bold x={left + 60} />
      </Frame>
      <Frame name="_levBg2" look="row" tint={color.soft} {...ROW}>
        <Text name="_labLev1" size={font.title} tint={color.soft} x={left + 60} />
        <Image path="kit/iconLock" width={30} height={30} x={-left - 60} />
      </Frame>
      <Image name="_complete" path="kit/iconCheck" tint={color.good} width={36} height={36} x={-left - 60} />
      <Image name="_cur" path="kit/iconNext" tint={color.accent} width={36} height={36} x={-left - 60} />
      <Text name="_labWave" bold x={0} width={160} />
      <Frame name="_seeFloor" look="select" tint={color.accent} {...ROW} />
    </node>
    <Frame name="_single" look="row" {...ROW}>
      <Text name="_singleLev" lan="" bold align="left" x={left + 28} width={200} />
      <List name="_rewards" horizontal width={320} height={76} space={82} x={-20} cell={Reward} />
      <Frame name="_singleBgLock" look="row" tint={{ ...color.deep, a: 150 }} {...ROW} />
      <Text name="_singleCon" lan="" size={font.small} tint={color.bad} align="right" x={-left - 24} width={260} />
      <Text name="_singleDesc" lan="" size={font.small} bold align="right" x={-left - 24} width={260} />
      <Image name="_singleNextLock" path="kit/iconLock" width={30} height={30} x={-left - 50} />
      <Frame name="_seeSingleFloor" look="select" tint={color.accent} {...ROW} />
    </Frame>
  </node>
);

export default (
  <Screen title="13_pveSpaceWarp1" bar={<HomeButton />} is={pveFortressAssaultPrefab}>
    <List name="_floors" width={ROW.width} height={590} space={ROW.height + 8} y={-40} cell={Floor} />
  </Screen>
);
