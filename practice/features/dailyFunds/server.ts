import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { LADDER, ladder, SWORD, sword } from './content';

/** `paidAt`: the recharge that opened the funds, in seconds; `days`: in the game since then, that day included. */
const fundsOf = kept('dailyFunds', () => ({
    paidAt: 0,
    yuan: 0,
    days: 0,
    /** The step of the ladder that comes next, or was claimed last. */
    step: 0,
    steps: [] as number[],
    swords: [] as number[],
}));

const rowOf = (step: number) => ladder[LADDER]?.find(({ id, group }) => id === step && group !== -1);

/** The next step comes with its day; those that were missed wait for nothing but the one before them. */
function climb({ role }: Player): void {
    const funds = fundsOf(role);
    const next = rowOf(funds.step + 1);
    if (funds.steps.includes(funds.step) && next && (next.day ?? 0) <= funds.days) funds.step++;
}

function tell(player: Player): void {
    const { paidAt, yuan, days, step, steps, swords } = fundsOf(player.role);
    player.session.send(4187, {
        ...{ activityId: LADDER, rewardList: steps, rechargeTime: 1000 * paidAt, cfgId: step },
        ...{ rechargeCount: yuan, roundDay: days, lastTime: 0 },
    });
    player.session.send(4198, [
        `SWORD_FUND_RECHARGE_TIME&${paidAt}`,
        `SWORD_FUND_LOGIN&${days}`,
        ...swords.map(day => `${day}#${SWORD}&1`),
    ]);
}

export default feature({
    welcome: (_server, player) => tell(player),
    newDay(_server, player) {
        const funds = fundsOf(player.role);
        if (!funds.paidAt) return;
        funds.days++;
        climb(player);
        tell(player);
    },
    paid(server, player, _product, yuan) {
        const funds = fundsOf(player.role);
        funds.yuan += yuan;
        if (!funds.paidAt) Object.assign(funds, { paidAt: server.seconds, days: 1, step: 1 });
        tell(player);
    },
    requests: {
        4188({ server, player }, activityId, step) {
            if (!player || activityId !== LADDER) return;
            const funds = fundsOf(player.role);
            const row = rowOf(step);
            if (!row || step !== funds.step || funds.steps.includes(step) || (row.day ?? 0) > funds.days)
                return player.session.refuse('尚未达成领取条件');
            if (!server.activities.give(player, shares(row.reward))) return;
            funds.steps.push(step);
            climb(player);
            tell(player);
        },
        4197({ server, player }, activityId, rowId) {
            const row = sword[rowId];
            if (!player || !row || activityId !== SWORD) return;
            const { day = 0, reward } = row;
            const funds = fundsOf(player.role);
            if (day > funds.days || funds.swords.includes(day)) return player.session.refuse('尚未达成领取条件');
            if (!server.activities.give(player, shares(reward))) return;
            funds.swords.push(day);
            tell(player);
        },
    },
});
