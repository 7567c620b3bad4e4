/*
 * `put` starts a chain of timers on the target or, if a buff with that id is there already, moves
 * its `endsAt`. `next` hurts once a second and sets the following timer itself until the time is
 * up or the target is dead or gone from the field; then it takes the buff off. Both share the one
 * object in `target.buffs`, and so a renewal reaches the chain that already runs.
 */
import { Long } from '#net/messages/Long';
import type { BuffAdded } from '#net/messages/records/BuffAdded';
import type { BuffData } from '../data';
import type { Field } from '../field/Field';
import type { Buff, Fighter } from '../field/things';
import { hitPoints, type World } from '../World';
import type { Deaths } from './Deaths';

const SECOND = 1000;
const PLAIN_NUMBER = 0;

/** What stays on the struck, and hurts them second by second. */
export class Buffs {
    constructor(
        private readonly world: World,
        private readonly deaths: Deaths,
    ) {}

    /** Puts a buff on somebody, or renews the one that is there. */
    put(field: Field, target: Fighter, { id, seconds, factor }: BuffData, caster: Fighter): BuffAdded {
        const endsAt = this.world.server.seconds + seconds;
        let buff = target.buffs.find(one => one.id === id);
        // No second chain here, or the target would be hurt twice a second. The running one keeps
        // its first caster and strength.
        if (buff) buff.endsAt = endsAt;
        else {
            buff = { id, bid: this.world.newLid(), endsAt };
            target.buffs.push(buff);
            // The hurt is fixed now: attack 100 and factor 0.25 give 25 a second, whatever the
            // caster's attack becomes later.
            this.next(field, target, buff, caster, Math.max(1, Math.round(caster.attack * factor)));
        }
        const long = Long.createLongFromNumber;
        return { lid: long(target.lid), buffId: id, bid: long(buff.bid), endTime: endsAt, buffCdEndTime: 0, param: '' };
    }

    private next(field: Field, target: Fighter, buff: Buff, caster: Fighter, hurt: number): void {
        const { server } = this.world;
        server.clock.after(SECOND, () => {
            // Compares the object too, so a timer does not hurt somebody who has left the field.
            if (target.hp > 0 && field.find(target.lid) === target) {
                target.hp = Math.max(0, target.hp - hurt);
                this.world.tell(field, target, 67125, { targetId: target.lid, param: -hurt, piaozi: PLAIN_NUMBER });
                this.world.tell(field, target, 69004, hitPoints(target));
                if (target.hp <= 0) this.deaths.fell(field, target, caster);
                else if (server.seconds < buff.endsAt) return this.next(field, target, buff, caster, hurt);
            }
            target.buffs.splice(target.buffs.indexOf(buff), 1);
            this.world.tell(field, target, 70001, { lid: target.lid, bid: buff.bid });
        });
    }
}
