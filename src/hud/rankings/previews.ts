import { cm } from '#core/cm';

/** Events whose rewards can be looked at; `data` of their window. */
export const YulanType = { shenbingcheng: 0, jiutian: 1, diyuzhilu: 2, biqi: 3 } as const;

/** Groups of what the tower of nine heavens brings. */
export const JiuTianEnum = { jiFen: 1, Kill: 2, nvShen: 3, ranking: 4 } as const;

/** What has to be reached, in words or as a place, and what it brings. */
export interface Prize {
    text?: string;
    place?: number;
    reward: string;
}

export interface Preview {
    label: string;
    title: string;
    prizes: () => Prize[];
}

const [LEADER] = [1];

const siege = (group: number, prize: (point: number) => Omit<Prize, 'reward'>) => (): Prize[] =>
    (cm.sbkkfRewardPoint[group] ?? []).map(({ point, reward }) => ({ ...prize(point), reward }));
const heavens = (group: number, prize: (row: { num: number; param: number }) => Omit<Prize, 'reward'>) => (): Prize[] =>
    Object.values(cm.jiutian[group] ?? {}).map(row => ({ ...prize(row), reward: row.reward }));
const border = (type: number, prize: (points: number) => Omit<Prize, 'reward'>) => (): Prize[] =>
    Object.values(cm.biqiReward)
        .filter(row => row.type === type)
        .map(({ needPoints, reward }) => ({ ...prize(needPoints), reward }));
const hell = (group: number) => (): Prize[] =>
    (cm.diyuReward[group] ?? []).map(({ param, reward }) => ({ place: param, reward }));

export const PREVIEWS: Readonly<Record<number, readonly Preview[]>> = {
    [YulanType.shenbingcheng]: [
        { label: '积分', title: '积分奖励预览', prizes: siege(1, point => ({ text: `${point}积分` })) },
        { label: '排行', title: '积分排行奖励预览', prizes: siege(2, place => ({ place })) },
        {
            label: '占领',
            title: '占领奖励预览',
            prizes: siege(3, who => ({ text: who === LEADER ? '会长奖励' : '会员奖励' })),
        },
    ],
    [YulanType.jiutian]: [
        {
            label: '层数',
            title: '层数奖励预览',
            prizes: heavens(JiuTianEnum.jiFen, ({ num }) => ({ text: `${num}层` })),
        },
        {
            label: '击杀',
            title: '击杀数奖励预览',
            prizes: heavens(JiuTianEnum.Kill, ({ param }) => ({ text: `${param}` })),
        },
        {
            label: '排行',
            title: '击杀排行奖励预览',
            prizes: heavens(JiuTianEnum.ranking, ({ param }) => ({ place: param })),
        },
    ],
    [YulanType.biqi]: [
        { label: '积分', title: '积分奖励预览', prizes: border(1, points => ({ text: `${points}积分` })) },
        { label: '排行', title: '排行奖励预览', prizes: border(2, place => ({ place })) },
    ],
    [YulanType.diyuzhilu]: [
        { label: '积分', title: '积分排行奖励预览', prizes: hell(1) },
        { label: '击杀', title: '击杀排行奖励预览', prizes: hell(2) },
    ],
};

/** What the guilds' fight for land brings: to guilds, to players by their points, and to leaders. */
export const OCCUPATION: readonly (() => Prize[])[] = [
    () => occupation(1).map(({ rank, giftid }) => ({ place: rank, reward: giftid })),
    () => occupation(2).map(({ id, giftid }) => ({ text: `${id}积分`, reward: giftid })),
    () => occupation(5).map(({ rank, giftid }) => ({ place: rank, reward: giftid })),
];
const occupation = (group: number) => Object.values(cm.kuafuduoqiJiangli[group] ?? {});
