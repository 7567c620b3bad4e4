import { clock } from '#platform/clock';
import type { Container } from '#platform/display';
import { TextLayout } from '#platform/text/TextLayout';
import { PLAIN } from '#platform/text/TextRun';
import { TextView } from '#platform/text/TextView';
import { Easing } from '#platform/tween';

const LASTS = 700;
const RISES = 60;
/** It jumps out at `LARGE` times its size and shrinks to it in so many ms. */
const [LARGE, SHRINKS] = [1.4, 80];
const FADES = 150;
const MOST = 30;
/** Numbers so close in time stand side by side. */
const TOGETHER = 350;
const GAP = 10;
/** They rise beside names and bars, so far from the middle and from so far below them. */
const [BESIDE, BELOW] = [46, 48];
/** The player's own rise on the left, beside the body: higher up stand the lines of what is gained. */
const OWN_BELOW = 130;
/** Own losses are smaller than what the player does to others. */
const OWN_SIZE = 0.8;

interface Look {
    color: number;
    size: number;
}
const ORDINARY: Look = { color: 0xfff4d8, size: 26 };
const OWN_WOUND: Look = { color: 0xff4030, size: 28 };
const GAIN: Look = { color: 0x50f050, size: 26 };
const WORD: Look = { color: 0xe0b8ff, size: 26 };
/** Kinds of hurts that look their own way: strong ones, cuts, money, what the shield has borne. */
const LOOKS: Readonly<Record<number, Look>> = {
    1: { color: 0xffb020, size: 38 },
    35: { color: 0xffb020, size: 38 },
    21: { color: 0xd080ff, size: 30 },
    135: { color: 0xffd83c, size: 28 },
    138: { color: 0x80c8ff, size: 26 },
};
const MONEY = 135;

function lookOf(value: number | string, kind: number, isOwn: boolean): Look {
    if (typeof value === 'string') return WORD;
    if (value > 0 && kind !== MONEY) return GAIN;
    return LOOKS[kind] ?? (isOwn ? OWN_WOUND : ORDINARY);
}

interface FloatingNumber {
    view: TextView;
    owner: string;
    bornAt: number;
    y: number;
    width: number;
}

/** The numbers that rise from whoever is struck or healed, and the names of buffs that land on them. */
export class HurtNumbers {
    static readonly Instance = new HurtNumbers();
    private readonly flying: FloatingNumber[] = [];
    private readonly idle: TextView[] = [];

    get size(): number {
        return this.flying.length;
    }

    /** `x`, `y`: over the head of `owner`, in scene pixels. `value` below 0: it loses so much; a word: it rises as it is. */
    show(
        layer: Container,
        owner: string,
        x: number,
        y: number,
        value: number | string,
        kind: number,
        isOwn: boolean,
    ): void {
        if (!value) return;
        const isLoss = Number(value) < 0 && kind !== MONEY;
        const look = lookOf(value, kind, isOwn);
        const size = Math.round(look.size * (isLoss && isOwn ? OWN_SIZE : 1));
        const text = typeof value === 'string' ? value : `${isLoss ? '-' : '+'}${Math.abs(Math.round(value))}`;
        const layout = new TextLayout([{ text }], {
            ...PLAIN,
            size,
            bold: true,
            stroke: 5,
        });
        layout.place(layout.width);
        const view = this.idle.pop() ?? new TextView();
        view.write(layout);
        view.tint = isLoss && isOwn ? OWN_WOUND.color : look.color;
        view.pivot.set(layout.width / 2, size / 2);
        view.x = x + (isOwn ? -1 : 1) * this.besides(owner, layout.width);
        layer.addChild(view);
        if (this.flying.length >= MOST) this.end(0);
        this.flying.push({ view, owner, bornAt: clock.now, y: y + (isOwn ? OWN_BELOW : BELOW), width: layout.width });
        this.place(this.flying.length - 1);
    }

    /** For every frame. */
    update(): void {
        for (let at = this.flying.length - 1; at >= 0; at--) this.place(at);
    }

    clear(): void {
        while (this.flying.length) this.end(0);
    }

    private place(at: number): void {
        const one = this.flying[at];
        if (!one) return;
        const age = clock.now - one.bornAt;
        if (age >= LASTS) {
            this.end(at);
            return;
        }
        one.view.y = one.y - RISES * Easing.Quadratic.Out(age / LASTS);
        one.view.scale.set(age < SHRINKS ? LARGE - (LARGE - 1) * (age / SHRINKS) : 1);
        one.view.alpha = Math.min(1, (LASTS - age) / FADES);
    }

    /** How far from the middle there is room. */
    private besides(owner: string, width: number): number {
        const others = this.flying.filter(one => one.owner === owner && clock.now - one.bornAt < TOGETHER);
        return others.reduce((sum, one) => sum + one.width + GAP, BESIDE + width / 2);
    }

    private end(at: number): void {
        const [ended] = this.flying.splice(at, 1);
        if (!ended) return;
        ended.view.removeFromParent();
        this.idle.push(ended.view);
    }
}
