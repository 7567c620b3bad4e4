/*
 * Hands requests about the companion to the role code, which gets just the player and no server;
 * two different requests end in the same `changeCompanion`.
 */
import { handlers } from '../handlers';
import { changeCompanion, raiseCompanion, tellCompanion } from '../role/companion';

/** The player's companion. */
export const companionRequests = handlers({
    239002({ player }) {
        if (player) raiseCompanion(player);
    },
    239003({ player }, id) {
        if (player) changeCompanion(player, id);
    },
    239004({ player }, id) {
        if (player) changeCompanion(player, id);
    },
    239005({ player }) {
        if (player) tellCompanion(player);
    },
});
