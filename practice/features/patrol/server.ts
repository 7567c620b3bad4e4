import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { PERKS } from './content';

/** Switches have no place. */
const SWITCHES = [200_001, 200_002];

const routeOf = kept('patrol', () => ({ places: {} as Record<number, number>, on: [] as number[] }));

function tell({ role, session }: Player): void {
    const { places, on } = routeOf(role);
    session.send(289004, {
        setType: on.map(id => `${id}#1`),
        setPatrolMap: Object.entries(places).map(([slot, place]) => `${slot}#${place}`),
    });
}

/** How often the player has paid for each product. */
const tellProducts = ({ role, session }: Player): void =>
    session.send(
        8072,
        Object.entries(role.paid?.packsEver ?? {}).map(([id, count]) => `${id}#${count}`),
    );

export default feature({
    paid(server, player, product) {
        const perk = PERKS.find(({ id }) => id === product);
        if (perk) {
            const letter = { title: perk.name, sender: '系统', content: '感谢您的支持，请查收特权奖励。' };
            server.mails.send(player, { ...letter, items: perk.showitem });
        }
        tellProducts(player);
    },
    requests: {
        8071({ player }) {
            if (player) tellProducts(player);
        },
        289001({ player }) {
            if (player) tell(player);
        },
        289002({ player }, id, place) {
            if (!player) return;
            const route = routeOf(player.role);
            if (SWITCHES.includes(id)) route.on = [...new Set([...route.on, id])];
            else route.places[id] = place;
            tell(player);
        },
        289003({ player }, id) {
            if (!player) return;
            const route = routeOf(player.role);
            route.on = route.on.filter(other => other !== id);
            delete route.places[id];
            tell(player);
        },
    },
});
