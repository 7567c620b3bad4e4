import { feature } from '../../game/feature';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { ARMIES, FROM_LEVEL, RIFT, SERVERS, STAMINA } from './content';

const CONNECTED = 1;
/** Where the rift's armies stand, by the kinds in `ARMIES`. */
const PLACES = [
    [
        { x: 14, y: 18 },
        { x: 30, y: 18 },
    ],
    [
        { x: 22, y: 22 },
        { x: 16, y: 30 },
    ],
    [{ x: 28, y: 30 }],
];
const armies = ARMIES.flatMap((breeds, kind) =>
    (PLACES[kind] ?? []).map((at, place) => ({ breed: breeds[place % breeds.length] ?? 0, at })),
);
const staminaOf = kept('stamina', () => ({ taken: 0, isInvited: false }));

/** Scenes that this server shares with its neighbours, and the stamina that they give each day. */
export default feature({
    welcome(_server, { role, session }) {
        session.send(84006, CONNECTED);
        const notes = staminaOf(role);
        session.send(216005, notes.taken);
        if (notes.isInvited || role.level < FROM_LEVEL) return;
        notes.isInvited = true;
        session.send(216002);
    },
    newDay(_server, { role, session }) {
        staminaOf(role).taken = 0;
        session.send(216005, 0);
    },
    events: {
        [RIFT]: {
            sides: [{ seats: 100 }],
            stands: armies,
            revival: { at: 'home' },
            tell({ field }, { session }) {
                const living = [...field.monsters.values()].filter(({ hp }) => hp > 0);
                const monsterList = [...new Set(ARMIES.flat())].map(
                    id => `${id}#${living.filter(({ breed }) => breed.id === id).length}`,
                );
                session.send(67132, { mapId: RIFT, monsterList, monsterTimeList: [] });
            },
        },
    },
    requests: {
        84003({ server, player }, scene) {
            if (player?.session.understands(scene === RIFT)) server.instances.visit(player, RIFT);
        },
        84001({ player }) {
            player?.session.send(84002, SERVERS);
        },
        216001({ server, player }) {
            if (player) server.instances.visit(player, RIFT);
        },
        216003({ server, player }) {
            if (!player) return;
            const stamina = staminaOf(player.role);
            if (stamina.taken) return player.session.refuse('今日已领取');
            stamina.taken = 1;
            server.instances.pay(player, shares(STAMINA));
            player.session.send(216005, stamina.taken);
        },
        216004({ player }) {
            player?.session.send(216005, staminaOf(player.role).taken);
        },
    },
});
