/*
 * Builds gallery scenes in which the trackers can be seen without a real server. Most go through
 * `inside`, which enters a made-up instance, lets the scene add its own rows and messages, and
 * then opens the panel; `played` adds the ground and the rest of the HUD. Data has to be in place
 * before a window opens, so that its first drawing finds it. The scenes write to the shared tables
 * and to `gd`: lent rows are deleted with the place, but values set on `gd` remain.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { HomeRightActiveType, type Kind } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { lending } from '../../../tests/harness/rows';
import { fill, layGround } from '../main/Hud.scene';

const [INSTANCE, BOOK, GIFT] = [61, 4620, 2001];
/**
 * In whole seconds, while the server clock counts milliseconds.
 */
const now = (): number => Math.floor(DateUtil.serverNow() / 1000);

/** The panel at the left edge inside an instance of a kind; `tell`: what the server says before. */
const inside =
    (kind: Kind, tell: (lend: (table: object, key: number, value: object | string) => void) => void = () => {}) =>
    (place: Group): void => {
        fill(place);
        // Puts one entry into a shared table for as long as the scene lives.
        const lend = (table: object, key: number, value: object | string): void => {
            const entry = { [key]: value };
            lending.change('', entry);
            Object.assign(table, entry);
            // The key is deleted, and an earlier value is not put back, so lend only under keys
            // whose own row can be spared.
            place.onDispose(() => Reflect.deleteProperty(table, key));
        };
        const fields = { mapId: gd.map.curMapId, totalTime: 900, mWaveid: '1&2&3' };
        lend(cm.duplicate, INSTANCE, row('duplicate', { duplicateType: HomeRightActiveType[kind], ...fields }));
        // Begun 100 seconds ago with 800 to go, which adds up to the `totalTime` of 900. A clock
        // reckoned from the start and one that reads `endTime` therefore agree.
        Object.assign(gd.arpgInst, { cfgId: INSTANCE, createTime: now() - 100, endTime: now() + 800 });
        // Runs after the instance is set and before the panel opens, so it may rely on the one and
        // feed the other.
        tell(lend);
        uim.show(UIType.H5RightActiveCtrl);
    };

/** The same on a phone with everything else that is on the screen then. */
const played =
    (kind: Kind, ...windows: number[]) =>
    (place: Group): void => {
        inside(kind)(place);
        layGround(place);
        uim.show(UIType.MainUICtrlB);
        for (const type of windows) uim.show(type);
    };

/**
 * Returns a function, so that the message arrives when `inside` calls it and not while the list of
 * scenes is being built.
 */
const guards = (monsterTimes: number, monsterCount: number) => (): void =>
    receive(71056, { monsterTimes, monsterCount });

export default windowScene('MoreTrackers', {
    'played, guards': played('ShiMuShaoZhu', UIType.ShiMuShaoZhuBtnGroup, UIType.ShiMuShaoZhuPanel),
    'played, towers': played('chuanqitafang', UIType.ChuanqitafangBtnGroup, UIType.ChuanqitafangPanel),
    'played, abyss': played('shenyuan', UIType.ShenYuanRankCtrl),
    'played, secret realm': played('bingdongbaozang', UIType.IceRewardCtrl),
    'strange fire': inside('YiHuoTa', guards(1, 2)),
    'straw guards': inside('petpart', guards(1, 23)),
    'straw guards, next wave': inside('petpart', guards(1, 0)),
    'straw guards, all done': inside('petpart', guards(3, 0)),
    'treasure ground': inside('UnionBaoDi', lend => {
        lend(cm.global, 43181, row('global', { value: `${GIFT}#407#2002` }));
        lend(cm.lang, 2800, '击败守护宝地的首领，全体成员均可获得奖励。');
    }),
    guards: inside('ShiMuShaoZhu', lend => {
        lend(cm.global, 43306, row('global', { value: '1#10#3|2#30#1' }));
        // An entry of this table is a list of rows, here with a single one.
        lend(cm.mongenGame, 2, [row('mongenGame', { number: 8 })]);
        receive(278002, { currentIntegral: 24, count: 2, lowerGuard: 1, seniorGuard: 0, monsterDieCount: 3 });
    }),
    chests: inside('huanggongbaoku', lend => {
        lend(cm.baotucost, BOOK, { 3: row('baotucost', { cost: '2#5' }) });
        const rewards = [2001, 407, 2002, 2003, 404, 2001].map(id => ({ itemId: [id], count: [2] }));
        Object.assign(gd.cangbaotu, { bookItemid: BOOK, bookDugIndexs: [0, 4], bookReward: rewards });
        // Opened from within `tell`, hence before the tracker, and after the book's data is set.
        uim.show(UIType.H5CbtRewardDialog);
    }),
    'wine tables': place => {
        inside('JiQingPaoDian', lend => {
            // Tables 1 to 3 stand at cells 8, 16 and 24 with the factors 2, 3 and 4. They need the
            // current map's id, or the tracker would filter them out.
            const table = (id: number, number: number, pointX: number) =>
                row('paodianCfg', { id, number, pointX, pointY: 12, mapid: gd.map.curMapId, color: 4010 + id });
            for (const id of [1, 2, 3]) lend(cm.paodianCfg, id, table(id, id + 1, 8 * id));
            // Table 2 is taken, the other two are free.
            gd.arpgInst.jiqingpaodianData = ['2#9'];
        })(place);
    },
    'secret realm': place => {
        inside('bingdongbaozang', lend => {
            // Goals of 1, 3 and 5 searches, so that a count of 3 reaches two and leaves one open.
            for (const num of [1, 3, 5])
                lend(cm.binggongbaozangGoal, num, row('binggongbaozangGoal', { num, reward: `${GIFT}#${num}` }));
            for (const id of [1, 2])
                lend(cm.binggongbaozang, id, row('binggongbaozang', { id, isShow: 1, reward: `${406 + id}#1` }));
            receive(220004, { count: 3, buyCount: 0 });
            // Only treasure 2 has a stock entry, with 1 of 3, so the list shows a stamped treasure
            // beside a plain one.
            receive(220005, { count: 1, beanList: [{ cfgId: 2, itemId: 408, count: 1, cfgCount: 3 }] });
        })(place);
        uim.show(UIType.IceRewardCtrl);
    },
    'abyss damage': place => {
        // Needs no instance: the ranking is put straight on `gd.arpgInst`, and its window opens
        // alone.
        fill(place);
        // The damage falls by 210,000 a place: 980,000, then 770,000, then 560,000.
        const ranks = ['关云长', '张翼德', '赵子龙'].map((name, at) => ({
            rank: at + 1,
            name,
            hurt: Long.createLongFromNumber(980_000 - 210_000 * at),
        }));
        gd.arpgInst.shenYuanRank = { ranks };
        gd.arpgInst.sendNotif(Notif.abyssRankChanged);
        uim.show(UIType.ShenYuanRankCtrl);
    },
    'map hunt': place => {
        inside('HLMJ', lend => {
            const hunt = row('activitys', { id: 9, group: 12, showType: 12, param: `${GIFT}#100` });
            // `activityId` 9 ties both goals to the hunt above, whose id is the same.
            const goal = (request: number, num: number) => row('fortreasures', { activityId: 9, request, num });
            lend(cm.fortreasures, 1, goal(2, 1000));
            lend(cm.fortreasures, 2, goal(1, 600));
            Object.assign(gd.xunbao, { xunbaoWaAct: hunt });
            gd.xunbao.shenjiaData = {
                1: { specialList: [], personCount: 550 },
                2: { specialList: [], summaryCount: 600 },
            };
        })(place);
    },
});
