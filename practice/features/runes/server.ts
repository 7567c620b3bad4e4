import type { Attributes } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { REASON } from '../../game/role/Bag';
import { mergeGems, setAllGems, setGem, takeAllGems, takeGem } from '../../game/role/gems';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { runes, suits } from './content';

/** What the requests set into gear. */
const [GEMS, RUNES] = [0, 2];
const OPEN = 1;
const HOLES = [0, 1, 2];
const POSITIONS = [...new Set([...runes.values()].flatMap(({ positions }) => positions))];

/** Position -> hole -> rune. */
const runesOf = kept('runes', (): Record<number, Record<number, number>> => ({}));
const runeAt = (role: Role, position: number, hole: number): number => runesOf(role)[position]?.[hole] ?? 0;

const pagesOf = (role: Role) =>
    POSITIONS.map(mijiIndex => ({
        mijiIndex,
        lingShiList: HOLES.map(index => ({ index, state: OPEN, lingShiId: runeAt(role, mijiIndex, index) })),
    }));

/** Puts another rune into a hole; 0: none. */
function change(server: GameServer, player: Player, position: number, hole: number, rune: number): void {
    runesOf(player.role)[position] = { ...runesOf(player.role)[position], [hole]: rune };
    player.session.send(217002, {
        mijiIndex: position,
        lingShi: { index: hole, state: OPEN, lingShiId: rune },
        type: RUNES,
    });
    server.bagChanged(player, REASON.plain);
    server.growth.shape(player);
}

/** Whether a rune may go there: no two of a kind work at one position. */
function fits(role: Role, position: number, hole: number, id: number): boolean {
    const rune = runes.get(id);
    if (!rune?.positions.includes(position) || !HOLES.includes(hole) || !role.worn[position]) return false;
    return HOLES.every(other => other === hole || runes.get(runeAt(role, position, other))?.kind !== rune.kind);
}

function put(server: GameServer, player: Player, position: number, hole: number, rune: number): void {
    const { role, bag, session } = player;
    if (!fits(role, position, hole, rune)) return session.refuse('该咒纹玉不能镶嵌在此孔');
    if (!bag.pay(rune, 1)) return session.refuse('咒纹玉不足');
    const old = runeAt(role, position, hole);
    if (old) bag.give(old, 1, true);
    change(server, player, position, hole, rune);
}

function take(server: GameServer, player: Player, position: number, hole: number): void {
    const rune = runeAt(player.role, position, hole);
    if (!rune) return;
    player.bag.give(rune, 1, true);
    change(server, player, position, hole, 0);
}

function putAll(server: GameServer, player: Player): void {
    const { role, bag, session } = player;
    const best = [...runes.values()].sort((a, b) => b.level - a.level);
    let isDone = false;
    for (const position of POSITIONS)
        for (const hole of HOLES) {
            if (runeAt(role, position, hole)) continue;
            const rune = best.find(({ id }) => bag.total(id) > 0 && fits(role, position, hole, id));
            if (!rune) continue;
            put(server, player, position, hole, rune.id);
            isDone = true;
        }
    if (!isDone) session.refuse('没有可镶嵌的咒纹玉');
}

/** Makes the next level of a rune in its hole, which counts as one of them, or of one in the bag. */
function merge(server: GameServer, player: Player, position: number, hole: number, loose: number): void {
    const id = loose || runeAt(player.role, position, hole);
    const { next = 0, cost = '' } = runes.get(id) ?? {};
    if (!next) return player.session.refuse('已满级');
    const price = shares(cost).map(one => (one.itemId === id && !loose ? { ...one, count: one.count - 1 } : one));
    if (!server.chargeAll(player, price)) return;
    if (!loose) return change(server, player, position, hole, next);
    player.bag.give(next, 1, true);
    server.bagChanged(player, REASON.plain);
}

/** What the runes at worn positions give, and what their levels together bring for each element. */
function gainsOf(role: Role): Attributes[] {
    const set = POSITIONS.filter(position => role.worn[position]).flatMap(position =>
        HOLES.flatMap(hole => runes.get(runeAt(role, position, hole)) ?? []),
    );
    const reached = Object.entries(suits).map(([element, rows]) => {
        const own = set.filter(rune => rune.element === Number(element));
        const total = own.reduce((sum, { level }) => sum + level, 0);
        return attributesIn(rows.filter(({ Level = 0 }) => Level <= total).at(-1)?.attribute);
    });
    return [...set.map(({ attributes }) => attributesIn(attributes)), ...reached];
}

export default feature({
    gains: gainsOf,
    seen: role => ({ wenYuList: pagesOf(role) }),
    welcome(_server, { role, session }) {
        session.send(217003, { hunShiList: [], baoShiList: [], wenYuList: pagesOf(role) });
    },
    requests: {
        217004({ server, player }, position, hole, stone, kind) {
            if (!player?.session.understands(kind === GEMS || kind === RUNES)) return;
            (kind === RUNES ? put : setGem)(server, player, position, hole, stone);
        },
        217005({ server, player }, position, hole, kind) {
            if (!player?.session.understands(kind === GEMS || kind === RUNES)) return;
            (kind === RUNES ? take : takeGem)(server, player, position, hole);
        },
        217006({ server, player }, position, hole, stone, kind) {
            if (!player?.session.understands(kind === GEMS || kind === RUNES)) return;
            (kind === RUNES || runes.has(stone) ? merge : mergeGems)(server, player, position, hole, stone);
        },
        217007({ server, player }, kind) {
            if (player?.session.understands(kind === GEMS || kind === RUNES))
                (kind === RUNES ? putAll : setAllGems)(server, player);
        },
        217008({ server, player }, kind) {
            if (player?.session.understands(kind === GEMS)) takeAllGems(server, player);
        },
    },
});
