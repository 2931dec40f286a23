import { feature } from '../../feature';

export default feature({
  texts: {
    '3_common1': ['取消', 'Cancel'],
    '3_common2': ['确定', 'Confirm'],
    '10_base_10002': ['是否使用{0}{1}个{2}购买？', 'Pay with {0} {1} {2}?'],
    '10_base_10003': ['当前拥有：{0}', 'You own {0}'],
  },
});
