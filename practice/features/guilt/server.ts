import { blankAnswer } from '#net/messages/catalogue';
import { ITEM } from '../../../content/tables/items/ids';
import { playerBean } from '../../game/beans';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { guiltOf, setGuilt } from '../../game/role/guilt';
import { enter } from '../../game/welcome';

const PEACE = 0;
/** Guilt for each innocent, and how much of it a talisman washes off. */
const [SLAIN, PER_TALISMAN] = [50, 5];
const [WASH, LOOK] = [1, 2];

/** Everybody near sees the name in its new colour, the player himself, too. */
function change(server: GameServer, player: Player, guilt: number): void {
    setGuilt(player.role, guilt);
    const view = { ...blankAnswer(67102), addPlayers: [playerBean(player)] };
    const send = (other: Player): void =>
        server.world.send(other, 67102, other === player ? view : { ...view, exitIdList: [player.lid] });
    server.world.fieldOf(player).tell(player, send);
}

function wash(server: GameServer, player: Player): void {
    const guilt = guiltOf(player.role);
    if (!guilt) return player.session.refuse('罪恶值为0!');
    if (!server.charge(player, ITEM.lingfu, Math.ceil(guilt / PER_TALISMAN))) return;
    change(server, player, 0);
    player.session.send(7001, ['罪恶已洗清，好自为之！']);
    player.seen.clear(); // the client shows the map anew
    enter(player.session, player);
}

/** Whoever slays those who live in peace gets a red name, which anybody may punish. */
export default feature({
    slew(server, player, victim) {
        if (victim.fightMode === PEACE && !guiltOf(victim.role)) change(server, player, guiltOf(player.role) + SLAIN);
    },
    requests: {
        28069({ server, player }, choice) {
            if (!player?.session.understands(choice === WASH || choice === LOOK)) return;
            if (choice === WASH) wash(server, player);
            else player.session.send(7001, [`当前罪恶值：${guiltOf(player.role)}`]);
        },
    },
});
