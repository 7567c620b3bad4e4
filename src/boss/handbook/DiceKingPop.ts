import { PopCommon } from '#ui/PopCommon';

/** The dice king in a window of his own. Links know his tab by the number 2. */
export class DiceKingPop extends PopCommon {
    protected override readonly tabs = [null, null, { title: '骰王', page: 'ZhiZunShaiWangPanel' }];
}
