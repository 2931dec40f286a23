/*
 * Holds the cut-in of a unit on both sides, a picture seen through a low window between two
 * spines. The opacity on the mask fades the picture without the spines.
 */
import { Fill } from '@kit';
import { battleHeroEffect } from '@/battle/ui/effects/battleHeroEffect';
import { Mask, nodesOf, type Piece, part, Sprite, UIOpacity, Widget } from '@/engine';
import spine from './battleSpine';

/**
 * The 620 wide picture, shifted by 30, reaches from -340 to 280 on the left side and just covers
 * the window's ±280. A larger shift would bare an edge.
 */
const Side = ({ letter }: { letter: 'L' | 'R' }): Piece => {
  const isRight = letter === 'R';
  const inwards = isRight ? -1 : 1;
  return (
    <node name={`_root${letter}`} active={false} y={70}>
      <Widget left={isRight ? undefined : 260} right={isRight ? 260 : undefined} />
      <node name={`_spine${letter}`} scaleX={inwards} />
      <node name={`_mask${letter}`} width={560} height={136}>
        <Mask />
        <UIOpacity />
        <node name={`_spr${letter}`} width={620} height={682} x={-30 * inwards} y={-190} scaleX={inwards}>
          <Sprite />
        </node>
      </node>
      <node name={`_spine1${letter}`} scaleX={inwards} />
    </node>
  );
};

export default (
  <node width={1280} height={720} is={part(battleHeroEffect, { pfbSpine: nodesOf(spine)[0] })}>
    <Fill />
    <Side letter="L" />
    <Side letter="R" />
  </node>
);
