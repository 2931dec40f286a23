/*
 * Lays out the screen of a single map point. The left panel shows its picture, holder, worth and
 * count, with a box for a find at the foot; the right panel lists who is there in two columns. The
 * buttons for attacking, marching and dispatching stand below the right panel.
 */
import {
  color,
  Frame,
  font,
  Head,
  HomeButton,
  Image,
  List,
  QueueBadge,
  Screen,
  StarTokens,
  Text,
  TextButton,
} from '@kit';
import { Button, part, Sprite } from '@/engine';
import { STAR_PICTURES } from '@/modes/pvp_cross/star_map/PointView';
import { pvpColstarPointInfo, pvpColstarPointInfoItem } from '@/modes/pvp_cross/star_map/pvpColstarPointInfo';

const ROW = { width: 300, height: 84 };
/**
 * Shared by the three lines about the point. They run from -216 to 124 and so stay clear of the
 * camp picture, which begins at 144.
 */
const fact = { align: 'left', x: -216, width: 340 } as const;
/**
 * Shared by the action buttons; a prop written after the spread wins over it.
 */
const act = { kind: 'main', width: 190, height: 58 } as const;

/**
 * Button is put on the row itself, so the whole row can be pressed.
 */
const Occupant = (
  <Frame name="pvpColstarPointInfoItem" look="row" {...ROW} is={pvpColstarPointInfoItem}>
    {part(Button)}
    <Head x={-104} scaleX={0.64} scaleY={0.64} />
    <Text name="_labName" lan="" size={font.small} bold align="left" x={-62} y={14} width={200} />
    <QueueBadge x={-30} y={-16} active />
  </Frame>
);

/**
 * _btnAttack sits in the middle and overlaps both of the others, so it must not show together with
 * them. March and dispatch, 190 wide at -106 and 106, leave a gap of 22. Dispatch sets kind after
 * the spread, or it would stay main. The find's picture, text and shop button share _findBox and
 * can be hidden as one.
 */
export default (
  <Screen
    title=""
    background={`${STAR_PICTURES}ground`}
    is={pvpColstarPointInfo}
    bar={
      <>
        <StarTokens x={230} y={-38} />
        <HomeButton />
      </>
    }
  >
    <Frame look="panel" width={480} height={500} x={-350} y={4}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 80 }} width={360} height={360} y={100} />
      <node name="_imgPoint" width={230} height={230} y={108}>
        <Sprite />
      </node>
      <node name="_imgCamp" width={64} height={64} x={176} y={-68}>
        <Sprite />
      </node>
      <Text name="_labCamp" lan="" size={font.head} bold {...fact} y={-48} />
      <Text name="_labWorth" lan="" size={font.small} tint={color.gold} {...fact} y={-86} />
      <Text name="_labCount" lan="" size={font.small} tint={color.soft} {...fact} y={-114} />
      <Frame name="_findBox" look="row" width={440} height={76} y={-186}>
        <node name="_find" width={56} height={56} x={-180}>
          <Sprite />
        </node>
        <Text name="_labFind" lan="" size={font.small} align="left" x={-140} width={220} />
        <TextButton name="_btnShop" lan="colstar_enter" size={font.small} width={116} height={48} x={148} />
      </Frame>
    </Frame>
    <Frame look="panel" width={680} height={500} x={260} y={4}>
      <Text lan="colstar_occupants" size={font.small} tint={color.soft} y={226} width={500} />
      <List
        name="_occupants"
        columns={2}
        width={ROW.width * 2 + 30}
        height={430}
        y={-14}
        space={ROW.height + 8}
        cell={Occupant}
      />
      <Text name="_labNobody" lan="colstar_nobody" tint={color.soft} active={false} />
    </Frame>
    <node x={260} y={-296}>
      <TextButton name="_btnAttack" label="_labAttack" lan="" {...act} />
      <TextButton name="_btnMove" lan="colstar_march" {...act} x={-106} />
      <TextButton name="_btnDispatch" lan="colstar_dispatch" {...act} kind="plain" x={106} />
    </node>
  </Screen>
);
