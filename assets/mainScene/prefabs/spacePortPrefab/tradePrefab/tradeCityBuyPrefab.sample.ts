/*
 * Shows a held trade good that has gained in price.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

/**
 * With five held, the figures agree: 5 * (120 - 100) = 100, and 20 / 100 = 0.2.
 */
const prices = { price: 100, currentPrice: 120, profitAndLoss: 100, profitAndLossRate: 0.2 };

export default sample(giving({ saleId: 'g1', goodsId: 2801, num: 5, ...prices }));
