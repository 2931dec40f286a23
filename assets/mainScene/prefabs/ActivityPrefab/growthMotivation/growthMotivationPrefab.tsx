/*
 * Lays out a page of claim rows: `cell` is the row template, and the list page receives it
 * together with the component class that runs the page.
 */
import { CLAIM_ROW, ClaimRow, ListPage } from '@kit';
import { growthMotivationItemPrefab } from '@/activities/general/growth/growthMotivationItemPrefab';
import { growthMotivationPrefab } from '@/activities/general/growth/growthMotivationPrefab';

const cell = (
  <ClaimRow
    name="growthMotivationItemPrefab"
    title="_textTitle"
    text="_desc"
    received="_txtReceived"
    ahead="_txtNoNum"
    is={growthMotivationItemPrefab}
  />
);

/**
 * The spacing comes from `CLAIM_ROW`, so it follows the shared row's measurements.
 */
export default (
  <ListPage
    title="growthMotivation_title"
    text="growthMotivation_text"
    space={CLAIM_ROW.space}
    cell={cell}
    is={growthMotivationPrefab}
  />
);
