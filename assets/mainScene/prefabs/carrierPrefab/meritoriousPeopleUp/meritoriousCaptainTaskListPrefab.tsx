import { Backdrop, Bar, color, Fill, Frame, font, IconButton, List, Text, TextButton } from '@kit';
import { BlockInput, type Piece, Skeleton } from '@/engine';
import { meritoriousCaptainTaskItemPrefab } from '@/units/merit/captain/meritoriousCaptainTaskItemPrefab';
import { meritoriousCaptainTaskListPrefab } from '@/units/merit/captain/meritoriousCaptainTaskListPrefab';

const ROW = { width: 760, height: 84 };

const row: Piece = (
  <Frame name="meritoriousCaptainTaskItemPrefab" look="row" {...ROW} is={meritoriousCaptainTaskItemPrefab}>
    <Text name="_labName" lan="" bold align="left" x={-356} y={16} width={440} />
    <Bar name="_progressBar" width={360} height={12} x={-176} y={-18} />
    <Text name="_labProgress" size={font.small} tint={color.soft} align="left" x={16} y={-18} width={100} />
    <Text name="_labComplete" lan="merit_taskDone" bold tint={color.good} x={152} width={90} />
    <Text name="_labNoComplete" lan="merit_taskOpen" tint={color.soft} x={286} width={130} />
    <TextButton name="_btnGo" lan="merit_go" width={130} height={48} x={286} />
    <TextButton name="_btnReceive" lan="merit_claim" kind="main" width={130} height={48} x={286} />
  </Frame>
);

export default (
  <node width={1280} height={720} is={meritoriousCaptainTaskListPrefab}>
    <Fill />
    <Backdrop name="_bg" />
    <Frame name="_layer" look="window" width={820} height={540}>
      <BlockInput />
      <Text lan="merit_tasks" size={font.title} bold y={228} />
      <IconButton name="_btnClose" icon="iconClose" x={372} y={230} />
      <List name="_scrollview" width={ROW.width} height={330} space={ROW.height + 10} y={20} cell={row} />
      <TextButton name="_btnActive" lan="merit_activate" kind="main" width={280} height={60} y={-204} />
    </Frame>
    <node name="_action">
      <Skeleton path="$bundleRes/public/spine/UI_captain_title" />
    </node>
  </node>
);
