import { windowScene } from '#main/gallery';
import { list } from '#store/window/StorePop.scene';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity } from '../../testGoals';

const [FIRST_DAYS, OTHER_CARDS, FRIDAY] = [145, 148, 100223];
const [STORE, PACKS] = [139, '171#172#173#174#175'];

const open = (showType: number, name: string, bought: Readonly<Record<number, number>> = {}) =>
    openActivity(showType, {
        row: { name, param: PACKS },
        before: () => becomeSmith({ 2: 300 }),
        after: () => list(STORE, bought),
    });

export default windowScene('OpeningPacks', {
    packs: open(FIRST_DAYS, '开服礼包'),
    'one sold out': open(FIRST_DAYS, '开服礼包', { 172: 1 }),
    'deals of the day': open(FIRST_DAYS, '每日特惠', { 172: 1 }),
    'other cards': open(OTHER_CARDS, '开服礼包'),
    'end of a week': open(FRIDAY, '周五礼包'),
});
