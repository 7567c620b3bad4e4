import { cm } from '#core/cm';
import { UIData } from '#core/UIData';
import { TabCommon } from '#ui/TabCommon';
import { DailyStrongerList } from './DailyStrongerList';

/** Kinds of recommendations, in their order. */
const KINDS = [
    { type: 1, title: '提升等级' },
    { type: 2, title: '提升装备' },
    { type: 3, title: '积累财富' },
];

/** Ways to become stronger, by what they raise. */
export class DailyStronger extends TabCommon {
    protected override readonly tabs = KINDS.filter(({ type }) =>
        Object.values(cm.stronger).some(row => row.type === type),
    ).map(({ type, title }) => ({ title, page: DailyStrongerList, data: () => new UIData(type) }));
}
