/*
 * Puts a sideways row of selectable hero cells on top of the shared points and tasks page. The
 * page takes its content from the kit, and the row is added as its child.
 */
import { color, Frame, font, Image, ItemIcon, List, PointTasksPage, Text } from '@kit';
import { christmasWishItemPrefab } from '@/activities/festival/panels/tasks/christmasWishItemPrefab';
import { christmasWishPrefab } from '@/activities/festival/panels/tasks/christmasWishPrefab';
import { Button, part } from '@/engine';

/**
 * Used twice, as the row's own height and as the `taken` value given to the page, so the two stay
 * equal.
 */
const HEIGHT = 104;

const unit = (
  <Frame name="christmasWishItemPrefab" look="row" width={224} height={92} is={christmasWishItemPrefab}>
    {part(Button)}
    <ItemIcon size={78} x={-64} />
    <Text name="_heroName" lan="" size={font.small} bold align="left" x={-16} width={112} />
    <Frame name="_selected" look="select" tint={color.accent} width={224} height={92}>
      <Image path="kit/iconCheck" tint={color.good} width={30} height={30} x={90} y={-24} />
    </Frame>
  </Frame>
);

export default (
  <PointTasksPage title="festival_wish" taken={HEIGHT} is={christmasWishPrefab}>
    <List name="_heroes" horizontal width={952} height={HEIGHT} y={62} space={236} cell={unit} />
  </PointTasksPage>
);
