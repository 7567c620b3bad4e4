/*
 * Lists the forces that forge the body, shows the chosen one with its present and next bonus, and
 * sends the attempt to raise it. The chosen index ties the methods together: a tap sets it,
 * `curcfg` turns it into a table row, and drawing, costs and upgrade all read that row. A state
 * message rebuilds the list but leaves the index alone, so the choice survives. The result of an
 * attempt only plays a clip here; levels are redrawn when the state arrives.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readAmounts, readCost } from '#core/text/lists';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { ShenmoModel } from '#net/messages/groups/ShenmoModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { moneyTipOn } from '#ui/tips/itemTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { forgeSuits } from './forgeSuits';
import { ShenMoRenderPanel } from './ShenMoRenderPanel';

type Force = Row<'shenmo'>;

const TYPES = [1, 2, 3, 4, 5, 6];
/**
 * The id of a type's starting row is this times the type, so type 3 starts at 3000.
 */
const FIRST_OF_TYPE = 1000;
/**
 * Tables hold chances and bonuses in hundredths of a percent: 7200 is shown as 72%, 175 as 1.75%.
 */
const PERCENT = 100;
/**
 * The colour id for a price that the bag cannot cover.
 */
const SHORT = 49;
const GLOW = 92993;
/**
 * Ordered by type, counted from 1: type 1 takes the first name, type 6 the last.
 */
const FIGURES = ['general', 'demonGeneral', 'snake', 'skeleton', 'taoist', 'strategist'];
const SUIT_TIP = { from: 3, left: 200, width: 150 };
const OUTCOME = { x: 150, y: -50 };

/** Forges the body with the force of gods and demons, which can fail. */
export class ShenMoPanel extends skinned(UIBase, 'ShenMoPanelSkin') {
    private _listIndex = 0;
    /**
     * Follows the tick box. It decides whether the extra cost is shown, and goes out with the
     * attempt.
     */
    private isBaoJie = false;
    /**
     * Started once when the page is made, while `aura` is set again for each force that is shown.
     */
    private readonly glow = new UISceneEffectAnimation();
    private readonly aura = new UISceneEffectAnimation();

    private get forces(): List<Force> {
        return this.list_type as List<Force>;
    }

    private get curcfg(): Force | undefined {
        // Undefined while the list has no entry at that index, so callers check before they use
        // it.
        return this.forces.items.getItemAt(this._listIndex);
    }

    override myCreated(): void {
        super.myCreated();
        this.forces.itemRenderer = ShenMoRenderPanel;
        this.hold(this.forces.onItemTap((_, { index }) => this.choose(index)));
        this.hold(this.cbx_protect.onChange(isTicked => this.protect(isTicked)));
        this.addAutoEventListener(this.upgrade, this.btn_up);
        // The id is worked out by a function, because the chosen force, and with it the price,
        // changes while the page lives.
        moneyTipOn(this.img_cost, () => readCost(this.curcfg?.cost ?? '')[0]?.id ?? 0);
        moneyTipOn(this.img_extCost, () => readCost(this.curcfg?.extCost ?? '')[0]?.id ?? 0);
        this.hold(tipOn(this.btn_suit, ({ x, y }) => showSuits(x, y)));
        this.glow.init(this.grp_glow, GLOW);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shenmo, gd.bag);
        // Draws at once from what is held; without any state yet, each type falls back to its
        // starting row.
        this.showForces();
        ShenmoModel.ins().send1();
    }

    override update(id: number): void {
        if (id === Notif.temperingStateArrived) this.redraw(this.showForces);
        else if (id === Notif.bagChanged) this.redraw(this.showCosts);
        else if (id === Notif.temperingResult) {
            // ShenMoData stores the result before it sends the notification, so `upInfo` already
            // belongs to this attempt.
            const clip = gd.shenmo.upInfo?.flag ? 'success' : 'fail';
            CommonUtils.showonceEffect(`resource/assets/eff/shenmo/${clip}`, this, OUTCOME.x, OUTCOME.y);
        }
    }

    override dispose(): void {
        this.glow.dispose();
        this.aura.dispose();
        super.dispose();
    }

    private choose(index: number): void {
        // Has to be set before the redraw, which finds the chosen row through it.
        this._listIndex = index;
        this.showForces();
    }

    private protect(isTicked: boolean): void {
        this.isBaoJie = isTicked;
        this.showCosts();
    }

    private showForces(): void {
        const beans = gd.shenmo.info?.shenMoDuanTiBeanList ?? [];
        this.forces.items = TYPES.flatMap(type => {
            // A type that has been begun names its own row; for type 4 without a bean this gives
            // 4000.
            const id = beans.find(bean => bean?.type === type)?.configId ?? FIRST_OF_TYPE * type;
            // A row missing from the table becomes an empty array, which flatMap drops. Positions
            // can then differ from types, so the code below takes the type from the row and not
            // from the index.
            return cm.shenmo[type]?.[id] ?? [];
        });
        // The index is set again after the entries are replaced, so that the list marks the same
        // force that `curcfg` returns.
        this.forces.selectedIndex = this._listIndex;
        if (this.curcfg) this.showForce(this.curcfg);
    }

    private showForce(row: Force): void {
        // Undefined at the highest level, which decides below between the upgrade parts and
        // `txt_max`.
        const next = cm.shenmo[row.type]?.[row.nextId];
        this.img_title.source = `sm_word_title_${row.type}`;
        this.img_figure.source = `fig_${FIGURES[row.type - 1]}`;
        this.txt_level.text = Lang.get('{0}级', row.level);
        this.txt_chance.text = Lang.get('成功几率：{0}%', row.upgrade / PERCENT);
        this.txt_help.runs = Html.toEle(row.help);
        this.img_now.source = pictureOf(row.text);
        this.txt_gain.text = gainOf(row);
        this.txt_now.text = bonusOf(row);
        // Without a next row these parts are left as they are, since `grp_next` is hidden just
        // after.
        if (next) {
            this.img_next.source = pictureOf(row.nText);
            this.txt_nextGain.text = gainOf(next);
            this.txt_next.text = bonusOf(next);
        }
        this.grp_next.visible = this.grp_up.visible = this.txt_chance.visible = next !== undefined;
        this.txt_max.visible = !next;
        this.aura.init(this.grp_effect, row.effect);
        this.showCosts();
    }

    private showCosts(): void {
        const row = this.curcfg;
        if (!row) return;
        showCost(row.cost, this.img_cost, this.txt_cost, count => Html.numToWan1(count));
        showCost(row.extCost, this.img_extCost, this.txt_extCost, String);
        // Taken out of the layout as well, so that a hidden group leaves no gap.
        this.grp_extCost.visible = this.grp_extCost.includeInLayout = this.isBaoJie;
    }

    private upgrade(): void {
        const row = this.curcfg;
        if (!row) return;
        // A `nextId` of 0 marks the highest level: nothing is sent and the player gets a message.
        // The type goes out, not the index in the list.
        if (row.nextId) ShenmoModel.ins().send3(row.type, this.isBaoJie);
        else ncm.err(Lang.get('当前已为最高等级'));
    }
}

/** Tables name pictures as files. */
const pictureOf = (file: string): string => file.split('.')[0] ?? '';

/** The attribute that a force raises. */
const gainOf = ({ attribute }: Force): string =>
    cm.attribute_score[readAmounts(attribute)[0]?.id ?? 0]?.description ?? '';

/**
 * Counts only the first amount: 175 gives "1.75%", and an attribute without amounts gives "0%".
 */
const bonusOf = ({ attribute }: Force): string => `${(readAmounts(attribute)[0]?.count ?? 0) / PERCENT}%`;

/**
 * Shows the first price in the text only. `write` lets each caller choose how the count is
 * written, while the colour compares the plain numbers.
 */
function showCost(text: string, icon: Image, label: Label, write: (count: number) => string): void {
    const [price] = readCost(text);
    if (!price) return;
    icon.source = CommonUtils.getMoneyIcon(price.id);
    label.text = write(price.count);
    label.color = getCol(gd.bag.getCount(price.id, true) >= price.count ? TextStyle.good : SHORT);
}

function showSuits(x: number, y: number): void {
    const { from, left, width } = SUIT_TIP;
    const text = forgeSuits();
    // The text is empty until the state has arrived, and then no tip is opened.
    if (text) TipsManager.Instance.showTips(TipKind.text, text, from, x - left, y, 1, width);
}
