/*
 * Defines a tab that stacks two pictures under one name label. `PictureTab` is exported because
 * the open-server hub builds its tab from it too, with another component.
 */
import { color, font, TAB_WIDTH, Text } from '@kit';
import { type Parts, type Piece, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { limitTimeActivitiesItem } from '@/timed/limitTimeActivitiesItem';

/**
 * The press area and both pictures share this size, so switching pictures leaves the tab's shape
 * unchanged.
 */
const SIZE = { width: TAB_WIDTH, height: 84 };

/** A tab with a picture for each of its two states. */
export const PictureTab = ({ name, is }: { name: string; is: Parts }): Piece => (
  <node name={name} {...SIZE} is={is}>
    <node name="_btn" {...SIZE} />
    <node name="_img0" {...SIZE}>
      <Sprite />
    </node>
    <node name="_img1" {...SIZE}>
      <Sprite />
    </node>
    <Text name="_labName" size={font.body} bold outline={color.deep} align="left" x={-TAB_WIDTH / 2 + 18} width={130} />
  </node>
);

export default <PictureTab name="limitTimeActivitiesItem" is={[limitTimeActivitiesItem, Reminder]} />;
