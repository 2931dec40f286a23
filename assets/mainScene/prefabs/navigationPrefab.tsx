/*
 * Builds the bar of area buttons along the lower edge of the screen. The entries come from the
 * areas tables: HOME first, then AREAS in their order, then MAIN_LINE, so a new area in AREAS gets
 * its button without a change here. Each button's node is named after its area, and the sample
 * switches the bar by such a name.
 */
import { color, font, Image, Row, Text } from '@kit';
import { Button, type NodeProps, type Piece, part, picture, ref, Sprite, Toggle, ToggleGroup, Widget } from '@/engine';
import { AREAS, type Area, HOME, MAIN_LINE } from '@/guidance/navigation/areas';
import { navigationPrefab } from '@/guidance/navigation/navigationPrefab';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * With the row's gap of 24 the buttons stand 112 apart, so captions 108 wide stay 4 clear of each
 * other.
 */
const SIZE = { width: 88, height: 72 };
/**
 * Turns a bare picture name into its path, so dock becomes mainScene/img/city/dock.
 */
const art = (name: string): string => `mainScene/img/city/${name}`;

/**
 * The Toggle marks the area the player is in: its check mark is the node own plus the area's name,
 * with halo and lights. It is not interactable, so a tap reaches the Button without moving the
 * mark by itself. That node comes first among the children, so the icon and caption are drawn over
 * the halo.
 */
const AreaButton = ({ area: { node, icon } }: NodeProps & { area: Area }): Piece => (
  <node name={node} {...SIZE}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <Toggle checkMark={ref(`own${node}`)} interactable={false} />
    <node name={`own${node}`} {...SIZE}>
      <Image path={art('halo')} tint={{ ...color.accent, a: 110 }} width={104} height={76} y={6} />
      <Image path={art('lights')} width={96} height={4} y={37} />
    </node>
    <Image path={art(icon)} width={42} height={42} y={10} />
    <Text lan={`area_${icon}`} size={font.tiny} bold outline={color.deep} y={-24} width={108} />
  </node>
);

/** The way to the other areas, along the lower edge of an area's screen. */
export const Navigation = ({ name = '_navigationPrefab', ...props }: NodeProps): Piece => (
  <node name={name} width={1280} height={84} {...props} is={navigationPrefab}>
    <Widget left={0} right={0} bottom={0} />
    <ToggleGroup />
    <node name="shade" width={1280} height={92}>
      <Sprite spriteFrame={picture(art('dock'))} />
      <Widget left={-60} right={-60} bottom={0} />
    </node>
    <Row gap={24}>
      <AreaButton area={HOME} />
      {AREAS.map((area) => (
        <AreaButton area={area} />
      ))}
      <node name="_btnMainLine" {...SIZE}>
        <AreaButton area={MAIN_LINE} />
      </node>
    </Row>
    <node name="_btnNewWorld" active={false} />
  </node>
);

/**
 * Standing alone the bar has this name; placed inside a screen it falls back to _navigationPrefab.
 */
export default <Navigation name="navigationPrefab" />;
