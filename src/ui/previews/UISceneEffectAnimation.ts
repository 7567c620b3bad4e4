import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import type { Group } from '#kit/Group';
import type { BLEND_MODES } from '#platform/display';
import { Action, LOOP } from '#world/avatar/actions';
import { SingleAnimationPlayer } from '#world/avatar/SingleAnimationPlayer';
import { DirectionType } from '#world/map/DirectionType';
import { GameDefine } from '#world/map/GameDefine';
import { UIAnimation } from './UIAnimation';

const EFFECT_LAYER = 7;
/** Larger model ids are drawn in their final size. */
const SCALED_MODELS = 19_000;
const GLOWS = /^(add|additive|lighter)$/i;

/** An effect in a window: moving icons, glows, bursts. */
export class UISceneEffectAnimation extends UIAnimation<SingleAnimationPlayer> {
    config: Row<'effect'> | null = null;
    /** What goes on for ever, and where. */
    private shown = '';

    /**
     * Plays a row of the effects. `scale` in percent, 0: as the row says; `isOnTop` 0: below what is in the group. What
     * goes on for ever isn't begun anew when it is asked for again.
     */
    init(group: Group, effectId: number, scale = 0, direction?: number, count = LOOP, isOnTop = 1): void {
        const asked = count === LOOP ? String([effectId, scale, direction, isOnTop]) : '';
        if (asked && asked === this.shown && this.isIn(group)) return;
        this.config = cm.effect[effectId] ?? null;
        this.dispose();
        this.shown = asked;
        if (!this.config) return;
        const { model, show, action, dir, blendmode } = this.config;
        const part = (scale || show || 100) / 100;
        const player = this.make(
            model,
            Vars.modelScale && model < SCALED_MODELS ? part * GameDefine.SCALE_EFFECT : part,
        );
        if (GLOWS.test(blendmode)) player.blendMode = 'add';
        player.playMaxCount = count;
        this.play(player, group, isOnTop === 1);
        player.setAction(action || Action.stand, direction ?? dir, true);
    }

    /** Plays a model that has no row. */
    init1(
        group: Group,
        model: number,
        action: number = Action.stand,
        direction: number = DirectionType.DOWN,
        scale = 100,
        blendMode?: BLEND_MODES,
    ): void {
        this.shown = '';
        const player = this.make(model, scale / 100);
        if (blendMode) player.blendMode = blendMode;
        this.play(player, group);
        player.setAction(action, direction, true);
    }

    /** It has been played as often as it should. */
    die(): void {
        this.dispose();
    }

    private make(model: number, scale: number): SingleAnimationPlayer {
        const player = SingleAnimationPlayer.create();
        player.addType(EFFECT_LAYER, model);
        player.scale = scale;
        player.endHandler = () => this.die();
        return player;
    }
}
