import { SKILL } from '../../../content/tables/skills';
import { feature } from '../../game/feature';
import type { Field } from '../../game/field/Field';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { Beast, ORDER } from './Beast';
import { BEAST } from './content';

const LOOK = 500;
/** So many seconds after its fall it is back. */
const AWAY = 30;
/** Further away it has lost its master, and is with him at once. */
const LOST = 12;

interface Pact {
    /** As he stands in the game; another one after a lost line. */
    master: Player;
    order: number;
    beast: Beast | null;
    field: Field | null;
    /** In seconds since 1970; 0: it has not fallen. */
    returnsAt: number;
}

/** By the master's id. */
const pacts = new WeakMap<GameServer, Map<number, Pact>>();
const pactsOf = (server: GameServer): Map<number, Pact> => {
    const known = pacts.get(server) ?? new Map<number, Pact>();
    pacts.set(server, known);
    return known;
};

function tell({ session }: Player, pact: Pact | undefined): void {
    session.send(86005, { skillId: SKILL.beast, exist: pact !== undefined });
    session.send(86002, pact?.order ?? 0);
}

function appear(server: GameServer, player: Player, pact: Pact): void {
    const field = server.world.fieldOf(player);
    const breed = server.data.breed(BEAST);
    if (!breed) return;
    const beast = new Beast(server.world.newLid(), breed, player);
    if (pact.beast) Object.assign(beast, { hp: Math.min(beast.maxHp, pact.beast.hp) });
    // companions walk on the other side
    Object.assign(
        beast,
        field.grid.nearest(player.x + 1, player.y, (x, y) => x === player.x && y === player.y),
    );
    beast.order = pact.order;
    field.add(beast);
    Object.assign(pact, { beast, field, returnsAt: 0 });
}

const leave = ({ beast, field }: Pact): void => {
    if (beast) field?.remove(beast);
};

/** Keeps it at its master's side. It stays away from battles, which count who is there. */
function look(server: GameServer, player: Player, pact: Pact): void {
    const { beast } = pact;
    const field = server.world.fieldOf(player);
    if (beast && beast.hp <= 0) {
        Object.assign(pact, { beast: null, field: null, returnsAt: server.seconds + AWAY });
        player.session.send(86004, pact.returnsAt);
    } else if (field.run || player.hp <= 0) {
        leave(pact);
        pact.field = null;
    } else if (beast ? pact.field !== field || distance(beast, player) > LOST : server.seconds >= pact.returnsAt) {
        leave(pact);
        appear(server, player, pact);
    }
}

export default feature({
    start(server) {
        server.clock.every(LOOK, () => {
            for (const [uid, pact] of pactsOf(server)) {
                const { master } = pact;
                if (server.find(uid) === master) {
                    look(server, master, pact);
                    continue;
                }
                leave(pact);
                pact.field = null;
                if (server.hasLeft(master)) pactsOf(server).delete(uid);
            }
        });
    },
    welcome(server, player) {
        const pact = pactsOf(server).get(player.lid);
        if (pact) pact.master = player;
        tell(player, pact);
    },
    cast(server, player, skill, target) {
        const pact = pactsOf(server).get(player.lid);
        if (skill !== SKILL.beast) {
            if (pact?.beast && target) pact.beast.chosen = target;
            return;
        }
        if (pact) leave(pact);
        const fresh: Pact = {
            master: player,
            order: pact?.order ?? ORDER.fight,
            beast: null,
            field: null,
            returnsAt: 0,
        };
        pactsOf(server).set(player.lid, fresh);
        tell(player, fresh);
        look(server, player, fresh);
    },
    requests: {
        86001({ server, player }, order) {
            const pact = player && pactsOf(server).get(player.lid);
            if (!pact || !player.session.understands(Object.values<number>(ORDER).includes(order))) return;
            pact.order = order;
            if (pact.beast) pact.beast.order = order;
            player.session.send(86002, order);
        },
    },
});
