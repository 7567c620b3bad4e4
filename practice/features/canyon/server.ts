/*
 * Holds a player's day record, the matching and the running battles of a five-a-side fight over
 * strongholds. A search goes through the shared matching, which takes a battle from the day's
 * number when it begins; begun then builds the battle's state, and the run's hooks feed it each
 * second until left or ended settles the result. Two weak maps carry the shared state: one from
 * server to matching and teams, filled by start, one from run to battle. A flag in the role's
 * record ties the beginning to the settling, so one battle counts once for tasks and achievement.
 */
import type { In } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { unusedOf } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EAST, WEST } from '../../game/instances/camps';
import type { Run } from '../../game/instances/Run';
import type { Seat } from '../../game/instances/Seat';
import { climb } from '../../game/role/climb';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { claimLevel } from '../matching/claimLevel';
import { Matching, matches, READY } from '../matching/Matching';
import { renewTasks } from '../matching/renewTasks';
import { achievements, BATTLES_A_DAY, CANYON, PRICE, places, rewards, TASK_TYPES } from './content';
import { FiveTeams } from './FiveTeams';
import { SkillChoices } from './SkillChoices';
import { Strongholds } from './Strongholds';

const FIVE_MATCH = 15;
const GOAL = 300;
const MOST_BOUGHT = 3;
const KILL = 10;
/** Ms until the client of somebody who comes back stands on the battle's map. */
const MAP_OPENS = 1000;
/** How often those who have found opponents hear when the battle begins. */
const SAYS_EVERY = 2000;
/** So many seconds after the battle's beginning everybody sees the map and may choose a skill. */
const CHOICE_AFTER = 13;
/**
 * What a battle adds to the achievement's count; a defeat still moves it on, by 4 instead of 10.
 */
const POINTS = { won: 10, lost: 4 };
const long = Long.createLongFromNumber;

/**
 * Here left is what can still be fought today, bonus battles included, and bought is how many of
 * the allowed purchases are spent. The achievement object is handed whole to climb and claimLevel.
 */
const canyonOf = kept('canyon', () => ({
    left: BATTLES_A_DAY,
    bought: 0,
    isFighting: false,
    achievement: { level: 0, count: 0, taken: [] as number[] },
}));

/**
 * The roster is copied once when the battle begins, so somebody who leaves later still has a line
 * in the tables.
 */
interface Battle {
    roster: readonly Seat[];
    strongholds: Strongholds;
    skills: SkillChoices;
    /** Those who look at the map's panel. */
    readonly watchers: Set<number>;
}
/**
 * Keyed weakly by the run, so a battle's state can go together with its run and needs no clearing
 * up.
 */
const battles = new WeakMap<Run, Battle>();
/**
 * One entry for each server, so that several servers in one process don't share a matching. It is
 * empty until start has run, hence the optional calls on it.
 */
const services = new WeakMap<GameServer, { matching: Matching; teams: FiveTeams }>();

function tellPanel(server: GameServer, player: Player): void {
    const { left, bought } = canyonOf(player.role);
    // With 1 bought, leftBuyCount is 3 - 1 = 2. Before start has run, nobody counts as searching.
    player.session.send(126005, {
        matchType: FIVE_MATCH,
        leftCount: left,
        leftBuyCount: MOST_BOUGHT - bought,
        matchState: Number(services.get(server)?.matching.isSearching(player) ?? false),
    });
}

function tellAchievement({ role, session }: Player): void {
    const { level, count, taken } = canyonOf(role).achievement;
    session.send(126045, { level, count, receiveRec: taken });
}

/**
 * Falls back on the seats as they are now while no battle has been set for the run.
 */
const fighters = (run: Run): readonly Seat[] => battles.get(run)?.roster ?? [...run.seats.values()];
/**
 * 25 points and 3 kills make 25 + 10 * 3 = 55.
 */
const scoreOf = ({ points, kills }: Seat): number => points + KILL * kills;

/** Everybody's result; the best of the victors is told apart. */
function table(run: Run, winTeam: number, end: boolean): In<144006> {
    const seats = fighters(run);
    // The copy keeps sort from reordering the roster. Sides are 1 and 2, so with winTeam 0 nobody
    // passes the filter, best is undefined and no line gets the MVP mark.
    const best = [...seats].filter(({ side }) => side === winTeam).sort((a, b) => scoreOf(b) - scoreOf(a))[0];
    return {
        winTeam,
        end,
        playerInfoBeans: seats.map(seat => ({
            rid: long(seat.uid),
            name: seat.name,
            team: seat.side,
            killCount: seat.kills,
            score: scoreOf(seat),
            MVP: Number(end && seat === best),
            escape: Number(!seat.player),
        })),
    };
}

/** What a battle means for the achievement; whoever flees has lost. */
function settle(server: GameServer, player: Player, hasWon: boolean): void {
    const canyon = canyonOf(player.role);
    // Borrowed skills go even if there is nothing to settle, so this stands before the check of
    // the flag.
    player.lentSkills.clear();
    if (!canyon.isFighting) return;
    // Lowered before anything is counted: a player who leaves after the end has been settled comes
    // here again and must not get a defeat on top.
    canyon.isFighting = false;
    if (hasWon) server.tasks.count(player, 'win', CANYON);
    climb(canyon.achievement, hasWon ? POINTS.won : POINTS.lost, achievements);
    tellAchievement(player);
}

/**
 * Gives the first reason that keeps a team from searching, or undefined if there is none. Level
 * comes first, then being in an instance's field or dead, then the day's number; the text names
 * the first member it applies to.
 */
function whyNot(server: GameServer, team: readonly Player[]): string | undefined {
    const level = server.data.instances.get(CANYON)?.level ?? 0;
    const weak = team.find(({ role }) => role.level < level);
    if (weak) return `${weak.name}等级不足`;
    const busy = team.find(({ field, hp }) => field || hp <= 0);
    if (busy) return `${busy.name}当前无法匹配`;
    const tired = team.find(({ role }) => canyonOf(role).left <= 0);
    return tired && `${tired.name}今日次数已用完`;
}

/**
 * Undefined both for a player in no run and for one whose run has no battle of this kind.
 */
const battleOf = (server: GameServer, player: Player): Battle | undefined => {
    const run = server.instances.of(player);
    return run && battles.get(run);
};

matches[FIVE_MATCH] = {
    search(server, player) {
        const { matching, teams } = services.get(server) ?? {};
        // A player without a team is a team of one and so passes the captain's check below, which
        // takes the first member as captain. Matching gets a copy of the list, not the team's own.
        const team = teams?.of(player)?.members ?? [player];
        const why = team[0] === player ? whyNot(server, team) : '只有队长可以开始匹配';
        if (why) player.session.refuse(why);
        else matching?.search([...team]);
    },
    cancel: (server, player) => services.get(server)?.matching.cancel(player),
    show: tellPanel,
    buy(server, player) {
        const canyon = canyonOf(player.role);
        // The limit is checked before the charge, so nobody pays for a battle that can't be added.
        if (canyon.bought >= MOST_BOUGHT) return player.session.refuse('购买次数已用完');
        if (!server.charge(player, ITEM.lingfu, PRICE)) return;
        // Both counters rise together: with 1 left and 0 bought, a purchase gives 2 left and 1
        // bought. newDay relies on this to tell what was bought but not used.
        canyon.bought++;
        canyon.left++;
        tellPanel(server, player);
    },
};

/** Five against five for the strongholds of a canyon. */
export default feature({
    start(server) {
        // Made before the teams, because FiveTeams needs it.
        const matching = new Matching(server, {
            instance: CANYON,
            tell: ({ session }, isSearching) =>
                session.send(126002, { matchType: FIVE_MATCH, matchState: Number(isSearching) }),
            found(_run, { lid }) {
                // Messages are set at delays of 0, 2000, 4000 ms and so on, each naming the
                // seconds that then remain. The player is looked up by lid when a message is due,
                // so one who is gone by then is skipped.
                for (let left = READY; left > 0; left -= SAYS_EVERY)
                    server.clock.after(READY - left, () =>
                        server.find(lid)?.session.confirm(`匹配成功，${left / 1000}秒后进入战场`),
                    );
            },
            begins(player) {
                const canyon = canyonOf(player.role);
                // The day's number falls when the battle begins, not when the search starts, so a
                // cancelled search costs nothing.
                canyon.left--;
                canyon.isFighting = true;
            },
        });
        services.set(server, { matching, teams: new FiveTeams(server, matching) });
    },
    welcome(server, player) {
        services.get(server)?.teams.greet(player);
        // The battle is looked up after the wait, not before, so a player who has left it
        // meanwhile gets no reminder.
        server.clock.after(MAP_OPENS, () => battleOf(server, player)?.skills.remind(player));
    },
    newDay(server, player) {
        const canyon = canyonOf(player.role);
        // Unused purchases are carried over and still count against the limit: if 2 are unused,
        // the new day opens with BATTLES_A_DAY + 2 battles and room for 1 more purchase.
        const bought = unusedOf(canyon.bought, canyon.left);
        Object.assign(canyon, { left: BATTLES_A_DAY + bought, bought });
        renewTasks(server, player, TASK_TYPES);
        tellPanel(server, player);
    },
    runs: {
        [CANYON]: {
            sides: [
                { seats: 5, start: WEST, bots: true },
                { seats: 5, start: EAST, bots: true },
            ],
            // Gives a reason whatever the caller, pointing players to the matching instead.
            whyNot: () => '请在跨服战场中匹配',
            welcomes: () => false,
            goal: GOAL,
            won: shares(rewards.won),
            lost: shares(rewards.lost),
            keeps: 310,
            begun(run) {
                battles.set(run, {
                    roster: [...run.seats.values()],
                    strongholds: new Strongholds(run),
                    skills: new SkillChoices(run),
                    watchers: new Set(),
                });
            },
            leads: (run, champion) => battles.get(run)?.strongholds.goalOf(champion),
            tell(run, { lid, side, session }) {
                const battle = battles.get(run);
                if (!battle) return;
                // Winner 0 and end false: a table in mid-battle marks no best player.
                session.send(144006, table(run, 0, false));
                session.send(144001, battle.strongholds.beans);
                session.send(144003, { redScore: run.points[1] ?? 0, blueScore: run.points[2] ?? 0 });
                // The positions below go just to those with the map's panel open, and cover their
                // own side alone, so the opponents' places aren't given away.
                if (!battle.watchers.has(lid)) return;
                const own = [...run.field.players.values()].filter(one => one.side === side);
                session.send(
                    144015,
                    own.map(({ lid: rid, name, x, y }) => ({ rid: long(rid), name, team: side, x, y })),
                );
            },
            everySecond(run) {
                const battle = battles.get(run);
                battle?.strongholds.everySecond();
                // Compared for equality, so the offer isn't repeated in later seconds: a battle
                // begun at second 100 offers skills at 113.
                if (run.server.seconds === run.startedAt + CHOICE_AFTER) battle?.skills.offer();
            },
            fell(run, fallen, by) {
                // Bots earn no task progress, and neither does the fall of anything that isn't of
                // the kind player.
                if (by?.player && !by.isBot && fallen.kind === 'player')
                    run.server.tasks.count(by.player, 'defeat', CANYON);
            },
            left(player) {
                // Leaving in mid-battle counts as a defeat; after a settled end this just clears
                // the borrowed skills.
                settle(player.session.server, player, false);
            },
            ended(run, player, hasWon) {
                // Index 0 of the points belongs to no side, so it is cut off: red is side 1, blue
                // is side 2.
                const [red = 0, blue = 0] = run.points.slice(1);
                // Worked out from the player's own view. Without a victory, equal points mean a
                // draw, told as 0; otherwise the other side has won, and 3 - side turns 1 into 2
                // and 2 into 1.
                const winTeam = hasWon ? player.side : red === blue ? 0 : 3 - player.side;
                settle(run.server, player, hasWon);
                const ranked = [...fighters(run)].sort((a, b) => scoreOf(b) - scoreOf(a));
                // Places count from 1. Somebody not on the roster gets -1 from findIndex and so
                // place 0.
                const place = 1 + ranked.findIndex(({ uid }) => uid === player.lid);
                run.server.instances.pay(player, shares(places[place]?.reward));
                run.tellResult(player, 144003, { redScore: red, blueScore: blue });
                run.tellResult(player, 144006, table(run, winTeam, true));
            },
        },
    },
    requests: {
        126026({ server, player }) {
            if (player) services.get(server)?.teams.show(player);
        },
        126028({ server, player }) {
            if (player) services.get(server)?.teams.leave(player);
        },
        126029({ server, player }, team) {
            if (player) services.get(server)?.teams.join(player, team);
        },
        126030({ server, player }) {
            if (player) services.get(server)?.teams.leave(player);
        },
        126031({ server, player }, member) {
            if (player) services.get(server)?.teams.remove(player, member.toNumber());
        },
        126034({ server, player }, type) {
            if (player?.session.understands(type === FIVE_MATCH)) services.get(server)?.teams.create(player);
        },
        126039({ server, player }, instance, row) {
            if (player?.session.understands(instance === CANYON)) battleOf(server, player)?.skills.choose(player, row);
        },
        126044({ player }) {
            if (player) tellAchievement(player);
        },
        126046({ player }, level) {
            // The optional access lets a level from the client that has no row pass without an
            // exception; claimLevel then decides whether anything is paid.
            const pay = shares(achievements[level]?.trueReward);
            if (player && claimLevel(player, canyonOf(player.role).achievement, level, pay)) tellAchievement(player);
        },
        144013({ server, player }) {
            if (player) battleOf(server, player)?.watchers.add(player.lid);
        },
        144014({ server, player }) {
            if (player) battleOf(server, player)?.watchers.delete(player.lid);
        },
    },
});
