/*
 * Lets the player put robots into support slots. The narrow list at the left shows the slots, and
 * the wide one at the right shows the robots in four columns. Each cell has its own script, and
 * `embattleSupportSelect` drives the dialog.
 */
import { color, Dialog, Frame, font, Image, Line, List, QueueBadge, RobotSlot, Stars, Text } from '@kit';
import { Sprite } from '@/engine';
import { embattleSupportSelect } from '@/formation/support/embattleSupportSelect';
import { embattleSupportSelectItem } from '@/formation/support/embattleSupportSelectItem';
import { embattleSupportSelectPos } from '@/formation/support/embattleSupportSelectPos';

/**
 * Four columns in a width of 600 give 150 each, so cards stand 26 apart; the row step of 154
 * leaves 8 between rows.
 */
const CARD = { width: 124, height: 146 };
const picture = { width: 86, height: 86 };

const Slot = <RobotSlot name="embattleSupportSelectPos" is={embattleSupportSelectPos} />;

/**
 * The colour plate is 96 wide behind a picture of 86, so a rim of 5 shows around it. The selection
 * frame covers the whole card.
 */
const Robot = (
  <Frame name="embattleSupportSelectItem" look="row" {...CARD} is={embattleSupportSelectItem}>
    <node name="_img_color" width={96} height={96} y={18}>
      <Sprite />
    </node>
    <node name="_icon" {...picture} y={18}>
      <Sprite />
    </node>
    <Stars size={16} y={-20} />
    <Text name="_labName" lan="" size={font.tiny} width={122} y={-52} />
    <Frame name="_imgSelect" look="select" tint={color.accent} {...CARD} active={false}>
      <Image path="kit/iconCheck" tint={color.accent} width={28} height={28} x={40} y={52} />
    </Frame>
    <QueueBadge y={18} />
  </Frame>
);

export default (
  <Dialog title="embattle_supports" width={820} height={600} is={embattleSupportSelect}>
    <List name="_scrollviewL" width={120} height={460} x={-318} y={-30} space={115} cell={Slot} />
    <Line width={1} height={440} x={-240} y={-30} />
    <List name="_scrollviewR" width={600} height={460} x={80} y={-30} space={154} columns={4} cell={Robot} />
    <Text name="_img_noBag" lan="embattle_noRobots" tint={color.soft} x={80} y={-30} />
  </Dialog>
);
