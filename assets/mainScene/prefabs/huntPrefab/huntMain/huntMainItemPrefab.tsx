/*
 * Lays out one map's column on the hunt's main screen: a cliff with a skeleton on it, a name
 * plate, a state mark and a tip on top. A button without a picture covers the whole column.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { Button, part, Skeleton, Sprite } from '@/engine';
import { huntMainItemPrefab } from '@/modes/challenge/hunt/huntMainItemPrefab';
import huntTipPrefab from './huntTipPrefab';

const CELL = { width: 290, height: 560 } as const;
/**
 * Shared by the enter notice, the beaten plate and the lock. All three start hidden, since they
 * would cover one another.
 */
const STATE_Y = -236;

/**
 * The tip is spread into a new object with its own y, so the imported prefab itself stays
 * unchanged.
 */
export default (
  <node {...CELL} is={huntMainItemPrefab}>
    <Image path="mainScene/img/huntPrefab/huntMainPrefab/cliff" width={290} height={200} y={-150} />
    <node name="_spine" width={10} height={10} y={-86}>
      <Skeleton />
    </node>
    <node name="_title" width={272} height={54} y={-178}>
      <Sprite />
      <Text name="_txtName" lan="" bold tint={color.dark} width={216} />
    </node>
    <Frame name="_noticeChallenge" look="button" width={170} height={50} y={STATE_Y} active={false}>
      <Text lan="hunt_enter" bold tint={color.dark} width={150} />
    </Frame>
    <Frame
      name="_killedBg"
      look="plate"
      border={8}
      tint={color.deep}
      width={170}
      height={42}
      y={STATE_Y}
      active={false}
    >
      <Text lan="hunt_beaten" size={font.small} tint={color.good} width={150} />
    </Frame>
    <Image name="_lock" path="kit/iconLock" width={44} height={44} y={STATE_Y} active={false} />
    <node name="_btnChallenge" {...CELL}>
      {part(Button)}
    </node>
    {{ ...huntTipPrefab, y: 246 }}
  </node>
);
