import { Long } from '#net/messages/Long';
import { petArts } from '../../../content/tables/pets';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { attributesIn, itemData, shares } from '../../sample/items';
import { LOCKS } from './content';

const BOOK = 7;
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const FIRST_POSITION = 901;
const MOST_LOCKS = 4;
const NOBODY = 99999;
const [LOCK, REFUSED] = [1, -1];

interface Art {
    lid: number;
    itemId: number;
    level: number;
}

const artsOf = kept('beastArts', () => ({ slots: [] as (Art | null)[], locked: [] as number[] }));

const artBean = (art: Art | null | undefined) =>
    art ? { uniqueId: Long.createLongFromNumber(art.lid), itemId: art.itemId, count: 1, level: art.level } : null;
const rowOf = ({ itemId, level }: Art) => petArts[itemId]?.[level];

function tell({ role, session }: Player): void {
    const { slots, locked } = artsOf(role);
    session.send(
        241009,
        SLOTS.map(slot => artBean(slots[slot])),
    );
    session.send(241006, { locked: locked.map(slot => FIRST_POSITION + slot), totalCount: MOST_LOCKS });
}

function changed(server: GameServer, player: Player, slot: number): void {
    const info = artBean(artsOf(player.role).slots[slot]);
    player.session.send(241008, { success: true, pos: FIRST_POSITION + slot, info });
    server.growth.shape(player);
}

/** The art takes any slot that isn't locked; what was there is lost. */
function learn(server: GameServer, player: Player, lid: number): void {
    const { bag, role, session } = player;
    const book = bag.find(lid);
    const { slots, locked } = artsOf(role);
    if (!book || itemData(book.itemId)?.section !== BOOK) return session.refuse('没有选择兽决');
    if ((role.companion ?? NOBODY) === NOBODY) return session.refuse('没有侠侣');
    const cost = LOCKS.slice(0, locked.length).flatMap(one => shares(one.cost));
    const [first] = cost;
    const count = cost.reduce((sum, one) => sum + one.count, 0);
    if (first && !server.chargeAll(player, [{ ...first, count }])) return;
    const free = SLOTS.filter(slot => !locked.includes(slot));
    const slot = free[Math.floor(server.random() * free.length)] ?? 0;
    bag.remove(book, 1);
    slots[slot] = { lid: server.saves.newId(), itemId: book.itemId, level: 1 };
    server.bagChanged(player, REASON.exchanged);
    changed(server, player, slot);
}

function lock({ role, session }: Player, operation: number, slot: number): void {
    const arts = artsOf(role);
    const others = arts.locked.filter(one => one !== slot);
    const isPossible = operation !== LOCK || (arts.slots[slot] && others.length < MOST_LOCKS);
    if (isPossible) arts.locked = operation === LOCK ? [...others, slot] : others;
    session.send(241004, {
        ret: isPossible ? 0 : REFUSED,
        locked: arts.locked.map(one => FIRST_POSITION + one),
    });
}

/** The price begins with further books of the same art. */
function strengthen(server: GameServer, player: Player, lid: number): void {
    const { bag, role, session } = player;
    const { slots } = artsOf(role);
    const slot = slots.findIndex(one => one?.lid === lid);
    const art = slots[slot];
    const [books, ...others] = shares(art && rowOf(art)?.needItem);
    if (!art || !books) return session.refuse('当前已为最高等级');
    if (bag.count(books.itemId) < books.count) return session.refuse('兽决不足');
    if (!server.chargeAll(player, [books, ...others])) return;
    art.level++;
    changed(server, player, slot);
}

const gainsOf = (role: Role) =>
    artsOf(role).slots.flatMap(art =>
        art ? [itemData(art.itemId)?.attributes ?? [], attributesIn(rowOf(art)?.attr2)] : [],
    );

export default feature({
    gains: gainsOf,
    seen: role => ({ ChongWuShouJue: SLOTS.map(slot => artBean(artsOf(role).slots[slot])) }),
    welcome: (_server, player) => tell(player),
    requests: {
        241001({ server, player }, lid) {
            if (player) learn(server, player, lid.toNumber());
        },
        241003({ player }, operation, position) {
            const slot = position - FIRST_POSITION;
            if (player && SLOTS.includes(slot)) lock(player, operation, slot);
        },
        241005({ player }) {
            if (player) tell(player);
        },
        241007({ server, player }, lid) {
            if (player) strengthen(server, player, lid.toNumber());
        },
    },
});
