import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { ACTIVATION, FLOORS, TOWER } from './content';

const PLACE = { x: 22, y: 24 };
const REWARD = { none: 0, waits: 1, taken: 2 };
const REFUSED = { noneLeft: 1, unclaimed: 3 };
const [GOES_ON, OVER] = [0, 1];

const climbOf = kept('reincarnation', () => ({ floor: 0, climbs: 0, reward: REWARD.none, isActive: false }));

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

function claim(server: GameServer, player: Player): boolean {
    const climb = climbOf(player.role);
    if (climb.reward !== REWARD.waits) return false;
    server.instances.pay(player, shares(FLOORS[(climb.floor - 1) % FLOORS.length]?.reward));
    climb.reward = climb.climbs < most(climb.isActive) ? REWARD.none : REWARD.taken;
    tell(player);
    return true;
}

export default feature({
    runs: {
        [TOWER]: {
            begun(run) {
                for (const { role } of run.people) {
                    const { mid = 0, count = 0 } = FLOORS[climbOf(role).floor % FLOORS.length] ?? {};
                    run.send({ breed: mid, count, from: PLACE });
                }
            },
            tell: (run, { role, session }) =>
                session.send(71056, {
                    monsterTimes: run.foes.size,
                    monsterCount: FLOORS[climbOf(role).floor % FLOORS.length]?.count ?? 0,
                }),
            ended(run, player, hasWon) {
                if (hasWon) passed(player);
                else run.tellOutcome(player, hasWon);
                const { climbs, isActive } = climbOf(player.role);
                const state = hasWon && climbs < most(isActive) ? GOES_ON : OVER;
                run.tellResult(player, 240007, { state, cfgID: TOWER });
                tell(player);
            },
        },
    },
    newDay(_server, player) {
        Object.assign(climbOf(player.role), { floor: 0, climbs: 0, reward: REWARD.none });
        tell(player);
    },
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
