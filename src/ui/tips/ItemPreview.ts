/*
 * Builds the preview beside an item's tip out of a background and a figure or an animation. What
 * is added to the panel goes into one list, which the next call of show disposes of first, so one
 * instance can serve item after item. The panel is visible only if that list has something in it.
 * Call place after show, since show decides how far to the left the panel goes.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Rect } from '#kit/Rect';
import { UIPlayerAnimation } from '../previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '../previews/UISceneEffectAnimation';

/** Kinds of looks. */
const LOOK = { weapon: 0, cloth: 1, title: 2, pet: 6 };
const [LEFT, LEFT_EFFECT] = [-160, -180];
const GAP = 12;
const RAISED_EFFECT = 92989;

/** Shows beside a tip how an item looks on the player, or the effect that belongs to it. */
export class ItemPreview {
    private readonly shown: { dispose(): void }[] = [];
    private left = LEFT;

    show(panel: Group, row: Row<'item'>): void {
        this.dispose();
        this.left = LEFT;
        // The first number of the parameter is the id of the look; an empty parameter gives 0.
        const [titleId = 0] = readNumbers(String(row[ITEM.useParameter] || ''));
        const look = row[ITEM.model] ? cm.title[titleId] : undefined;
        if (look) this.showLook(panel, look);
        if (row[ITEM.tipEffect]) this.showEffect(panel, row[ITEM.tipEffect]);
        panel.visible = this.shown.length > 0;
    }

    /** Left of the tip, or right of it where there is no room. */
    place(panel: Group, tipX: number, tipWidth: number): void {
        // With left at -160, a tip at x 200 has the panel on its left, while a tip at x 100 would
        // put it at -60, off the stage, so it goes to tipWidth + 12.
        panel.x = tipX + this.left < 0 ? tipWidth + GAP : this.left;
        panel.y = 0;
    }

    dispose(): void {
        // splice empties the list while handing out its parts, so a second call finds nothing to
        // dispose of.
        for (const part of this.shown.splice(0)) part.dispose();
    }

    private showLook(panel: Group, look: Row<'title'>): void {
        const [dx = 0, dy = 0] = readNumbers(look.position);
        const scale = look.zoom || 1;
        if (look.type === LOOK.weapon || look.type === LOOK.cloth) {
            this.addPanel(panel, 150, 240);
            const isWeapon = look.type === LOOK.weapon;
            const stage = panel.addChild(new Group());
            const frame = panel.addChild(Object.assign(new Rect(), { x: 3, y: 3, width: 144, height: 234 }));
            stage.mask = frame; // wings are wider
            const figure = new UIPlayerAnimation(stage);
            Object.assign(figure, isWeapon ? { x: 80 + dx, y: 150 + dy } : { x: 10 + dx, y: 70 + dy });
            figure.showLook(gd.player.sex, look, scale);
            this.shown.push(figure, stage, frame);
            return;
        }
        const effect = cm.effect[look.specially];
        // Without an effect row nothing is added, and the panel stays hidden unless the item has a
        // tip effect too.
        if (!effect) return;
        const [width, height] = look.type === LOOK.title ? [160, 80] : [150, look.type === LOOK.pet ? 240 : 180];
        this.addPanel(panel, width, height);
        const group = panel.addChild(Object.assign(new Group(), { scaleX: scale, scaleY: scale }));
        const animation = new UISceneEffectAnimation();
        Object.assign(animation, { x: 80 + dx, y: (look.type === LOOK.pet ? 200 : 150) + dy });
        animation.init1(group, effect.model, 99);
        this.shown.push(animation, group);
    }

    private showEffect(panel: Group, effectId: number): void {
        // Set after a look may have been shown, so the wider distance holds when an item has both.
        this.left = LEFT_EFFECT;
        this.addPanel(panel, 180, 238);
        const effect = new UISceneEffectAnimation();
        Object.assign(effect, effectId === RAISED_EFFECT ? { x: -10, y: -8 } : { x: -18, y: -10 });
        effect.init(panel, effectId, 100);
        this.shown.push(effect);
    }

    private addPanel(panel: Group, width: number, height: number): void {
        const background = Object.assign(new Image('newtip_bg'), { width, height });
        // Index 0 puts the background behind all that the panel already holds.
        this.shown.push(panel.addChildAt(background, 0));
    }
}
