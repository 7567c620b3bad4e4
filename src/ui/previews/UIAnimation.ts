import type { GameTime, IUpdateable } from '#core/GameTime';
import { VekGame } from '#core/VekGame';
import type { Group } from '#kit/Group';
import { ViewBox } from '#kit/ViewBox';
import type { AnimationPlayerBase } from '#world/avatar/AnimationPlayerBase';

/** A model that plays inside a window. A new `init` takes the place of what it showed before. */
export abstract class UIAnimation<P extends AnimationPlayerBase> implements IUpdateable {
    /** False: it stands still once its first picture is there. */
    enabled = true;
    animal: P | null = null;
    private box: ViewBox | null = null;
    private place = { x: 0, y: 0 };

    get x(): number {
        return this.place.x;
    }

    set x(x: number) {
        this.place.x = x;
        if (this.box) this.box.x = x;
    }

    get y(): number {
        return this.place.y;
    }

    set y(y: number) {
        this.place.y = y;
        if (this.box) this.box.y = y;
    }

    update(time: GameTime): void {
        if (this.enabled || (this.animal && this.animal.lastFrameIndex < 0)) this.animal?.render(time);
    }

    dispose(): void {
        VekGame.Instance.removeUpdate(this);
        this.animal?.removeFromParent();
        this.animal?.dispose();
        this.animal = null;
        this.box?.dispose();
        this.box = null;
    }

    /** Whether it plays in this group. */
    protected isIn(group: Group): boolean {
        return this.animal !== null && this.box?.parent === group;
    }

    /** Puts a player into the group, above what is there or below it. */
    protected play(player: P, group: Group, isOnTop = true): void {
        this.dispose();
        player.inUI = true;
        const box = new ViewBox();
        player.addToParent(box.view);
        Object.assign(box, this.place, { includeInLayout: false });
        group.addChildAt(box, isOnTop ? group.children.length : 0);
        box.onDispose(() => {
            if (this.box === box) this.dispose(); // the window went first: the player must go back to its pool
        });
        this.animal = player;
        this.box = box;
        VekGame.Instance.addUpdate(this);
    }
}
