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
import { fill } from '../main/Hud.scene';
import type { H5RightActiveCtrl } from '../side/H5RightActiveCtrl';
import type { H5TianMoCtrl } from './H5TianMoCtrl';

const [INSTANCE, GIFT, WOLF, TIGER] = [61, 2001, 1101, 1107];
const id = (value: number): Long => Long.createLongFromNumber(value);
const now = (): number => Math.floor(DateUtil.serverNow() / 1000);
const NAMES = ['关云长', '张翼德', '云瑶', '赵子龙', '黄汉升', '马孟起'];
type Lend = (table: object, key: number, value: object | string) => void;

/** The panel at the left edge during an event, on the first or the second tab. */
const during =
    (kind: Kind, tell: (lend: Lend) => void = () => {}, tab = 1) =>
    (place: Group): void => {
        fill(place);
        const lend: Lend = (table, key, value) => {
            const before: unknown = Reflect.get(table, key);
            Object.assign(table, { [key]: value });
            place.onDispose(() => {
                if (before === undefined) Reflect.deleteProperty(table, key);
                else Object.assign(table, { [key]: before });
            });
        };
        const fields = { mapId: gd.map.curMapId, totalTime: 900, showRewards: '3101', tips: '火麒麟洞·一层' };
        lend(cm.duplicate, INSTANCE, row('duplicate', { duplicateType: HomeRightActiveType[kind], ...fields }));
        for (const event of [16, 17, 18, 19])
            lend(cm.dailyActivityTime, event, row('dailyActivityTime', { id: event, overTime: 1439 }));
        Object.assign(gd.arpgInst, { cfgId: INSTANCE, createTime: now() - 100, endTime: now() + 800 });
        tell(lend);
        uim.show(UIType.H5RightActiveCtrl);
        if (tab === 1) return;
        const panel = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
        panel.radioGrp.selectedValue = tab + 4;
        panel.showPanel();
    };

const uidOf = (at: number): Long => (at === 2 ? gd.player.uid : id(50 + at));

function fight(): void {
    const ranks = NAMES.map((name, at) => ({ rank: at + 1, name, score: 180 - 30 * at, killCount: 6 - at }));
    receive(
        79004,
        ranks.map((place, at) => ({ ...place, self: Number(at === 2) })),
    );
    receive(79007, { rank: 3, score: 66 });
    receive(79013, 4);
    receive(79014, { bossref: 95, buffref: id(DateUtil.serverNow() + 20_000) });
}

function hell(lend: Lend): void {
    const places = NAMES.map((name, at) => ({ ranking: at + 1, uid: uidOf(at), name, score: id(52_000 - 7000 * at) }));
    receive(252006, { jiFenRank: places, killRank: places });
    lend(cm.diyuReward, 3, [row('diyuReward', { id: 31, param: 5, reward: `${GIFT}#2&407#1&2002#1&404#3&2003#1` })]);
    receive(252004, { jiFen: 400, killCount: 5, reward: [] });
}

function heavens(lend: Lend): void {
    const floor = (num: number) => row('jiutian', { id: num, num, param: 100 * (num - 1), pos: '洛阳关' });
    const first = gd.map.curMapId - 171000;
    lend(cm.jiutian, 1, { [first]: floor(1), [first + 1]: floor(2) });
    lend(cm.jiutian, 2, { 11: row('jiutian', { id: 11, param: 8, reward: `${GIFT}#2&407#1` }) });
    receive(250005, { jiFen: 60, killCount: 5, reward: [] });
    receive(250008, [
        { mcid: 260009, time: 40, exit: 0 },
        { mcid: 260010, time: 0, exit: 1 },
    ]);
}

function damage(): void {
    const players = NAMES.map((roleName, at) => ({
        rank: at + 1,
        rId: uidOf(at),
        roleName,
        totalHurt: id(2_400_000 - 300_000 * at),
    }));
    const unionRankList = ['桃园', '虎牢', '荆州'].map((unionName, at) => ({
        rank: at + 1,
        unionId: id(at + 1),
        unionName,
        totalHurt: id(9_400_000 - 900_000 * at),
    }));
    receive(209001, { playerRankList: players, selfHurt: id(1_800_000) });
    gd.boss.rankData = { playerRankList: players, unionRankList };
}

function demons(lend: Lend): void {
    lend(cm.global, 43034, row('global', { value: `${WOLF}#60#10#10&${TIGER}#60#14#20&1106#60#20#20` }));
    lend(cm.global, 43058, row('global', { value: '1201#20#20' }));
    const hpList = [
        { key: WOLF, value: 80 },
        { key: TIGER, value: 100 },
    ];
    const times = [`1106#${DateUtil.serverNow() - 15_000}`];
    receive(251004, { hpList, mapCfgId: gd.map.curMapId, monsterList: [], monsterTimeList: times });
}

function escort(lend: Lend): void {
    lend(cm.biaoche, 1, row('biaoche', { id: 1, name: '木牛粮车', type: 1, biaolv: 1 }));
    const cart = {
        count: 1,
        countLimit: 3,
        insure: 0,
        localCfgId: 1,
        lid: id(77),
        endTime: now() + 600,
        auto: 0,
        type: 1,
    };
    receive(105002, { ...cart, crossCount: 0, crossCountLimit: 3, crossCfgId: 0 });
    receive(105010, { localRobCount: 1, crossRobCount: 0 });
}

function flights(lend: Lend): void {
    const settings = { 43046: '1#10', 43047: '60', 43048: '5', 43049: '2#10', 43052: '50' };
    for (const [key, value] of Object.entries(settings)) lend(cm.global, Number(key), row('global', { value }));
    receive(220004, { count: 5, buyCount: 10 });
    receive(220005, { count: 12, beanList: [] });
}

export default windowScene('EventTrackers', {
    'border battle': during('biqi', fight),
    'border battle, own score': during('biqi', fight, 2),
    'road to hell': during('diyuzhilu', hell),
    'road to hell, kills': during('diyuzhilu', hell, 2),
    'nine heavens': during('jiutian', heavens),
    'nine heavens, kills': during('jiutian', heavens, 2),
    'world boss': during('yjmlc', damage),
    'lord of guilds': during('bhlz', damage),
    'fire dragon': during('TAN_MI_HUOQILIN'),
    sealed: during('sealmap', lend => lend(cm.lang, 2891, '您已被封印，剩余时间{0}')),
    demons: place => {
        during('tianmolaixi', demons)(place);
        const panel = uim.getUI(UIType.H5RightActiveCtrl) as H5RightActiveCtrl;
        (panel.ui as H5TianMoCtrl).grp_render.visible = true;
    },
    'forbidden land': during('wudichengjindi', lend => {
        lend(cm.global, 43115, row('global', { value: `${GIFT}#407#2002#2003#404` }));
        receive(255002, { bossCount: 2, monsterCount: 0 });
    }),
    'secret realm': during('bingdongbaozang', flights),
    trial: during('yuHuaShiLian'),
    'treasure of the guild': during('unionYaBiao', () => {
        const escortUnionId = id(3);
        receive(23134, { escortUnionId, cfgId: 1, arrive: 0 });
        gd.union.sendNotif(Notif.guildCartChanged, { hp: 3100, maxHp: 4000 });
    }),
    'treasure heaven': during('YuanBaoTianTang', () => {
        Object.assign(gd.activity, { cid: Object.values(cm.heaven)[0]?.id ?? 0, mapCreateTime: now() - 60 });
    }),
    escort: during('yabiao', escort),
});
