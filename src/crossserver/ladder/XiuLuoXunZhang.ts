/*
 * Shows the player's ladder medal with its attributes, its stars and the cost of the next step,
 * and lets the player raise it. The medal comes from gd.xiuluoxunzhang as a row id, and nextId in
 * that row leads to the following step. Changes of the medal or of the bag redraw everything,
 * while raise checks the cost against the bag before it sends the request.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { XunzhangModel } from '#net/messages/groups/XunzhangModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';

const RULES = 2772;
const STARS = 10;
const [NOW, NEXT] = [TextStyle.plain, TextStyle.good];

/** The medal of the ladder, raised star by star. */
export class XiuLuoXunZhang extends skinned(UIBase, 'XiuLuoXunZhangSkin') {
    private readonly look = new UISceneEffectAnimation();
    /**
     * The look whose effect was started last; 0 for none.
     */
    private shownLook = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(raise, this.btn_up);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        // The bag is watched too, because the cost and the hint on the button depend on what it
        // holds.
        this.bindSubject(gd.xiuluoxunzhang, gd.bag);
        this.showMedal();
        XunzhangModel.ins().send1();
    }

    override update(id: number): void {
        if (id === Notif.medalChanged || id === Notif.bagChanged) this.redraw(this.showMedal);
    }

    override dispose(): void {
        // The effect is created by this view and not by the skin, so it is disposed of here,
        // before the base class.
        this.look.dispose();
        super.dispose();
    }

    private showMedal(): void {
        const { cfgId, jlv, xxnum, Mollv, redHint } = gd.xiuluoxunzhang;
        const row = cm.xiuluoxunzhang[cfgId];
        // undefined at the last step, which hides the upgrade group and shows the text for the
        // maximum instead.
        const next = cm.xiuluoxunzhang[row?.nextId ?? 0];
        this.txt_lv.text = jlv;
        this.cur_attr.runs = Html.toEle(attributes(row?.attribute, NOW));
        this.next_attr.runs = Html.toEle(attributes(next?.attribute, NEXT));
        this.grp_up.visible = next !== undefined;
        this.txt_max.visible = !next;
        // The price of a step stands in the row it starts from, not in the row it leads to.
        this.addCost(this.gp_cost, next ? row?.cost : null);
        this.updateHint(this.btn_up, redHint);
        // At level 4 with 3 stars, the first three images use strong_star_4 and the other seven
        // strong_star_0. Levels above 10 keep the picture of 10.
        for (let star = 1; star <= STARS; star++)
            this.part(Image, `img${star}`).source =
                `xiuluoxunzhang_json.strong_star_${star <= xxnum ? Math.min(jlv, STARS) : 0}`;
        // Every bag change comes through here, so the effect starts only when the look differs
        // from the last one.
        if (Mollv && Mollv !== this.shownLook) this.look.init1(this.effGroup, Mollv);
        this.shownLook = Mollv;
    }
}

const attributes = (text: string | undefined, style: number): string =>
    text ? CommonUtils.getAttrByDisplay3(text, true, Logic.getCol(style), Logic.getCol(style)) : '';

/** All that the next step costs must be there; the first thing that is short is named. */
function raise(): void {
    // A medal without a row or without a cost gives an empty list, and nothing is sent.
    const cost = readCost(cm.xiuluoxunzhang[gd.xiuluoxunzhang.cfgId]?.cost ?? '');
    if (!cost.length) return;
    for (const { id, count } of cost) {
        // With 5 needed and 3 held, the message asks for 2 more. Leaving at the first shortage
        // means the request goes out only when every item suffices.
        const lacks = count - gd.bag.getCount(id, true);
        if (lacks > 0) return void ncm.err(`${cm.item[id]?.[ITEM.name] ?? ''}${Lang.get('还需要{0}个', lacks)}`);
    }
    XunzhangModel.ins().send3();
}
