import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.$needNum.setData({ id: 1014, num: 20, showNeedNum: true, normalColor: '#48D835', lessColor: '#FF7D66' }),
);
