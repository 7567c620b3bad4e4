import { handlers } from '../handlers';
import { digUp } from '../role/treasure';

/** Digging for what treasure maps promise. */
export const treasureRequests = handlers({
    67047({ server, player }) {
        if (player) digUp(server, player);
    },
});
