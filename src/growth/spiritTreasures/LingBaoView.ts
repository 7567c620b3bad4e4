/*
 * Shows the worn treasures in two lists, with pictures of the divine powers that are grey until
 * their pack is active. It also opens the windows for packs, suits and strengthening. Two kinds of
 * news are kept apart: pack news redraws only the powers, and a change of equipment only the
 * lists. The glows and the tap handler live as long as the view, but the glows are started again
 * each time it is refreshed.
 */
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { LingbaogiftbagModel } from '#net/messages/groups/LingbaogiftbagModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { wornCell } from '#ui/slots/wornCells';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { POSITIONS } from './positions';
import { isPowerActive, POWERS, powerText } from './powers';

/**
 * The twelve positions are split evenly: 221 to 226 go to the first list and 227 to 232 to the
 * second.
 */
const HALF = 6;
const RULES = 2874;
const DEFAULTS = 43435;
const TIP_FROM = 3;
const LINK = 4033;
/**
 * An entry belongs to the glow with the same index, so the number of entries also sets how many
 * animations are created.
 */
const GLOWS: readonly (readonly [effect: number, x: number, y: number])[] = [
    [94383, 200, 90],
    [94382, 550, 90],
    [94385, 200, 270],
    [94384, 550, 270],
];

/** The worn magic treasures, and the divine powers that packs unlock. */
export class LingBaoView extends skinned(UIBase, 'LingBaoViewSkin') {
    private readonly glows = GLOWS.map(() => new UISceneEffectAnimation());
    private readonly taps = new WornTaps(this);

    override myCreated(): void {
        super.myCreated();
        for (const list of [this.list_equip1, this.list_equip2] as List<GridData>[])
            this.hold(
                list.onItemTap((piece, { event }) =>
                    this.taps.tap(piece, event.x, event.y, () => pickUpWorn(this, piece)),
                ),
            );
        this.addAutoEventListener(() => uim.show(UIType.LingBaoShenTongPop), this.txt_qw);
        this.addAutoEventListener(() => uim.show(UIType.LingBaoSuitPop), this.btn_suit);
        this.addAutoEventListener(() => uim.show(UIType.LingBaoQiangHua), this.btn_strength);
        this.addHelp(this.btn_help, RULES);
        // The place is bound here but the text is built when the tip opens, so it tells the count
        // of that moment.
        for (const at of POWERS.keys())
            this.hold(tipOn(this.part(Image, `img_${at + 1}`), ({ x, y }) => showPower(at, x, y)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.qianghualingbao, gd.player);
        // Each glow gets its place before init adds its effect to the group.
        for (const [at, [effect, x, y]] of GLOWS.entries()) {
            const glow = this.glows[at];
            if (glow) Object.assign(glow, { x, y }).init(this.grp_eff, effect);
        }
        this.txt_qw.runs = Html.getHTML(Lang.get('前往获取'), getCol(LINK), true);
        this.showPowers();
        this.showEquipment();
        LingbaogiftbagModel.ins().send1();
    }

    override update(id: number): void {
        if (id === Notif.treasureGiftPacksChanged) this.redraw(this.showPowers);
        else if (id === Notif.equipChanged) this.redraw(this.showEquipment);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    override dispose(): void {
        // The view created the glows itself, so it also disposes of them, before its own parts go.
        for (const glow of this.glows) glow.dispose();
        super.dispose();
    }

    private showPowers(): void {
        for (const [at, product] of POWERS.entries()) {
            // Null takes the grey away again once a pack becomes active; leaving the filters alone
            // would keep the picture grey.
            const filters = isPowerActive(product) ? null : [FilterUtil.FILTER_GRAY];
            // Place 0 covers img_1 and img_desc1: a picture and its description change together.
            for (const name of ['img_', 'img_desc']) this.part(Control, name + (at + 1)).filters = filters;
        }
    }

    private showEquipment(): void {
        // Items that stand in for empty positions. They are matched by their slot, so their order
        // in the text does not matter, and a position without a match gets undefined.
        const defaults = readNumbers(globalText(DEFAULTS)).map(id => cm.item[id]);
        const cells = POSITIONS.map(position => {
            const cell = wornCell(position);
            if (cell.lid) return cell;
            return Object.assign(cell, { wentaowulueCfg: defaults.find(row => row?.[ITEM.slot] === position) });
        });
        this.list_equip1.items = cells.slice(0, HALF);
        this.list_equip2.items = cells.slice(HALF);
    }
}

/**
 * Place 0 is the first pack in POWERS, and powerText puts the count into its text.
 */
function showPower(at: number, x: number, y: number): void {
    TipsManager.Instance.showTips(TipKind.text, powerText(at), TIP_FROM, x, y, 1, 250);
}
