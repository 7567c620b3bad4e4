import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';

const MINUTE = 60_000;
/** Reminders, one a minute; then the time is over. */
const REMINDERS = 6;
const OVER = 0;

/** The reminders go to whoever plays on the same line. */
function remind(server: GameServer, player: Player, minute: number): void {
    server.clock.after(MINUTE, () => {
        if (server.find(player.role.uid) !== player || player.session.isAdult) return;
        player.session.send(34003, minute <= REMINDERS ? minute : OVER);
        if (minute <= REMINDERS) remind(server, player, minute + 1);
    });
}

export default feature({
    welcome(server, player) {
        const { session } = player;
        session.send(34004, 1);
        session.send(34001, session.isAdult);
        session.send(34005, Number(session.isAdult));
        session.send(34006, Number(session.isAdult));
        if (!session.isAdult) remind(server, player, 1);
    },
});
