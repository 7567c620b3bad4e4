import type { UIBase } from './types';

/** Windows moved with the mouse. */
export interface MouseMoveContract {
    resiger(view: UIBase): void;
    destory(uiType: number): void;
    ressize(): void;
    popMouseStart(): void;
    stopMouse(): void;
}
