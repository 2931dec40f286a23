/*
 * Previews the statistics dialog with a sample report whose rows are doubled.
 */
import { sampleResult } from '../../../tools/preview/battle';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => {
  const report = sampleResult().battleInfo!;
  // The spreads build a new object and array, so `report` keeps its own list.
  node.$battleStatistics.setData({ ...report, result: [...report.result, ...report.result] });
});
