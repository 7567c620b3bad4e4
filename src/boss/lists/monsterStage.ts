import type { Group } from '#kit/Group';
import type { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';

/** Lets a monster stand in the middle of a group's lower edge. */
export function standIn(stage: Group, animation: UIMonsterAnimation, monsterId: number): void {
    if (animation.animal && animation.config?.id === monsterId) return; // it goes on with what it does
    stage.touchEnabled = false;
    const { width, height, scaleX, scaleY } = stage;
    Object.assign(animation, { x: Math.floor(width / 2 / scaleX), y: Math.floor(height / scaleY) });
    animation.init(stage, monsterId, Action.stand, DirectionType.DOWN);
}
