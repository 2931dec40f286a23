/*
 * Lays out the fortress screen: the boss with a strip of damage tiers below it on the left, and a
 * panel with the details and buttons on the right. The tier cells come from one template that the
 * list repeats. The reward tip is borrowed from its own prefab and kept hidden as the last child
 * of the screen.
 */
import {
  Bar,
  BossName,
  color,
  Frame,
  font,
  HelpAndHome,
  Image,
  ItemList,
  Line,
  List,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { nodesOf } from '@/engine';
import { pveMFHurtItemPrefab } from '@/modes/pve/mobile_fortress/pveMFHurts';
import { pveMobileFortressPrefab } from '@/modes/pve/mobile_fortress/pveMobileFortressPrefab';
import tip from './pveMFHurtRewardPrefab';

const WIDTH = 520;
/**
 * The panel's inner left edge, 24 - 260 = -236. Negated, it serves as the right edge, so texts
 * aligned right at -left keep the same margin of 24.
 */
const left = 24 - WIDTH / 2;
/**
 * The list puts tiers 190 apart, leaving 10 between them, and three fit in its width of 580.
 */
const TIER = { width: 180, height: 92 } as const;

/**
 * _touch covers the whole tier and comes last, so it lies above the pictures and the number; a
 * node added after it could take touches away from it. The ring _hurt2 and the check _gou start
 * hidden, which makes the plain box the starting look.
 */
const Tier = (
  <node name="pveMFHurtItemPrefab" {...TIER} is={pveMFHurtItemPrefab}>
    <Bar name="_bar" tint={color.gold} width={TIER.width} height={12} y={-34} />
    <Image path="$bundleRes/public/itemIcon/box_damage" width={48} height={48} />
    <Image name="_hurt2" path="kit/slot" tint={color.gold} width={54} height={54} active={false} />
    <Image name="_gou" path="kit/iconCheck" tint={color.good} width={34} height={34} x={22} y={-8} active={false} />
    <Text name="_hurtNum" size={font.small} bold outline={color.deep} y={38} width={TIER.width - 10} />
    <node name="_touch" {...TIER} />
  </node>
);

/**
 * Reads from top to bottom as time, weak and strong sides, own damage and rank, reward, then two
 * rows of buttons. This _hurtNum is not the one in the tier cells: the name occurs in both, so a
 * search by name has to start from the right parent. _sweepLb shares x 110 with _btnChallenge and
 * stands just above it.
 */
const Details = (
  <Frame width={WIDTH} height={520} x={346} y={-26}>
    <Text name="_labTime" lan="" size={font.small} tint={color.soft} y={226} width={WIDTH - 50} />
    <Text lan="fortress_weak" size={font.small} tint={color.good} align="left" x={left} y={190} width={120} />
    <Text name="_add" lan="" size={font.small} align="left" x={left + 126} y={190} width={346} />
    <Text lan="fortress_strong" size={font.small} tint={color.bad} align="left" x={left} y={160} width={120} />
    <Text name="_reduce" lan="" size={font.small} align="left" x={left + 126} y={160} width={346} />
    <Line width={WIDTH - 40} y={136} />
    <Text lan="fortress_hurt" size={font.small} tint={color.soft} align="left" x={left} y={110} width={200} />
    <Text name="_hurtNum" size={font.head} bold tint={color.gold} align="right" x={-left} y={110} width={200} />
    <Text lan="rank_own" size={font.small} tint={color.soft} align="left" x={left} y={74} width={120} />
    <Text name="_myRank" lan="" bold align="left" x={left + 130} y={74} width={110} />
    <Text name="_myPower" bold align="right" x={-left} y={74} width={180} />
    <Text name="_labReward" lan="" size={font.small} tint={color.soft} align="left" x={left} y={36} width={260} />
    <ItemList name="_scrollviewRewords" columns={4} lines={1} size={76} x={-60} y={-18} />
    <Line width={WIDTH - 40} y={-70} />
    <TextButton name="_btnNews" lan="treasure_aboutBoss" size={font.small} width={150} height={48} x={-160} y={-106} />
    <TextButton name="_btnFirst" lan="firstClear_title" size={font.small} width={150} height={48} y={-106}>
      <Image name="_redFirst" path="kit/dot" width={18} height={18} x={70} y={20} active={false} />
    </TextButton>
    <TextButton name="_btnReward" lan="rank_rewards" size={font.small} width={150} height={48} x={160} y={-106} />
    <TextButton name="_btnRank" lan="rank_title" width={170} x={-140} y={-210} />
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={220} x={110} y={-210} />
    <Text name="_sweepLb" lan="" size={font.small} x={110} y={-164} width={240} />
  </Frame>
);

/**
 * The tip is a copy of the first node of the imported prefab with two fields replaced, so the
 * prefab itself keeps its own name and stays active. The copy is shallow, and its children are
 * still shared with the original. It stands after the panel so that it lies on top when shown.
 */
export default (
  <Screen title="fortress_name" background="public/img/bg/space" bar={<HelpAndHome />} is={pveMobileFortressPrefab}>
    <BossName x={-290} />
    <List
      name="_scrollviewHurts"
      horizontal
      width={580}
      height={TIER.height}
      x={-290}
      y={-290}
      space={190}
      cell={Tier}
    />
    {Details}
    {{ ...nodesOf(tip)[0], name: '_tip', active: false }}
  </Screen>
);
