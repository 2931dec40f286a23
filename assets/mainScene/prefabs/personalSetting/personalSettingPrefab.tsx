import { color, Dialog, font, Text, TextButton } from '@kit';
import { Layout } from '@/engine';
import { personalSettingPrefab } from '@/social/profile/personalSettingPrefab';

const button = { width: 300, height: 56 };

export default (
  <Dialog title="profile_title" width={520} height={500} is={personalSettingPrefab}>
    <Text name="_name" size={font.head} bold y={136} width={440} />
    <Text name="_id" size={font.small} tint={color.soft} y={102} width={440} />
    <node width={300} height={290} y={-75}>
      <Layout type="vertical" spacingY={16} />
      <TextButton name="_btnName" lan="profile_rename" {...button} />
      <TextButton name="_btnShowcase" lan="profile_showcase" {...button} />
      <TextButton name="_btnCode" lan="1_userInfo_8" {...button} />
      <TextButton name="_btnPhone" lan="profile_phone" {...button} />
    </node>
  </Dialog>
);
