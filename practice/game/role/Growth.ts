import { blankAnswer } from '#net/messages/catalogue';
import type { SkillBean } from '#net/messages/groups/SkillModel';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { attributesBean } from './body';

/** What can change on a figure, as everybody near it is told. */
const UPDATE = { maxHp: 1, hp: 2, maxMp: 3, mp: 4, level: 5 };
/** Levels that everybody hears of. */
const PRAISED = [10, 20, 30];
const LEVEL_REACHED = 3;

/** Experience, levels, skills, and what gear and level make of a body. */
export class Growth {
    constructor(private readonly server: GameServer) {}

    gain(player: Player, experience: number): void {
        const { role } = player;
        if (experience <= 0) return;
        role.exp += experience;
        const from = role.level;
        while (role.exp >= this.needed(player)) {
            role.exp -= this.needed(player);
            role.level++;
        }
        this.tellExperience(player, experience);
        if (role.level > from) this.risen(player, from);
    }

    tellExperience(player: Player, gained: number): void {
        const { exp } = player.role;
        player.session.send(8003, { ...blankAnswer(8003), exp: gained, curExp: exp, upgrade: this.needed(player) });
    }

    /** The player's level or gear has changed: so do its attributes, for itself and for whoever sees it. */
    shape(player: Player): void {
        player.shape();
        this.tellBody(player);
        this.tellFigure(player, ['maxHp', player.maxHp], ['hp', player.hp], ['maxMp', player.maxMp]);
    }

    /** All skills of the career; those that are still to be learnt have level 0. */
    skills({ role }: Player): SkillBean[] {
        return this.server.data.skillsOf(role.career).map(({ id }) => skillBean(id, role.skills[id] ?? 0));
    }

    private tellBody({ body, session }: Player): void {
        session.send(8001, attributesBean(body, false));
        session.send(8011, body.power);
    }

    private needed({ role }: Player): number {
        return this.server.data.growth(role.career, role.level).experience;
    }

    private risen(player: Player, from: number): void {
        const { role, session } = player;
        session.send(8004, { uid: role.uid, curLevel: role.level, levelPower: 0 });
        this.server.activities.risen(player, from);
        this.server.teams.changed(player);
        player.shape();
        if (player.hp > 0) player.hp = player.maxHp; // the fallen wait for their revival
        role.mp = player.maxMp;
        this.tellBody(player);
        this.tellFigure(
            player,
            ['level', role.level],
            ['maxHp', player.maxHp],
            ['hp', player.hp],
            ['maxMp', player.maxMp],
            ['mp', role.mp],
        );
        for (const { id, level } of this.server.data.skillsOf(role.career)) {
            if (role.skills[id] || level > role.level) continue;
            role.skills[id] = 1;
            session.send(9004, { skillBean: skillBean(id, 1), fightValue: 0 });
        }
        for (const level of PRAISED) {
            if (from < level && role.level >= level) this.server.chat.announce(LEVEL_REACHED, role.name, level);
        }
    }

    private tellFigure(player: Player, ...changes: [what: keyof typeof UPDATE, value: number][]): void {
        const { world } = this.server;
        world.tell(world.fieldOf(player), player, 67114, {
            lid: player.lid,
            updateList: changes.map(([what, value]) => ({ updateType: UPDATE[what], value })),
        });
    }
}

const skillBean = (skillId: number, level: number): SkillBean => ({
    skillId,
    level,
    breakthrough: 0,
    skillState: true,
    skilledPoint: 0,
    skillSpecIds: [],
});
