import { feature } from '../../game/feature';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { SERVERS, STAMINA } from './content';

const CONNECTED = 1;
const staminaOf = kept('stamina', () => ({ taken: 0 }));

/** Scenes that this server shares with its neighbours, and the stamina that they give each day. */
export default feature({
    welcome(_server, { session }) {
        session.send(84006, CONNECTED);
    },
    newDay(server, { role, session }) {
        staminaOf(role).taken = 0;
        server.saves.changed();
        session.send(216005, 0);
    },
    requests: {
        84001({ player }) {
            player?.session.send(84002, SERVERS);
        },
        216003({ server, player }) {
            if (!player) return;
            const stamina = staminaOf(player.role);
            if (stamina.taken) return player.session.refuse('今日已领取');
            stamina.taken = 1;
            server.saves.changed();
            server.instances.pay(player, shares(STAMINA));
            player.session.send(216005, stamina.taken);
        },
        216004({ player }) {
            player?.session.send(216005, staminaOf(player.role).taken);
        },
    },
});
