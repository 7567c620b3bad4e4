import type { Group } from '#kit/Group';
import { AnimationPlayer } from '#world/avatar/AnimationPlayer';
import { Action, LOOP } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { UIAnimation } from '../previews/UIAnimation';

/** Somebody of the map, standing in a window and looking at the player; `x` and `y` are its feet. */
export class NpcFigure extends UIAnimation<AnimationPlayer> {
    init(group: Group, model: number, scale = 1): void {
        this.dispose();
        if (!model) return;
        const player = AnimationPlayer.create();
        player.shadowDisabled = true;
        player.playMaxCount = LOOP;
        player.view.scale.set(scale);
        player.addType(0, model);
        this.play(player, group);
        player.setAction(Action.stand, DirectionType.DOWN);
    }
}
