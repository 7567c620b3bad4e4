/*
 * Shows the donors' places, the lifetime goals with their benefits, and the field for donating.
 * Everything is drawn from the record kept in `gd.kuafusbk`: `refr` draws what is known, then asks
 * the server, and the notification that follows the answer draws it again. Donating only sends a
 * message, so the figures change when a new record arrives and not at the tap.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { readNumbers } from '#core/text/lists';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { ShachengjuanxianModel } from '#net/messages/groups/ShachengjuanxianModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { placeSign } from '#ui/results/placeSign';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { DONATION, donationGoals } from './KuafuSbkData';

const TALISMANS = 2;
/**
 * `RANK` is the `type` of the table rows that reward a place; `PLACES` is how many places are
 * listed, taken or not.
 */
const [RANK, PLACES] = [1, 5];
const [RULES, BENEFITS] = [2715, 2716];
/**
 * Key of the text with the smallest first donation; 3000 is shown if that text is empty.
 */
const LEAST = 42967;
/** Above it nobody needs to know how much it was. */
const MUCH = 50_000;
const [OWN, OTHER] = [TextStyle.heading, TextStyle.plain];

/**
 * The server's list can hold null entries, which `showDonations` removes before it builds the
 * places.
 */
type Donor = NonNullable<In<234003>['shaChengJuanXianBean'][number]>;

interface Place {
    rank: number;
    donor: Donor | null;
}

/** A place among the donors, and what it brings. */
export class ShaChengJuanXianPanelRender extends skinned(ItemRendererBase<Place>, 'ShaChengJuanXianPanelRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { rank, donor } = this.data;
        this.img_rank.source = placeSign(rank);
        // A place with a picture gets no number, or both would be shown.
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.txt_name.style = donor?.name === gd.player.roleName ? OWN : OTHER;
        this.txt_name.text = donor?.name ?? Lang.get('暂无');
        this.txt_count.text = donor?.count ?? 0;
        // The type has to be tested too, because the rows for lifetime goals lie in the same
        // table.
        const reward = Object.values(cm.shaChengJuanXian).find(
            row => row.activityId === DONATION && row.rank === rank && row.type === RANK,
        );
        this.list_item.items = readNumbers(reward?.show4 ?? '').map(id => GridFactory.createItemGridVo(id, null, 1));
    }
}

/** Talismans for the castle: who gives most is rewarded, and whoever has given much is helped for ever. */
export class ShaChengJuanXianPanel extends skinned(UIBase, 'ShaChengJuanXianPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_rank.itemRenderer = ShaChengJuanXianPanelRender;
        this.addAutoEventListener(this.donate, this.btn_juanZeng);
        this.addAutoEventListener(() => this.showGoals(!this.group_leiJi.visible), this.btn_leiJi);
        for (const button of [this.btn_leiJiClose, this.btn_leiJiConfirm])
            this.addAutoEventListener(() => this.showGoals(false), button);
        moneyTipOn(this.itemId2_icon, () => TALISMANS);
        this.label_rules.runs = Html.toEle(cm.lang[RULES] ?? '');
        // Taking the last four pieces drops a heading: `H<br>a<br>b<br>c<br>d` leaves a to d. A
        // `<br>` at the very end would add an empty piece and push the first benefit out.
        const benefits = (cm.lang[BENEFITS] ?? '').split('<br>').slice(-4); // a heading may stand before them
        for (const at of [0, 1, 2, 3]) this.part(Label, `label_description${at}`).runs = Html.toEle(benefits[at] ?? '');
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.kuafusbk);
        this.showGoals(false);
        this.showDonations();
        ShachengjuanxianModel.ins().send2(DONATION); // answered by `siegeDonationsChanged`
    }

    override update(id: number): void {
        if (id === Notif.siegeDonationsChanged) this.redraw(this.showDonations);
    }

    private showDonations(): void {
        const { count, oldcount, shaChengJuanXianBean } = gd.kuafusbk.resShaChengJuanXianInfoMessage;
        const goals = donationGoals();
        for (const at of [0, 1, 2, 3]) {
            const goal = goals[at];
            // A label without a table row gets neither picture: `isReached` is false, and the
            // second one is shown only where a goal exists.
            const isReached = goal !== undefined && oldcount >= Number(goal.goal);
            this.part(Image, `img_yjh${at}`).visible = isReached;
            this.part(Image, `img_wjh${at}`).visible = goal !== undefined && !isReached;
        }
        this.label_leiJi.text =
            count > 0
                ? Lang.get('您已累计捐献{0}灵符', count)
                : Lang.get('第一次至少捐赠{0}灵符', globalText(LEAST) || '3000');
        // Exactly 50000 is still written out; the general wording starts above it.
        this.label_leiJiMessage.runs = Html.toEle(
            oldcount > MUCH
                ? Lang.get('您当前终身累计捐献金额超过5万灵符')
                : Lang.get('您当前终身累计捐献金额为:{0}灵符', `<font color="#28ef01">${oldcount}</font>`),
        );
        // `filter` returns a new array, so sorting it leaves the stored record in the server's
        // order.
        const donors = shaChengJuanXianBean.filter(donor => donor !== null).sort((a, b) => a.rank - b.rank);
        // The length is fixed: with two donors, places 3 to 5 get null and are shown as vacant.
        this.list_rank.items = Array.from(
            { length: PLACES },
            (_, at): Place => ({
                rank: at + 1,
                donor: donors[at] ?? null,
            }),
        );
    }

    private showGoals(isShown: boolean): void {
        this.group_leiJi.visible = isShown;
    }

    private donate(): void {
        const amount = Math.floor(Number(this.text_num.text));
        // Written as a negation so that NaN from text that is no number is refused as well. 12.7
        // is sent as 12, while 0.5 becomes 0 and is refused; a refused entry stays in the field.
        if (!(amount > 0)) return ncm.err(Lang.get('请输入捐献数量'));
        ShachengjuanxianModel.ins().send1(DONATION, amount);
        this.text_num.text = '';
    }
}
