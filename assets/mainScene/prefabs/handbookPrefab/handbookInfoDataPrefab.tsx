/*
 * Lays out a side panel with the shared profile block, raised by 36 to clear the two buttons that
 * stand side by side beneath it.
 */
import { TextButton } from '@kit';
import { handbookInfoDataPrefab } from '@/units/handbook/handbookInfoDataPrefab';
import { SidePanel } from '../varkonPrefab/sidePanel';
import { Profile } from './profile';

export default (
  <SidePanel is={handbookInfoDataPrefab}>
    <Profile y={36} />
    <TextButton name="_btnView" lan="handbook_view" width={190} x={-108} y={-236} />
    <TextButton name="_btnIntroduction" kind="main" lan="handbook_introduction" width={190} x={108} y={-236} />
  </SidePanel>
);
