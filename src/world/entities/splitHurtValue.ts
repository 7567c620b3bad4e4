import { CommonUtils } from '#core/CommonUtils';
import { SkillHurt } from '../skills/SkillHurt';

/** Kinds of hurts that show in two parts: ordinary ones, strong ones, and cuts, whose first part is the whole. */
const ORDINARY = [0, 2];
const STRONG = [1, 35];
const CUT = 21;
const SECOND_ORDINARY = 27;

/**
 * Splits hurts into the two numbers that are shown one after the other. Mode 1: all hurts, with their first part;
 * mode 2: the second parts.
 */
export function splitHurtValue(hurts: readonly SkillHurt[], mode: number): SkillHurt[] {
    let share = CommonUtils.getRandom(45, 55);
    const strongShare = CommonUtils.getRandom(60, 70);
    const parts: SkillHurt[] = [];
    for (const whole of hurts) {
        const { id, plus, effectValue, hurt } = whole;
        const isOrdinary = ORDINARY.includes(plus);
        if (!isOrdinary && !STRONG.includes(plus) && plus !== CUT) {
            if (mode === 1) parts.push(whole);
            continue;
        }
        if (isOrdinary && Math.abs(hurt) === 2) share = 50;
        const percent = isOrdinary ? share : plus === CUT ? 100 : strongShare;
        const firstEffect = Math.floor((effectValue * percent) / 100);
        const firstHurt = Math.ceil((hurt * percent) / 100);
        if (mode === 1) parts.push(SkillHurt.create(id, plus, firstEffect, firstHurt));
        else {
            const kind = mode === 2 && plus === 0 ? SECOND_ORDINARY : plus;
            parts.push(SkillHurt.create(id, kind, effectValue - firstEffect, hurt - firstHurt));
        }
    }
    return parts;
}
