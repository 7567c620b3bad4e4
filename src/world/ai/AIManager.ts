import type { GameTime, IUpdateLogicable } from '#core/GameTime';
import type { Entity } from '../entities/Entity';
import { type AIKeeper, ArpgAI } from './ArpgAI';
import { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import { AutoEscotAI } from './AutoEscotAI';
import { AutoGuajiAI } from './AutoGuajiAI';
import { AutoMoveAI } from './AutoMoveAI';
import { GuajiAINew } from './GuajiAINew';
import { isClose } from './ranges';
import { registry } from './registry';

/** The AIs by number. */
export const AI = { manual: 0, goes: 1, others: 2, autoFight: 3, escort: 4, patrol: 7 } as const;

const CLASSES: Readonly<Record<number, new (id: number, keeper: AIKeeper) => ArpgAI>> = {
    [AI.manual]: ArpgFirstPlayerAI,
    [AI.goes]: AutoMoveAI,
    [AI.others]: ArpgAI,
    [AI.autoFight]: GuajiAINew,
    [AI.escort]: AutoEscotAI,
    [AI.patrol]: AutoGuajiAI,
};
/** Ms between two looks around. */
const INTERVAL = 50;

interface Running {
    ai: ArpgAI;
    entity: Entity;
    interval: number;
    nextAt: number;
}

/** Hands out AIs, and lets those that were started look around again and again. */
export class AIManager implements AIKeeper, IUpdateLogicable {
    static readonly instance = new AIManager();
    enabled = true;
    private readonly made = new Map<number, ArpgAI>();
    private readonly running = new Map<string, Running>();
    private lastOwn: ArpgFirstPlayerAI | null = null;

    getAI(id: number): ArpgAI {
        let ai = this.made.get(id);
        if (!ai) {
            ai = new (CLASSES[id] ?? ArpgAI)(id, this);
            this.made.set(id, ai);
        }
        return ai;
    }

    setAIInterval(uid: string, ms: number): void {
        const running = this.running.get(uid);
        if (running) running.interval = ms;
    }

    checkClose(x1: number, y1: number, x2: number, y2: number, rangeX: number, rangeY: number): boolean {
        return isClose(x1, y1, x2, y2, rangeX, rangeY);
    }

    run(ai: ArpgAI, entity: Entity): void {
        if (ai instanceof ArpgFirstPlayerAI && entity === registry.own) {
            if (this.lastOwn && this.lastOwn !== ai) ai.takeOver(this.lastOwn);
            this.lastOwn = ai;
        }
        this.running.set(entity.uid, { ai, entity, interval: INTERVAL, nextAt: 0 });
    }

    halt(ai: ArpgAI, { uid }: Entity): void {
        if (this.running.get(uid)?.ai === ai) this.running.delete(uid);
    }

    updateLogic({ totalGameTime: now }: GameTime): void {
        for (const running of [...this.running.values()]) {
            if (now < running.nextAt) continue;
            running.nextAt = now + running.interval;
            running.ai.check(running.entity);
        }
    }

    /** For the change of the map. */
    clear(): void {
        this.running.clear();
    }
}
