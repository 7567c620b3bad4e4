import { content } from '../../../content/feature';
import { sales } from '../../../content/tables/selling';

export const PRAYER = 100_023;
/** Bound talismans for a shake of all words, and for a new one in the place of another. */
export const [SHAKE, CHANGE] = [20, 20];
/** What the words bring, by how many of them are alike. */
export const WORTH = [0, 5, 10, 30, 100, 188];

/** Words of blessing. */
export default content(() => ({
    tables: {
        activitys: sales(100, { id: PRAYER, name: '新春祈福', showType: 20_019, param: `${SHAKE}#${CHANGE}` }),
        lang: {
            2841: `摇一摇得五个福字，相同的字越多，奖励越丰厚：${WORTH.map((worth, alike) => (alike ? `<br>${alike}个相同：绑定灵符×${worth}` : '')).join('')}<br>每日首次免费，单个字可花费灵符更换。`,
        },
    },
}));
