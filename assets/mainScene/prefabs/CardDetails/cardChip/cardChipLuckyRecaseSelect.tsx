/*
 * Lays out the dialog in which one of a chip's two skill slots is chosen for a lucky recast. The
 * chip stands at the top; each slot below shows a skill, its luck against what is needed, and a
 * button to choose it. Names end in the slot index, 0 or 1.
 */
import { ChipIcon, ChipSkill, color, Dialog, Frame, font, Text, TextButton } from '@kit';
import { cardChipLuckyRecaseSelect } from '@/units/chips/recast/cardChipLuckyRecaseSelect';

/**
 * Slots sit at y -20 and -146, 10 apart at a height of 116. `_labLuck` is aligned right at 168 and
 * `_labNeeded` left at 170, so the two values read as one.
 */
export default (
  <Dialog title="chip_luckyRecast" width={800} height={500} closable={false} is={cardChipLuckyRecaseSelect}>
    <ChipIcon size={96} x={-300} y={112} />
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-230} y={128} width={500} />
    <Text lan="chip_luckyTip" size={font.small} tint={color.soft} align="left" x={-230} y={94} width={560} />
    {[0, 1].map((i) => (
      <Frame name={`_slot${i}`} look="row" width={740} height={116} y={-20 - i * 126}>
        <ChipSkill icon={`_icon${i}`} rare={`_rare${i}`} x={-310} />
        <Text name={`_labSkill${i}`} lan="" size={font.body} bold align="left" x={-254} y={26} width={320} />
        <Text name={`_labDesc${i}`} lan="" size={font.small} align="left" x={-254} y={-18} width={340} height={52} />
        <Text name={`_labLuck${i}`} size={font.body} bold align="right" x={168} width={60} />
        <Text name={`_labNeeded${i}`} size={font.body} align="left" x={170} width={60} />
        <TextButton name={`_btnChoose${i}`} lan="chip_chooseSkill" kind="main" width={124} height={50} x={294} />
      </Frame>
    ))}
  </Dialog>
);
