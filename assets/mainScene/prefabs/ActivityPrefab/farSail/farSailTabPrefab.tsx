/*
 * Provides the column of tabs that the exchange and times dialogs place at their left, with height
 * and x chosen by the caller.
 */
import { color, Frame, font, Image, List, Text } from '@kit';
import { farSailTabPrefab } from '@/activities/far_sail/farSailTabPrefab';
import { Button, part } from '@/engine';

/**
 * Adding 8 gives a pitch of 80, so a 500 high column shows six whole tabs (472).
 */
const TAB = { width: 200, height: 72 };

/** The rounds or layers, at the left of a dialog. */
export const SailTabs = ({ height, x }: { height: number; x: number }) => (
  <List
    name="_tabs"
    width={TAB.width}
    height={height}
    x={x}
    y={-34}
    space={TAB.height + 8}
    cell={
      <Frame name="farSailTabPrefab" look="row" {...TAB} is={farSailTabPrefab}>
        {part(Button)}
        <Frame name="_select" look="select" tint={color.accent} {...TAB} />
        <Text name="_title" lan="" size={font.small} bold width={TAB.width - 24} height={60} />
        <Image name="_red" path="kit/dot" width={20} height={20} x={90} y={26} />
      </Frame>
    }
  />
);

/**
 * Stands alone with a height of 400, enough for five tabs.
 */
export default <SailTabs height={400} x={0} />;
