/*
 * Puts the grid of extra skills on the left and the panel of one skill on the right. Three columns
 * in 432 give 144 each, the same as the row spacing, so the grid is square.
 */
import { Frame, HomeButton, List, Screen, TextButton } from '@kit';
import { varkonExPrefab } from '@/units/ex/varkonExPrefab';
import { ExSkill } from './varkonExSkillViewItem';
import { ExPanel } from './varkonExUpPrefab';

export default (
  <Screen title="varkonEx_title" bar={<HomeButton />} is={varkonExPrefab}>
    <Frame look="panel" width={470} height={600} x={-380} y={-36}>
      <List
        name="_skills"
        width={432}
        height={500}
        y={36}
        space={144}
        columns={3}
        settings={{ paddintgT: 8 }}
        cell={<ExSkill />}
      />
      <TextButton name="_btn_preview" lan="varkonEx_preview" width={200} y={-256} />
    </Frame>
    <ExPanel x={240} y={-36} />
  </Screen>
);
