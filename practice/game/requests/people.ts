/*
 * Passes requests about friends, teams and mails on to the matching part of the server, and
 * answers those for rankings and team candidates directly. Ids arrive as Long and are handed on as
 * numbers, singly or as whole lists. Without a player nothing happens.
 */
import { handlers } from '../handlers';
import { board } from '../people/boards';

/**
 * The two kinds of invitation say yes with different numbers: 0 accepts a friend, while 0 for a
 * team is a no.
 */
const AGREED = { friend: 0, team: 1 } as const;

/** Friends, teams, mails and rankings. */
export const peopleRequests = handlers({
    26001({ server, player }, type) {
        if (player) player.session.send(26002, board(server, type));
    },
    36003({ server, player }, id) {
        if (player) server.mails.read(player, id.toNumber());
    },
    36005({ server, player }, ids) {
        if (player)
            server.mails.claim(
                player,
                ids.map(id => id.toNumber()),
            );
    },
    36006({ server, player }, ids) {
        if (player)
            server.mails.remove(
                player,
                ids.map(id => id.toNumber()),
            );
    },
    100004({ server, player }, kind, id, name) {
        if (player) server.friends.add(player, kind, id.toNumber(), name);
    },
    100006({ server, player }, kind, id) {
        if (player) server.friends.remove(player, kind, id.toNumber());
    },
    100007({ server, player }, answer, id) {
        if (player) server.friends.answer(player, answer === AGREED.friend, id.toNumber());
    },
    101001({ server, player }) {
        if (player) server.teams.show(player);
    },
    101004({ server, player }) {
        if (player) server.teams.found(player);
    },
    101006({ server, player }, team) {
        // The client must name the team the player is in now, so a late request for an earlier
        // team doesn't make the player leave the present one.
        if (player?.session.understands(team.toNumber() === player.teamId)) server.teams.leave(player);
    },
    101007({ server, player }, always, id) {
        if (player?.session.understands(always === 1)) server.teams.accept(player, id.toNumber());
    },
    101010({ server, player }, id) {
        if (player) server.teams.apply(player, id.toNumber());
    },
    101012({ server, player }) {
        if (player) server.teams.showNear(player);
    },
    101014({ server, player }, id) {
        if (player) server.teams.invite(player, id.toNumber());
    },
    101017({ server, player }) {
        // The optional chain also skips the arguments, so `candidates` isn't called without a
        // player. The three lists differ just in where the candidates come from.
        player?.session.send(101018, server.teams.candidates(player, 'near'));
    },
    101019({ server, player }) {
        player?.session.send(101020, server.teams.candidates(player, 'friends'));
    },
    101021({ server, player }) {
        player?.session.send(101022, server.teams.candidates(player, 'guild'));
    },
    101015({ server, player }, answer, id) {
        if (player) server.teams.answer(player, answer === AGREED.team, id.toNumber());
    },
});
