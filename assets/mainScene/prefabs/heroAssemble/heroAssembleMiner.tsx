/*
 * Lays out the hook game in which parts are collected. The ore template goes to heroAssembleMiner
 * as pfbOre, while the part slots and score bar fill the score area of the kit's hook screen.
 * Guide buttons, a tip layer and the completion view lie on top of the game.
 */
import { Backdrop, color, Frame, font, HookScreen, Image, Layer, Ore, Row, Text, TextButton } from '@kit';
import { BlockInput, nodesOf, ProgressBar, part, picture, ref, Skeleton, Sprite } from '@/engine';
import { heroAssembleMiner } from '@/modes/challenge/minigames/heroAssembleMiner';
import { heroAssembleOre } from '@/modes/challenge/minigames/heroAssembleOre';
import { heroAssemblePartItem } from '@/modes/challenge/minigames/heroAssemblePartItem';

const PICTURES = 'mainScene/img/heroAssemble/';
/**
 * Each entry is both a picture's file name and the end of a slot's name, so part1 gives
 * _slot_part1.
 */
const PARTS = ['part1', 'part2', 'part3', 'part4', 'part5', 'part6'];
const SLOT = { width: 54, height: 54 };
/**
 * The width equals the row of parts above it, 6 * 54 + 5 * 4 = 344, and has to follow any change
 * to the slots or their gap.
 */
const BAR = { width: 344, height: 12 };

const [ore] = nodesOf(
  <Ore is={heroAssembleOre}>
    <node name="part" width={78} height={78}>
      <Sprite />
    </node>
  </Ore>,
);

/**
 * Each slot stacks the same picture twice: the darkened _sp1 is visible from the start, and the
 * full-colour _sp starts inactive. The fill is anchored at its left end and placed at -172, the
 * bar's left edge, so it grows to the right. ProgressBar refers to the fill's Sprite by node name,
 * so renaming _barFill means changing the ref too.
 */
const collection = (
  <node y={-34}>
    <Row name="_parts" gap={4}>
      {PARTS.map((name) => (
        <node name={`_slot_${name}`} {...SLOT} is={heroAssemblePartItem}>
          <Image name="_partBg" path={`${PICTURES}partBg`} {...SLOT} />
          <Image name="_sp" path={PICTURES + name} width={46} height={46} active={false} />
          <Image name="_sp1" path={PICTURES + name} tint={{ ...color.deep, a: 200 }} width={46} height={46} />
        </node>
      ))}
    </Row>
    <Frame name="_barScore" look="bar" border={4} {...BAR} y={-40}>
      <node name="_barFill" {...BAR} anchorX={0} x={-BAR.width / 2}>
        <Sprite spriteFrame={picture(`${PICTURES}pregress1`)} type="sliced" border={4} />
      </node>
      <ProgressBar barSprite={ref('_barFill', Sprite)} progress={0} />
      <Image name="_icon" path={`${PICTURES}icon`} width={34} height={34} x={-BAR.width / 2 - 10} />
    </Frame>
  </node>
);

/**
 * The completion view is the last child so that it covers everything else, and its BlockInput
 * stops touches to the game only while the view is active. It starts inactive, as do _guideBtn and
 * _guideBtn2.
 */
export default (
  <HookScreen title="heroPart_title" score={collection} is={part(heroAssembleMiner, { pfbOre: ore })}>
    <Image name="_guideBtn" path="kit/ring" width={150} height={150} active={false} />
    <TextButton name="_guideBtn1" kind="main" lan="heroPart_pull" width={170} height={84} x={510} y={-290} />
    <TextButton name="_guideBtn2" kind="main" lan="heroPart_go" width={200} y={-196} active={false} />
    <Layer name="_tipLayer" />
    <Backdrop name="_complete" active={false}>
      <BlockInput />
      <Image path="kit/glow" tint={{ ...color.gold, a: 130 }} width={760} height={420} />
      <node name="_unit" y={-215} scaleX={1.7} scaleY={1.7}>
        <Skeleton />
      </node>
      <Text lan="heroPart_complete" size={44} bold tint={color.gold} outline={color.deep} width={900} y={226} />
      <Text lan="heroPart_next" size={font.body} outline={color.deep} width={900} y={180} />
      <TextButton name="_btnNext" kind="main" lan="heroPart_assemble" width={240} y={-290} />
    </Backdrop>
  </HookScreen>
);
