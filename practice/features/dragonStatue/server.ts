import { attack, gains } from '../../../content/tables/growing';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { attributesIn } from '../../sample/items';
import { MINUTES } from './content';

const SECOND = 1000;
const STRENGTH = attributesIn(gains(...attack(10)));

/** `until`: when the dragon leaves, in seconds since 1970; 0: it is not there. */
const dragonOf = kept('dragon', () => ({ until: 0, hasCome: false }));

function set(server: GameServer, player: Player, until: number): void {
    dragonOf(player.role).until = until;
    server.growth.shape(player);
    tell(player);
}

const tell = ({ role, session }: Player): void => {
    const { until } = dragonOf(role);
    session.send(8047, { shenlong: until > 0, endTime: until });
};

export default feature({
    start(server) {
        server.clock.every(SECOND, () => {
            for (const player of server.players()) {
                const { until } = dragonOf(player.role);
                if (until && until <= server.seconds) set(server, player, 0);
            }
        });
    },
    welcome(_server, player) {
        if (dragonOf(player.role).until) tell(player);
    },
    newDay(_server, { role }) {
        dragonOf(role).hasCome = false;
    },
    gains: role => (dragonOf(role).until ? [STRENGTH] : []),
    requests: {
        8046({ server, player }) {
            if (!player) return;
            const dragon = dragonOf(player.role);
            if (dragon.hasCome) return player.session.refuse('神龙今日已经显灵，明日再来吧');
            dragon.hasCome = true;
            set(server, player, server.seconds + 60 * MINUTES);
        },
    },
});
