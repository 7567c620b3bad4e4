/*
 * Keeps each role's progress on the pass: deeds raise task counts, claimed tasks and purchases
 * give experience, and experience turns into levels whose rewards are fetched by request. All
 * handlers change the one object that passOf yields for a role, and tell sends the whole of it
 * after a change the player should see. At a change of day the tasks are renewed first and the
 * season second, so that experience from unclaimed tasks still lifts the old season before its
 * unfetched rewards are posted.
 */
import { periodNumber } from '../../game/activities/calendar';
import { postRewards } from '../../game/activities/unfetched';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { DAILY, LAST_DAY, PURCHASE, passLevels, SEASON, TASKS, WEEKLY } from './content';

const DONE = 2;
/**
 * Rows stand in ascending order of level, so levels[n] is the row that leads from level n to n +
 * 1, and levels[level - 1] is the one reached last.
 */
const levels = Object.values(passLevels[SEASON] ?? {});

const passOf = kept('leaguePass', () => ({
    month: -1,
    week: 0,
    level: 0,
    exp: 0,
    bought: 0,
    levels: [] as number[],
    /** Task -> how often it was done; those whose reward is taken. */
    counts: {} as Record<number, number>,
    tasks: [] as number[],
}));

function tell({ role, session }: Player): void {
    const { level, exp, bought, levels: rewardList, counts, tasks } = passOf(role);
    session.send(284005, {
        levelId: levels[level - 1]?.id ?? 0,
        exp,
        bigPrize: 0,
        buyExpCount: bought,
        rewardList,
        taskInfoList: TASKS.map(({ id, target }) => {
            // Counts go on growing past the target, so they are capped here for display.
            const progress = Math.min(target, counts[id] ?? 0);
            const [status, taken] = [progress < target ? 1 : DONE, Number(tasks.includes(id))];
            return { id, completedNum: taken, hasDrawCount: taken, status, progress, target };
        }),
    });
}

function gain(player: Player, amount: number): void {
    const pass = passOf(player.role);
    pass.exp += amount;
    // One gain can cross several levels: from level 0 with nothing, 200 experience pays 70 and
    // then 80, which leaves level 2 with 50 towards the next 90. At the last level there is no
    // next row, so the loop ends and further experience just adds up.
    for (let next = levels[pass.level]; next && pass.exp >= (next.exp ?? 0); next = levels[pass.level]) {
        pass.exp -= next.exp ?? 0;
        pass.level++;
    }
    tell(player);
}

const isDue = ({ counts, tasks }: ReturnType<typeof passOf>, { id, target }: (typeof TASKS)[number]): boolean =>
    (counts[id] ?? 0) >= target && !tasks.includes(id);

/** The tasks of a group begin anew; what was done and not claimed counts. */
function renew(player: Player, group: number): void {
    const pass = passOf(player.role);
    const own = TASKS.filter(task => task.group === group);
    // The sum has to be taken before the counts and claims below are cleared, since isDue reads
    // both.
    const earned = own.reduce((sum, task) => sum + (isDue(pass, task) ? task.exp : 0), 0);
    for (const { id } of own) delete pass.counts[id];
    // Claims of the other group stay, so a daily renewal leaves weekly claims alone.
    pass.tasks = pass.tasks.filter(id => own.every(task => task.id !== id));
    if (earned) gain(player, earned);
}

/** Rewards of levels that were reached, and not fetched. */
const open = ({ level, levels: taken }: ReturnType<typeof passOf>) =>
    levels.slice(0, level).filter(({ id = 0 }) => !taken.includes(id));

/** A month is a season: what the last one has brought and nobody has fetched comes by letter. */
function beginSeason(server: GameServer, player: Player, month: number): void {
    const pass = passOf(player.role);
    postRewards(
        server,
        player,
        open(pass).flatMap(({ reward }) => shares(reward)),
    );
    // Runs after the letter is posted, because open needs the old level and the old list of
    // fetched rewards. Counts and tasks are missing here on purpose: newDay has already renewed
    // both groups.
    Object.assign(pass, { month, level: 0, exp: 0, bought: 0, levels: [] });
}

export default feature({
    newDay(server, player) {
        const month = periodNumber(server.date, 'month');
        const week = periodNumber(server.date, 'week');
        const pass = passOf(player.role);
        const isNewSeason = pass.month !== month;
        renew(player, DAILY);
        // Comparing stored week numbers, not the weekday, also catches a player who was away on
        // the first day of the week. A new season renews the weekly tasks even in the middle of a
        // week.
        if (pass.week !== week || isNewSeason) renew(player, WEEKLY);
        pass.week = week;
        if (isNewSeason) beginSeason(server, player, month);
        tell(player);
    },
    welcome: (_, player) => tell(player),
    did(_, player, deed, _what, times) {
        const { counts } = passOf(player.role);
        let isNew = false;
        for (const { id, does, target } of TASKS) {
            if (does !== deed) continue;
            const before = counts[id] ?? 0;
            counts[id] = before + times;
            // True just when this deed carries the count over the target: 28 kills plus 5 pass 30
            // and are reported, the kills after that are not. This spares a message for every
            // single deed.
            isNew ||= before < target && before + times >= target;
        }
        if (isNew) tell(player);
    },
    requests: {
        284001({ server, player }) {
            if (!player) return;
            const pass = passOf(player.role);
            // On LAST_DAY the limit on purchases is lifted, though bought still counts up.
            const isFree = new Date(server.date).getDate() === LAST_DAY || pass.bought < PURCHASE.most;
            // Both refusals come before the charge, so nobody pays for experience that leads to no
            // level.
            if (!isFree || pass.level >= levels.length) return player.session.refuse('当前不能购买');
            if (!server.charge(player, PURCHASE.itemId, PURCHASE.count)) return;
            pass.bought++;
            gain(player, PURCHASE.exp);
        },
        284002({ player }, id) {
            if (!player) return;
            const pass = passOf(player.role);
            const task = TASKS.find(one => one.id === id);
            if (!task || !isDue(pass, task)) return player.session.refuse('当前不能领取');
            // The claim is noted before gain, because gain ends in tell and that message must
            // already show the task as taken.
            pass.tasks.push(id);
            gain(player, task.exp);
        },
        284003({ player }) {
            if (player) tell(player);
        },
        284004({ server, player }, ids) {
            if (!player) return;
            const pass = passOf(player.role);
            // Filtering the open levels by the asked ids, and not the other way round, drops
            // unknown, unreached and fetched ids and counts an id that is sent twice once.
            const asked = open(pass).filter(({ id = 0 }) => ids.includes(id));
            if (!asked.length) return player.session.refuse('当前不能领取');
            pass.levels.push(...asked.map(({ id = 0 }) => id));
            server.instances.pay(
                player,
                asked.flatMap(({ reward }) => shares(reward)),
            );
            tell(player);
        },
    },
});
