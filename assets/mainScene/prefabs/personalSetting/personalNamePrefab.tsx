/*
 * Lays out the dialog for a new name, limited to 12 characters, with a save button that shows its
 * price.
 */
import { color, Dialog, Input, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { personalNamePrefab } from '@/social/profile/personalNamePrefab';

/**
 * The button is given no caption of its own, because its children provide one: _price with icon
 * and count at the left, _saveLabel at the right.
 */
export default (
  <Dialog title="profile_rename" width={560} height={320} is={personalNamePrefab}>
    <Input name="_editName" hint="profile_nameHint" maxLength={12} width={420} y={14} />
    <TextButton name="_btnSave" kind="main" width={260} y={-90}>
      <node name="_price" width={110} height={40} x={-62}>
        <node name="_icon" width={36} height={36} x={-24}>
          <Sprite />
        </node>
        <Text name="_count" bold tint={color.dark} align="left" x={0} width={60} />
      </node>
      <Text name="_saveLabel" lan="profile_save" bold tint={color.dark} x={46} width={120} />
    </TextButton>
  </Dialog>
);
