/*
 * Lays out the reset dialog shared by two screens: picture, level falling to 0, returned items,
 * price and two buttons. Each screen passes its own node names, its component and any extra
 * children, so one layout serves components that look for different names.
 */
import { AmountStrip, color, Dialog, font, Image, Row, Text, TextButton } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { commanderResetPrefab } from '@/fleet/commander/wheel/commanderResetPrefab';

/**
 * Whatever is not `names` or `children` goes on to `Dialog`; width and height are set after it and
 * cannot be changed by a caller.
 */
interface ResetCampProps extends NodeProps {
  /**
   * The study's reset passes `_img_bg` here; the default export leaves it out.
   */
  mask?: string;
  closable?: boolean;
  /** The names of what the screen fills and hears. */
  names: Record<'picture' | 'level' | 'priceIcon' | 'price' | 'cancel' | 'confirm', string>;
}

/** A dialog that puts a camp back to level 0; `ResetDialog` is the base of its components. */
export const ResetCamp = ({ names, children, ...props }: ResetCampProps): Piece => (
  <Dialog title="command_reset" {...props} width={640} height={480}>
    {children}
    <node name={names.picture} width={110} height={110} y={104}>
      <Sprite />
    </node>
    <Row gap={26} y={22}>
      <Text name={names.level} size={font.title} bold width={60} />
      <Image path="kit/iconNext" tint={color.accent} width={34} height={34} />
      <Text name="_level1" text="0" size={font.title} bold width={60} />
    </Row>
    <Text lan="command_returned" size={font.small} tint={color.soft} y={-26} />
    <AmountStrip name="_scrollview" width={540} y={-62} />
    <Row gap={8} y={-116}>
      <Text lan="command_resetPrice" size={font.small} tint={color.soft} align="right" width={160} />
      <node name={names.priceIcon} width={38} height={38}>
        <Sprite />
      </node>
      <Text name={names.price} bold align="left" width={120} />
    </Row>
    <Row gap={36} y={-186}>
      <TextButton name={names.cancel} lan="3_common1" width={200} />
      <TextButton name={names.confirm} lan="command_reset" kind="main" width={200} />
    </Row>
  </Dialog>
);

/**
 * `_level1` and `_scrollview` are missing here because `ResetCamp` fixes those names for both
 * screens.
 */
const names = {
  picture: '_sp',
  level: '_level0',
  priceIcon: '_moneySp',
  price: '_moneyNum',
  cancel: '_cancel',
  confirm: '_qure',
};

export default <ResetCamp names={names} closable={false} is={commanderResetPrefab} />;
