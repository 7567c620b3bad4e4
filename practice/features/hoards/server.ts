/*
 * Marks the keeper of a hoard with the player who struck him first, and frees him again once that
 * player has let go. Blows set the owner, a check every second clears him, and both go through one
 * function that also makes the field's players see the monster anew. Two requests stand beside
 * this: one has a monster shown again, the other calls the player's guild to where the player is.
 */
import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import { isMonster, type Monster } from '../../game/field/Monster';
import type { Run } from '../../game/instances/Run';
import { HOARD } from './content';

const NEW_CALL = 1;
const long = Long.createLongFromNumber;

/** Clients hear whose it is when it comes into their view: so it does anew. */
function own({ field }: Run, monster: Monster, owner: Monster['owner']): void {
    monster.owner = owner;
    for (const player of field.players.values()) player.seen.delete(monster.lid);
}

/** Whoever strikes the keeper of a hoard first may keep what he leaves, unless he lets go of him. */
export default feature({
    events: {
        [HOARD]: {
            revival: { at: 'home' },
            struck(run, target, by) {
                if (isMonster(target) && !target.owner && by.player) own(run, target, by.player);
            },
            everySecond(run) {
                for (const monster of run.field.monsters.values()) {
                    const { owner, hp, maxHp } = monster;
                    // The owner is gone when dead, no longer in the field, or when the monster is
                    // back at full hp, say 500 of 500. Without an owner this is falsy, so nobody
                    // is told again each second.
                    const isGone = owner && (owner.hp <= 0 || !run.field.find(owner.lid) || hp === maxHp);
                    // A monster that has died keeps its owner, even if he is gone by then.
                    if (isGone && hp > 0) own(run, monster, null);
                }
            },
        },
    },
    requests: {
        67035({ server, player }, lid) {
            if (player && server.world.fieldOf(player).monsters.has(lid.toNumber())) player.seen.delete(lid.toNumber());
        },
        73048({ server, player }) {
            const guild = player && server.guilds.of(player.role);
            if (!player) return;
            if (!guild) return player.session.refuse('还未加入行会，请先加入行会再使用！');
            const { lid, name, role, x, y } = player;
            const infos = { seekerId: long(lid), seekerName: name, mapId: role.map, x, y, time: server.seconds };
            server.guilds.tell(guild, 23091, {
                type: NEW_CALL,
                infos: { recordId: long(server.saves.newId()), ...infos },
            });
        },
    },
});
