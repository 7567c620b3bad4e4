/*
 * Stages gallery scenes for handing in gear, for first finds and for the log of hand-ins. The
 * scenes that open an activity give it a row and, through `before`, a made-up server message, so
 * that the page finds its state ready. Four shared pieces serve as the table, and the messages
 * name the same four ids. One scene needs no activity: it lays item slots side by side in a box.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Image } from '#kit/Image';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';
import { ActivityFengyunItemRender, type FengyunItem } from './handIns/ActivityFengyunItemRender';

/**
 * `showId` is what stands before the first '#': '106030#107030' gives '106030', and an id without
 * '#' stays whole.
 */
const piece = (at: number, equipId: string, reward: string, count: number) => ({
    id: at,
    activityId: SCENE_ACTIVITY,
    showId: equipId.split('#')[0] ?? '',
    equipId,
    reward,
    count,
    condition: '1',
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

const handIn = openActivity(420, {
    row: about,
    rows,
    before: () => {
        becomeSmith({ 105030: 1, 106030: 1 });
        // Piece 903, whose `count` is 1, has been handed in once; the others stand at 0, so both
        // states can be seen together.
        receive(
            4064,
            IDS.map(recycleCfgId => ({ recycleCfgId, times: recycleCfgId === 903 ? 1 : 0 })),
        );
    },
});

export default windowScene('HandIns', {
    'hand in': handIn,
    'all pieces': place => {
        // The page has to be opened first, because the alert is then laid over it for the same
        // activity id.
        handIn(place);
        uim.show(UIType.ActivityRecycleShowAlert, new UIData(cm.activitys[SCENE_ACTIVITY]));
    },
    'kinds of slots': place => {
        place.addChild(Object.assign(new Image('box'), { x: 440, y: 280, width: 400, height: 130 }));
        const slots: [item: number, count: number, more: Partial<FengyunItem>][] = [
            [105030, 1, { hasCount: 0 }],
            [2001, 20, { hasCount: 35 }],
            [1151, 3, { param: { isFirst: true } }],
            [1152, 2, { param: { isFirst: true, isFanbei: true } }],
            [3003, 1, { param: { isRecv: true } }],
        ];
        slots.forEach(([item, count, more], at) => {
            // Slots stand 72 apart: the fifth begins at 464 + 288 = 752, still within the box,
            // which ends at 840.
            const slot = place.addChild(Object.assign(new ActivityFengyunItemRender(), { x: 464 + 72 * at, y: 304 }));
            slot.data = Object.assign(GridFactory.createItemGridVo(item, null, count), more);
        });
    },
    'first finds': openActivity(419, {
        row: { ...about, name: '限时首爆' },
        rows,
        before: () => {
            becomeSmith({});
            // `at % 3` gives the statuses 0, 1, 2 and 0, so that each of the three appears.
            receive(
                4065,
                IDS.map((recycleCfgId, at) => ({ recycleCfgId, times: 0, status: at % 3, playNames: [] })),
            );
        },
    }),
    log: openActivity(426, {
        row: { ...about, name: '回收记录' },
        rows,
        before: () =>
            receive(
                4072,
                IDS.map(cfgId => ({ cfgId, name: '夏侯云' })),
            ),
    }),
    'no log': openActivity(426, { row: { name: '回收记录' }, before: () => receive(4072, []) }),
});
