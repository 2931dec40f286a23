/*
 * Lays out the profile dialog, with name and id above a column of buttons for looks, name,
 * showcase, code and phone.
 */
import { color, Dialog, font, Text, TextButton } from '@kit';
import { Layout } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { personalSettingPrefab } from '@/social/profile/personalSettingPrefab';

/**
 * Five buttons of 56 with gaps of 16 need 5 * 56 + 4 * 16 = 344 of the column's 360; a sixth would
 * no longer fit.
 */
const button = { width: 300, height: 56 };

export default (
  <Dialog title="profile_title" width={520} height={570} is={personalSettingPrefab}>
    <Text name="_name" size={font.head} bold y={170} width={440} />
    <Text name="_id" size={font.small} tint={color.soft} y={136} width={440} />
    <node width={300} height={360} y={-75}>
      <Layout type="vertical" spacingY={16} />
      <TextButton name="_btnLook" lan="profile_look" {...button} is={Reminder} />
      <TextButton name="_btnName" lan="profile_rename" {...button} />
      <TextButton name="_btnShowcase" lan="profile_showcase" {...button} />
      <TextButton name="_btnCode" lan="1_userInfo_8" {...button} />
      <TextButton name="_btnPhone" lan="profile_phone" {...button} />
    </node>
  </Dialog>
);
