/*
 * Fits the shared star dialog to artifacts with the chosen record's id, its head, the request for
 * the star and the path of the result screen.
 */
import { component } from '@/engine';
import { StarDialog } from '../pilot/StarDialog';
import type { ArtifactRecord } from './revStudyData';
import { revStudyHelper } from './revStudyHelper';
import { HEADER, revStudyItem } from './revStudyItem';

/** The selected artifact's next star. */
@component('revStudyUpStarPrefab')
export class revStudyUpStarPrefab extends StarDialog {
  protected readonly kind = 'artifact';
  protected readonly result = 'mainScene/prefabs/revStudyPrefab/revStudyStarSuccPrefab';
  private readonly pilotDatas = revStudyHelper.getAllPilotsDatas()[revStudyHelper.getPilotByIndex()];

  protected get id(): number | undefined {
    // Without a record at the selected index there is no id, and setData gets undefined as well.
    return this.pilotDatas?.id;
  }

  protected showHead(): void {
    this.$ui._revStudyItem.getComponent(revStudyItem)!.setData(this.pilotDatas, HEADER);
  }

  protected raise({ idAlias }: ArtifactRecord, done: () => void): void {
    revStudyHelper.upgradeStar({ artifactIdAlias: idAlias }, done);
  }
}
