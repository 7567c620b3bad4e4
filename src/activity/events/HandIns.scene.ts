import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';

const piece = (at: number, equipId: string, reward: string, count: number) => ({
    ...{
        id: at,
        activityId: SCENE_ACTIVITY,
        showId: equipId.split('#')[0] ?? '',
        equipId,
        reward,
        count,
        condition: '1',
    },
});
const rows = {
    huishouQuanFu: Object.fromEntries(
        [
            piece(901, '105030', '2#10', 5),
            piece(902, '106030#107030', '3003#1', 2),
            piece(903, '108030', '1151#3', 1),
            piece(904, '104030', '1152#2', 3),
        ].map(row => [row.id, row]),
    ),
};
const IDS = [901, 902, 903, 904];
const about = { name: '装备回收', description: '军中急需兵甲，上交者必有重谢。', link: '2#133' };

export default windowScene('HandIns', {
    'hand in': openActivity(420, {
        ...{ row: about, rows },
        before: () => {
            becomeSmith({ 105030: 1, 106030: 1 });
            receive(
                4064,
                IDS.map(recycleCfgId => ({ recycleCfgId, times: recycleCfgId === 903 ? 1 : 0 })),
            );
        },
    }),
    'first finds': openActivity(419, {
        ...{ row: { ...about, name: '限时首爆' }, rows },
        before: () => {
            becomeSmith({});
            receive(
                4065,
                IDS.map((recycleCfgId, at) => ({ recycleCfgId, times: 0, status: at % 3, playNames: [] })),
            );
        },
    }),
    log: openActivity(426, {
        ...{ row: { ...about, name: '回收记录' }, rows },
        before: () =>
            receive(
                4072,
                IDS.map(cfgId => ({ cfgId, name: '夏侯云' })),
            ),
    }),
    'no log': openActivity(426, { row: { name: '回收记录' }, before: () => receive(4072, []) }),
});
