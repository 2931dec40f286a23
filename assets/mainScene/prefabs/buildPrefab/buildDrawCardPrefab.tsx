/*
 * Builds the screen that reveals a drawn hero at full size. The portrait stands in the middle,
 * with name, race, rank and stars at the lower left and a title with the hint to go on at the
 * lower right. Left and Right are tiny nodes pinned near the corners, and their children are
 * placed from there, so each group keeps its distance from its corner.
 */
import { Background, color, Fill, font, Image, Stars, Tag, Text } from '@kit';
import { buildDrawCardPrefab } from '@/economy/draws/reveal/buildDrawCardPrefab';
import { BlockInput, Skeleton, Sprite, UIOpacity, Widget } from '@/engine';

const SIZE = { width: 1280, height: 720 };
/**
 * Shared by _ghost, _pose and the two nodes in _pose, so that the ghost lies exactly behind the
 * hero.
 */
const PORTRAIT = { width: 640, height: 640 };

/** Counts from the lower left corner of the window. */
const Left = () => (
  <node name="_left" width={10} height={10}>
    <Widget left={-5} bottom={-5} />
    <UIOpacity />
    <node name="_leftSpine" x={330} y={118}>
      <Skeleton path="spine/uiSpine/recruit_strip" />
    </node>
    <node name="_rank" width={150} height={94} x={136} y={214}>
      <Sprite />
    </node>
    <node name="_race" width={54} height={54} x={92} y={122}>
      <Sprite />
    </node>
    <Text name="_heroName" lan="" size={56} bold outline={color.deep} align="left" x={132} y={122} width={500} />
    <Stars size={38} x={170} y={58} />
    <Tag name="_new" lan="hero_new" tint={color.gold} width={76} height={30} x={262} y={214} />
  </node>
);

/** Counts from a point beyond the lower right corner. */
const Right = () => (
  <node name="_right" width={10} height={10}>
    <Widget right={-145} bottom={-5} />
    <UIOpacity />
    <node name="_rightSpine" x={-400} y={130} scaleX={0.7} scaleY={0.7}>
      <Skeleton path="spine/uiSpine/recruit_strip" />
    </node>
    <Text name="_imgTitleLabel" lan="" size={34} bold tint={color.gold} outline={color.deep} x={-400} y={130} />
    <Text lan="draws_goOn" size={font.small} outline={color.deep} x={-400} y={76} />
  </node>
);

/**
 * _ghost comes before _pose to stay behind it and starts hidden. Left is 10 wide and pushed out by
 * 5, so its centre is the very corner of the window. Right is pushed out by 145, so its centre is
 * 140 past the edge, and a child at -400 stands 260 inside. _flash comes last and fills the
 * window, so it covers everything until its opacity drops.
 */
export default (
  <node {...SIZE} is={buildDrawCardPrefab}>
    <Fill />
    <BlockInput />
    <Background name="_bg" path="public/img/bg/space_recruit" />
    <node name="vault">
      <Skeleton path="spine/uiSpine/recruit_vault" animation="stand" loop />
    </node>
    <Image name="_light" path="mainScene/img/buildPrefab/light" width={1500} height={900} />
    <node name="_ghost" {...PORTRAIT} y={20} active={false}>
      <UIOpacity />
      <Sprite />
    </node>
    <node name="_pose" {...PORTRAIT} y={20}>
      <node name="_hero" {...PORTRAIT}>
        <Sprite />
      </node>
      <node name="_lihuiSpine" {...PORTRAIT} y={-260}>
        <Skeleton />
      </node>
    </node>
    <Left />
    <Right />
    <Image name="_flash" path="kit/white" {...SIZE}>
      <Fill />
      <UIOpacity />
    </Image>
  </node>
);
