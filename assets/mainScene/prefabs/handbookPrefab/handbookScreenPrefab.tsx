/*
 * Lays out the filter dialog as three groups of checkboxes for race, job and other traits, above
 * buttons to clear, cancel and confirm.
 */
import { CheckBox, color, Dialog, font, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { handbookScreenPrefab } from '@/units/handbook/handbookScreenPrefab';
import { JOB_TEXTS, RACE_TEXTS } from '@/units/hub/unitFilters';

/**
 * Distance between the left ends of neighbouring checkboxes: the third stands at -440 + 2 * 156 =
 * -128. A seventh would start at 496, right at the dialog's edge of 500.
 */
const WIDTH = 156;

const Choices = ({
  kind,
  lan,
  texts,
  y,
}: {
  /**
   * Middle part of the checkbox names, which count from 1, as in _race_1.
   */
  kind: string;
  lan: string;
  texts: readonly string[];
  y: number;
}): Piece => (
  <node y={y}>
    <Text lan={lan} tint={color.soft} align="left" x={-460} y={40} width={300} />
    {texts.map((text, i) => (
      <CheckBox name={`_${kind}_${i + 1}`} lan={text} x={-440 + i * WIDTH} size={font.small} />
    ))}
  </node>
);

/**
 * Dropping entry 0 of the race and job texts keeps name and table in step, so _race_1 shows
 * RACE_TEXTS[1].
 */
export default (
  <Dialog title="handbook_filter" width={1000} height={500} is={handbookScreenPrefab}>
    <Choices kind="race" lan="handbook_race" texts={RACE_TEXTS.slice(1)} y={90} />
    <Choices kind="job" lan="handbook_job" texts={JOB_TEXTS.slice(1)} y={-6} />
    <Choices
      kind="type"
      lan="handbook_others"
      texts={['handbook_physical', 'handbook_energy', 'handbook_met']}
      y={-102}
    />
    <TextButton name="_btnClear" lan="handbook_clear" x={-210} y={-196} />
    <TextButton name="_btnCancel" lan="3_common1" y={-196} />
    <TextButton name="_btnOk" kind="main" lan="3_common2" x={210} y={-196} />
  </Dialog>
);
