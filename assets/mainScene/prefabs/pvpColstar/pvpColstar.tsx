/*
 * Builds the full star map screen: a map that drags and zooms at the back, and fixed controls
 * pinned to the screen edges over it. The point, home and arrow templates are built from other
 * pieces and handed to the components as nodes, so the map can be filled at run time. The two
 * tables below feed the button column and the bottom row, and both go through Entry.
 */
import {
  color,
  EntryButton,
  Fill,
  Frame,
  font,
  HomeButton,
  IconButton,
  Image,
  Layer,
  Rich,
  Row,
  StarTokens,
  Text,
  TitleBar,
} from '@kit';
import { BlockInput, Button, nodesOf, type Piece, part, Widget } from '@/engine';
import { AttackArrows } from '@/modes/pvp_cross/star_map/AttackArrows';
import { STAR_PICTURES } from '@/modes/pvp_cross/star_map/PointView';
import { pvpColstar } from '@/modes/pvp_cross/star_map/pvpColstar';
import { MAP_SIZE } from '@/modes/pvp_cross/star_map/pvpColstarCfgMgr';
import { Reminder } from '@/player/Reminder';
import { MapDrag } from '@/ui/map/MapDrag';
import pvpColstarNotice from './pvpColstarNotice/pvpColstarNotice';
import pvpColstarPoint from './pvpColstarPoint';
import pvpColstarPointBig from './pvpColstarPointBig';

/**
 * The ground, arrow and point layers all take this size, so one position means the same place on
 * each of them.
 */
const MAP = { width: MAP_SIZE, height: MAP_SIZE };
const CITY = 'mainScene/img/city/';

/**
 * The outer node keeps a fixed 84 by 92 slot for layout, while the named button inside may be
 * hidden through active. Neither table passes active, so these entries take the default.
 */
const Entry = ({ name, icon, lan, active }: { name: string; icon: string; lan: string; active?: false }): Piece => (
  <node name={`slot${name}`} width={84} height={92}>
    <EntryButton name={name} icon={icon} lan={lan} active={active}>
      {part(Reminder)}
    </EntryButton>
  </node>
);

/**
 * Six slots of 84 with five gaps of 14 take 574, which just fits the row's width of 580. A seventh
 * entry needs a wider row.
 */
const BELOW = [
  // name, picture, text
  ['_btnReward', `${CITY}redGift`, 'colstar_rewards'],
  ['_btnShop', `${CITY}shop`, 'colstar_medalShop'],
  ['_btnTask', `${CITY}task`, 'colstar_tasks'],
  ['_btnTurnTable', 'kit/iconDice', 'colstar_wheel'],
  ['_btnTeams', `${CITY}formation`, 'colstar_teams'],
  ['_btnRank', `${CITY}rank`, 'colstar_ranks'],
] as const;
/**
 * Entries step down by 96 from y 190, so the fifth sits at -194 and ends at -240, the very bottom
 * of the 480 high column.
 */
const BESIDE = [
  ['_btnLocate', 'kit/iconPerson', 'colstar_locate'],
  ['_btnMinMap', `${CITY}survey`, 'colstar_overview'],
  ['_btnRandShop', `${STAR_PICTURES}shop`, 'colstar_shop'],
  ['_btnLog', 'kit/iconNews', 'colstar_log'],
  ['_btnBuff', 'kit/iconPower', 'colstar_buff'],
] as const;

/**
 * A template for AttackArrows, hidden so that it does not show before it is put to use.
 */
const arrow = <Image name="arrow" path={`${STAR_PICTURES}arrow`} width={24} height={19} active={false} />;

/**
 * Order matters here: the first BlockInput lies behind the map and stops touches from going
 * through the screen, yet leaves the map draggable. The shade, title bar and _root come after the
 * map and so draw over it. The BlockInput in the end time plate keeps touches there off the map.
 */
export default (
  <node
    width={1280}
    height={720}
    is={part(pvpColstar, { pointPrefab: nodesOf(pvpColstarPoint)[0], homePrefab: nodesOf(pvpColstarPointBig)[0] })}
  >
    <Fill />
    <BlockInput />
    <node name="_map" {...MAP} is={part(MapDrag, { zooms: true })}>
      <Image path={`${STAR_PICTURES}ground`} {...MAP} />
      <node name="_arrows" {...MAP} is={part(AttackArrows, { arrow: nodesOf(arrow)[0] })} />
      <node name="_points" {...MAP} />
    </node>
    <Image path="kit/shade" tint={{ ...color.deep, a: 225 }} width={1280} height={130} scaleY={-1}>
      <Widget left={0} right={0} bottom={0} />
    </Image>
    <TitleBar
      title="5_colstar_34"
      bar={
        <>
          <StarTokens x={230} y={-38} />
          <IconButton
            name="_btnServers"
            icon={`${CITY}friend`}
            width={48}
            height={48}
            widget={{ right: 136, top: 12 }}
          />
          <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 78, top: 12 }}>
            {part(Reminder)}
          </IconButton>
          <HomeButton />
        </>
      }
    />
    <Layer name="_root">
      <node name="news" width={620} height={40}>
        <Widget top={78} />
        {pvpColstarNotice}
      </node>
      <Frame look="row" width={270} height={58}>
        <Widget left={16} top={84} />
        <BlockInput />
        <Text name="_labEndTitle" lan="" size={font.tiny} tint={color.soft} y={13} width={250} />
        <Text name="_labEndTime" lan="" size={font.small} bold tint={color.gold} y={-12} width={250} />
      </Frame>
      <node name="beside" width={84} height={480}>
        <Widget left={16} top={156} />
        {BESIDE.map(([name, icon, lan], i) => (
          <node y={190 - i * 96}>
            <Entry name={name} icon={icon} lan={lan} />
          </node>
        ))}
      </node>
      <Row gap={14} width={580} height={92}>
        <Widget right={16} bottom={12} />
        {BELOW.map(([name, icon, lan]) => (
          <Entry name={name} icon={icon} lan={lan} />
        ))}
      </Row>
      <Frame name="_btnChat" look="row" width={500} height={44}>
        {part(Button)}
        <Widget left={120} bottom={16} />
        <Image path="kit/iconNews" tint={color.soft} width={22} height={22} x={-226} />
        <Rich name="_labChat" lan="colstar_quiet" size={font.small} align="left" x={-204} width={440} />
      </Frame>
    </Layer>
  </node>
);
