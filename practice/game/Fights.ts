import type { SkillData } from './data';
import type { Field } from './field/Field';
import { distance } from './field/Grid';
import { isMonster, type Monster } from './field/Monster';
import type { Player } from './field/Player';
import type { Fighter } from './field/things';
import { directionOf, rules } from './rules';
import { hitPoints, type World } from './World';

/** Kinds of numbers over a struck head. */
const HURT = { plain: 0, critical: 1 };
const EVERYBODY = 4;

interface Hurt {
    id: number;
    plus: number;
    effectValue: number;
    hurt: number;
}

/** Who may strike whom, how hard, and what follows. */
export class Fights {
    constructor(private readonly world: World) {}

    cast(player: Player, skillId: number, targetId: number, x: number, y: number): void {
        const field = this.world.fieldOf(player);
        const skill = this.world.server.data.skill(skillId);
        const target = field.find(targetId);
        if (!skill || !this.mayCast(field, player, skill, target)) return this.showTruth(player, skillId);
        const { now } = this.world;
        player.nextBlowAt = now + rules.attackInterval;
        player.cooldowns.set(skillId, now + skill.cooldown);
        player.role.mp -= skill.mp;
        const centre = target ?? { x, y };
        if (centre.x !== player.x || centre.y !== player.y)
            player.dir = directionOf(centre.x - player.x, centre.y - player.y);
        const struck = target ? this.around(field, player, target, skill) : [];
        this.strike(field, player, struck, skill, centre);
        this.showTruth(player, skillId);
    }

    monsterStrikes(field: Field, monster: Monster, target: Fighter): void {
        this.strike(field, monster, [target], { id: rules.basicAttack, factor: 1 }, target);
    }

    private mayCast(field: Field, player: Player, skill: SkillData, target: Fighter | undefined): boolean {
        const { now } = this.world;
        return (
            player.hp > 0 &&
            player.role.skills[skill.id] !== undefined &&
            now >= (player.cooldowns.get(skill.id) ?? 0) - rules.attackGrace &&
            now >= player.nextBlowAt - rules.attackGrace &&
            player.role.mp >= skill.mp &&
            (!target || (distance(player, target) <= skill.range + 1 && this.isEnemy(field, player, target)))
        );
    }

    private isEnemy(field: Field, player: Player, other: Fighter): boolean {
        if (other.hp <= 0 || other.lid === player.lid) return false;
        if (isMonster(other)) return true;
        return (
            player.fightMode === EVERYBODY &&
            !field.grid.isSafe(player.x, player.y) &&
            !field.grid.isSafe(other.x, other.y)
        );
    }

    private around(field: Field, player: Player, target: Fighter, skill: SkillData): Fighter[] {
        if (!skill.radius) return [target];
        const others = [...field.monsters.values(), ...field.players.values()].filter(
            other =>
                other.lid !== target.lid &&
                distance(other, target) <= skill.radius &&
                this.isEnemy(field, player, other),
        );
        return [target, ...others];
    }

    /** One cast and all it does, sent together: the clients put it in time. */
    private strike(
        field: Field,
        attacker: Fighter,
        targets: Fighter[],
        { id: skillId, factor }: { id: number; factor: number },
        at: { x: number; y: number },
    ): void {
        const hurtList = targets.map(target => this.hurt(attacker, target, factor));
        this.world.tell(field, attacker, 69002, {
            skillId,
            attackerId: attacker.lid,
            skillLevel: 1,
            targetId: targets[0]?.lid ?? 0,
            x: at.x,
            y: at.y,
            dir: attacker.dir,
            hurtList,
            bufferList: [],
        });
        for (const target of targets) {
            this.world.tell(field, target, 69004, hitPoints(target));
            if (isMonster(target)) target.hurtBy(attacker);
            if (target.hp <= 0) this.fell(field, target, attacker);
        }
    }

    private hurt(attacker: Fighter, target: Fighter, factor: number): Hurt {
        const random = this.world.random();
        const isCritical = this.world.random() < rules.criticalChance;
        const blow = attacker.attack * factor * (0.9 + 0.2 * random) - target.defence;
        const hurt = Math.max(1, Math.round(blow * (isCritical ? rules.criticalFactor : 1)));
        target.hp = Math.max(0, target.hp - hurt);
        return { id: target.lid, plus: isCritical ? HURT.critical : HURT.plain, effectValue: 0, hurt };
    }

    private fell(field: Field, fallen: Fighter, killer: Fighter): void {
        this.world.tell(field, fallen, 69006, { lid: fallen.lid, killerId: killer.lid, killerName: killer.name });
        if (isMonster(fallen)) this.monsterFell(field, fallen, killer);
        else this.playerFell(field, fallen as Player, killer);
    }

    private monsterFell(field: Field, monster: Monster, killer: Fighter): void {
        const { server } = this.world;
        this.world.drops.fall(field, monster, killer);
        if (killer.kind === 'player') server.killed(killer as Player, monster);
        const { breed, home } = monster;
        const away = breed.isBoss ? rules.bossReturn : rules.monsterReturn;
        server.clock.after(rules.corpseLies, () => field.remove(monster));
        server.clock.after(away, () => this.world.spawn(field, breed, home));
    }

    private playerFell(field: Field, player: Player, killer: Fighter): void {
        player.deaths++;
        this.world.send(player, 67127, {
            killerName: killer.name,
            dieCount: player.deaths,
            autoReliveTime: rules.autoRevive,
            leftFreeReliveCount: 0,
        });
        const died = player.deaths;
        this.world.server.clock.after(rules.autoRevive, () => {
            if (player.hp <= 0 && player.deaths === died && field.players.has(player.lid)) this.revive(player, true);
        });
    }

    /** At home, or on the spot where it fell. */
    revive(player: Player, isHome: boolean): void {
        if (player.hp > 0) return;
        player.hp = player.maxHp;
        player.role.mp = player.maxMp;
        const { home } = this.world.server.data;
        if (isHome) this.world.moveTo(player, home.map, home.x, home.y);
        this.world.tell(this.world.fieldOf(player), player, 67105, {
            lid: player.lid,
            hp: player.hp,
            inner: player.role.mp,
            shield: 0,
            x: player.x,
            y: player.y,
        });
    }

    /** The true cool-down and mana after a cast, granted or refused. */
    private showTruth(player: Player, skillId: number): void {
        const ready = player.cooldowns.get(skillId) ?? this.world.now;
        const { clock } = this.world.server;
        this.world.send(player, 69005, { skillId, endTime: clock.date + ready - clock.now });
        this.world.send(player, 69009, { lid: player.lid, inner: player.role.mp, innerMax: player.maxMp });
    }
}
