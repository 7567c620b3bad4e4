/*
 * Opens the window of merge gifts with four sample cards, in which logins and recharges can be
 * ready, taken or still waiting.
 */
import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { inWindow, windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';
import { HefuDaLi } from './HefuDaLi';

const [LOGINS, RECHARGES, CASTLE, NEWS] = [3001, 1103, 960, 961];
const PRIZE = '1007#5&3003#1&2#500&1011#2';

const open = (logins: number, recharged: number, taken = 0) =>
    inWindow(
        () => new HefuDaLi(),
        () => {
            tellGoals({ [LOGINS]: [logins, taken], [RECHARGES]: [recharged, taken] });
            cm.activitys[CASTLE] = row('activitys', { id: CASTLE, name: '王城争霸', showType: 23, param: PRIZE });
            cm.activitys[NEWS] = row('activitys', { id: NEWS, name: '合服公告', showType: 999 });
            const recharge = cm.activitys[RECHARGES] ?? row('activitys');
            // The row lies under 962 but carries the id 1103, so the card looks up the recharge
            // goals that were told above.
            cm.activitys[962] = { ...recharge, id: RECHARGES, name: '每日充值', showType: 2 };
            // The login activity owns the window and fills the first card; `showGroup` names the
            // other three.
            return new UIData({ ...cm.activitys[LOGINS], showGroup: `962#${CASTLE}#${NEWS}` });
        },
    );

export default windowScene('HefuDaLi', { gifts: open(1, 600), 'taken today': open(1, 600, 1), waiting: open(0, 0) });
