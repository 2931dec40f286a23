/*
 * Lays out the small square tile of a hero, from the coloured ground up to the selection frame.
 * The empty _imgTouch comes last and spans the full 120, so it lies over everything else.
 */
import { color, Frame, font, Stars, Text } from '@kit';
import { buildDisplayHeroItem } from '@/economy/draws/reveal/buildDisplayHero';
import { Sprite } from '@/engine';

/**
 * Makes a named square node with an empty Sprite, to be given its picture later; without x and y
 * it sits in the middle.
 */
const picture = (name: string, size: number, x = 0, y = 0) => (
  <node name={name} width={size} height={size} x={x} y={y}>
    <Sprite />
  </node>
);

export default (
  <node name="buildDisplayHeroItem" width={120} height={120} is={buildDisplayHeroItem}>
    {picture('_color', 116)}
    {picture('_hero', 104)}
    {picture('_race', 28, -40, 40)}
    {picture('_rarity', 30, 40, 40)}
    <Text name="_level" size={font.tiny} bold outline={color.deep} align="left" x={-52} y={-22} width={104} />
    <Stars size={17} y={-44} />
    <Frame name="_imgSelect" look="select" tint={color.accent} width={120} height={120} />
    <node name="_imgTouch" width={120} height={120} />
  </node>
);
