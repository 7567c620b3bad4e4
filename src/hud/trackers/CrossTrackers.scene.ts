import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { HomeRightActiveType, type Kind } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { fill } from '../main/Hud.scene';
import { H5HomeDuoQiCtrl2 } from './H5HomeDuoQiCtrl2';
import { H5HomeSBCCtrl1 } from './H5HomeSBCCtrl1';
import { H5HomeSBCCtrl2 } from './H5HomeSBCCtrl2';

const INSTANCE = 61;
const NAMES = ['赵子龙', '徐庶', '名字特别长的玩家', '邢道荣', '刘贤', '陈应', '杨龄', '单经', '严纲', '李堪'];
const now = (): number => DateUtil.serverNow();
const long = Long.createLongFromNumber;

/** The panel at the left edge in a battle between servers. */
const inside =
    (kind: Kind, tell: () => void) =>
    (place: Group): void => {
        fill(place);
        const fields = { mapId: gd.map.curMapId, totalTime: 900, duplicateType: HomeRightActiveType[kind] };
        cm.duplicate[INSTANCE] = row('duplicate', fields);
        place.onDispose(() => Reflect.deleteProperty(cm.duplicate, INSTANCE));
        const seconds = Math.floor(now() / 1000);
        Object.assign(gd.arpgInst, { cfgId: INSTANCE, createTime: seconds - 100, endTime: seconds + 80 });
        tell();
        uim.show(UIType.H5RightActiveCtrl);
    };

function besiege(): void {
    receive(146003, { sid: 2, unionId: long(3), unionName: '桃园', openPalace: 0 });
    receive(146002, {
        sid: 2,
        unionName: '桃园',
        personScoreRank: [],
        selfScore: 120,
        killCount: 3,
        hasReward: [],
        flagTime: long(now() - 400_000),
        bossTime: long(now() - 500_000),
        boss: 1,
    });
}

function occupy(): void {
    Object.assign(gd.player, { sid: 1 });
    const guild = (rank: number, unionName: string, score: number) => ({ rank, unionName, score, sid: 1 + (rank % 3) });
    receive(218002, {
        selfUnionScore: 320,
        selfScore: 620,
        hasReward: [],
        personBean: [],
        unionBean: ['桃园义社', '西凉铁骑', '江东水师', '荆襄'].map((name, at) => guild(at + 1, name, 900 - 150 * at)),
    });
}

const page =
    (Page: typeof H5HomeSBCCtrl1 | typeof H5HomeSBCCtrl2) =>
    (place: Group): void => {
        cm.sbkkfRewardPoint[1] = [row('sbkkfRewardPoint', { point: 100, reward: '2001#10&407#5' })];
        place.onDispose(() => Reflect.deleteProperty(cm.sbkkfRewardPoint, 1));
        besiege();
        const view = place.addChild(new Page());
        view.show();
    };

export default windowScene('CrossTrackers', {
    ladder: inside('kuafuwzzb', () => {
        gd.honourbattle.myCamp = 1;
        gd.honourbattle.otherPlayerInfo = NAMES.slice(0, 6).map((_, at) => ({
            playerId: long(at + 1),
            camp: at < 3 ? 1 : 2,
            dan: 1 + at,
            job: 1,
            sex: 1,
        }));
        receive(126021, {
            duplicateInfoBean: NAMES.slice(0, 6).map((roleName, at) => ({
                rid: long(at + 1),
                roleName,
                camp: at % 2 ? 2 : 1,
                team: 1,
                KillCount: at,
                reliveCount: 2,
                exist: Number(at === 4),
            })),
            qiZhiRid: long(3),
        });
    }),
    strongholds: inside('kf5v5', () => {
        gd.player.uid = long(3);
        receive(144003, { redScore: 120, blueScore: 96 });
        receive(144006, {
            winTeam: 0,
            end: false,
            playerInfoBeans: NAMES.map((name, at) => ({
                rid: long(at + 1),
                name,
                team: 1 + (at % 2),
                killCount: at,
                score: 7 * at,
                MVP: 0,
                escape: Number(at === 6),
            })),
        });
    }),
    'melee of the camps': inside('zhenyingluandou', () =>
        receive(274004, {
            taskDestoryFlag: 0,
            taskKillMonster: 99,
            taskKillPlayer: 1,
            UnionScore: 3,
            myKillPlayer: 1,
            myZhenYingKillPlayer: 8,
            theyZhenYingKillPlayer: 5,
        }),
    ),
    'fight for land': inside('kuafuduoqi', occupy),
    'own score in the fight for land': place => {
        const row = { id: 500, rank: 0, giftid: '2001#10&407#5' };
        cm.kuafuduoqiJiangli[2] = { 500: row };
        place.onDispose(() => Reflect.deleteProperty(cm.kuafuduoqiJiangli, 2));
        occupy();
        place.addChild(new H5HomeDuoQiCtrl2()).show();
    },
    audition: inside('liansaihaixuan', () => {}),
    knockout: inside('liansaitaotai', () => {
        receive(281029, { styleType: 1, endTime: now() + 200_000 });
        const guild = (id: number, unionName: string, score: number) => ({ unionId: long(id), unionName, score });
        receive(281014, { unions: [guild(3, '桃园义社', 43_000), guild(4, '江东水师', 12_400)], unionId: long(3) });
    }),
    'siege of the city': page(H5HomeSBCCtrl1),
    'own score in the siege': page(H5HomeSBCCtrl2),
});
