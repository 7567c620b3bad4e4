import type { In } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { dayNumber, periodNumber, unusedOf } from '../activities/calendar';
import type { Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Run } from '../instances/Run';
import type { Role } from '../Role';

const DIVISION = 1;
const [TODAY, THIS_WEEK] = [1, 2];
const MOST_RANKED = 20;
const long = Long.createLongFromNumber;

/** What is kept of a player's challenges. */
export interface ChallengeNotes {
    day: number;
    week: number;
    fights: number;
    bought: number;
    daily: number;
    weekly: number;
    best: number;
    /** It has been paid for, for good. */
    privilege?: boolean;
}

/** Entries a day that the privilege adds. */
const PRIVILEGED = 2;

/** The extreme challenge: a target that never falls, a minute to strike it, and who has done most. */
export class Challenge {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const notes = this.notes(player.role);
        const { fights, bought, daily, weekly, best, privilege } = notes;
        player.session.send(290002, {
            day: this.day,
            dailyHurt: long(daily),
            weeklyHurt: long(weekly),
            maxHurt: long(best),
            privilege: Number(privilege === true),
            fightCount: fights,
            buyCount: bought,
            dailyMaxHurt: long(best),
            extraCount: bought,
            usrExtraCount: this.entries(notes),
        });
    }

    showRanking(player: Player, type: number): void {
        const scores = [...this.scores(type)].sort((a, b) => b.damage - a.damage).slice(0, MOST_RANKED);
        const beanList: In<290008>['beanList'] = scores.map(({ uid, name, damage }, at) => ({
            rank: at + 1,
            name,
            parameter: 0,
            dataValue: long(damage),
            time: this.server.seconds,
            roleId: long(uid),
        }));
        player.session.send(290008, { type, division: DIVISION, beanList });
    }

    enter(player: Player): void {
        const { level } = this.server.data.challenge;
        if (player.hp <= 0 || player.field) return;
        if (player.role.level < level) return player.session.refuse(`需要达到${level}级`);
        if (!this.useEntry(player)) return;
        const { instance, target, at } = this.server.data.challenge;
        const run = this.server.instances.start(instance, {
            sides: [{ seats: 1, start: at }],
            revival: { after: 3 },
            struck(_run, fighter, seat) {
                fighter.hp = fighter.maxHp;
                seat.player?.session.send(290009, long(seat.damage));
            },
            ended: (run, one) => this.end(one, run.seats.get(one.lid)?.damage ?? 0, run),
        });
        if (!run) return;
        this.server.world.spawn(run.field, target, { x: at.x, y: at.y - 2 });
        this.server.instances.join(player, run, 1);
    }

    /** Repeats the best fight without fighting it. */
    skip(player: Player): void {
        const { best } = this.notes(player.role);
        if (!best) return player.session.refuse('请先完成一次挑战');
        const { quick } = this.server.data.challenge;
        if (!this.mayEnter(player) || !this.server.charge(player, quick.itemId, quick.count)) return;
        this.useEntry(player);
        this.end(player, best);
    }

    buy(player: Player): void {
        const notes = this.notes(player.role);
        const { most, price } = this.server.data.challenge;
        if (notes.bought >= most) return player.session.refuse('今日已达到购买上限');
        if (!this.server.charge(player, price.itemId, price.count)) return;
        notes.bought++;
        this.show(player);
    }

    /** The player has paid for the privilege. */
    grant(player: Player): void {
        this.notes(player.role).privilege = true;
        this.show(player);
    }

    private get day(): number {
        return dayNumber(this.server.date);
    }

    private notes(role: Role): ChallengeNotes {
        const { day } = this;
        const week = periodNumber(this.server.date, 'week');
        role.challenge ??= { day, week, fights: 0, bought: 0, daily: 0, weekly: 0, best: 0 };
        const notes = role.challenge;
        if (notes.day !== day) {
            const bought = unusedOf(notes.bought, this.entries(notes) - notes.fights);
            Object.assign(notes, { day, fights: 0, bought, daily: 0 });
        }
        if (notes.week !== week) Object.assign(notes, { week, weekly: 0 });
        return notes;
    }

    /** How often somebody with these notes may fight on their day. */
    private entries({ bought, privilege }: ChallengeNotes): number {
        return this.server.data.challenge.free + bought + (privilege ? PRIVILEGED : 0);
    }

    private mayEnter(player: Player): boolean {
        const notes = this.notes(player.role);
        if (notes.fights < this.entries(notes)) return true;
        player.session.refuse('次数已用完');
        return false;
    }

    private useEntry(player: Player): boolean {
        if (!this.mayEnter(player)) return false;
        this.notes(player.role).fights++;
        this.show(player);
        return true;
    }

    private end(player: Player, damage: number, run?: Run): void {
        const notes = this.notes(player.role);
        notes.daily += damage;
        notes.weekly += damage;
        notes.best = Math.max(notes.best, damage);
        this.server.instances.pay(player, this.rewardOf(damage));
        if (run) run.tellResult(player, 290006, long(damage));
        else player.session.send(290006, long(damage));
        this.show(player);
    }

    private rewardOf(damage: number): readonly Share[] {
        const { bands } = this.server.data.challenge;
        return bands.filter(({ above, most }) => damage > above && damage <= most).at(-1)?.rewards ?? [];
    }

    /** Neighbours take part, too: one good fight a day. */
    private *scores(type: number): Generator<{ uid: number; name: string; damage: number }> {
        const days = type === THIS_WEEK ? new Date(this.server.date).getDay() || 7 : 1;
        for (const { player } of this.server.neighbours?.all ?? [])
            yield { uid: player.lid, name: player.name, damage: 400 * player.role.level * days };
        for (const role of this.server.saves.roles()) {
            const { daily, weekly } = this.notes(role);
            const damage = type === TODAY ? daily : weekly;
            if (damage > 0) yield { uid: role.uid, name: role.name, damage };
        }
    }
}
