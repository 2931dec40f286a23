import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { ResultView } from '@/ui/screens/ResultView';
import '@/ui/widgets/starsPrefab';
import { artifactStar } from './artifactTables';
import type { ArtifactRecord } from './revStudyData';
import { revStudyHelper } from './revStudyHelper';
import { starGrowth } from './starGrowth';

/** An artifact has a new star; its data is the record as it was before. */
@component('revStudyStarSuccPrefab')
export class revStudyStarSuccPrefab extends ResultView<ArtifactRecord> {
  protected show(before: ArtifactRecord): void {
    const { id, star } = before;
    const newStar = revStudyHelper.getPilotSerDataById(id)?.star ?? star;
    const { _starsPrefab, _starsPrefab1, _txt_desc, _txt_descNext, _attr1, _attr2 } = this.$ui;
    _starsPrefab.$starsPrefab.setStar(star);
    _starsPrefab1.$starsPrefab.setStar(newStar);
    _txt_desc.$i18nLabel.init(artifactStar(id, star)?.desc ?? '');
    _txt_descNext.$i18nLabel.init(artifactStar(id, newStar)?.desc ?? '');
    const { names, now, next } = starGrowth(before, newStar);
    showAttrs([_attr1, _attr2], names, now, { next });
  }
}
