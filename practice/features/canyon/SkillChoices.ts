import type { In } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import { SKILLS } from './content';

type Choice = NonNullable<In<126038>['panelInfo'][number]>;

const OFFERED = 3;

/** Each fighter may choose one of three skills for the battle. */
export class SkillChoices {
    private readonly all = new Map<number, Choice>();

    constructor(private readonly run: Run) {}

    /** Bots have made up their minds by then. */
    offer(): void {
        const { random } = this.run.server;
        for (const { uid, name, side, isBot, player } of this.run.seats.values()) {
            const known = player?.role.skills ?? {};
            const news = SKILLS.flatMap((skill, at) => (known[skill] ? [] : at + 1));
            const rows = news.length >= OFFERED ? news : SKILLS.map((_, at) => at + 1);
            const cfgId = rows
                .map(row => ({ row, order: random() }))
                .sort((a, b) => a.order - b.order)
                .slice(0, OFFERED)
                .map(({ row }) => row);
            const rId = Long.createLongFromNumber(uid);
            this.all.set(uid, { rId, roleName: name, camp: side, cfgId, select: isBot ? (cfgId[0] ?? 0) : 0 });
        }
        for (const player of this.run.people) this.tell(player);
    }

    /** For somebody who has come back. */
    remind(player: Player): void {
        const own = this.all.get(player.lid);
        if (!own) return;
        this.lend(player, own.select);
        this.tell(player);
    }

    choose(player: Player, row: number): void {
        const own = this.all.get(player.lid);
        if (!own || !player.session.understands(own.cfgId.includes(row))) return;
        if (own.select) return player.session.refuse('已经选择过技能');
        own.select = row;
        this.lend(player, row);
        this.tell(player);
        player.session.send(126040, row);
        // news open the window, so they are only for those who are still choosing
        for (const other of this.run.people) if (!this.all.get(other.lid)?.select) this.tell(other);
    }

    /** For this battle only: the role doesn't learn it. */
    private lend({ lentSkills }: Player, row: number): void {
        const skill = SKILLS[row - 1];
        if (skill) lentSkills.add(skill);
    }

    private tell({ session }: Player): void {
        session.send(126038, { panelInfo: [...this.all.values()] });
    }
}
