/*
 * Draws the chest as one large button with a reminder, a time plate, a label for the full state
 * and an activity icon. It is exported twice: as a component that other screens can place with
 * their own props and children, and as a ready piece without either. The caller's props are spread
 * after the name but before the size, so a caller can rename or move the chest but cannot resize
 * it.
 */
import { color, Frame, font, Text } from '@kit';
import { Button, type NodeProps, type Piece, part, Skeleton, Sprite } from '@/engine';
import { hangupIconPrefab } from '@/mainline/city/hangupIconPrefab';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/** The chest of the station's rewards, for screens over the adventure. */
export const HangupIcon = ({ children, ...props }: NodeProps): Piece => (
  <node name="hangupIconPrefab" {...props} width={150} height={130} is={hangupIconPrefab}>
    {children}
    <node name="_btnHangup" width={150} height={130}>
      {part(Button)}
      {part(ButtonScaler)}
      {part(Reminder)}
      <node name="_spineHangup" y={10}>
        <Skeleton path="spine/uiSpine/hangupChest" />
      </node>
      <Frame name="_nodeTime" look="plate" border={8} tint={{ ...color.deep, a: 210 }} width={100} height={26} y={-48}>
        <Text name="_labWorkShopTime" size={font.small} bold width={92} />
      </Frame>
      <Text
        name="_timeMax"
        lan="hangup_max"
        size={font.small}
        bold
        tint={color.gold}
        outline={color.deep}
        y={-26}
        active={false}
      />
      <node name="_iconHangUpActivity" width={44} height={44} x={52} y={40}>
        <node name="_iconSp" width={44} height={44}>
          <Sprite />
        </node>
      </node>
    </node>
  </node>
);

/**
 * The plain chest, with no children and the default name.
 */
export default <HangupIcon />;
