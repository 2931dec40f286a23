/*
 * Ties the shared level dialog to artifacts by supplying the chosen record's id, its head and the
 * request that raises its level.
 */
import { component } from '@/engine';
import { LevelDialog } from '../pilot/LevelDialog';
import type { ArtifactRecord } from './revStudyData';
import { revStudyHelper } from './revStudyHelper';
import { HEADER, revStudyItem } from './revStudyItem';

/** Raises the selected artifact level by level. */
@component('revStudyStrongUpPrefab')
export class revStudyStrongUpPrefab extends LevelDialog {
  protected readonly kind = 'artifact';
  /**
   * Looked up once on construction, so a later change of selection leaves this dialog on its
   * artifact.
   */
  private readonly pilotDatas = revStudyHelper.getAllPilotsDatas()[revStudyHelper.getPilotByIndex()];

  protected get id(): number | undefined {
    return this.pilotDatas?.id;
  }

  protected showHead(): void {
    this.$ui._revStudyItem.getComponent(revStudyItem)!.setData(this.pilotDatas, HEADER);
  }

  protected raise({ idAlias }: ArtifactRecord, done: () => void): void {
    revStudyHelper.upgradeLevel({ artifactIdAlias: idAlias }, done);
  }
}
