/*
 * Takes a player's cast from the check to its effects: `cast` asks `mayCast`, charges for the
 * skill, gathers the struck through `around` and passes them to `strike`. `strike` lowers hit
 * points through `hurt`, puts buffs on the survivors, tells the field and hands the dead to
 * `Deaths`. Monsters enter at `strike` directly, so whoever calls `monsterStrikes` has to have
 * chosen a proper target. `isEnemy` is the one rule for both the aimed target and those around it.
 */
import type { BuffAdded } from '#net/messages/records/BuffAdded';
import type { SkillData } from '../data';
import { features } from '../features';
import type { Field } from '../field/Field';
import { distance } from '../field/Grid';
import { isMonster, type Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { Fighter } from '../field/things';
import { guiltOf } from '../role/guilt';
import { directionOf, rules } from '../rules';
import { hitPoints, type World } from '../World';
import { Buffs } from './Buffs';
import { Deaths } from './Deaths';
import { SPARED } from './friends';

/** Kinds of numbers over a struck head. */
const HURT = { plain: 0, critical: 1 };
/** Modes in which a player may strike others, and the one that strikes criminals only. */
const STRIKES_PLAYERS: readonly number[] = [1, 2, 4, 6, 7];
const JUSTICE = 3;

/**
 * Modes that are neither 3 nor in the list, such as 0, strike nobody. In a listed mode `SPARED`
 * may still exempt the other, and a mode without an entry there exempts nobody.
 */
const strikes = (player: Player, other: Player): boolean => {
    const { fightMode } = player;
    if (fightMode === JUSTICE) return guiltOf(other.role) > 0;
    return STRIKES_PLAYERS.includes(fightMode) && !SPARED[fightMode]?.(player, other);
};

interface Hurt {
    id: number;
    plus: number;
    effectValue: number;
    hurt: number;
}

/** Who may strike whom, and how hard. */
export class Fights {
    readonly buffs: Buffs;
    readonly deaths: Deaths;

    constructor(private readonly world: World) {
        // `Deaths` comes first because `Buffs` needs it: a buff can kill as well.
        this.deaths = new Deaths(world);
        this.buffs = new Buffs(world, this.deaths);
    }

    cast(player: Player, skillId: number, targetId: number, x: number, y: number): void {
        const field = this.world.fieldOf(player);
        const skill = this.world.server.data.skill(skillId);
        const target = field.find(targetId);
        // A refused cast changes nothing but is still answered, so that the client can correct
        // what it shows.
        if (!skill || !this.mayCast(field, player, skill, target)) return this.showTruth(player, skillId);
        const { now } = this.world;
        // Counts from the planned moment if the cast came a little early. Planned for 1000, cast
        // at 950, with an interval of 800: the next is due at 1800, not 1750, so early casts win
        // no time.
        player.nextBlowAt = Math.max(player.nextBlowAt, now) + rules.attackInterval;
        player.cooldowns.set(skillId, now + skill.cooldown);
        player.role.mp -= skill.mp;
        const centre = target ?? { x, y };
        // A cast on its own cell has no direction; the player keeps facing as before.
        if (centre.x !== player.x || centre.y !== player.y)
            player.dir = directionOf(centre.x - player.x, centre.y - player.y);
        const { awakenings, inscriptions } = player.role;
        const growth = this.world.server.data.skillGrowth.damage(awakenings[skillId] ?? 0, inscriptions);
        // A copy, since `skill` comes from the server's data and growth belongs to this player
        // alone.
        const grown = { ...skill, factor: skill.factor * growth };
        // Without a target or a factor nobody is struck, yet `strike` still runs to show the cast.
        const struck = target && skill.factor ? this.around(field, player, target, skill) : [];
        this.strike(field, player, struck, grown, centre);
        for (const one of features()) one.cast?.(this.world.server, player, skillId, target);
        this.showTruth(player, skillId);
    }

    monsterStrikes(field: Field, monster: Monster, target: Fighter): void {
        this.strike(field, monster, [target], { id: rules.basicAttack, factor: 1 }, target);
    }

    isEnemy(field: Field, player: Player, other: Fighter): boolean {
        if (other.hp <= 0 || other.lid === player.lid) return false;
        // A minion is as much an enemy as its master. If the master is not on the field, it cannot
        // be struck.
        if (isMonster(other) && other.isMinion) {
            const master = field.players.get(other.master);
            return master !== undefined && this.isEnemy(field, player, master);
        }
        // Side 0 is no side, so two fighters with 0 are not allies.
        const isOfSide = player.side > 0 && player.side === other.side;
        const { robs, isLawless } = field.run?.kind ?? {};
        // Monsters need no fight mode or unsafe ground; one of the player's own side can be struck
        // only where `robs` allows it.
        if (isMonster(other)) return !isOfSide || Boolean(robs?.(player, other));
        return (
            (player.side && !isLawless ? !isOfSide : strikes(player, other as Player)) &&
            !field.grid.isSafe(player.x, player.y) &&
            !field.grid.isSafe(other.x, other.y)
        );
    }

    private mayCast(field: Field, player: Player, skill: SkillData, target: Fighter | undefined): boolean {
        const { now } = this.world;
        return (
            player.hp > 0 &&
            (player.role.skills[skill.id] !== undefined || player.lentSkills.has(skill.id)) &&
            now >= (player.cooldowns.get(skill.id) ?? 0) - rules.attackGrace &&
            now >= player.nextBlowAt - rules.castJitter &&
            player.role.mp >= skill.mp &&
            (!target || (distance(player, target) <= skill.range + 1 && this.isEnemy(field, player, target)))
        );
    }

    private around(field: Field, player: Player, target: Fighter, skill: SkillData): Fighter[] {
        if (!skill.radius) return [target];
        const others = [...field.monsters.values(), ...field.players.values()].filter(
            other =>
                other.lid !== target.lid &&
                !(isMonster(other) && other.isCart) && // nobody robs by accident
                distance(other, target) <= skill.radius &&
                this.isEnemy(field, player, other),
        );
        // The target stays first, because `strike` names `targets[0]` as the one aimed at.
        return [target, ...others];
    }

    /** One cast and all it does, sent together: the clients put it in time. */
    private strike(
        field: Field,
        attacker: Fighter,
        targets: Fighter[],
        { id: skillId, factor, buff }: Pick<SkillData, 'id' | 'factor' | 'buff'>,
        at: { x: number; y: number },
    ): void {
        // Hit points fall for the whole group before anything else, so the buffs below go only to
        // those who live.
        const hurtList = targets.map(target => this.hurt(field, attacker, target, factor));
        const bufferList: BuffAdded[] = [];
        if (buff) {
            for (const target of targets)
                if (target.hp > 0) bufferList.push(this.buffs.put(field, target, buff, attacker));
        }
        // Sent before the hit points and deaths that follow from it, so clients hear of the blow
        // first.
        this.world.tell(field, attacker, 69002, {
            skillId,
            attackerId: attacker.lid,
            skillLevel: 1,
            targetId: targets[0]?.lid ?? 0,
            x: at.x,
            y: at.y,
            dir: attacker.dir,
            hurtList,
            bufferList,
        });
        for (const target of targets) {
            this.world.tell(field, target, 69004, hitPoints(target));
            if (isMonster(target)) target.hurtBy(attacker);
            else this.world.server.neighbours?.struck(target, attacker);
            if (target.hp <= 0) this.deaths.fell(field, target, attacker);
        }
    }

    private hurt(field: Field, attacker: Fighter, target: Fighter, factor: number): Hurt {
        const luck = rules.leastDamage + (rules.mostDamage - rules.leastDamage) * this.world.random();
        const isCritical = this.world.random() < rules.criticalChance;
        // Defence is taken off before the critical factor applies: attack 100, factor 1.5, luck 1
        // and defence 30 make 120, and a critical factor of 2 makes that 240. A blow that defence
        // outweighs still hurts by 1.
        const blow = attacker.attack * factor * luck - target.defence;
        const hurt = Math.max(1, Math.round(blow * (isCritical ? attacker.criticalFactor : 1)));
        target.hp = Math.max(0, target.hp - hurt);
        field.run?.struck(attacker, target, hurt);
        return { id: target.lid, plus: isCritical ? HURT.critical : HURT.plain, effectValue: 0, hurt };
    }

    /** The true cool-down and mana after a cast, granted or refused. */
    private showTruth(player: Player, skillId: number): void {
        const ready = player.cooldowns.get(skillId) ?? this.world.now;
        const { clock } = this.world.server;
        // Cool-downs run on `clock.now`, but the client gets a time on the scale of `clock.date`:
        // ready at 8000 when `now` is 5000 becomes `date` + 3000.
        this.world.send(player, 69005, { skillId, endTime: clock.date + ready - clock.now });
        this.world.send(player, 69009, { lid: player.lid, inner: player.role.mp, innerMax: player.maxMp });
    }
}
