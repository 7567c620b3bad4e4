/*
 * Makes magic weapons at random and passes requests about their slots on to `server.magicSlots`. A
 * making picks the product first, then checks the room, charges the cost and adds the weapon with
 * its rolled attributes.
 */
import { handlers } from '../handlers';
import { REASON } from '../role/Bag';

/** Attributes of a new magic weapon, in 1/100: the least, and how much better it may be. */
const [LEAST, RANGE] = [80, 40];

/** The making of magic weapons, and their slots in gear. */
export const magicRequests = handlers({
    244001(session, id) {
        const { server, player } = session;
        if (!player) return;
        const recipe = server.data.crafts.magicWeapon(id);
        const made = recipe?.products[Math.floor(server.random() * recipe.products.length)];
        if (!recipe || !made) return session.refuse('该配方不存在');
        if (!player.bag.takes([made], true)) return session.refuse('背包空间不足');
        // Charged last of the checks, because nothing after it can refuse any more.
        if (!server.chargeAll(player, recipe.cost)) return;
        // Whole percents in ten-thousandths: a random number of 0 gives 8000, 0.5 gives 10000, and
        // just below 1 gives 12000.
        const magicWeaponAttributeRate = 100 * Math.round(LEAST + RANGE * server.random());
        player.bag.add({ ...made, bound: true, refined: { magicWeaponAttributeRate } });
        server.bagChanged(player, REASON.plain);
        session.send(244002, { itemConfigId: made.itemId, magicWeaponAttributeRate, magicWeaponBuffId: 0 });
    },
    244003({ server, player }, id) {
        if (player) server.magicSlots.unlock(player, id);
    },
    244004({ server, player }) {
        if (player) server.magicSlots.tell(player);
    },
    244005({ server, player }, weapons) {
        // Empty entries of the message vanish here, so `setIn` gets only complete pairs.
        const wanted = weapons.flatMap(weapon =>
            weapon ? [{ lid: weapon.weaponId.toNumber(), slot: weapon.slotConfigId }] : [],
        );
        if (player) server.magicSlots.setIn(player, wanted);
    },
    244006({ server, player }, ids) {
        if (player) server.magicSlots.takeOut(player, ids);
    },
});
