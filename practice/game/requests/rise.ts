/*
 * Raises a player's standing and tells those concerned. Rank, realm, spirit and sect share
 * `ascend`: only if it succeeds is the new level read back from the role and sent. Rank and realm
 * then go through `riseTo`, spirit is told to the field, and the sect's levels go to the player
 * alone. Elixir points have their own functions.
 */
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { ascend, levelsOf } from '../role/ascents';
import { resetElixirs, spreadElixirs, tellElixirs } from '../role/elixirs';
import { PLAIN, riseTo, spiritOf } from '../role/standing';

/** Clients know a level by its group's hundreds. */
const tellSect = ({ role, session }: Player): void =>
    session.send(
        246002,
        Object.entries(levelsOf(role, 'sect')).map(([group, level]) => Number(group) * 100 + level),
    );

/** What everybody sees of a player: rank, realm and fighting spirit; the sect's skills, and the points of elixirs. */
export const riseRequests = handlers({
    286001({ player }) {
        // A role that hasn't risen yet has no entry and counts as level 0.
        if (player) player.session.send(286003, levelsOf(player.role, 'rank')[PLAIN] ?? 0);
    },
    286002({ server, player }) {
        if (!player || !ascend(server, player, 'rank')) return;
        // Read after `ascend`, so this is the level just reached.
        const level = levelsOf(player.role, 'rank')[PLAIN] ?? 0;
        player.session.send(286003, level);
        riseTo(server, player, 67116, level);
    },
    202003({ server, player }, always) {
        if (!player?.session.understands(always === 1) || !ascend(server, player, 'spirit')) return;
        const fashionId = spiritOf(player.role);
        player.session.send(202004, fashionId);
        const { world } = server;
        // The player gets the short answer above; this one names the player by lid, so that others
        // can tell whose looks changed.
        world.tell(world.fieldOf(player), player, 67111, { lid: player.lid, fashionType: 203, fashionId });
    },
    8064({ player }) {
        if (player) player.session.send(8066, levelsOf(player.role, 'realm')[PLAIN] ?? 0);
    },
    8065({ server, player }) {
        if (!player || !ascend(server, player, 'realm')) return;
        const level = levelsOf(player.role, 'realm')[PLAIN] ?? 0;
        player.session.send(8066, level);
        riseTo(server, player, 67115, level);
    },
    246001({ player }) {
        if (player) tellSect(player);
    },
    246003({ server, player }, group) {
        if (player && ascend(server, player, 'sect', group)) tellSect(player);
    },
    232001({ server, player }, points, group) {
        // One empty point or one of another group turns down the whole request, so points are
        // never spread in part. An empty list passes.
        const isOfGroup = points.every(point => point && server.data.elixirs.groupOf(point.type) === group);
        if (player?.session.understands(isOfGroup)) spreadElixirs(server, player, points);
    },
    232003({ server, player }, group) {
        if (player) resetElixirs(server, player, group);
    },
    232004({ server, player }) {
        if (player) tellElixirs(server, player);
    },
});
