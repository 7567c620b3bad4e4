import { cm } from '#core/cm';
import { js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { AnimationPlayer } from '#world/avatar/AnimationPlayer';
import { Action, LOOP } from '#world/avatar/actions';
import { UIAnimation } from './UIAnimation';

/** A monster in a window. */
export class UIMonsterAnimation extends UIAnimation<AnimationPlayer> {
    config: Row<'monster'> | null = null;

    init(group: Group, monsterId: number, action: number = Action.stand, direction = 0): void {
        this.config = cm.getMonsterConfig(monsterId);
        this.dispose();
        if (!this.config) return;
        const { model, show, minshow } = this.config;
        const player = AnimationPlayer.create();
        player.shadowDisabled = true;
        player.playMaxCount = LOOP;
        player.view.scale.set(((js_gameVars.miniModel ? minshow : show) || 100) / 100);
        player.addType(0, model);
        this.play(player, group);
        this.setAction(action, direction);
    }

    init1(group: Group, monsterId: number, action?: number, direction?: number): void {
        this.init(group, monsterId, action, direction);
    }

    setAction(action: number, direction: number): void {
        this.animal?.setAction(action, direction);
    }
}
