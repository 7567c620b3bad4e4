import { stage } from '#platform/stage';
import { Group } from '../Group';
import type { Scene } from './scene';

/** Opens a state of a scene on the stage; dispose of what it answers to close it. */
export async function showScene({ name, states }: Scene, state: string): Promise<Group> {
    const show = states[state];
    if (!show) throw new Error(`The scene ${name} has no state "${state}".`);
    const place = new Group();
    const cover = (width: number, height: number): void => {
        Object.assign(place, { width, height });
    };
    cover(stage.width, stage.height);
    place.onDispose(stage.onResize(cover));
    stage.root.addChild(place.view);
    try {
        await show(place);
    } catch (error) {
        place.dispose();
        throw error;
    }
    return place;
}
