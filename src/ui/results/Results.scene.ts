import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Image } from '#kit/Image';
import { List } from '#kit/lists/List';
import { rows } from '#kit/lists/layouts';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { type GradeRank, GradeRankRender } from './GradeRankRender';

const NAMES = [
    '徐庶',
    '马云禄',
    '秦宜禄',
    '典韦',
    '名字特别特别长的玩家',
    '太史慈',
    '甘宁',
    '周仓',
    '廖化',
    '张任',
    '高顺',
    '纪灵',
];

const prizes = (place: number): string => `2003-${20 - place}#1007-1#499-${(12 - place) * 100}#3003-1`;

/** Somebody who is as good as the place says. */
const entry = (place: number) => ({
    rank: place,
    rId: Long.from(place),
    roleName: NAMES[place - 1] ?? '',
    totalHurt: Long.createLongFromNumber(9_000_000 - place * 600_000),
});

const place = (index: number, more: Partial<GradeRank> = {}): GradeRank => ({
    config: { showReward: '2003#10&1007#1&499#5000', rankNeedDesc: '需要战力达到10万' },
    index,
    type: 44,
    msg: { roleName: NAMES[index - 1] ?? '', param: Long.createLongFromNumber(200_000 - index * 9000), rein: 0 },
    ...more,
});

export default windowScene('Results', {
    'rewards by place': () => {
        for (let at = 0; at < 11; at++) cm.box[2049 + at] = row('box', { items: prizes(at + 1) });
        uim.show(UIType.JiangLiAlert, new UIData(2049, 11));
    },
    'world boss': () => {
        gd.player.uid = Long.from(5);
        cm.sjboss[5] = row('sjboss', { reward: '2003#10&1007#1&499#5000' });
        gd.boss.worldBossResultHurtRank = { playerRankList: NAMES.map((_, at) => entry(at + 1)), selfHurt: Long.Zero };
        uim.show(UIType.YJMLCResultDialog);
    },
    'border battle': () => {
        gd.arpgInst.biqiScore = 60;
        gd.arpgInst.biqiRankData = NAMES.map((name, at) => ({
            rank: at + 1,
            name,
            score: 180 - 15 * at,
            killCount: 12 - at,
            self: Number(at === 2),
        }));
        uim.show(UIType.BiqiOverDialog);
    },
    'lord of guilds': () => {
        gd.player.uid = Long.from(5);
        const unionRankList = ['桃园', '虎牢', '荆州'].map((unionName, at) => ({
            rank: at + 1,
            unionId: Long.from(at),
            unionName,
            totalHurt: entry(at + 1).totalHurt,
        }));
        const record = { unionRankList, playerRankList: NAMES.map((_, at) => entry(at + 1)) };
        uim.show(UIType.UnionLzResultDialog, new UIData(record));
    },
    'guilds of the league': () => {
        gd.leaguebattleData.haiXuanRankInfo = NAMES.map((name, at) => {
            return { rank: at + 1, unionId: Long.from(at), unionName: `${name}的行会`, score: 900 - at * 50, sid: 1 };
        });
        uim.show(UIType.HaiXuanRankDialog);
    },
    'places of an activity': parent => {
        parent.addChild(Object.assign(new Image('panel'), { x: 313, y: 60, width: 654, height: 600 }));
        const list = parent.addChild(new List<GradeRank>());
        Object.assign(list, { x: 343, y: 90, itemRenderer: GradeRankRender, layout: rows({ gap: 4 }) });
        const score = Long.createLongFromNumber(1000);
        const own = { type: 42, isSelf: true, nextScore: 12_001_000, msg: { roleName: '我', param: score, rein: 0 } };
        list.items = [place(1), place(2), place(3), place(4), place(5, own), place(6, { msg: null })];
    },
    'a reward': () => {
        const reward = { activityid: 1, goal: 1, showReward: '2003#10&1007#1&499#5000' };
        uim.show(UIType.RewardShow, new UIData(reward, 0, 1, { condition: '99999' }, 4));
    },
});
