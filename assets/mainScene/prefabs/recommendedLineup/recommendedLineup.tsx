/*
 * Lists recommended lineups in a dialog. Each lineup is a group with its name, progress, a row of
 * hero cards and a reward, plus an explanation that can be unfolded beneath. The cells nest: hero
 * cards fill the horizontal list of a group, and groups fill the vertical list of the dialog.
 */
import { Claimed, color, Dialog, Frame, font, Image, ItemIcon, Line, List, Text, UNIT_CARD } from '@kit';
import { part, Sprite } from '@/engine';
import { recommendedLineup } from '@/formation/recommended/recommendedLineup';
import { recommendedLineupHero } from '@/formation/recommended/recommendedLineupHero';
import { recommendedLineupItem } from '@/formation/recommended/recommendedLineupItem';
import { Reminder } from '@/player/Reminder';

/**
 * Shared by the groups and their list; the dialog of 1060 leaves 40 on either side.
 */
const WIDTH = 980;
/**
 * The hero list steps by 124, so cards stand 8 apart and five fill its width of 620.
 */
const CARD = { width: 116, height: 151 };
/**
 * Shrinks the grade mark in the same ratio as the card against the full unit card.
 */
const SCALE = CARD.width / UNIT_CARD.width;

/**
 * Order matters here: the mask follows the hero picture and the marks, so it darkens them, while
 * the reward plate follows the mask and stays bright.
 */
const Hero = (
  <node name="recommendedLineupHero" {...CARD} is={recommendedLineupHero}>
    <node name="_imgHero" width={110} height={145}>
      <Sprite />
    </node>
    <node name="_imgColor" {...CARD}>
      <Sprite />
    </node>
    <node name="_imgRace" width={28} height={28} x={-40} y={58}>
      <Sprite />
    </node>
    <node name="_imgGrade" width={48 * SCALE} height={30 * SCALE} x={34} y={60}>
      <Sprite />
    </node>
    <Image name="_imgMask" path="kit/white" tint={{ ...color.deep, a: 170 }} width={110} height={145} />
    <Frame name="_btnReward" look="plate" border={8} tint={{ ...color.deep, a: 230 }} width={96} height={34} y={-54}>
      <node name="_imgReward" width={32} height={32} x={-28}>
        <Sprite />
      </node>
      <Text name="_labReward" size={font.small} bold tint={color.gold} x={14} width={56} />
    </Frame>
  </node>
);

/** Grows downwards when its explanation is unfolded. */
const Group = (
  <node name="recommendedLineupItem" width={WIDTH} height={190} is={recommendedLineupItem}>
    <node name="_nodeBody" width={WIDTH} height={190}>
      <Frame look="row" width={WIDTH} height={180}>
        <Text name="_labName" lan="" size={font.head} bold align="left" x={-464} y={56} width={220} />
        <Text lan="recommended_collected" size={font.small} tint={color.soft} align="left" x={-464} y={18} />
        <Text name="_labProgress" size={font.small} bold tint={color.accent} align="left" x={-380} y={18} width={80} />
        <Frame name="_btnDetails" look="buttonPlain" width={150} height={48} x={-389} y={-44}>
          {part(Reminder)}
          <Text lan="recommended_details" size={font.small} bold x={-14} width={90} />
          <Image name="_imgShow" path="kit/iconDown" width={22} height={22} x={46} />
          <Image name="_imgHide" path="kit/iconDown" width={22} height={22} x={46} scaleY={-1} />
        </Frame>
        <List name="_scrollviewHero" horizontal width={620} height={CARD.height} x={76} space={124} cell={Hero} />
        <node name="_btnReward" width={88} height={88} x={434}>
          {part(Reminder)}
          <ItemIcon size={86} />
          <Claimed name="_imgClaimed" scaleX={0.88} scaleY={0.88} />
        </node>
      </Frame>
      <Frame name="_nodeDetails" look="field" width={WIDTH - 24} height={146} y={-166}>
        <Line width={40} x={-440} y={52} tint={color.accent} />
        <Text
          name="_labDesc"
          lan=""
          size={font.small}
          align="left"
          verticalAlign="top"
          overflow="clamp"
          x={-460}
          y={-6}
          width={WIDTH - 64}
          height={100}
        />
      </Frame>
    </node>
  </node>
);

/**
 * The row step of 190 fits a folded group. The explanation hangs below that: centred at y -166 and
 * 146 high, it runs from -93 to -239, so an unfolded group needs more room than the step gives.
 */
export default (
  <Dialog title="recommended_title" width={1060} height={660} is={recommendedLineup}>
    <List name="_scrollview" width={WIDTH} height={550} y={-32} space={190} cell={Group} />
  </Dialog>
);
