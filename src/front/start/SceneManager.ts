import { qufu } from '#front/qufu';
import type { Group } from '#kit/Group';
import { stage } from '#platform/stage';

/** One thing that the front shows, as large as the stage. */
export abstract class SceneBase {
    abstract show(): void;
    abstract hide(): void;
    onResize(_width: number, _height: number): void {}
    /** Tells the player what went wrong, without stopping anything. */
    say?(text: string): void;
}

/** Shows one scene at a time. */
class Scenes {
    /** Holds what the scenes show. */
    root: Group | null = null;
    private current: SceneBase | null = null;

    get scene(): SceneBase | null {
        return this.current;
    }

    /** Where views go: beside a notch's black band, if there is one. */
    get place(): Group {
        const place = qufu.qufuContainer ?? this.root;
        if (!place) throw new Error('The front has not started');
        return place;
    }

    /** `null`: none is shown any more. */
    changeScene(scene: SceneBase | null): void {
        const last = this.current;
        this.current = scene;
        last?.hide();
        if (this.current !== scene) return; // leaving the last one led somewhere else
        scene?.show();
        this.resize();
    }

    resize(): void {
        this.current?.onResize(this.place.width || stage.width, stage.height);
    }
}

export const SceneManager = new Scenes();
