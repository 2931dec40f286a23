import { color, Dialog, Frame, font, Image, ItemList, List, Text } from '@kit';
import { rankSingleReward, rankSingleRewardItem } from '@/modes/rank/rankSingleReward';

const WIDTH = 700;

const Band = (
  <Frame name="rankSingleRewardItem" look="row" width={WIDTH} height={104} is={rankSingleRewardItem}>
    {[1, 2, 3].map((place) => (
      <Image
        name={`_imgRankBg${place}`}
        path={`public/rank/rank${place}`}
        width={72}
        height={72}
        x={-WIDTH / 2 + 76}
        active={false}
      />
    ))}
    <Text name="_labRank" size={font.head} bold x={-WIDTH / 2 + 76} width={130} />
    <ItemList name="_rewards" columns={5} lines={1} size={84} x={92} />
  </Frame>
);

export default (
  <Dialog title="rank_rewards" width={780} height={560} is={rankSingleReward}>
    <List name="_bands" width={WIDTH} height={440} space={112} y={-20} cell={Band} />
    <node name="_help" width={WIDTH} height={30} y={-258} active={false}>
      <Text name="_desc" lan="" size={font.small} tint={color.soft} width={WIDTH} />
    </node>
  </Dialog>
);
