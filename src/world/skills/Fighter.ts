import type { Long } from '#core/contracts/messages';
import type { AnimationPlayer } from '../avatar/AnimationPlayer';
import type { EffectTarget } from '../effects/EffectTarget';

/** What casts need of those who cast and those who are struck. */
export interface Fighter extends EffectTarget {
    entityType: number;
    dir: number;
    animal: AnimationPlayer | null;
    gameObject: {
        group: number;
        sex?: number;
        /** What a player's cutting skill looks like. */
        qieGeId?: number;
        /** A monster's row. */
        config?: { type?: number; model?: number; fixHurt?: number } | null;
    } | null;
    fighterObject: HitPoints | null;
    setAction(action: number, direction?: number, restart?: boolean): void;
    /** Gets off the mount, for the eye. */
    changeZuoqiAnimal(): void;
    setBlood(hp: number, maxHp: number, isShown?: boolean, isNumberShown?: boolean): void;
    showBloodEffect(value: number, second: number, kind: number, count?: number): void;
}

interface HitPoints {
    /** What the server last said. */
    truehp: number;
    /** What is shown: the true ones follow with the blow. */
    delayhp: number;
    maxHp: number;
    isDead: boolean;
    shield?: Long;
}
