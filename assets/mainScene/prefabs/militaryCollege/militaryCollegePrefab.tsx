/*
 * Lays out the academy's main screen: the current instructor on the left, a wide study panel at
 * the upper right and six cards below it that lead to other parts of the academy. One component,
 * militaryCollegePrefab, drives the whole screen, and the cards differ just in name, picture,
 * texts and place. The Reminder parts sit on the cards and on the study nodes themselves.
 */
import { Bar, color, Frame, font, HomeButton, Image, ItemNum, Row, Screen, Text, TextButton, View } from '@kit';
import { type NodeProps, type Piece, part, Sprite, Widget } from '@/engine';
import { militaryCollegePrefab } from '@/fleet/academy/militaryCollegePrefab';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';

/**
 * The cards stand 278 apart across and 196 down, which leaves a gap of 16 both ways.
 */
const CARD = { width: 262, height: 180 };
/**
 * As wide as the three columns of cards under it: 3 * 262 + 2 * 16 = 818.
 */
const WIDE = { width: 818, height: 190 };
/**
 * A copy of white with a lower alpha, so the pictures stay dim behind the texts and the shared
 * colour is left unchanged.
 */
const FAINT = { ...color.white, a: 110 };

/**
 * The remaining props are spread last, so a caller can override the look or the size as well as
 * set name and place. The picture is a bare file name, to which the folder is added.
 */
const Card = ({
  picture,
  title,
  text,
  ...props
}: NodeProps & { picture: string; title: string; text: string }): Piece => (
  <Frame look="panel" {...CARD} {...props}>
    {part(ButtonScaler)}
    {part(Reminder)}
    <View path={`public/img/bg/${picture}`} tint={FAINT} width={248} height={166} />
    <Text lan={title} size={font.head} bold align="left" x={-114} y={46} width={230} />
    <Text
      lan={text}
      size={font.small}
      tint={color.soft}
      align="left"
      verticalAlign="top"
      x={-114}
      y={0}
      width={232}
      height={52}
    />
  </Frame>
);

/**
 * Keeps 80 free at the right edge, and is shown in the screen's bar together with HomeButton.
 */
const bar = (
  <Row gap={10} height={48}>
    <Widget right={80} top={12} />
    <ItemNum name="_itemNum1" />
    <ItemNum name="_itemNum2" />
  </Row>
);

/**
 * _study and _node_study fill the same panel, and their buttons lie on the same spot at 290, -48,
 * so they are two states of which one should show at a time. The picture and the title are outside
 * both and stay in either state. The button in _study is a plain Frame: the scaler and the
 * Reminder sit on the whole node.
 */
export default (
  <Screen
    title="academy_title"
    background="public/img/bg/academy"
    bar={
      <>
        {bar}
        <HomeButton />
      </>
    }
    is={militaryCollegePrefab}
  >
    <Frame look="panel" width={390} height={596} x={-424} y={-40}>
      <node name="_img_half" width={360} height={420} y={74}>
        <Sprite />
      </node>
      <Image path="kit/shade" tint={{ ...color.deep, a: 235 }} width={382} height={190} y={-199} scaleY={-1} />
      <Text name="_txt_name" lan="" size={font.title} bold y={-134} width={340} />
      <Text name="_txt_position" lan="" tint={color.gold} y={-168} width={340} />
      <Text name="_txt_none" lan="academy_none" size={font.head} tint={color.soft} width={340} />
      <TextButton name="_select" label="_txt_select" lan="academy_change" width={220} y={-222} />
      <Text name="_txt_selectTime" lan="" size={font.small} tint={color.soft} y={-268} width={340} />
    </Frame>
    <Frame look="panel" {...WIDE} x={196} y={163}>
      <View path="public/img/bg/simulation" tint={FAINT} width={804} height={176} />
      <Text lan="academy_study" size={font.title} bold align="left" x={-386} y={58} width={500} />
      <node name="_study" {...WIDE}>
        {part(Reminder)}
        {part(ButtonScaler)}
        <Text lan="academy_studyText" tint={color.soft} align="left" x={-386} y={14} width={520} />
        <Frame look="button" border={16} width={190} height={58} x={290} y={-48}>
          <Text lan="academy_study" bold tint={color.dark} width={170} />
        </Frame>
      </node>
      <node name="_node_study" {...WIDE}>
        <Text name="_txt_studyTime" lan="" size={font.head} align="left" x={-386} y={-8} width={500} />
        <Bar name="_pro_bar" width={540} height={14} x={-116} y={-50} />
        <TextButton name="_btnGet" lan="academy_collect" kind="main" width={190} x={290} y={-48}>
          {part(Reminder)}
        </TextButton>
      </node>
    </Frame>
    <Card name="_btnTrain" picture="training" title="academy_train" text="academy_trainText" x={-82} y={-36} />
    <Card name="_btnTask" picture="duties" title="academy_errands" text="academy_errandsText" x={196} y={-36} />
    <Card name="_btnSkill" picture="lessons" title="academy_skills" text="academy_skillsText" x={474} y={-36} />
    <Card name="_btnExamine" picture="promotion" title="academy_examine" text="academy_examineText" x={-82} y={-232} />
    <Card name="_btnShop" picture="collegeShop" title="academy_shop" text="academy_shopText" x={196} y={-232} />
    <Card name="_btnGift" picture="collegeGift" title="academy_gift" text="academy_giftText" x={474} y={-232} />
  </Screen>
);
