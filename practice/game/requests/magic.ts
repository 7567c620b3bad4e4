import { handlers } from '../handlers';
import { REASON } from '../role/Bag';

/** Attributes of a new magic weapon, in 1/10000. */
const WHOLE = 10_000;

/** The making of magic weapons. */
export const magicRequests = handlers({
    244001(session, id) {
        const { server, player } = session;
        if (!player) return;
        const recipe = server.data.crafts.magicWeapon(id);
        const made = recipe?.products[Math.floor(server.random() * recipe.products.length)];
        if (!recipe || !made) return session.refuse('该配方不存在');
        if (!player.bag.takes([made], true)) return session.refuse('背包空间不足');
        if (!server.chargeAll(player, recipe.cost)) return;
        player.bag.give(made.itemId, made.count, true);
        server.bagChanged(player, REASON.plain);
        session.send(244002, { itemConfigId: made.itemId, magicWeaponAttributeRate: WHOLE, magicWeaponBuffId: 0 });
        server.saves.changed();
    },
});
