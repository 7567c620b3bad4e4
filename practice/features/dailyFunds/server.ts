import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { LADDER, ladder, SWORD, sword } from './content';

/** `paidAt`: the recharge that opened the sword fund, in seconds; `days`: in the game since then, that day included. */
const swordOf = kept('dailyFunds', () => ({ paidAt: 0, days: 0, swords: [] as number[] }));

const ladderOf = kept('fundLadder', () => ({
    /** The recharge that opened it, in seconds, and what was recharged since then. */
    paidAt: 0,
    yuan: 0,
    /** In the game since then, that day included; 0: it is not open. */
    days: 0,
    /** The step that comes next, or was claimed last. */
    step: 0,
    steps: [] as number[],
}));

const rowOf = (step: number) => ladder[LADDER]?.find(({ id, group }) => id === step && group !== -1);

/** The next step comes with its day; those that were missed wait for nothing but the one before them. */
function climb({ role }: Player): void {
    const own = ladderOf(role);
    const next = rowOf(own.step + 1);
    if (own.steps.includes(own.step) && next && (next.day ?? 0) <= own.days) own.step++;
}

function tell({ role, session }: Player): void {
    const { paidAt, yuan, days, step, steps } = ladderOf(role);
    session.send(4187, {
        activityId: LADDER,
        rewardList: steps,
        rechargeTime: 1000 * paidAt,
        cfgId: step,
        rechargeCount: yuan,
        roundDay: days,
        lastTime: 0,
    });
    const fund = swordOf(role);
    session.send(4198, [
        `SWORD_FUND_RECHARGE_TIME&${fund.paidAt}`,
        `SWORD_FUND_LOGIN&${fund.days}`,
        ...fund.swords.map(day => `${day}#${SWORD}&1`),
    ]);
}

export default feature({
    welcome: (_server, player) => tell(player),
    due(_server, { role }) {
        const { days, swords } = swordOf(role);
        const reached = Object.values(sword).flatMap(({ day: id = 0, reward }) => (id <= days ? { id, reward } : []));
        return stepsDue('sword fund', swords, reached);
    },
    newDay(_server, player) {
        const [fund, own] = [swordOf(player.role), ladderOf(player.role)];
        if (!fund.paidAt) return;
        fund.days++;
        const isClimbed = !rowOf(own.steps.length + 1); // a recharge opens it anew
        if (isClimbed) Object.assign(own, { paidAt: 0, yuan: 0, days: 0, step: 0, steps: [] });
        else if (own.days) own.days++;
        climb(player);
        tell(player);
    },
    paid(server, player, _product, yuan) {
        const [fund, own] = [swordOf(player.role), ladderOf(player.role)];
        if (!fund.paidAt) Object.assign(fund, { paidAt: server.seconds, days: 1 });
        if (!own.days) Object.assign(own, { paidAt: server.seconds, days: 1, step: 1 });
        own.yuan += yuan;
        tell(player);
    },
    requests: {
        4188({ server, player }, activityId, step) {
            if (!player || activityId !== LADDER) return;
            const own = ladderOf(player.role);
            const row = rowOf(step);
            if (!row || step !== own.step || own.steps.includes(step) || (row.day ?? 0) > own.days)
                return player.session.refuse('尚未达成领取条件');
            if (!server.activities.give(player, shares(row.reward))) return;
            own.steps.push(step);
            climb(player);
            tell(player);
        },
        4197({ server, player }, activityId, rowId) {
            const row = sword[rowId];
            if (!player || !row || activityId !== SWORD) return;
            const { day = 0, reward } = row;
            const fund = swordOf(player.role);
            if (day > fund.days || fund.swords.includes(day)) return player.session.refuse('尚未达成领取条件');
            if (!server.activities.give(player, shares(reward))) return;
            fund.swords.push(day);
            tell(player);
        },
    },
});
