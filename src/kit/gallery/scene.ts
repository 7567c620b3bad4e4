import type { Group } from '../Group';

/**
 * Shows one state of something in `place`, which covers the stage. Whatever is left behind elsewhere is ended by
 * `place.onDispose`.
 */
export type SceneState = (place: Group) => void | Promise<void>;

/** Something to look at in named states: empty, full, longest text … The gallery, picture tests and checks for leftovers all use it. */
export interface Scene {
    name: string;
    states: Record<string, SceneState>;
}

/** For the default export of a `….scene.ts` file beside what it shows. */
export const scene = (scene: Scene): Scene => scene;
