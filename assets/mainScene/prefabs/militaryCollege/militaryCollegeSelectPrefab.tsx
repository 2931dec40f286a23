/*
 * Lays out a dialog for choosing an instructor: a list on the left, and on the right a larger
 * portrait with name, position and a hire button.
 */
import { color, Dialog, Frame, font, INSTRUCTOR, Instructor, List, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { militaryCollegeSelectItemPrefab } from '@/fleet/academy/instructors/militaryCollegeSelectItemPrefab';
import { militaryCollegeSelectPrefab } from '@/fleet/academy/instructors/militaryCollegeSelectPrefab';

/**
 * Width and spacing come from INSTRUCTOR, so the list follows the kit's cell. The portrait's
 * Sprite and both texts are empty here and are filled at run time.
 */
export default (
  <Dialog title="academy_choose" width={820} height={600} is={militaryCollegeSelectPrefab}>
    <List
      name="_scrollview"
      width={INSTRUCTOR.width}
      height={470}
      space={INSTRUCTOR.space}
      x={-250}
      y={-26}
      cell={<Instructor name="militaryCollegeSelectItemPrefab" is={militaryCollegeSelectItemPrefab} />}
    />
    <Frame look="row" width={470} height={470} x={138} y={-26}>
      <node name="_img_half" width={280} height={326} y={58}>
        <Sprite />
      </node>
      <Text name="_txt_name" lan="" size={font.head} bold y={-124} width={400} />
      <Text name="_txt_position" lan="" tint={color.gold} y={-154} width={400} />
      <TextButton name="_btnOk" lan="academy_hire" kind="main" width={220} y={-202} />
    </Frame>
  </Dialog>
);
