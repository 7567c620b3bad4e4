import { cm } from '#core/cm';
import { ResKind, ResUrl } from '#core/ResUrl';
import { skinned } from '#kit/skins/skinned';
import { TitleModel } from '#net/messages/groups/TitleModel';
import { ZuoqiModel } from '#net/messages/groups/ZuoqiModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { Action } from '#world/avatar/actions';
import { title_type } from '../model/titleTypes';
import { canRise, isWorn, type Look, levelText } from './looks';

/** Percent of a model's size on its card, by the type of the look. */
const SCALE: Readonly<Record<number, number>> = {
    [title_type.weapon]: 40,
    [title_type.cloth]: 40,
    [title_type.zuoqi]: 70,
};
const FEET = { x: 61, y: 118 };
const MIDDLE = { x: 61, y: 86 };

/** Puts a look on, or takes it off if it is worn. A mount is chosen first. */
function wearOrTakeOff(look: Look): void {
    const worn = isWorn(look);
    if (look.type === title_type.zuoqi) ZuoqiModel.ins().send3(worn ? 0 : look.id);
    if (worn) TitleModel.ins().send8(look.id);
    else TitleModel.ins().send6(look.id);
}

/** A look that the player owns; a tap puts it on or takes it off. */
export class FashionItem extends skinned(ItemRendererBase<{ config: Look }>, 'FashionItemSkin') {
    private readonly animation = new UISceneEffectAnimation();

    protected override toInitUIInfo(): void {
        this.grp_model.mask = this.rect_clip;
        this.txt_name.label.style = 'number';
        this.txt_name.travel = 4000;
        this.onTap(() => this.data && wearOrTakeOff(this.data.config));
    }

    protected override toInitDataBase(): void {
        const look = this.data?.config;
        if (!look) return;
        this.img_bg.source = look.quality ? `sgp_wardrobe_bg_card_${look.quality}` : 'bg_zbjm_02';
        this.txt_name.text = look.name;
        this.txt_level.text = levelText(look.id);
        this.img_worn.visible = isWorn(look);
        this.updateSelectInfo(this.selected);
        this.showHint();
        this.showPicture(look);
    }

    /** Whether the look can rise with what the player has now. */
    showHint(): void {
        this.updateHint(this, this.data !== null && canRise(this.data.config), 0, 4);
    }

    protected override setSelected(selected: boolean): void {
        this.updateSelectInfo(selected);
    }

    protected override destroy(): void {
        this.animation.dispose();
    }

    updateSelectInfo(isSelected: boolean): void {
        this.img_select.visible = isSelected;
    }

    private showPicture(look: Look): void {
        this.animation.dispose();
        const { type, specially, displaydiagram, model } = look;
        const isMount = type === title_type.zuoqi;
        const moves = !displaydiagram && (specially > 0 || isMount);
        const [picture = ''] = (displaydiagram || model).split(/[/#]/); // a model for each sex has one picture
        this.img_look.visible = !moves;
        this.img_look.source = moves || !picture ? '' : ResUrl.url(picture, ResKind.look);
        if (!moves) return;
        Object.assign(this.animation, type === title_type.title ? MIDDLE : FEET);
        const action = type === title_type.douli ? Action.stand : Action.preview;
        const shown = isMount ? Number(model) : (cm.effect[specially]?.model ?? 0);
        if (shown) this.animation.init1(this.grp_model, shown, action, undefined, SCALE[type] ?? 100);
    }
}
