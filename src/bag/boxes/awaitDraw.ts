import type { Button } from '#kit/Button';
import type { UIBase } from '#ui/UIBase';

/** Whoever has heard nothing by then was refused. */
const PATIENCE = 3000;

/** Keeps a button off until the server has drawn, since a second tap would open another box; call what it answers then. */
export function awaitDraw(view: UIBase, button: Button): () => void {
    const allow = (): void => {
        button.enabled = true;
    };
    button.enabled = false;
    const stop = view.later(PATIENCE, allow);
    return () => {
        stop();
        allow();
    };
}
