import type { BuffAdded } from '#core/contracts/messages';
import type { GameTime, IUpdateable } from '#core/GameTime';
import { emIns, late } from '#core/late';
import { clock } from '#platform/clock';
import type { Fighter } from './Fighter';
import { NormalHurtSkill } from './NormalHurtSkill';
import type { CastKeeper, SkillBase } from './SkillBase';
import type { SkillHurt } from './SkillHurt';
import { showBlow } from './showBlow';

const MOST_IDLE = 100;
/** Longest time in ms that a bar or a fall waits for its blow. */
const PATIENCE = 1000;
/** Own casts that the server has not answered by then were lost. */
const ANSWER_TIME = 3000;

interface Awaited {
    uid: string;
    until: number;
    run(): void;
}

/** An own cast, played before the server has said what it does. */
interface Unanswered {
    skillId: number;
    releasedAt: number;
    /** `null`: already gone. */
    cast: SkillBase | null;
    isAnswered: boolean;
}

/**
 * All casts that are on the screen.
 *
 * - `createSkill().release(…)` shows a cast; it comes back by itself.
 * - An own cast starts without its blows; `answer` hands them over when the server has spoken, `settled` ends the wait.
 * - `afterBlows(uid, run)`: hit points and deaths come together with the blow that causes them.
 */
export class SkillManager implements IUpdateable, CastKeeper {
    static readonly Instance = new SkillManager();
    enabled = true;
    /** How many own casts in a row the server has not granted. */
    refusals = 0;
    private readonly live = new Set<SkillBase>();
    private readonly idle: SkillBase[] = [];
    private awaited: Awaited[] = [];
    private unanswered: Unanswered[] = [];

    /** How many casts are live. */
    get size(): number {
        return this.live.size;
    }

    createSkill(): SkillBase {
        const skill = this.idle.pop() ?? new NormalHurtSkill(this);
        this.live.add(skill);
        return skill;
    }

    /** The cast is over. */
    readyToDie(skill: SkillBase): void {
        skill.dispose();
    }

    /** Takes a cast back that has been cleared. */
    returnSkill(skill: SkillBase): void {
        if (!this.live.delete(skill)) return;
        for (const entry of this.unanswered) if (entry.cast === skill) entry.cast = null;
        if (this.idle.length < MOST_IDLE) this.idle.push(skill);
    }

    update(time: GameTime): void {
        for (const skill of [...this.live]) if (skill.enabled) skill.update(time);
        const { awaited } = this;
        if (!awaited.length) return;
        this.awaited = [];
        for (const entry of awaited) {
            if (time.totalGameTime < entry.until && this.isStruckSoon(entry.uid)) this.awaited.push(entry);
            else entry.run();
        }
    }

    /** Runs now, or with the last blow that is on its way to an entity. */
    afterBlows(uid: string, run: () => void): void {
        if (this.isStruckSoon(uid)) this.awaited.push({ uid, until: clock.now + PATIENCE, run });
        else run();
    }

    /** The own player has begun a cast; the server will answer. */
    expect(cast: SkillBase): void {
        const releasedAt = clock.now;
        this.unanswered = this.unanswered.filter(entry => releasedAt - entry.releasedAt < ANSWER_TIME);
        this.unanswered.push({ skillId: cast.skillid, releasedAt, cast, isAnswered: false });
    }

    /** Gives the oldest own cast of a skill its blows; answers false when none waits for them. */
    answer(skillId: number, hurtList: SkillHurt[], bufferList: readonly (BuffAdded | null)[]): boolean {
        const entry = this.unanswered.find(one => one.skillId === skillId && !one.isAnswered);
        if (!entry) return false;
        entry.isAnswered = true;
        this.refusals = 0;
        if (entry.cast) entry.cast.hurtList = hurtList;
        this.addBuffs(bufferList);
        return true;
    }

    /** The server says no more about the oldest own cast of a skill: it was granted or refused. */
    settled(skillId: number): void {
        const entry = this.unanswered.find(one => one.skillId === skillId);
        if (!entry) return;
        this.unanswered.splice(this.unanswered.indexOf(entry), 1);
        if (!entry.isAnswered) this.refusals++;
    }

    /** One moment of a cast: numbers, bars. */
    strike({ _showHurt }: SkillBase, hurtList: readonly SkillHurt[]): void {
        for (const hurt of hurtList) {
            const target = emIns.getEntity(hurt.id) as Fighter | undefined;
            if (target) showBlow(target, hurt, _showHurt, this.isStruckSoon(hurt.id));
        }
    }

    /** Buffs that a cast brings along. */
    addBuffs(bufferList: readonly (BuffAdded | null)[]): void {
        const controller = late.GameSceneManager.Instance.curInstance;
        for (const buff of bufferList) if (buff) controller?.addBuff(buff);
    }

    /** For the change of the map: nobody is struck any more. */
    clear(): void {
        this.awaited = [];
        this.unanswered = [];
        for (const skill of [...this.live]) skill.dispose();
    }

    private isStruckSoon(uid: string): boolean {
        for (const { end, hurtList } of this.live) if (!end && hurtList?.some(({ id }) => id === uid)) return true;
        return false;
    }
}
