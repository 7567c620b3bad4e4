/*
 * `fell` tells the field of a death and then parts the ways. A monster leaves loot, a corpse and,
 * if it is a boss, a tomb, until a timer spawns its breed again; a player is counted one death
 * more and may be raised by a timer. `revive` checks and charges what a player asks for, while
 * `rise` restores it without asking. Timers look at the state again when they fire, since much can
 * happen in between.
 */
import type { Place } from '../data';
import { features } from '../features';
import type { Field } from '../field/Field';
import { isMonster, type Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { Fighter, Tomb } from '../field/things';
import { LIST } from '../people/Friends';
import { rules } from '../rules';
import type { World } from '../World';

const BOSS_FELL = 1;
const STRANGER = '神秘玩家';

/** What follows when somebody falls, and how players come back. */
export class Deaths {
    constructor(private readonly world: World) {}

    fell(field: Field, fallen: Fighter, killer: Fighter): void {
        this.world.tell(field, fallen, 69006, { lid: fallen.lid, killerId: killer.lid, killerName: killer.name });
        if (isMonster(fallen)) this.monsterFell(field, fallen, killer);
        else this.playerFell(field, fallen as Player, killer);
    }

    /** At home, free of charge, or on the spot where it fell. */
    revive(player: Player, isHome: boolean): void {
        const { run } = this.world.fieldOf(player);
        if (player.hp > 0 || run?.revives) return; // there one comes back by itself
        // The price is taken here, before `rise`; a player who cannot pay stays down.
        if (!isHome && !this.paysToStay(player)) return;
        this.rise(player, isHome ? this.world.server.data.home : undefined);
    }

    /** Alive and well, where it fell or elsewhere. */
    rise(player: Player, place?: Place, field = place && this.world.fields.get(place.map)): void {
        const { world } = this;
        player.hp = player.maxHp;
        player.role.mp = player.maxMp;
        // The move comes before the message, which then goes to the field where the player stands
        // now and carries its new cell.
        if (place) world.moveTo(player, place.map, place.x, place.y, field);
        world.tell(world.fieldOf(player), player, 67105, {
            lid: player.lid,
            hp: player.hp,
            inner: player.role.mp,
            shield: 0,
            x: player.x,
            y: player.y,
        });
    }

    private paysToStay(player: Player): boolean {
        const { revival } = this.world.server.mapData(player.role.map) ?? {};
        if (!revival) {
            player.session.refuse('当前地图不能原地复活');
            return false;
        }
        // `deaths` already includes this one. With base 10, step 5 and most 30, the first death
        // costs 15, the third 25, and from the fourth on it is 30.
        const price = Math.min(revival.base + revival.step * player.deaths, revival.most);
        return this.world.server.charge(player, revival.money, price);
    }

    private monsterFell(field: Field, monster: Monster, slayer: Fighter): void {
        const { server } = this.world;
        const { breed, home } = monster;
        // A minion kills for its master, as long as that player is on this field.
        const master = isMonster(slayer) && slayer.isMinion ? field.players.get(slayer.master) : undefined;
        // The monster's owner comes first, whoever struck the last blow; loot, counting and the
        // announcement go by this choice.
        const killer = monster.owner ?? master ?? slayer;
        if (killer.kind === 'player') {
            this.world.drops.fall(field, monster, killer);
            server.killed(killer as Player, monster);
        }
        field.run?.fell(monster, killer);
        // Guests, and monsters of an instance that is not open, get neither a tomb nor a return:
        // the corpse is removed and that is the end.
        if (monster.isGuest || field.run?.isOpen === false) {
            server.clock.after(rules.corpseLies, () => field.remove(monster));
            return;
        }
        let tomb: Tomb | undefined;
        server.clock.after(rules.corpseLies, () => {
            field.remove(monster);
            if (!breed.isBoss) return;
            // The tomb is laid when the corpse goes, so that time is taken off: away 60,000 ms and
            // a corpse of 3,000 ms leave 57 seconds.
            const returnsAt = server.seconds + Math.round((breed.away - rules.corpseLies) / 1000);
            const { x, y } = monster;
            tomb = { kind: 'tomb', lid: this.world.newLid(), monsterId: breed.id, x, y, returnsAt };
            field.add(tomb);
        });
        // Counts from the fall, like the timer above. `breed.away` must be longer than
        // `rules.corpseLies`, or the tomb would be laid after this had run and nothing here would
        // remove it.
        server.clock.after(breed.away, () => {
            if (tomb) field.remove(tomb);
            this.world.spawn(field, breed, home);
            if (server.bosses.isListed(breed)) server.bosses.returned(field, monster);
        });
        if (server.bosses.isListed(breed)) server.bosses.fell(field, monster, killer.name);
        if (breed.isBoss) server.chat.announce(BOSS_FELL, killer.name, breed.name);
    }

    private playerFell(field: Field, player: Player, killer: Fighter): void {
        player.deaths++;
        const isPlayer = killer.kind === 'player';
        // A player who kills on a masked map is not entered among the enemies and is called
        // `STRANGER` in message 67127.
        const isStranger = isPlayer && this.world.server.mapData(player.role.map)?.isMasked === true;
        if (isPlayer && !isStranger) this.world.server.friends.met(player, killer as Player, LIST.enemies);
        const { run } = field;
        run?.fell(player, killer);
        if (killer.kind === 'player' && !run)
            for (const one of features()) one.slew?.(this.world.server, killer as Player, player);
        // An instance that revives sets its own delay; 0 means that no timer is started.
        const autoReliveTime = run?.revives ? run.lies(player) : rules.autoRevive;
        this.world.send(player, 67127, {
            killerName: isStranger ? STRANGER : killer.name,
            dieCount: player.deaths,
            autoReliveTime,
            leftFreeReliveCount: 0,
        });
        if (!autoReliveTime) return;
        const died = player.deaths;
        this.world.server.clock.after(autoReliveTime, () => {
            // Does nothing if the player has risen, has left this field, or has risen and died
            // again: the count of deaths then differs from `died`, and the later death has its own
            // timer.
            if (player.hp > 0 || player.deaths !== died || field.players.get(player.lid) !== player) return;
            if (run?.revives) this.rise(player, run.placeOf(player), field);
            else this.revive(player, true);
        });
    }
}
