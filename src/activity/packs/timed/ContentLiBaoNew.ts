/*
 * Adds bundles to the page of timed and paid packs: up to two buttons each open a panel with the
 * packs inside a bundle and its price. `bundles` holds the sorted bundles and `chosen` the place
 * of the open one, and `showBundle` draws the panel from these two. Since `updateInfo` ends with
 * `showBundle`, an open panel follows each redraw, for instance after a purchase.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { isBoughtOut } from '../purchases/purchases';
import { TimedPackCell } from './TimedPackCell';
import { TimedPackPage } from './TimedPackPage';
import { linkedPacks, packsIn } from './timedPacks';

const RULES = 2882;
const NAME = TextStyle.good;
/** Where the left bundle stands beside the other one, and alone. */
const [LEFT, MIDDLE] = [25, 245];
/**
 * How long `come` waits before it asks the server.
 */
const ANSWERS = 1000;

class ContentLiBaoNewCell extends skinned(TimedPackCell, 'ContentLiBaoNewRenderSkin') {
    protected override get waiting() {
        return this.txt_no;
    }

    /** The server says when it can be claimed. */
    protected override come(): void {
        const { fuli } = this.data ?? {};
        // Only the label changes for now. The button appears when the pack's state is next drawn,
        // after the server has been asked for the group again.
        this.txt_no.text = Lang.get('可领取');
        const group = cm.activitys[fuli?.activityid ?? 0]?.group ?? 0;
        this.later(ANSWERS, () => ActivityModel.ins().send3(group));
    }
}

/** A pack inside a bundle; it is only looked at, and says what it costs alone. */
class ContentLiBaoNewCellShow extends ContentLiBaoNewCell {
    /**
     * Left empty on purpose of the base's tap handler: without it, a tap cannot buy or claim the
     * pack by itself.
     */
    protected override toInitUIInfo(): void {}

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        // The base has just set the button's visibility and label; both are copied to `txt_no`
        // before the button is hidden, or the price would never show.
        this.txt_no.visible = this.btn_buy.visible;
        this.txt_no.text = this.btn_buy.label;
        this.img_sq.visible = this.btn_buy.visible = false;
    }
}

/** Packs for money and free ones at their time, and bundles of several packs. */
export class ContentLiBaoNew extends skinned(TimedPackPage, 'ContentLiBaoNewSkin') {
    protected override readonly cell = ContentLiBaoNewCell;
    private bundles: Row<'purchase'>[] = [];
    /**
     * The place of the open bundle in `bundles`; -1 finds none there, which closes the panel.
     */
    private chosen = -1;

    override myCreated(): void {
        super.myCreated();
        this.list_show.itemRenderer = ContentLiBaoNewCellShow;
        this.addAutoEventListener(() => this.open(0), this.btn_l);
        this.addAutoEventListener(() => this.open(1), this.btn_r);
        this.addAutoEventListener(() => this.open(-1), this.btn_close);
        this.addAutoEventListener(() => {
            // Looked up at the tap, so the payment is for the bundle that is open then.
            const bundle = this.bundles[this.chosen];
            if (bundle) Logic.toPay(bundle.recharge);
        }, this.btn_get);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.img_tips);
    }

    override refr(): void {
        // Must come before `super.refr`, which runs `updateInfo` and with it `showBundle`;
        // otherwise the bundle opened earlier would show again.
        this.chosen = -1;
        super.refr();
    }

    override updateInfo(): void {
        super.updateInfo();
        this.bundles = linkedPacks(this.actMsg)
            .filter(({ special }) => special)
            .sort((a, b) => a.id - b.id);
        // Sorting by id settles the sides: the lowest id is on the left and the next on the right.
        // Bundles after the second get no button.
        const [left, right] = this.bundles;
        this.img_l.source = 'word_welfare_packages_type_2';
        this.img_r.source = 'word_welfare_packages_type_4';
        this.btn_l.label = Lang.get('{0}元礼包', left?.rmb ?? 0);
        this.btn_r.label = Lang.get('{0}元礼包', right?.rmb ?? 0);
        this.gp_l.visible = left !== undefined;
        this.gp_r.visible = right !== undefined && Logic.checkCondition(right.show);
        // Read after `gp_r.visible` is set: the left bundle stands at 25 beside the right one, and
        // at 245 when that is hidden.
        this.gp_l.x = this.gp_r.visible ? LEFT : MIDDLE;
        this.showBundle();
    }

    private open(bundle: number): void {
        this.chosen = bundle;
        this.showBundle();
    }

    private showBundle(): void {
        const bundle = this.bundles[this.chosen];
        this.gps.visible = bundle !== undefined;
        if (!bundle) return;
        const styled = (text: string, style: number): string => Html.str(Lang.get(text), getCol(style));
        const title = [
            styled('您购买', TextStyle.plain),
            styled(bundle.desc, NAME),
            styled('可获得以下打包奖励：', TextStyle.plain),
        ];
        this.txt_title.runs = Html.toEle(title.join(''));
        this.list_show.items = packsIn(bundle, this.actMsg);
        this.list_gpitem.items = BoxUtil.getItemOrBox(bundle.reward);
        this.img_sq.visible = isBoughtOut(bundle);
        // The button gives way to the sold-out mark, so a bundle that is bought out cannot be paid
        // for again here.
        this.btn_get.visible = !this.img_sq.visible;
        this.btn_get.label = Lang.get('{0}元', bundle.rmb);
    }
}
