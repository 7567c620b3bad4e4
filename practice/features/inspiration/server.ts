import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { attributesIn, shares } from '../../sample/items';
import { offers } from './content';

const [GOLD, DIAMONDS] = [1, 2];
const SECOND = 1000;

interface Courage {
    readonly map: number;
    gold: number;
    diamonds: number;
}

/** It lasts as long as its buyer stays on the map. */
const bought = new WeakMap<Role, Courage>();

const courageOf = (role: Role): Courage => bought.get(role) ?? { map: role.map, gold: 0, diamonds: 0 };

function tell({ role, session }: Player): void {
    const { gold: myGoldTimes, diamonds: myDiamondCount } = courageOf(role);
    session.send(71051, { guwuTimes: myGoldTimes + myDiamondCount, myGoldTimes, myDiamondCount });
}

function lose(server: GameServer): void {
    for (const player of server.players()) {
        const { role } = player;
        if ((bought.get(role)?.map ?? role.map) === role.map) continue;
        bought.delete(role);
        server.growth.shape(player);
        tell(player);
    }
}

export default feature({
    start(server) {
        server.clock.every(SECOND, () => lose(server));
    },
    gains(role) {
        const { map, gold, diamonds } = courageOf(role);
        return Array.from({ length: gold + diamonds }, () => attributesIn(offers[map]?.attribute));
    },
    requests: {
        71052({ server, player }, money) {
            if (!player?.session.understands(money === GOLD || money === DIAMONDS)) return;
            const { role } = player;
            const offer = offers[role.map];
            if (!offer) return player.session.refuse('此处无法鼓舞');
            const courage = courageOf(role);
            const kind = money === GOLD ? 'gold' : 'diamonds';
            if (courage[kind] >= ((money === GOLD ? offer.gtime : offer.dtime) ?? 0))
                return player.session.refuse('鼓舞次数已用完');
            const [cost] = shares(money === GOLD ? offer.gold : offer.diamond);
            if (!cost || !server.charge(player, cost.itemId, cost.count)) return;
            courage[kind]++;
            bought.set(role, courage);
            server.growth.shape(player);
            tell(player);
        },
    },
});
