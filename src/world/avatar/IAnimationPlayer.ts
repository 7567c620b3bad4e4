import type { GameTime } from '#core/GameTime';
import type { Container, Filter } from '#platform/display';

/** A moving figure or effect; `view` is what stands on the screen. */
export interface IAnimationPlayer {
    readonly view: Container;
    /** Overall size, 1 as drawn; `null` leaves it to the sheet. */
    scale: number | null;
    /** Shown in a window, not on the map. */
    inUI: boolean;
    pause: boolean;
    /** How many times an action plays, or `LOOP`. */
    playMaxCount: number;
    /** Called when the last turn is over. */
    endHandler: (() => void) | null;

    addType(layer: number, model: number): void;
    setAction(action: number, direction?: number, restart?: boolean): void;
    /** For every frame: shows what the time asks for. Costs nothing while the figure is in no container. */
    render(time: GameTime): void;
    addToParent(parent: Container, index?: number): void;
    removeFromParent(): void;
    hideAnimation(shown: boolean): void;
    setBodyFilter(filter: Filter | null): void;
    /** Back to the pool. */
    dispose(): void;
}
