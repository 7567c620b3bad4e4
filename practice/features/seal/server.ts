/*
 * Moves a player to the prison map when he has slain enough peaceful victims in a short span, and
 * lets him go when his time is up or he pays. What links the parts is the seal kept on his role: a
 * killing fills it, and both ways of release clear it through the same function. An `until` of 0
 * means that he is not sealed.
 */
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { PRISON, RANSOM } from './content';

const PEACE = 0;
/** So many innocents within so many seconds; then one waits so long. */
const [SLAIN, WITHIN, SEALED_FOR] = [3, 600, 180];

/** `slain`: when innocents fell by the player's hand; `until`: when he is free. All in seconds since 1970. */
const sealOf = kept('seal', () => ({ slain: [] as number[], until: 0 }));

function free(server: GameServer, player: Player): void {
    // Cleared before he leaves, as `holds` answers yes for as long as this is above 0.
    sealOf(player.role).until = 0;
    server.instances.leave(player);
}

export default feature({
    events: {
        [PRISON]: {
            whyNot: () => '此地不可擅入',
            holds: ({ role }) => sealOf(role).until > 0,
            // `holds` doesn't look at the clock, so a sentence ends only when this sets `until`
            // back to 0.
            everySecond({ server, people }) {
                for (const player of people) if (server.seconds >= sealOf(player.role).until) free(server, player);
            },
        },
    },
    slew(server, player, victim) {
        if (victim.fightMode !== PEACE || !player.session.isPerson) return;
        const seal = sealOf(player.role);
        // Deaths 600 or more seconds old drop out before the new one is added: after killings at
        // 0, 300 and 600 just two remain, and nobody is sealed.
        seal.slain = [...seal.slain.filter(at => server.seconds - at < WITHIN), server.seconds];
        const start = server.mapData(PRISON)?.start;
        if (seal.slain.length < SLAIN || !start) return;
        server.world.moveTo(player, PRISON, start.x, start.y);
        // With the list emptied, another sentence takes three new victims.
        Object.assign(seal, { slain: [], until: server.seconds + SEALED_FOR });
    },
    requests: {
        85002({ player }) {
            player?.session.send(85003, sealOf(player.role).until);
        },
        // The charge comes last, so someone who isn't sealed pays nothing.
        85004({ server, player }) {
            if (player && sealOf(player.role).until && server.charge(player, ITEM.lingfu, RANSOM)) free(server, player);
        },
    },
});
