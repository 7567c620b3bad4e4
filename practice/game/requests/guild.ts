/*
 * Sorts what guild members ask for among four parts of the server: `guilds` for membership and
 * settings, `packets`, `relations` for proposals between players, and `works` for donations, the
 * guild's ground and totems. Small numbers from the client are turned into booleans or checked
 * against fixed values here. Most requests are otherwise passed on as they are, with ids as plain
 * numbers; only the random name and the announcement are answered from this code.
 */
import { handlers } from '../handlers';

const LONGEST_NOTICE = 200;
/**
 * This answer alone admits applicants; other values count as a no. Proposals below say yes with 1
 * instead.
 */
const AGREED = 2;
const ON_OFF = [0, 1];
/** Setting -> its values: admission, and who may call all members. */
const SETTINGS: Readonly<Record<number, readonly number[]>> = { 1: ON_OFF, 2: [0, 1, 2] };

/** Guilds: who is in, and what members do. */
export const guildRequests = handlers({
    1102({ server, player }) {
        if (player) player.session.send(1103, server.guilds.randomName());
    },
    23001({ server, player }, id) {
        if (player) server.guilds.apply(player, id.toNumber());
    },
    23004({ server, player }, name, always, isOpen, minLevel) {
        // The fixed 1 and the two values of `isOpen` are checked first, so 0 really means closed
        // and isn't just a leftover of unknown values.
        if (player?.session.understands(always === 1 && ON_OFF.includes(isOpen)))
            server.guilds.found(player, name, isOpen === 1, minLevel);
    },
    23006({ server, player }, text) {
        // `leads` yields the guild only if the player may speak for it; for others the text is
        // dropped without an answer.
        const guild = player && server.guilds.leads(player);
        if (!guild) return;
        // Spreading splits by code points, so the cut at 200 can't tear a surrogate pair apart.
        // The guild is told the shortened text, the same that is stored.
        guild.announcement = [...text].slice(0, LONGEST_NOTICE).join('');
        server.guilds.tell(guild, 23016, guild.announcement);
    },
    23008({ server, player }, filter) {
        if (player) server.guilds.list(player, filter === 1);
    },
    23010({ server, player }) {
        if (player) server.guilds.welcome(player);
    },
    23018({ server, player }, applicants, answer) {
        if (player)
            server.guilds.answer(
                player,
                applicants.map(id => id.toNumber()),
                answer === AGREED,
            );
    },
    23019({ server, player }, member, post) {
        if (player) server.guilds.promote(player, member.toNumber(), post);
    },
    23023({ server, player }, type, value, minLevel) {
        // An unknown type has no list and ends up as false. Type 2 takes 0 to 2, type 1 only 0 and
        // 1.
        if (player?.session.understands(SETTINGS[type]?.includes(value) ?? false))
            server.guilds.set(player, type, value, minLevel);
    },
    23037({ server, player }, id) {
        if (player) server.packets.grab(player, id.toNumber());
    },
    23039({ server, player }) {
        if (player) server.packets.show(player);
    },
    23056({ server, player }, guest) {
        if (player) server.guilds.invite(player, guest.toNumber());
    },
    23059({ server, player }) {
        if (player) server.guilds.leave(player);
    },
    23072({ server, player }) {
        if (player) server.works.goHome(player);
    },
    23121({ server, player }, id, kind) {
        if (player) server.relations.propose(player, id.toNumber(), kind);
    },
    23123({ server, player }, id, answer) {
        if (player) server.relations.answer(player, id.toNumber(), answer === 1);
    },
    23130({ server, player }, count) {
        if (player) server.works.offer(player, count);
    },
    23136({ server, player }) {
        if (player) server.works.tellDonations(player);
    },
    23138({ server, player }, id, count) {
        if (player) server.works.donate(player, id, count);
    },
    264001({ server, player }) {
        if (player) server.works.openGround(player);
    },
    264002({ server, player }) {
        if (player) server.works.enterGround(player);
    },
    264003({ server, player }) {
        if (player) server.works.tellGround(player);
    },
    264007({ server, player }) {
        if (player) server.works.spin(player);
    },
    292001({ server, player }, type, itemId, count) {
        if (player) server.works.feedTotem(player, type, itemId, count);
    },
    292002({ server, player }) {
        if (player) server.works.tellTotems(player);
    },
});
