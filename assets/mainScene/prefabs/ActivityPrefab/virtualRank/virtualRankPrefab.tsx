import { ActivityPage, color, Frame, font, Image, List, RANK_ROW, RankingSide, RankRow, Text, TextButton } from '@kit';
import { virtualRankItemPrefab, virtualRankPrefab } from '@/activities/festival/panels/virtualRankPrefab';
import { combatRankItemPrefab } from '@/activities/general/combatRank/combatRankPrefab';
import { Sprite } from '@/engine';

const WIDTH = RANK_ROW.width - 90;

const Place = ({ place, x }: { place: number; x: number }) => (
  <Frame name={`_place${place}`} width={216} height={214} x={x} is={virtualRankItemPrefab}>
    <node name="_imgUserImage" width={110} height={110} y={36}>
      <Sprite />
    </node>
    <Text name="_labWaitRank" lan="4_activity8" tint={color.soft} width={200} />
    {[1, 2, 3].map((mark) => (
      <>
        <Image name={`_imgBgRank${mark}`} path={`public/rank/rank${mark}`} width={46} height={46} x={-80} y={78} />
        <node name={`_imgBgRank${mark}${mark}`} />
      </>
    ))}
    <node name="_nodeInfo">
      <Text name="_labLevel" size={font.tiny} align="right" x={98} y={88} width={80} />
      <Text name="_labNick" size={font.small} bold width={200} y={-34} />
      <Text name="_labServerId" lan="" size={font.tiny} tint={color.soft} width={200} y={-56} />
      <Text name="_labLike" lan="" size={font.tiny} tint={color.gold} width={200} y={-78} />
    </node>
    <TextButton name="_btnLook" width={200} height={190} opacity={0} />
  </Frame>
);

export default (
  <ActivityPage title="virtualRank_title" text="virtualRank_text" time="_timeCoutdown" is={virtualRankPrefab}>
    <node x={-136} y={146}>
      <Place place={2} x={-230} />
      <Place place={1} x={0} />
      <Place place={3} x={230} />
    </node>
    <List
      name="_scrollview"
      width={WIDTH}
      height={280}
      space={RANK_ROW.space}
      x={-136}
      y={-112}
      cell={<RankRow name="combatRankItemPrefab" width={WIDTH} is={combatRankItemPrefab} />}
    />
    <RankingSide x={352} />
  </ActivityPage>
);
