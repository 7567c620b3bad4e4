/*
 * Raises awakenings of single skills and inscriptions by type, and turns the levels reached into
 * attributes. Both raises run alike: the present level picks a step, its cost is charged, the new
 * level is written to the role, then the client gets the list anew and the body is shaped again.
 * The levels live on the role, where a missing entry counts as 0. A step serves two ends: its
 * attributes are what the present level gives, its cost is the price of the next.
 */
import type { Attributes, GrowthStep, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';

/** Awakenings and inscriptions of skills. */
export class SkillGrowth {
    constructor(private readonly server: GameServer) {}

    tellAwakenings({ role, session }: Player): void {
        // A skill without a step at level 0 cannot be awakened at all, so it is left out.
        const own = this.server.data.skillsOf(role.career).filter(({ id }) => this.growth.awakening(id, 0));
        session.send(
            9009,
            own.map(({ id }) => ({ skill: id, lv: role.awakenings[id] ?? 0 })),
        );
    }

    tellInscriptions({ role, session }: Player): void {
        session.send(
            9013,
            this.growth.inscriptionTypes.map(type => ({ type, level: role.inscriptions[type] ?? 0 })),
        );
    }

    awaken(player: Player, skill: number): void {
        const { role, session } = player;
        if (!role.skills[skill]) return session.refuse('请先学习该技能');
        const level = role.awakenings[skill] ?? 0;
        if (!this.pay(player, this.growth.awakening(skill, level))) return;
        role.awakenings[skill] = level + 1;
        this.tellAwakenings(player);
        this.server.growth.shape(player);
    }

    inscribe(player: Player, type: number): void {
        const { role } = player;
        const level = role.inscriptions[type] ?? 0;
        if (!this.pay(player, this.growth.inscription(type, level, role.career))) return;
        role.inscriptions[type] = level + 1;
        this.tellInscriptions(player);
        this.server.growth.shape(player);
    }

    private get growth() {
        return this.server.data.skillGrowth;
    }

    /** Takes the price of the next level, if there is one. */
    private pay(player: Player, step: GrowthStep | undefined): boolean {
        // An empty cost marks the top just as a missing step does, so the last step can still
        // carry attributes for skillGains.
        if (step?.cost.length) return this.server.chargeAll(player, step.cost);
        player.session.refuse('当前已为最高等级');
        return false;
    }
}

/** Everything that the growth of skills adds to a role. */
export function skillGains({ skillGrowth, skillsOf }: PracticeData, role: Role): Attributes[] {
    const { awakenings, inscriptions, career } = role;
    const types = skillGrowth.inscriptionTypes;
    const sum = Object.values(awakenings).reduce((total, level) => total + level, 0);
    // The weakest type decides: levels 3, 3 and 2 give 2, and a type never raised holds it at 0.
    const least = Math.min(...types.map(type => inscriptions[type] ?? 0));
    return [
        ...skillsOf(career).map(({ id }) => skillGrowth.awakening(id, awakenings[id] ?? 0)?.attributes ?? []),
        ...types.map(type => skillGrowth.inscription(type, inscriptions[type] ?? 0, career)?.attributes ?? []),
        skillGrowth.awakened(sum),
        skillGrowth.inscribed(least),
    ];
}
