/*
 * Shows the six stars with their levels, lets one be chosen, and asks the server to raise it.
 * gd.tianming turns the server's answer into a row for each star and notifies the page, which then
 * paints the stars, the total and the details of the chosen one. Changes of the bag lead to the
 * same painting, because they decide which stars can be paid.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { FateModel } from '#net/messages/groups/FateModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { STARS } from './TianMingData';
import { totalText } from './totals';

const EFFECT = 92992;
/** Its foot, from the corner of the chosen star. */
const GLOW = { x: 64, y: 90 };
const [DARK, LIT] = [TextStyle.bad, TextStyle.good];
const FROM_PAGE = 3;
const TIP_WIDTH = 200;

/** Raises the stars of the player's fate, one by one. */
export class TianMingPanel extends skinned(UIBase, 'TianMingSkin') {
    /**
     * Runs from 1 to 6, while the parts of the skin are numbered from 0: star 1 is g0, lv0, scele0
     * and hint_Img0.
     */
    private kind = 1;

    override myCreated(): void {
        super.myCreated();
        for (const kind of STARS) this.addAutoEventListener(() => this.choose(kind), this.part(Group, `g${kind - 1}`));
        this.addAutoEventListener(() => FateModel.ins().send6(this.kind), this.btn_up);
        this.hold(
            tipOn(this.btn_info, ({ x, y }) => {
                // Put together when the tip opens, so it tells the present levels; an empty text
                // opens no tip.
                const text = totalText();
                if (text) TipsManager.Instance.showTips(TipKind.text, text, FROM_PAGE, x, y, 1, TIP_WIDTH);
            }),
        );
        // Started once; afterwards showFate just moves the group that holds it.
        new UISceneEffectAnimation().init(this.grp_effect, EFFECT);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.tianming, gd.bag);
        // Paints what is already known, starting from the first star; the request below brings
        // newer levels, which are painted when they arrive. Later updates keep the chosen star.
        this.choose(1);
        FateModel.ins().send5();
    }

    override update(id: number): void {
        if (id === Notif.fateChanged || id === Notif.bagChanged) this.redraw(this.showFate);
    }

    private choose(kind: number): void {
        this.kind = kind;
        this.showFate();
    }

    private showFate(): void {
        const { infoByTypeDic, sumLv } = gd.tianming;
        const { x, y } = this.part(Group, `g${this.kind - 1}`);
        // With the star's corner at 100, 40 the glow stands at 164, 130.
        Object.assign(this.grp_effect, { x: x + GLOW.x, y: y + GLOW.y });
        for (const kind of STARS) {
            // Before the first answer there are no rows, so the level stays blank, its colour dark
            // and the hint hidden. A star at level 0 is dark too, but shows Lv.0.
            const star = infoByTypeDic[kind];
            const at = kind - 1;
            const label = this.part(Label, `lv${at}`);
            label.text = star ? `Lv.${star.info.lv}` : '';
            label.color = getCol(star?.info.lv ? LIT : DARK);
            this.part(Image, `scele${at}`).visible = kind === this.kind;
            // Reading red checks the cost at that moment, which is why a change of the bag must
            // come through here.
            this.part(Image, `hint_Img${at}`).visible = star?.red === true;
        }
        this.txt_total.text = `${Lang.get('天命总等级：')}Lv.${sumLv}`;
        this.showStar();
    }

    /** What the chosen star gives now and with the next level, and what that one costs. */
    private showStar(): void {
        const row = gd.tianming.infoByTypeDic[this.kind]?.info;
        // The last level has no nextId and looks up key 0, which must have no row for txt_max to
        // appear.
        const next = cm.fate[row?.nextId ?? 0];
        this.cur_attr.runs = Html.toEle(attributesIn(row?.attribute, NOW));
        this.next_attr.runs = Html.toEle(attributesIn(next?.attribute, NEXT));
        // A star whose row gives nothing yet shows this text; a star without a row shows neither
        // this nor txt_max.
        this.txt_no.visible = row !== undefined && !row.attribute;
        this.txt_max.visible = row !== undefined && !next;
        // The price of the next level stands in the row of the present one.
        const cost = row?.cost;
        this.addCost(this.gp_cost, cost);
    }
}
