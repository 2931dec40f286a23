import { showAttrs } from '@/player/attrLine';
import { ResultView } from '@/ui/screens/ResultView';
import '@/ui/widgets/starsPrefab';
import type { PilotRecord } from './pilotData';
import { type Kind, recordOf, starRowOf } from './pilotRules';
import { starGrowth } from './starGrowth';

/** The base of what celebrates a new star of a pilot or an artifact; the data is the record as it was before. */
export abstract class StarResult extends ResultView<PilotRecord> {
  protected abstract readonly kind: Kind;

  protected show(before: PilotRecord): void {
    const { kind } = this;
    const { id, idAlias, star = 1 } = before;
    const newStar = recordOf(kind, idAlias)?.star ?? star;
    const { _starsPrefab, _starsPrefab1, _txt_desc, _txt_descNext, _attr1, _attr2 } = this.$ui;
    _starsPrefab.$starsPrefab.setStar(star);
    _starsPrefab1.$starsPrefab.setStar(newStar);
    _txt_desc.$i18nLabel.init(starRowOf(kind, id, star)?.desc ?? '');
    _txt_descNext.$i18nLabel.init(starRowOf(kind, id, newStar)?.desc ?? '');
    const { names, now, next } = starGrowth(kind, before, newStar);
    showAttrs([_attr1, _attr2], names, now, { next });
  }
}
