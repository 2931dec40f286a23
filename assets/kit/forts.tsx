/*
 * Lays out a card of fixed size whose picture, icon, name and text start out empty, to be filled
 * by node name.
 */
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { Frame } from './frames';
import { Rich, Text } from './text';
import { color, font } from './theme';

/**
 * `FortSkill` spreads this after its props, so a width or height from the caller has no effect.
 */
export const FORT_SKILL = { width: 236, height: 320 } as const;

/** A skill that helps a run through a fort; for `showFortSkill`. */
export const FortSkill = ({ children, ...props }: NodeProps): Piece => (
  <Frame {...props} {...FORT_SKILL}>
    {children}
    <node name="_color" width={112} height={112} y={84}>
      <Sprite />
    </node>
    <node name="_icon" width={96} height={96} y={84}>
      <Sprite />
    </node>
    <Text name="_itemname" lan="" bold y={2} width={210} />
    <Rich name="_itemtext" size={font.small} tint={color.soft} y={-76} width={204} />
  </Frame>
);
