import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { FIRST_DAYS } from '../../../content/tables/selling';

export const ROAD = 57061;
export const STEPS = 30;
const GROUP = 57;

/** What lies on the fields; every fifth has something better. */
const USUAL = [
    [ITEM.boundGold, 500],
    [ITEM.potion, 5],
    [ITEM.skillBook, 1],
    [ITEM.ironOre, 3],
] as const;
const BETTER = [
    [ITEM.runeStone, 3],
    [ITEM.soldierBox, 1],
    [ITEM.lingfu, 100],
    [ITEM.officerBox, 1],
    [ITEM.dragonSoul, 2],
    [ITEM.treasureBox, 1],
] as const;
export const rewards = Array.from({ length: STEPS }, (_, at) => {
    const [item, count] = (at % 5 === 4 ? BETTER[Math.floor(at / 5)] : USUAL[at % USUAL.length]) ?? USUAL[0];
    return `${item}#${count}`;
});

const kills = Object.values(MONSTER);
/** Tasks of each day; `whats`: what counts for them, nothing: anything does. */
export const TASKS = [
    { aim: '登录游戏', does: 'login', whats: [], target: 1, point: 1, icon: 'art_calendar', link: '' },
    {
        aim: '击败任意怪物',
        does: 'kill',
        whats: kills,
        target: 50,
        point: 1,
        icon: 'art_swords',
        link: '2#131&2#133&2#136',
    },
    { aim: '击败野外首领', does: 'kill', whats: [MONSTER.wolfKing, MONSTER.boarKing, MONSTER.bearKing] },
    { aim: '回收装备', does: 'recycle', whats: [], target: 10, point: 1, icon: 'art_anvil', link: '1#670#0' },
    {
        aim: '每日充值任意金额',
        does: 'rechargeToday',
        whats: [],
        target: 1,
        point: 2,
        icon: 'art_ingots',
        link: '1#536#53',
    },
].map((task, at) => ({ target: 1, point: 2, icon: 'art_skull', link: '2#152', ...task, id: at + 1 }));

/** A road of thirty fields. */
export default content(() => ({
    tables: {
        crossReward: Object.fromEntries(
            rewards.map((reward, at) => [at + 1, { needPoints: at + 1, maxPoints: STEPS, reward }]),
        ),
        crossMission: Object.fromEntries(
            TASKS.map(({ id, aim, point, icon, link }) => [
                id,
                { id, showAim: aim, point, icon, link, openConditions: '1' },
            ]),
        ),
        activitys: {
            [ROAD]: {
                id: ROAD,
                name: '进阶之路',
                group: GROUP,
                showType: 1601,
                index: 30,
                remind: 1,
                ...FIRST_DAYS,
                description: '每日完成任务可得进阶点数。<br>每点可前进一格，并获得格中之物；点数不会过期。',
            },
        },
    },
    opens: { 560: { 0: 4 } },
}));
