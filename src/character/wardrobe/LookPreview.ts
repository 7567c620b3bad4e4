import { cm } from '#core/cm';
import type { Group } from '#kit/Group';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { Action } from '#world/avatar/actions';
import { title_type } from '../model/titleTypes';
import { dressLikeOwn } from '../window/ownFigure';
import { type Look, wornId } from './looks';

/** Looks that are no clothes: the model of the worn one is shown in this size, in percent. */
const MODELS: Readonly<Record<number, number>> = {
    [title_type.zuoqi]: 100,
    [title_type.zuji]: 100,
    [title_type.pet]: 150,
    [title_type.huan_hua]: 100,
};
/** With nothing to choose from, the mount fills the stage. */
const LONE_MOUNT = 200;
/** Their model plays around the player. */
const AROUND: readonly number[] = [title_type.fazhen, title_type.douqi];
const FEET = { x: 264, y: 432 };

/** Shows the player, or what belongs to it, as it looks now. */
export class LookPreview {
    private readonly figure: UIPlayerAnimation;
    private readonly model = Object.assign(new UISceneEffectAnimation(), FEET);
    private readonly around = Object.assign(new UISceneEffectAnimation(), FEET);

    constructor(private readonly stage: Group) {
        this.figure = Object.assign(new UIPlayerAnimation(stage), FEET);
    }

    /** `look`: the chosen one, if there is any. */
    show(type: number, look?: Look): void {
        this.dispose();
        const size = MODELS[type];
        if (size === undefined) dressLikeOwn(this.figure);
        else {
            const model = Number(cm.title[wornId(type)]?.model);
            const scale = type === title_type.zuoqi && !look ? LONE_MOUNT : size;
            if (model) this.model.init1(this.stage, model, Action.preview, undefined, scale);
        }
        if (look && AROUND.includes(type) && Number(look.model)) this.around.init1(this.stage, Number(look.model));
    }

    dispose(): void {
        for (const part of [this.figure, this.model, this.around]) part.dispose();
    }
}
