/*
 * One card of the online rewards, with the icon above and the time on a plate below.
 */
import { Claimed, color, Frame, font, Image, ItemIcon, Text } from '@kit';
import { onlineRewardPrefabItem } from '@/mainline/screens/onlineRewardPrefabItem';

/**
 * Also sets the height and step of the dialog's list.
 */
export const CARD = { width: 124, height: 158 };
/**
 * Shared by both plates, so that they cover the same spot.
 */
const PLATE = { width: 112, height: 30, y: -56 };

/**
 * The time comes after both plates to stay readable over either.
 */
export default (
  <Frame name="onlineRewardPrefabItem" look="row" {...CARD} is={onlineRewardPrefabItem}>
    <ItemIcon size={92} y={16} />
    <Claimed name="_gou" y={16} />
    <Frame name="_imgNormal" look="plate" border={8} tint={{ ...color.deep, a: 200 }} {...PLATE} />
    <Frame name="_imgCanGet" look="row" {...PLATE} />
    <Text name="_txtTime" size={font.small} bold y={PLATE.y} width={104} />
    <Image name="_red" path="kit/dot" width={20} height={20} x={52} y={68} />
  </Frame>
);
