import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { JiuTianEnum } from './previews';

/** Rankings with rewards; `data` of their window. */
export const KillType = {
    kuafusbk: 0,
    diyuzhilu: 1,
    zhenYingLuanDouPerson: 2,
    zhenYingLuanDouUnion: 3,
    jiutian: 4,
} as const;

/** A place of any of them. */
export interface RankedPlace {
    rank: number;
    name: string;
    value: number;
    /** "item#count&…"; '': nothing. */
    reward: string;
}

interface Ranking {
    title: string;
    /** Heads of the columns. */
    name: string;
    value: string;
    places: () => RankedPlace[];
}

const PLACES = 2;

export const RANKINGS: Readonly<Record<number, Ranking>> = {
    [KillType.kuafusbk]: {
        title: '积分排行',
        name: '玩家',
        value: '积分',
        places: () =>
            (gd.kuafusbk.kfSbkMapInfo?.personScoreRank ?? []).flatMap(place => {
                if (!place) return [];
                const reward = cm.sbkkfRewardPoint[PLACES]?.[place.rank - 1]?.reward ?? '';
                return { rank: place.rank, name: `S${place.sid}.${place.roleName}`, value: place.count, reward };
            }),
    },
    [KillType.diyuzhilu]: {
        title: '击杀排行',
        name: '玩家',
        value: '击杀数',
        places: () =>
            (gd.diyuzhilu.diyuzhiluRankInfo?.killRank ?? []).flatMap(place => {
                if (!place) return [];
                const reward = cm.diyuReward[PLACES]?.[place.ranking - 1]?.reward ?? '';
                return { rank: place.ranking, name: place.name, value: place.score.toNumber(), reward };
            }),
    },
    [KillType.zhenYingLuanDouPerson]: {
        title: '击杀排行',
        name: '玩家',
        value: '击杀数',
        places: () =>
            gd.zhenYingLuanDou.rankData.killPlayerRank.flatMap(place => {
                if (!place) return [];
                const reward = cm.zhenYingLuanDouPerson[place.rank]?.reward ?? '';
                return { rank: place.rank, name: place.name, value: place.killPlayerCount, reward };
            }),
    },
    [KillType.zhenYingLuanDouUnion]: {
        title: '行会排行',
        name: '行会',
        value: '积分',
        places: () =>
            gd.zhenYingLuanDou.rankData.unionScoreRank.flatMap(place => {
                if (!place) return [];
                const reward = cm.zhenYingLuanDouUnion[place.rank]?.reward ?? '';
                return { rank: place.rank, name: place.name, value: place.score, reward };
            }),
    },
    [KillType.jiutian]: {
        title: '击杀排行',
        name: '玩家',
        value: '击杀数',
        places: () =>
            gd.jiutian.ranking.flatMap(place => {
                if (!place) return [];
                const rows = Object.values(cm.jiutian[JiuTianEnum.ranking] ?? {});
                const reward = rows.find(({ param }) => param === place.ranking)?.reward ?? '';
                return { rank: place.ranking, name: place.name, value: place.score.toNumber(), reward };
            }),
    },
};
