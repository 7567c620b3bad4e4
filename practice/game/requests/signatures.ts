import { handlers } from '../handlers';
import { tellSignatures } from '../role/signatures';

/** Champions' signatures on gear. */
export const signatureRequests = handlers({
    279001({ player }) {
        if (player) tellSignatures(player);
    },
    279002(session, position, id) {
        const { server, player } = session;
        if (!player) return;
        const { active, worn } = player.role.signatures;
        if (!active.includes(id)) return session.refuse('尚未获得该签名');
        if (worn[position]) return session.refuse('该部位已镶嵌签名');
        for (const [other, known] of Object.entries(worn)) if (known === id) delete worn[Number(other)];
        worn[position] = id;
        tellSignatures(player);
        server.growth.shape(player);
    },
    279003({ server, player }, position) {
        if (!player) return;
        delete player.role.signatures.worn[position];
        tellSignatures(player);
        server.growth.shape(player);
    },
});
