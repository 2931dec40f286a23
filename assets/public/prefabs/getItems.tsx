import { Backdrop, color, Fill, Frame, font, Image, List, Text } from '@kit';
import { getItems } from '@/bag/getItems';
import { Layout, type NodeProps, type Piece } from '@/engine';
import getItem, { REWARD } from './getItem';

const COLUMNS = 8;
const LINES = 2.5;

interface RewardsProps {
  cell: Piece;
  /** A cell with the distance to the next one. */
  size: { width: number; height: number };
  is: NodeProps['is'];
}

/** What the player has been given, on a band across the darkened screen; the look of `getItems`. */
export const RewardsScreen = ({ cell, size, is }: RewardsProps): Piece => (
  <node width={1280} height={720} is={is}>
    <Fill />
    <Backdrop />
    <node name="box" width={1280}>
      <Layout type="vertical" spacingY={14} />
      <node name="_title" width={620} height={64}>
        <Image path="kit/glow" width={620} height={110} />
        <Text name="_labTitle" lan="" size={36} bold tint={color.gold} outline={color.deep} />
      </node>
      <Frame name="_band" look="band" border={[0, 4, 0, 4]} width={1280}>
        <Layout type="vertical" paddingTop={26} paddingBottom={18} />
        <List
          name="_items"
          width={size.width * COLUMNS}
          height={size.height}
          space={size.height}
          columns={COLUMNS}
          settings={{ autoSize: true, autoMaxSize: size.height * LINES, center: true, actionType: 7, interval: 0.05 }}
          cell={cell}
        />
      </Frame>
      <Text name="_labTips" lan="" tint={color.soft} />
      <Text lan="getItems_close" size={font.small} tint={color.soft} />
    </node>
  </node>
);

export default <RewardsScreen cell={getItem} size={REWARD} is={getItems} />;
