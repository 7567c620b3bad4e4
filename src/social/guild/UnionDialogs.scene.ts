/*
 * Sets up the gallery states of the smaller guild windows. Each state first puts the data it needs
 * in place, through the helpers of testGuild, through a received message or straight into gd, and
 * then opens its window. Where the order is turned round, the data arrives while the window is
 * already open. The tests reach these states by name, so a renamed state or a changed number can
 * break them.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { beMember, held, listGuilds, longAgo } from './testGuild';

/** The activity with the guild's offer. */
const OFFER = 200481;

/** The small windows of guilds. */
export default windowScene('UnionDialogs', {
    'start of an escort': () => {
        beMember();
        uim.show(UIType.UnionYaBiaoPop);
    },
    'end of an escort': () => {
        beMember();
        const unionId = Long.createLongFromNumber(71);
        // Both records carry the same guild id and cfgId, so the result belongs to the escort
        // described just before it.
        gd.union.unionYaBiaoInfo = { escortUnionId: unionId, cfgId: 1, arrive: 1 };
        gd.union.unionYaBiaoResult = { escortUnionId: unionId, robEscortUnionId: Long.Zero, cfgId: 1 };
        uim.show(UIType.UnionYaBiaoResult);
    },
    // The player holds goods but has not been made a member, as this window is for founding a
    // guild.
    found: () => {
        held();
        uim.show(UIType.UnionCreateDialog);
    },
    'guilds in short': () => {
        beMember();
        uim.show(UIType.UnionPopList);
        // Runs after the window is open, so the list reaches it as an update.
        listGuilds();
    },
    applications: () => {
        beMember();
        receive(23012, [
            { id: 21, memberName: '太史子义', memberLevel: 28 },
            { id: 22, memberName: '甘兴霸', memberLevel: 19 },
        ]);
        uim.show(UIType.UnionApplyList);
    },
    'offers of alliance': () => {
        beMember();
        // The time is in seconds, here ten minutes ago; UnionAllianceRender turns it into
        // milliseconds.
        receive(23122, [{ unionId: 72, unionName: '西凉铁骑', time: longAgo(600) }]);
        uim.show(UIType.UnionAllianceDialog);
    },
    'a new post': () => {
        beMember(20);
        // The window is about one person, here the fifth in the list of members, so beMember has
        // to fill that list first.
        uim.show(UIType.UnionPositionDialog, new UIData(gd.union.unionMemberList[4]));
    },
    'give a red packet': () => {
        beMember();
        held();
        uim.show(UIType.UnionRedPackDialog);
    },
    'red bags': () => {
        uim.show(UIType.UnionRedSend);
    },
    wheel: () => {
        held();
        // Eight rewards, two of them already won, which agrees with turnedCount 2 and leaves six
        // of the eight turns.
        receive(264006, {
            totalTurnCount: 8,
            freeTurnCount: 1,
            turnedCount: 2,
            rewardItems: [1, 2, 3, 4, 5, 6, 7, 8],
            rewardedList: [2, 5],
        });
        uim.show(UIType.UnionBaoDiZhuanPan);
    },
    totem: () => {
        beMember();
        held();
        receive(292003, { totemList: [{ type: 1, level: 2, exp: 30 }], count: 0 });
        // The 1 picks the totem of type 1, the one delivered in the line above.
        uim.show(UIType.TuTengUpPop, new UIData(1));
    },
    tasks: () => {
        beMember();
        // Each task has a single goal that shares its id, so only state and progress differ
        // between the three.
        const task = (id: number, state: number, curCount: number) => ({
            id,
            type: id,
            state,
            goalDataList: [{ goalId: id, curCount }],
        });
        gd.task.dailyTaskDic = { 4301: task(4301, 2, 3), 4302: task(4302, 3, 10), 4303: task(4303, 4, 15) };
        uim.show(UIType.UnionTaskPop);
    },
    offer: place => {
        beMember();
        const { activitys, purchase } = cm;
        // Registered before the tables are swapped, with the references taken beforehand, so
        // leaving the state puts both tables back.
        place.onDispose(() => Object.assign(cm, { activitys, purchase }));
        const offer = row('purchase', { id: 1, rmb: 30, reward: '2#300&93000001#20&1013#5', time: 3, recharge: 1 });
        // Spread into new objects, so the shared tables are not written to and restoring two
        // references is enough.
        cm.activitys = { ...activitys, [OFFER]: row('activitys', { id: OFFER }) };
        cm.purchase = { ...purchase, [OFFER]: { 1: offer } };
        uim.show(UIType.UnionPurchase);
    },
});
