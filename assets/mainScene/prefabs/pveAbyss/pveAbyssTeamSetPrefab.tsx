/*
 * Lays out the dialog for founding a team. The player picks a floor from a horizontal strip, may
 * add a remark of up to 30 characters, ticks the leave option and confirms with the main button.
 */
import { CheckBox, color, Dialog, Frame, font, Image, Input, List, Text, TextButton } from '@kit';
import { Button, part } from '@/engine';
import { pveAbyssTeamSetItemPrefab, pveAbyssTeamSetPrefab } from '@/modes/pve/abyss/pveAbyssTeamSetPrefab';

const CELL = { width: 120, height: 60 } as const;

/**
 * The selection frame and the lock start hidden, so a new cell looks open and unpicked until its
 * component changes that.
 */
const Floor = (
  <Frame name="pveAbyssTeamSetItemPrefab" look="row" {...CELL} is={pveAbyssTeamSetItemPrefab}>
    <node name="_bg" {...CELL}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...CELL} active={false} />
      <Text name="_labDifficulty" lan="" size={font.small} bold width={CELL.width - 20} />
      <Image name="_lock" path="kit/iconLock" width={20} height={20} x={46} y={18} active={false} />
    </node>
  </Frame>
);

/**
 * With a pitch of 120 + 8 = 128, the strip of 640 holds five floors.
 */
export default (
  <Dialog title="abyss_found" width={720} height={400} is={pveAbyssTeamSetPrefab}>
    <List name="_floors" horizontal width={640} height={CELL.height} y={86} space={CELL.width + 8} cell={Floor} />
    <Text lan="abyss_notice" size={font.small} tint={color.soft} align="left" x={-316} y={18} width={120} />
    <Input name="_remark" hint="7_abyss48" maxLength={30} width={500} x={66} y={18} />
    <CheckBox name="_needsLeave" lan="abyss_needsLeave" x={-296} y={-50} />
    <TextButton name="_btnFound" lan="abyss_found" kind="main" width={220} y={-130} />
  </Dialog>
);
