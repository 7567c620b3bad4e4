import type { Attributes } from '../../game/data';
import { feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { attributesOf, LOCK_PRICES, lineId, POSITIONS, PRICES, SCORES, scoreOf, TIERS, TYPES } from './content';

const LINES = 3;
const BETTER = 2;

/** The lines of a position, and those that wait beside them. */
interface Souls {
    now: number[];
    next: number[];
}
const soulsOf = kept<Record<number, Souls>>('souls cast', () => ({}));

const typeOf = (line: number): number => Math.floor(line / 10);
const bean = (role: Role, index: number) => {
    const { now = [], next = [] } = soulsOf(role)[index] ?? {};
    const told = (lines: readonly number[]) => lines.map(cfgId => ({ type: typeOf(cfgId), cfgId }));
    return { index, oldLingGenXiLianBean: told(now), newLingGenXiLianBean: told(next) };
};

/** New lines of different kinds, besides those that stay. */
function roll(server: GameServer, stay: readonly number[], isBetter: boolean): number[] {
    const lines = [...stay];
    while (lines.length < LINES) {
        const left = TYPES.filter(type => !lines.some(line => typeOf(line) === type));
        const type = left[Math.floor(server.random() * left.length)] ?? 1;
        const least = isBetter ? 2 : 1;
        lines.push(lineId(type, least + Math.floor(server.random() * (TIERS + 1 - least))));
    }
    return lines.sort((a, b) => a - b);
}

function gainsOf(role: Role): Attributes[] {
    const worn = POSITIONS.filter(position => role.worn[position]).flatMap(at => soulsOf(role)[at]?.now ?? []);
    const total = worn.reduce((sum, line) => sum + scoreOf(line), 0);
    const reached = SCORES.filter(({ pingfen }) => total >= pingfen).at(-1);
    return [...worn.map(line => attributesIn(attributesOf.get(line))), attributesIn(reached?.param)];
}

export default feature({
    gains: gainsOf,
    seen: role => ({ lingGenInfoBean: POSITIONS.map(position => bean(role, position)) }),
    requests: {
        223001({ server, player }, position, grade, locked) {
            if (!player?.role.worn[position] || !POSITIONS.includes(position)) return;
            const { role, bag } = player;
            const known = soulsOf(role);
            const souls = known[position] ?? { now: [], next: [] };
            known[position] = souls;
            const stay = [...new Set(locked)].flatMap(line => souls.now[line - 1] ?? []);
            if (!player.session.understands(stay.length === locked.length && stay.length < LINES)) return;
            const cost = [PRICES[grade === BETTER ? 1 : 0], LOCK_PRICES[stay.length - 1]].flatMap(text => shares(text));
            if (cost.some(({ itemId, count }) => bag.total(itemId) < count)) return player.session.refuse('材料不足');
            for (const { itemId, count } of cost) bag.pay(itemId, count);
            server.bagChanged(player, REASON.plain);
            souls.next = roll(server, stay, grade === BETTER);
            player.session.send(223003, bean(role, position));
        },
        223002({ server, player }, position) {
            const souls = player && soulsOf(player.role)[position];
            if (!player || !souls?.next.length) return;
            Object.assign(souls, { now: souls.next, next: [] });
            player.session.send(223003, bean(player.role, position));
            server.growth.shape(player);
        },
        223004({ player }) {
            if (player)
                player.session.send(
                    223005,
                    Object.keys(soulsOf(player.role)).map(at => bean(player.role, Number(at))),
                );
        },
    },
});
