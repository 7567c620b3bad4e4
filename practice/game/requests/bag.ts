import type { Long } from '#net/messages/Long';
import { features } from '../features';
import { distance } from '../field/Grid';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { REASON } from '../role/Bag';
import { truthsOf } from '../role/mantra';
import { useItem } from '../role/useItem';
import { rules } from '../rules';
import type { Session } from '../Session';

/** Stands for automatic recycling among the ticked things. */
const BY_ITSELF = -1;

/** What players do with their things. */
export const bagRequests = handlers({
    10004({ server, player }, count, itemId, lid, param) {
        if (player) useItem(server, player, { itemId, lid: lid.toNumber(), count, param });
    },
    10007(session, lids) {
        if (session.player) recycle(session, session.player, new Set(lids.map(lid => lid.toNumber())));
    },
    10033({ player }, lid, cell) {
        if (!player?.bag.put(lid.toNumber(), cell)) return;
        player.session.send(10002, player.bag.all());
    },
    10034({ player }) {
        if (!player) return;
        player.bag.sort();
        player.session.send(10002, player.bag.all());
    },
    10036({ server, player }, itemId, group, isOn) {
        if (!player) return;
        const ids = itemId === BY_ITSELF || itemId > 0 ? [itemId] : server.data.recyclingGroup(group);
        const others = player.role.recycling.filter(id => !ids.includes(id));
        player.role.recycling = isOn ? [...others, ...ids] : others;
        player.session.send(10037, { equipLevelIds: player.role.recycling });
    },
    67046(session, lid, count) {
        if (session.player) putDown(session, session.player, lid.toNumber(), count);
    },
    67031(session, lid) {
        reachFor(session, [lid.toNumber()], 0);
    },
    67069(session, lids) {
        reachFor(
            session,
            lids.map(lid => lid.toNumber()),
            rules.pickUpRange,
        );
    },
    13017({ server, player }, always, wearer, position, lid) {
        if (player?.session.understands(always === 1 && isSelf(player, wearer)))
            server.wardrobe.wear(player, lid.toNumber(), position);
    },
    13003({ server, player }, always, wearer, position) {
        if (player?.session.understands(always === 1 && isSelf(player, wearer)))
            server.wardrobe.takeOff(player, position);
    },
    277001({ player }) {
        player?.session.send(277002, truthsOf(player.role));
    },
    33021({ server, player }) {
        if (player) server.looks.tell(player);
    },
    33006({ server, player }, id) {
        if (player) server.looks.wear(player, id);
    },
    33023({ server, player }, id) {
        if (player) server.looks.raise(player, id);
    },
    33008({ server, player }, id) {
        if (player) server.looks.takeOff(player, id);
    },
});

/** Some windows name the player, others nobody. */
const isSelf = ({ lid }: Player, wearer: Long): boolean => wearer.isZero() || wearer.toNumber() === lid;

function recycle({ server }: Session, player: Player, lids: ReadonlySet<number>): void {
    const { bag } = player;
    const things = bag.things.filter(
        thing => lids.has(thing.lid) && !bag.isKept(thing) && yieldOf(thing.itemId).length > 0,
    );
    if (!things.length) return player.session.refuse('请选择要回收的装备');
    function yieldOf(itemId: number) {
        return server.data.item(itemId)?.recycling ?? [];
    }
    for (const thing of things) {
        bag.useUp(thing);
        const spent = features().flatMap(({ returned }) => returned?.(thing) ?? []);
        for (const { itemId, count } of [...yieldOf(thing.itemId), ...spent]) bag.give(itemId, count, true);
    }
    server.bagChanged(player, REASON.recycled);
    server.tasks.count(player, 'recycle', 0, things.length);
}

/** Bound things are gone then; others lie on the ground for everybody. */
function putDown({ server }: Session, player: Player, lid: number, count: number): void {
    const thing = player.bag.find(lid);
    if (!thing || count < 1 || count > thing.count || player.hp <= 0) return;
    if (player.bag.isKept(thing)) return player.session.refuse('已投保或交易中的装备不能丢弃');
    const { itemId, bound } = thing;
    player.bag.useUp(thing, count);
    const { drops } = server.world;
    if (!bound) drops.drop(server.world.fieldOf(player), player, { itemId, count, ownerId: 0 });
    server.bagChanged(player, REASON.plain);
}

/** The next tick hands over what may be taken; whatever is too far away gets no answer. */
function reachFor({ server, player }: Session, lids: number[], range: number): void {
    if (!player) return;
    const { drops } = server.world.fieldOf(player);
    const near = lids.filter(lid => {
        const drop = drops.get(lid);
        return drop && distance(player, drop) <= range;
    });
    if (near.length && !server.isFaulty('ignorePickUp')) player.reachedFor.push(...near);
}
