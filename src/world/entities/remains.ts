import type { GameTime } from '#core/GameTime';
import type { AnimationPlayer } from '../avatar/AnimationPlayer';

/** Ms for which a corpse lies there, and in which it fades. */
const [LIES, FADES] = [1500, 500];

/** How much is still seen of who died so long ago. */
export const strengthOf = (msSinceDeath: number): number => Math.min(1, Math.max(0, 1 - (msSinceDeath - LIES) / FADES));

const left = new Map<AnimationPlayer, number>();

/** The dead whose entities have left the map before they had faded. */
export const remains = {
    get size(): number {
        return left.size;
    },

    /** Takes a figure over. */
    take(figure: AnimationPlayer, diedAt: number): void {
        left.set(figure, diedAt);
    },

    update(time: GameTime): void {
        for (const [figure, diedAt] of left) {
            figure.alpha = strengthOf(time.totalGameTime - diedAt);
            if (figure.alpha > 0) figure.render(time);
            else release(figure);
        }
    },

    clear(): void {
        for (const figure of [...left.keys()]) release(figure);
    },
};

function release(figure: AnimationPlayer): void {
    left.delete(figure);
    figure.dispose();
}
