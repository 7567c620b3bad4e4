/*
 * Draws one card from its table row and the level that gd.tulu holds for it. A change of the cards
 * redraws everything, while a change of the bag only refreshes the hint, since nothing else here
 * depends on what the player holds.
 */
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { starsOf } from '../shared/stars';
import { type CardRow, nextRow, rowsOf, showCardStars } from './cards';

const STARS = 5;

/** A card of the book: grey until it has been activated. */
export class TuLuRender extends skinned(ItemRendererBase<CardRow>, 'TuLuRenderSkin') {
    private readonly effect = new UISceneEffectAnimation();
    private model = 0;

    protected override toInitUIInfo(): void {
        this.bindSubject(gd.tulu, gd.bag);
    }

    override update(id: number): void {
        if (id === Notif.monsterCardsChanged) this.redraw(this.toInitDataBase);
        else if (id === Notif.bagChanged) this.redraw(this.showDot);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const level = gd.tulu.getTuLuLvByIndex(data.order);
        // Where the card has no row for its level, the cell's own row supplies picture and model.
        const row = rowsOf(data)[level] ?? data;
        this.img_bg.source = `bg_quality_${data.land}_1`;
        this.txt_land.text = data.landName;
        this.txt_name.text = data.name;
        this.img_name.source = row.pic;
        for (const part of [this.grp_card, this.grp_model]) part.filters = level ? null : [filters.gray];
        showCardStars(starsOf(this, 'img_star', 1, STARS), level);
        // Comparing with the model shown last keeps a running effect from starting over on each
        // redraw. A model of 0 takes the effect away.
        if (row.model !== this.model) {
            this.model = row.model;
            if (row.model) this.effect.init(this.grp_model, row.model);
            else this.effect.dispose();
        }
        this.showDot();
    }

    protected override destroy(): void {
        this.effect.dispose();
    }

    private showDot(): void {
        // nextRow gives the first row at level 0 and nothing after the last level, so a finished
        // card shows no hint whatever the bag holds.
        const next = this.data && nextRow(rowsOf(this.data));
        this.updateHint(this, Boolean(next) && Logic.checkCostItems(next?.cost), 0, 2);
    }
}
