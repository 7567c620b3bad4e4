import type { EffectLook } from '../data/effects';
import type { Light } from './Light';

/** One moment of an effect. */
interface Moment {
    /** From 0 to 1 through the whole. */
    t: number;
    frame: number;
    look: EffectLook;
    /** Where the caster looks: 0 up, 2 right, 4 down. */
    direction: number;
}

export interface Film {
    /** Room for it and the place of the feet in it. */
    width: number;
    height: number;
    x: number;
    y: number;
    draw(light: Light, moment: Moment): void;
    /** Its accidents differ from frame to frame, as those of lightning do. */
    restless?: boolean;
}

/** The direction in which a caster strikes, on the ground. */
export const angleOf = (direction: number): number => ((direction - 2) * Math.PI) / 4;
