/*
 * Sells throws of three dice and crowns whoever gets three equal faces. Kings are kept in two
 * places: a shared record of names, and the `king` field of each role, where 0 means none. `kings`
 * joins the two for the client, while `crown` clears the face in both before it sets the new
 * holder, which keeps each face to one king.
 */
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { everybody } from '../../game/people/boards';
import { kept } from '../../game/role/kept';
import { FIRST_TITLE, INGOTS, TALISMANS } from './content';

const FACES = 6;
const PRICES: Readonly<Record<number, readonly [money: number, count: number]>> = {
    1: [ITEM.ingots, INGOTS],
    2: [ITEM.lingfu, TALISMANS],
};
/** Kings who are never met, until somebody takes their place: face -> name. */
const othersOf = ({ saves }: GameServer): Record<number, string> =>
    saves.shared('diceKings', () => ({ 2: '慕容雪', 6: '夏侯云' }));
/**
 * Kings without a role need a uid as well: the one of face 2 gets 900,000,102.
 */
const FIRST_ID = 900_000_100;

/** The face whose king the role is, and the dice of its last throw. */
const diceOf = kept('diceKing', () => ({ king: 0, thrown: [] as number[] }));

const kings = (server: GameServer) => [
    ...Object.entries(othersOf(server)).map(([face, name]) => ({
        uid: FIRST_ID + Number(face),
        name,
        face: Number(face),
    })),
    ...everybody(server).flatMap(role => {
        const { king } = diceOf(role);
        return king ? [{ uid: role.uid, name: role.name, face: king }] : [];
    }),
];

/**
 * Faces count from 1, so face 1 has `FIRST_TITLE` itself.
 */
const titleOf = (face: number): number => FIRST_TITLE + face - 1;

/** There is one king of each face: whoever was it before loses the title. */
function crown(server: GameServer, player: Player, face: number): void {
    // Changes the shared record, so a name that was replaced does not come back. Without an entry
    // for the face this does nothing.
    delete othersOf(server)[face];
    for (const role of everybody(server)) {
        const dice = diceOf(role);
        if (dice.king !== face) continue;
        dice.king = 0;
        role.looks[titleOf(face)] = server.seconds;
    }
    // Must follow the loop, which would otherwise take the crown from the new king too.
    diceOf(player.role).king = face;
    server.looks.give(player, titleOf(face), 0);
}

function tell(server: GameServer, { role, session }: Player): void {
    session.send(268001, {
        supremeDiceBeanList: kings(server).map(({ uid, name, face }) => ({
            uid,
            name,
            successNumber: [face, face, face],
        })),
        number: diceOf(role).thrown,
    });
}

export default feature({
    requests: {
        268003({ server, player }) {
            if (player) tell(server, player);
        },
        268002({ server, player }, kind) {
            const price = PRICES[kind];
            if (!player?.session.understands(price !== undefined) || !price) return;
            const dice = diceOf(player.role);
            // Stands before the charge, so a king pays nothing, and it keeps a role from holding
            // two faces.
            if (dice.king) return player.session.refuse('当前已是骰王，无法继续摇骰');
            if (!server.charge(player, ...price)) return;
            dice.thrown = [0, 0, 0].map(() => 1 + Math.floor(FACES * server.random()));
            const [face = 0] = dice.thrown;
            // Throwing 4, 4, 4 crowns face 4; 4, 4, 2 is merely kept as the last throw.
            if (dice.thrown.every(other => other === face)) crown(server, player, face);
            tell(server, player);
        },
    },
});
