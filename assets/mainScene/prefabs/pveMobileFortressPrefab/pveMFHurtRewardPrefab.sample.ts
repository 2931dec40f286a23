/*
 * Previews the reward tip with a made-up tier that needs 3500 and gives two items.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.$pveMFHurtRewardPrefab.setData(
    {
      need: 3500,
      reward: [
        { id: 3, num: 40 },
        { id: 6, num: 200 },
      ],
    },
    'guild',
  ),
);
