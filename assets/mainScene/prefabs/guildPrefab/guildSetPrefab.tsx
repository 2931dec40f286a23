/*
 * Builds the guild settings dialog from the banner, field and joining controls shared with the
 * creation dialog, so a change to those affects both.
 */
import { Dialog, Input, TextButton } from '@kit';
import { guildSetPrefab } from '@/guild/core/guildSetPrefab';
import { BannerField, Field, JoinFields } from './guildCreatePrefab';

/**
 * Each input repeats the `y` of the `Field` around it; move both together.
 */
const notice = { maxLength: 60, width: 460, height: 48, x: 138 };

export default (
  <Dialog title="guild_set" width={860} height={560} is={guildSetPrefab}>
    <BannerField />
    <Field lan="guild_notice" y={122}>
      <Input name="_editNotice" {...notice} y={122} />
    </Field>
    <Field lan="guild_recruit" y={24}>
      <Input name="_editRecruit" {...notice} y={24} />
    </Field>
    <TextButton name="_btnSave" lan="guild_save" kind="main" width={200} x={268} y={-214} />
    <JoinFields y={-74} />
  </Dialog>
);
