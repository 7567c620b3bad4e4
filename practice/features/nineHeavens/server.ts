/*
 * Runs the three floors as events that share one daily score per role. A kill goes through `fell`,
 * which adds to score and kills and pays when a higher floor opens; `floorOf` derives the floor
 * from the score, so it is stored nowhere. Kill goals are collected by request or offered through
 * `due`, and midnight settles the scores and awards the ranking. The last floor alone has
 * guardians and the visit of the goddess.
 */
import { Long } from '#net/messages/Long';
import { MONSTER } from '../../../content/tables/monsters';
import { award } from '../../game/activities/award';
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Dweller } from '../../game/instances/Crowd';
import { EventScores } from '../../game/instances/eventScores';
import type { RunKind } from '../../game/instances/RunKind';
import { shares } from '../../sample/items';
import { BY_FLOOR, BY_KILLS, BY_PLACE, FLOORS, GODDESS, GUARDIAN, heavens } from './content';

const LEVEL = 7;
/**
 * Points for each kill; the kill count rises by one whatever has fallen.
 */
const WORTH = { monster: 1, guardian: 10, player: 5 };
/** The goddess comes so often, and a minute after she was announced. */
const [GODDESS_EVERY, ANNOUNCED] = [600, 60];
const GUARDIANS: readonly number[] = Object.values(GUARDIAN);
const scores = new EventScores('nineHeavens');
const long = Long.createLongFromNumber;

/**
 * The same eight cells serve on each floor.
 */
const CELLS = [
    [16, 18],
    [20, 16],
    [24, 16],
    [28, 18],
    [18, 24],
    [26, 24],
    [15, 21],
    [29, 21],
] as const;
/**
 * One of the breed for each cell.
 */
const dwellers = (breed: number): Dweller[] => CELLS.map(([x, y]) => ({ breed, at: { x, y }, away: 15 }));
/**
 * By floor, in the order of `FLOORS`; the last one adds the two guardians, who stay away longer
 * than the others.
 */
const CROWDS: readonly (readonly Dweller[])[] = [
    dwellers(MONSTER.bandit),
    dwellers(MONSTER.bear),
    [
        ...dwellers(MONSTER.rebel),
        { breed: GUARDIAN.first, at: { x: 20, y: 20 }, away: 60 },
        { breed: GUARDIAN.second, at: { x: 24, y: 20 }, away: 60 },
    ],
];

function tell(server: GameServer, { role, session }: Player): void {
    const { score, kills, taken } = scores.today(server, role);
    session.send(250005, { jiFen: score, killCount: kills, reward: taken });
}

/**
 * Always looks at the last floor, wherever the player is. If that floor has no run, an empty list
 * is sent.
 */
function tellGuardians(server: GameServer, { session }: Player): void {
    const crowd = server.world.fields.get(FLOORS.at(-1) ?? 0)?.run?.crowd;
    const guardians = crowd?.dwellers.filter(({ breed }) => GUARDIANS.includes(breed)) ?? [];
    session.send(
        250008,
        guardians.map(one => ({
            mcid: one.breed,
            time: crowd?.awayFor(one) ?? 0,
            exit: Number((crowd?.healthOf(one) ?? 0) > 0),
        })),
    );
}

/** The highest floor that the player's score opens. */
function floorOf(server: GameServer, { role }: Player): number {
    // Counts the thresholds met and takes the floor at that position: 24 points meet 0 and 20, two
    // rows, hence the second floor.
    const { score } = scores.today(server, role);
    const open = Object.values(heavens[BY_FLOOR] ?? {}).filter(({ param = 0 }) => param <= score);
    return FLOORS[open.length - 1] ?? 0;
}

/**
 * `at` is the position of the floor, needed to tell the last one from the others.
 */
const floor = (crowd: readonly Dweller[], at: number): RunKind => ({
    crowd,
    isLawless: true,
    whyNot: ({ role }) => (role.level < LEVEL ? `需要达到${LEVEL}级` : undefined),
    tell(run, player) {
        tell(run.server, player);
        tellGuardians(run.server, player);
    },
    // The floor before the kill must be read before the score changes. With no kills yet it is 0,
    // which differs from any floor, so the first kill pays for floor one. Later only a crossed
    // threshold pays: from 19 to 20 points the floor changes and row 2 is paid. One kill brings at
    // most 10 points and thresholds lie at least 20 apart, so none is skipped.
    fell({ server }, fallen, by) {
        // A fall that no player caused counts for nobody.
        if (!by?.player) return;
        const today = scores.today(server, by.player.role);
        const before = today.kills && floorOf(server, by.player); // the first blow opens the first floor
        const isGuardian = isMonster(fallen) && GUARDIANS.includes(fallen.breed.id);
        // Guardians are monsters too, so they are tested first.
        today.score += isGuardian ? WORTH.guardian : isMonster(fallen) ? WORTH.monster : WORTH.player;
        today.kills++;
        const now = floorOf(server, by.player);
        if (now === before) return;
        server.instances.pay(by.player, shares(heavens[BY_FLOOR]?.[FLOORS.indexOf(now) + 1]?.reward));
    },
    everySecond({ server, people }) {
        if (at < FLOORS.length - 1) return;
        // At second 1200 the remainder is 0 and she is announced; at 1260 it is 60 and everyone
        // then on the floor is paid, whether or not they were there for the announcement.
        const since = server.seconds % GODDESS_EVERY;
        if (since === 0) for (const { session } of people) session.send(250007, server.seconds);
        const [gift] = Object.values(heavens[GODDESS] ?? {});
        if (since === ANNOUNCED) for (const player of people) server.instances.pay(player, shares(gift?.reward));
    },
});

/**
 * Ties each map id to its rules.
 */
export default feature({
    events: Object.fromEntries(FLOORS.map((map, at) => [map, floor(CROWDS[at] ?? [], at)])),
    // Offers the kill goals with their `param` as the number of kills needed.
    due(server, player) {
        const goals = Object.values(heavens[BY_KILLS] ?? {});
        return scores.due(
            server,
            player,
            'kills',
            goals.map(({ id = 0, param = 0, reward }) => ({ id, needs: param, reward })),
        );
    },
    midnight(server) {
        for (const { role, kills } of scores.settle(server)) {
            // Prizes exist for the values 1 to 10; 0 or a higher one finds no row and brings
            // nothing.
            const prize = kills && Object.values(heavens[BY_PLACE] ?? {}).find(({ param }) => param === kills);
            if (prize) award(server, role, '千里走单骑排名奖励', shares(prize.reward));
        }
    },
    requests: {
        // The player cannot pick a floor: the score alone decides.
        250001({ server, player }) {
            if (player) server.instances.visit(player, floorOf(server, player));
        },
        // Goals are checked against today's kills, and each id is accepted once. It is noted in
        // `taken` before paying, and `tell` comes last so that the client sees the new list.
        250002({ server, player }, id) {
            const goal = heavens[BY_KILLS]?.[id];
            if (!player) return;
            const { kills, taken } = scores.today(server, player.role);
            if (!goal || taken.includes(id) || kills < (goal.param ?? 0)) return player.session.refuse('尚未达标');
            taken.push(id);
            server.instances.pay(player, shares(goal.reward));
            tell(server, player);
        },
        // The message wants uid and score as Long values, so both are converted from numbers.
        250004({ server, player }) {
            player?.session.send(
                250006,
                scores
                    .ranked(server, 'kills')
                    .map(({ ranking, uid, name, score }) => ({ ranking, name, uid: long(uid), score: long(score) })),
            );
        },
    },
});
