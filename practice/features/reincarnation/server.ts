import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { ACTIVATION, FLOORS, TOWER } from './content';

const PLACE = { x: 22, y: 24 };
const REWARD = { none: 0, waits: 1, taken: 2 };
const REFUSED = { noneLeft: 1, unclaimed: 3 };
const [GOES_ON, OVER] = [0, 1];

const climbOf = kept('reincarnation', () => ({ floor: 0, climbs: 0, reward: REWARD.none, isActive: false }));

/** The floor for which a run is fought, from 0 on, and the day on which it began; midnight may pass meanwhile. */
const fights = new WeakMap<Run, { floor: number; day: number }>();
const floorOf = (run: Run) => FLOORS[(fights.get(run)?.floor ?? 0) % FLOORS.length];

const most = (isActive: boolean): number => FLOORS.length * (isActive ? 2 : 1);

function tell({ role, session }: Player): void {
    const { floor, climbs, reward, isActive } = climbOf(role);
    const totalCount = most(isActive);
    const shown = reward === REWARD.waits ? floor - 1 : floor;
    session.send(240002, {
        actState: Number(isActive),
        layer: (shown % FLOORS.length) + 1,
        count: totalCount - climbs,
        totalCount,
        recState: reward,
        landID: 0,
        condition: '6',
        reward: FLOORS[shown % FLOORS.length]?.reward ?? '',
    });
}

function passed(player: Player): void {
    const climb = climbOf(player.role);
    Object.assign(climb, { floor: climb.floor + 1, climbs: climb.climbs + 1, reward: REWARD.waits });
}

/** What it brings to have won so many floors: the last one's reward. */
const rewardOf = (won: number) => shares(FLOORS[(won - 1) % FLOORS.length]?.reward);

function claim(server: GameServer, player: Player): boolean {
    const climb = climbOf(player.role);
    if (climb.reward !== REWARD.waits) return false;
    server.instances.pay(player, rewardOf(climb.floor));
    climb.reward = climb.climbs < most(climb.isActive) ? REWARD.none : REWARD.taken;
    tell(player);
    return true;
}

export default feature({
    runs: {
        [TOWER]: {
            begun(run) {
                for (const { role } of run.people) {
                    fights.set(run, { floor: climbOf(role).floor, day: role.activities.day });
                    const { mid = 0, count = 0 } = floorOf(run) ?? {};
                    run.send({ breed: mid, count, from: PLACE });
                }
            },
            tell: (run, { session }) =>
                session.send(71056, {
                    monsterTimes: run.foes.size,
                    monsterCount: floorOf(run)?.count ?? 0,
                }),
            ended(run, player, hasWon) {
                const isToday = fights.get(run)?.day === player.role.activities.day;
                if (!hasWon) run.tellOutcome(player, hasWon);
                else if (isToday) passed(player);
                else run.server.instances.pay(player, shares(floorOf(run)?.reward)); // yesterday's last floor
                const { climbs, isActive } = climbOf(player.role);
                const state = hasWon && isToday && climbs < most(isActive) ? GOES_ON : OVER;
                run.tellResult(player, 240007, { state, cfgID: TOWER });
                tell(player);
            },
        },
    },
    due(_server, { role }) {
        const { floor, reward } = climbOf(role);
        return reward === REWARD.waits ? [{ name: `tower ${floor}`, rewards: rewardOf(floor) }] : [];
    },
    newDay(_server, player) {
        Object.assign(climbOf(player.role), { floor: 0, climbs: 0, reward: REWARD.none });
        tell(player);
    },
    owns: ({ role }, product) => product === ACTIVATION && climbOf(role).isActive,
    paid(_server, player, product) {
        if (product !== ACTIVATION) return;
        const climb = climbOf(player.role);
        climb.isActive = true;
        if (climb.reward === REWARD.taken) climb.reward = REWARD.none;
        tell(player);
    },
    requests: {
        240001({ player }) {
            if (player) tell(player);
        },
        240003({ server, player }) {
            if (!player) return;
            const climb = climbOf(player.role);
            // whoever goes on inside takes the last floor's reward along
            if (climb.reward === REWARD.waits && !(player.field && claim(server, player)))
                return player.session.send(240004, REFUSED.unclaimed);
            if (climb.climbs >= most(climb.isActive)) return player.session.send(240004, REFUSED.noneLeft);
            server.instances.enter(player, TOWER);
        },
        240005({ server, player }) {
            if (player) claim(server, player);
        },
        240006({ player }) {
            if (!player) return;
            const { climbs, isActive, reward } = climbOf(player.role);
            if (!isActive || reward === REWARD.waits || climbs >= most(isActive)) return;
            passed(player);
            tell(player);
        },
    },
});
