import type { Group } from '#kit/Group';
import { MovieClip } from '#kit/MovieClip';

/** Plays an effect once in a parent, then removes it. */
export function showonceEffect(path: string, parent: Group, x: number, y: number, scale = 1, done?: () => void): void {
    const clip = new MovieClip(path);
    Object.assign(clip, { x, y, scaleX: scale, scaleY: scale });
    parent.addChild(clip);
    clip.play(1, () => {
        clip.removeFromParent();
        clip.dispose();
        done?.();
    });
}
