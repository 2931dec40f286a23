/*
 * Lays out the screen where a chip gains stars. The left half shows the chip, its power, its
 * attributes with their growth, the step from the present star level to the next, and the cost
 * with its button. The right half lists the chip's skill slots, each with a script of its own. The
 * screen's script fills both halves, so a star-up can change the attributes and the slots alike.
 */
import {
  ChipIcon,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  ItemIcon,
  List,
  MaxStars,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { chipDevelop } from '@/units/chips/develop/chipDevelop';
import { chipDevelopSkill } from '@/units/chips/develop/chipDevelopSkill';
import { ChipGrowth, GROWTH_LINE } from './chipGrowth';

/**
 * Four slots of 116 make the list 464 high; the frames inside are 8 shorter to leave a gap between
 * slots.
 */
const SKILL = { width: 480, height: 116 };

/**
 * A slot has two faces of equal size in the same place, `_closed` with a lock and `_open`, so one
 * of them has to be hidden. `_labLock` starts beside the lock icon, while `_labLockCenter` is
 * centred in the frame, giving two places for the text. Inside `_open`, `_skill` groups the kind,
 * name and description so that they can be hidden together, leaving the hint and the button.
 */
const skill = (
  <node name="chipDevelopSkill" {...SKILL} is={chipDevelopSkill}>
    <Frame name="_closed" look="row" tint={color.soft} width={SKILL.width} height={SKILL.height - 8}>
      <Image path="kit/iconLock" tint={color.soft} width={30} height={30} x={-206} />
      <Text name="_labLock" lan="" size={font.small} tint={color.soft} align="left" x={-170} width={380} />
      <Text name="_labLockCenter" lan="" size={font.small} tint={color.soft} width={340} />
    </Frame>
    <Frame name="_open" look="row" width={SKILL.width} height={SKILL.height - 8}>
      <Text name="_labHint" lan="" size={font.small} tint={color.accent} align="left" x={-216} width={300} />
      <node name="_skill" width={SKILL.width} height={SKILL.height - 8}>
        <node name="_kind" width={44} height={44} x={-204} y={20}>
          <Sprite />
        </node>
        <Text name="_labName" lan="" size={font.body} bold align="left" x={-174} y={22} width={270} />
        <Text name="_labDesc" lan="" size={font.small} align="left" x={-216} y={-22} width={320} height={48} />
      </node>
      <TextButton name="_btnChoose" lan="chip_chooseSkill" width={104} height={46} size={font.small} x={176}>
        {part(Reminder)}
      </TextButton>
    </Frame>
  </node>
);

/**
 * `_upStar` groups the cost text, the cost items and the button, so all three can be hidden at
 * once; `_labMax` lies outside it and can still show, at about the height of the cost text. The
 * attribute list has room for four lines of `GROWTH_LINE`, 168 in all, and `ChipGrowth` defaults
 * to the same width of 480. Cost icons of 84 at a pitch of 96 leave 12 between them.
 */
export default (
  <Screen title="chip_develop" background="public/img/bg/lab" bar={<HomeButton />} is={chipDevelop}>
    <Frame width={1100} height={590} y={-40} />
    <node x={-270} y={-18}>
      <ChipIcon size={110} x={-180} y={190} />
      <Text name="_labName" lan="" size={font.head} bold align="left" x={-110} y={224} width={330} />
      <Image path="kit/iconPower" width={26} height={26} x={-97} y={188} />
      <Text name="_labPower" size={font.head} bold tint={color.gold} align="left" x={-76} y={188} width={160} />
      <node width={200} height={24} x={-10} y={154}>
        <MaxStars name="_stars" />
      </node>
      <List name="_attrs" width={480} height={GROWTH_LINE * 4} space={GROWTH_LINE} y={42} cell={<ChipGrowth />} />
      <node y={-76}>
        <Text name="_nameFrom" lan="" size={font.small} bold x={-130} width={200} />
        <Text name="_nameTo" lan="" size={font.small} bold x={130} width={200} />
        <MaxStars name="_starsFrom" x={-130} />
        <MaxStars name="_starsTo" x={130} />
        <Image name="_arrow" path="kit/iconNext" tint={color.good} width={26} height={26} />
        <Text name="_labMax" lan="chip_maxStar" size={font.body} bold tint={color.gold} y={-50} />
      </node>
      <node name="_upStar">
        <Text name="_labCost" lan="" size={font.small} tint={color.soft} y={-114} width={440} />
        <List
          name="_costs"
          width={440}
          height={90}
          space={96}
          horizontal
          settings={{ center: true }}
          y={-180}
          cell={<ItemIcon name="itemIconPrefab" size={84} />}
        />
        <TextButton name="_btnUpStar" label="_labUpStar" lan="5_chip_13" kind="main" width={220} y={-262}>
          {part(Reminder)}
        </TextButton>
      </node>
    </node>
    <List name="_skills" {...SKILL} height={SKILL.height * 4} space={SKILL.height} x={270} y={-38} cell={skill} />
  </Screen>
);
