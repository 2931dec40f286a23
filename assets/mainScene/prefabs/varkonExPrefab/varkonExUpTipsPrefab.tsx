/*
 * Celebrates a raised skill by setting its old level and effect beside the new ones, with an arrow
 * between.
 */
import { color, font, Image, Result, Rich, Text } from '@kit';
import type { Piece } from '@/engine';
import { varkonExUpTipsPrefab } from '@/units/ex/varkonExUpTipsPrefab';
import { ExSkill } from './varkonExSkillViewItem';

/**
 * `which` completes the names of the texts: `Old` gives `_txt_levelOld` and `_txt_desOld`.
 * Descriptions 420 wide at -260 and 260 end 50 from the middle, clear of the arrow.
 */
const Level = ({ name, which, x }: { name: string; which: string; x: number }): Piece => (
  <node name={name} x={x} y={-70}>
    <Text name={`_txt_level${which}`} lan="" size={font.head} bold tint={color.gold} y={36} width={200} />
    <Rich name={`_txt_des${which}`} size={font.small} width={420} y={-14} />
  </node>
);

export default (
  <Result title="varkonEx_risen" height={320} is={varkonExUpTipsPrefab}>
    <ExSkill name="_skill" y={74} />
    <Level name="_old" which="Old" x={-260} />
    <Image name="_img_arrow" path="kit/iconNext" tint={color.good} width={34} height={34} y={-60} />
    <Level name="_new" which="New" x={260} />
  </Result>
);
