import { cm } from '#core/cm';
import type { GuildMember, LeagueUnionBean } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { LianSaiPopRadio } from './LianSaiPop';

const GUILDS = ['桃园义社', '西凉铁骑', '江东水师', '荆襄', '常山白马', '南阳豪杰', '辽东义勇', '陇右青锋'];
const MEMBERS = ['刘玄德', '关云长', '张翼德', '赵子龙', '孙乾', '简雍'];
const [OWN, LEADER] = [71, 20];
const long = Long.createLongFromNumber;

const guild = (at: number, taoTaiType = 0): LeagueUnionBean => ({
    unionId: long(OWN + at),
    unionName: GUILDS[at % GUILDS.length] ?? '',
    hostId: 12_001,
    index: at,
    saiQu: 1,
    taoTaiType,
    unionPower: long(900 - at),
});

const NOT_ENTERED = {
    qualifications: false,
    participants: [],
    preParticipants: [],
    changeParticipantsTime: 0,
    rank: 0,
    acquireQualificationCertificate: false,
    lastBuyTime: 0,
    taoTaiType: 0,
    haiXuanJinJi: 0,
    season: 3,
};

/** Each scene runs on a day of its own: the 3rd of a month unless it says so. */
function enter(day = 3, info: object = {}): void {
    const date = new Date(DateUtil.serverNow());
    date.setDate(day);
    date.setHours(12, 0, 0, 0);
    gd.serv.heart(long(date.getTime()));
    Object.assign(gd.player, { unionid: long(OWN), uid: long(1), roleName: '刘玄德' });
    gd.union.unionMemberList = MEMBERS.map(
        (memberName, at): GuildMember =>
            ({
                id: long(at + 1),
                memberName,
                position: at ? 0 : LEADER,
                memberLevel: 60 - at,
                career: 1 + (at % 3),
                offlineTime: long(at % 3 === 2 ? 1 : 0),
            }) as GuildMember,
    );
    receive(281005, { ...NOT_ENTERED, ...info });
}

const page =
    (tab: keyof typeof LianSaiPopRadio, tell = (): void => {}, day?: number, info?: object): SceneState =>
    place => {
        const closed = cm.open_level[UIType.LianSaiPop]; // its tabs come and go with the month
        delete cm.open_level[UIType.LianSaiPop];
        place.onDispose(() => closed && Object.assign(cm.open_level, { [UIType.LianSaiPop]: closed }));
        enter(day, info);
        uim.show(UIType.LianSaiPop, new UIData(undefined, LianSaiPopRadio[tab]));
        tell();
    };

const ENTERED = { qualifications: true, acquireQualificationCertificate: true };
const roster = [1, 2, 3, 4].map(long);

/** The knockout after two days: eight matches, then four, and those who were beaten. */
function draw(): void {
    const battle = (index: number, ...unions: LeagueUnionBean[]) => ({
        unions,
        dflsGroup: 1,
        saiQu: 1,
        index,
        battleId: long(100 + index),
    });
    const first = Array.from({ length: 8 }, (_, at) => battle(at, guild(2 * at), guild(2 * at + 1, 2)));
    const second = [0, 1, 2, 3].map(at => battle(8 + at, guild(4 * at), guild(4 * at + 2, 2)));
    const revival = [0, 1, 2, 3].map(at => battle(12 + at, guild(4 * at + 1, 2), guild(4 * at + 3, 3)));
    const none = { saiQu2: [], saiQu3: [], saiQu4: [] };
    receive(281013, [
        { saiQu1: first, ...none },
        { saiQu1: [...second, ...revival], ...none },
    ]);
    receive(281011, [guild(0), guild(1, 2)]);
}

export default windowScene('LianSaiPop', {
    rules: page('guize', () => receive(281024, 186_000)),
    ticket: page('beizhan'),
    roster: page('beizhan', undefined, 3, { ...ENTERED, preParticipants: roster }),
    'no roster yet': page('beizhan', undefined, 3, ENTERED),
    'no guild entered': page('beizhan', () => {
        gd.player.uid = long(4);
        receive(281005, NOT_ENTERED);
    }),
    'roster of the season': page('beizhan', undefined, 12, { ...ENTERED, participants: roster }),
    invitations: () => {
        enter(3, { ...ENTERED, preParticipants: roster });
        uim.show(UIType.DianFengYaoQingPop);
    },
    knockout: page('taotai', draw, 12, ENTERED),
    revival: page('taotai', draw, 11, { ...ENTERED, taoTaiType: 2 }),
    bets: page(
        'jingcai',
        () => {
            draw();
            const bet = { battleId: long(101), unionId: long(OWN + 2), unionName: GUILDS[2] ?? '', result: 0, time: 0 };
            receive(281015, { infos: [bet], totalCount: 1, successCount: 0 });
        },
        10,
    ),
    'no matches yet': page('jingcai'),
    pass: page(
        'lingZhuang',
        () => {
            const task = (id: number, progress: number, target: number, hasDrawCount = 0) => ({
                id,
                progress,
                target,
                hasDrawCount,
                completedNum: 0,
                status: progress < target ? 1 : 2,
            });
            receive(284005, {
                levelId: 103,
                exp: 60,
                bigPrize: 0,
                buyExpCount: 0,
                rewardList: [101],
                taskInfoList: [task(1, 12, 30), task(2, 10, 10), task(3, 5, 5, 1), task(4, 1, 3), task(11, 300, 300)],
            });
        },
        12,
    ),
    donations: page(
        'juanZheng',
        () => {
            const giver = (rank: number) => ({
                roleId: long(rank),
                roleName: MEMBERS[rank] ?? '',
                host: 12_001,
                rank,
                totalCount: 9000 - rank * 900,
            });
            receive(281022, { infos: [1, 2, 3].map(giver), serverTotalCount: 22_000, totalCount: 8100 });
        },
        12,
    ),
    audition: page(
        'haixuan',
        () => receive(281008, { index: 1, battleId: long(1), unions: GUILDS.map((_, at) => guild(at)) }),
        8,
    ),
    'before the audition': page('haixuan'),
    victory: () => {
        enter(10, ENTERED);
        receive(281027, long(OWN));
        uim.show(UIType.LianSaiResultDialog);
    },
    defeat: () => {
        enter(10, ENTERED);
        receive(281027, long(OWN + 1));
        uim.show(UIType.LianSaiResultDialog);
    },
    rewards: () => void uim.show(UIType.LianSaiJiangLiDialog),
    platforms: () => void uim.show(UIType.LianSaiCanSaiDialog),
});
