/*
 * Lays out the space port as four large halls, two by two: workshop, dispatch, trade and research.
 * Hall draws the shared look and puts its children on top, so the halls differ in what they nest:
 * the workshop holds time, progress and speeds, and research holds the plot icons. Two halls also
 * carry a smaller button of their own with its own reminder.
 */
import { Bar, color, Frame, font, HomeButton, Image, List, Screen, Text, TextButton } from '@kit';
import { spacePortPrefab } from '@/economy/spaceport/spacePortPrefab';
import { workshopSpeedItem } from '@/economy/workshop/workshopSpeedItem';
import { BlockInput, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { ResearchIcons } from './reserchPrefab/reserchIconsPrefab';

/**
 * The picture inside is 588 by 264, which leaves a rim of 4 of the panel on every side.
 */
const BIG = { width: 596, height: 272 };

/** One of the port's halls; its content stands below the title. */
const Hall = ({
  picture,
  title,
  text,
  children,
  ...props
}: NodeProps & { picture: string; title: string; text: string }): Piece => (
  <Frame look="panel" {...BIG} {...props}>
    {part(ButtonScaler)}
    {part(Reminder)}
    <Image path={`public/img/bg/${picture}`} tint={{ ...color.white, a: 120 }} width={588} height={264} />
    <Image path="kit/shade" tint={{ ...color.deep, a: 235 }} width={588} height={150} y={-57} scaleY={-1} />
    <Text lan={title} size={font.title} bold align="left" x={-274} y={100} width={380} />
    <Text lan={text} size={font.small} tint={color.soft} align="left" x={-274} y={68} width={520} />
    {children}
  </Frame>
);

/**
 * One speed entry. The icon's BlockInput keeps a touch on it from reaching the hall beneath. The
 * number is aligned to end at x 21 and the unit starts at 23, so they stay together however many
 * digits there are.
 */
const Speed = () => (
  <Frame look="field" name="workshopSpeedItem" width={106} height={36} is={workshopSpeedItem}>
    <node name="_imgIcon" width={30} height={30} x={-36}>
      <Sprite />
      {part(BlockInput)}
    </node>
    <Text name="_lab_speed" size={font.tiny} bold align="right" x={21} width={42} />
    <Text text="m" size={font.tiny} tint={color.soft} align="left" x={23} width={29} />
  </Frame>
);

/**
 * Centres 612 apart across and 288 down leave gaps of 16 between halls both ways. Five speed
 * entries fit in the list, as 5 * 112 = 560. Both smaller buttons end at x 276, and the progress
 * bar starts at -274, flush with the title.
 */
export default (
  <Screen title="spacePort_title" background="public/img/bg/station" bar={<HomeButton />} is={spacePortPrefab}>
    <Hall name="_node_goldWork" picture="workshop" title="workshop_title" text="spacePort_workshop" x={-306} y={118}>
      <Text name="_labWorkTime" size={font.head} bold tint={color.gold} align="left" x={-274} y={-16} width={200} />
      <Bar name="_progressBar" width={350} height={12} x={-99} y={-46} />
      <List name="_speeds" width={560} height={40} space={112} horizontal y={-96} cell={<Speed />} />
      <TextButton
        name="_btn_upgrade_facilities"
        is={Reminder}
        lan="workshop_facilities"
        size={font.small}
        width={160}
        height={46}
        x={196}
        y={-38}
      />
    </Hall>
    <Hall name="_node_dispatch" picture="dispatch" title="dispatch_title" text="spacePort_dispatch" x={306} y={118}>
      <Text name="_labDispatch" lan="" bold align="left" x={-274} y={-96} width={540} />
    </Hall>
    <Hall name="_node_trade" picture="trade" title="trade_title" text="spacePort_trade" x={-306} y={-170} />
    <Hall
      name="_node_reserch"
      picture="research"
      title="spacePort_research"
      text="spacePort_researchText"
      x={306}
      y={-170}
    >
      <ResearchIcons name="_research" x={-185} y={-96} />
      <TextButton
        name="_btn_revStudy"
        is={Reminder}
        lan="revStudy_title"
        size={font.small}
        width={200}
        height={46}
        x={176}
        y={-38}
      />
    </Hall>
  </Screen>
);
