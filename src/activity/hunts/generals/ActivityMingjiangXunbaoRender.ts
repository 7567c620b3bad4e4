/*
 * Plays one card of a recruiting result: it glows, turns once or more by its quality, and ends
 * with the name and a picture or figure. New data clears the card and starts turn, or goes
 * straight to showTitle when isJumpXunbao is set; turn calls itself until no turns are left. One
 * step is waited for at a time and its end is kept in stop, so that clear can break the chain
 * before a card is reused or destroyed. At the end showTitle calls the data's shown, which tells
 * the owner that the face is seen.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

const CLIPS = 'resource/assets/eff/mingjiangzhaomu/';
const [BACK, FRONT] = ['sgp_obtain_bg_card_2', 'sgp_obtain_bg_card_1'];
/** Clips are larger than the card. */
const PLACE = { x: -188, y: -178 };
/** How long the card glows before it turns, half a turn takes, and its quality shines. */
const [GLOWS, HALF, SHINES] = [500, 150, 600];
/** Quality -> how often the card turns, if not once. */
const TURNS: Readonly<Record<number, number>> = { 4: 2, 5: 3 };
/**
 * Looks of these two types are drawn on a figure; others show the icon of the item.
 */
const [WEAPON, CLOTHES] = [0, 1];
/** Where clothes stand, and weapons. */
const [WORN, HELD] = [
    [10, 50],
    [80, 130],
] as const;

/** What a card shows; `shown`: its face is seen. */
export interface Recruit {
    itemId: number;
    shown: () => void;
}

/** The look that a card gives. */
export const lookOf = (itemId: number): Row<'title'> | undefined =>
    cm.title[readNumbers(String(cm.item[itemId]?.[ITEM.useParameter] ?? ''))[0] ?? 0];

/** A card that turns, the more often the more precious it is, and then shows who has come. */
export class ActivityMingjiangXunbaoRender extends skinned(
    ItemRendererBase<Recruit>,
    'ActivityMingjiangXunbaoRenderSkin',
) {
    /**
     * True once the face is seen. The tip waits for it, or it would tell who has come before the
     * card has turned.
     */
    private isClick = false;
    /**
     * Created by showFigure and owned by the card; clear disposes of it.
     */
    private figure: UIPlayerAnimation | null = null;
    /** Ends the step that the card waits for. */
    private stop = (): void => {};

    protected override toInitUIInfo(): void {
        tipOn(this.img_bg, ({ x, y }) => {
            if (this.isClick && this.data) showItemTip(GridFactory.createItemGridVo(this.data.itemId, null, 1), x, y);
        });
    }

    protected override toInitDataBase(): void {
        this.clear();
        if (!this.data) return;
        if (gd.xunbao.isJumpXunbao) this.showTitle();
        else this.turn(TURNS[this.quality] ?? 1);
    }

    protected override destroy(): void {
        this.clear();
    }

    /**
     * With || a quality of 0 becomes 1 just as an absent one does. The number picks the clips by
     * name and the count of turns.
     */
    private get quality(): number {
        return lookOf(this.data?.itemId ?? 0)?.quality || 1;
    }

    /** Timers lead it, not the clips: a clip that never loads must not hold a card back. */
    private turn(left: number): void {
        const { grp_card: card, img_bg: picture } = this;
        // A turn that has another after it takes 500 + 150 + 150 = 800 ms, the last one 500 + 150
        // + 600 = 1250. Quality 5 turns three times and so shows its title after 2 * 800 + 1250 =
        // 2850 ms.
        this.flash('xunbao_card_start');
        this.after(GLOWS, () => {
            // The turn before this one ended on the front, so the back has to be put in place
            // again.
            picture.source = BACK;
            if (left === 1) this.flash(`xunbao_pinzhi${this.quality}`);
            this.tween(card).to({ scaleX: 0 }, HALF);
            this.after(HALF, () => {
                // The picture changes when the card has narrowed to nothing, so the swap itself is
                // not seen.
                picture.source = FRONT;
                this.tween(card).to({ scaleX: 1 }, HALF);
                this.after(left > 1 ? HALF : SHINES, () => (left > 1 ? this.turn(left - 1) : this.showTitle()));
            });
        });
    }

    private showTitle(): void {
        const { data } = this;
        const row = cm.item[data?.itemId ?? 0];
        // An item that is not in the table still reports itself as shown, or an owner that waits
        // for this card would wait on.
        if (!data || !row) return data?.shown();
        const look = lookOf(data.itemId);
        Object.assign(this.grp_card, { scaleX: 1 });
        this.img_bg.source = FRONT;
        const loop = Object.assign(new MovieClip(`${CLIPS}xunbao_pinzhi_loop${this.quality}`), PLACE);
        this.grp_clip.addChild(Object.assign(loop, { blendMode: 'add' })).play();
        this.txt_name.text = row[ITEM.name];
        this.txt_name.color = Logic.getCol(row[ITEM.nameStyle]);
        const [back] = readCost(look?.backitem ?? '');
        // For a look found in titleDic the line names the backitem and its count, as in name*5;
        // otherwise it stays empty.
        const isOwned = look && gd.fame.titleDic[look.id];
        this.txt_desc.text = isOwned && back ? `${cm.item[back.id]?.[ITEM.name] ?? ''}*${back.count}` : '';
        if (look?.model && [WEAPON, CLOTHES].includes(look.type)) this.showFigure(look);
        else this.img_icon.source = ResUrl.url(row[ITEM.icon], ResKind.item);
        this.isClick = true;
        data.shown();
    }

    private showFigure(look: Row<'title'>): void {
        const [dx = 0, dy = 0] = readNumbers(look.position);
        this.figure = new UIPlayerAnimation(this.grp_eff);
        // The row's position shifts the place for its type: a weapon with 5 and -10 stands at 85,
        // 120.
        const [x, y] = look.type === WEAPON ? HELD : WORN;
        Object.assign(this.figure, { x: x + dx, y: y + dy });
        this.figure.showLook(gd.player.sex, look, look.zoom || 1);
    }

    private flash(name: string): void {
        const clip = this.grp_clip.addChild(Object.assign(new MovieClip(CLIPS + name), PLACE));
        // A clip removes itself after one play; one that is broken off goes with the children that
        // clear disposes of.
        clip.play(1, () => clip.dispose());
    }

    private after(ms: number, run: () => void): void {
        this.stop();
        this.stop = this.later(ms, run);
    }

    private clear(): void {
        // The timer ends first, so that no later step draws on the emptied card.
        this.stop();
        this.isClick = false;
        this.figure?.dispose();
        this.figure = null;
        this.grp_clip.disposeChildren();
        this.img_icon.source = this.txt_name.text = this.txt_desc.text = '';
        this.img_bg.source = BACK;
        this.grp_card.scaleX = 1;
    }
}
