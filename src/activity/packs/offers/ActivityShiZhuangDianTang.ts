/*
 * Shows up to two outfits from the store on figures of the player's sex, each with its price, what
 * is left of its limit and a buy button. The activity's param names the store rows and its
 * timeText the models, and the two are matched by position. On refr the page asks the server for
 * the store list and draws at once with what is known; storeListArrived and storePurchased then
 * draw it again. The figures are made once, in myCreated, and live until the page lets go of them.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Button } from '#kit/Button';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { CreateItemRenderNocount } from '#ui/slots/CreateItemRenderNocount';
import { ActivityPage } from '../../ActivityPage';

/** The parts of the second pack have this at the end of their names. */
const PACKS = ['', '2'];
const SOME = TextStyle.good;
const [BACKGROUNDS, TITLES] = [51, 52];
const DAY = 86_400;
const CLOTHES = 1;

/** The look with this model, of which the activity names no more. */
function lookWith(model: number): Row<'title'> {
    // One look can carry several models, so the wanted one is searched for among all the numbers
    // of the field.
    const isMeant = (look: Row<'title'>): boolean =>
        look.type === CLOTHES && readNumbers(String(look.model)).includes(model);
    // With no such look in the table, a row made up from the model alone stands in, so that the
    // figure still gets a row to show.
    return Object.values(cm.title).find(isMeant) ?? row('title', { type: CLOTHES, model: String(model) });
}

/** One or two outfits, worn by a figure. */
export class ActivityShiZhuangDianTang extends skinned(ActivityPage, 'ActivityShiZhuangDianTangSkin') {
    private figures: UIPlayerAnimation[] = [];

    override myCreated(): void {
        super.myCreated();
        // The order follows PACKS, so figures[0] belongs to effGroup and figures[1] to effGroup2.
        // The same position picks the store row and the model.
        this.figures = PACKS.map(pack => new UIPlayerAnimation(this.part(Group, `effGroup${pack}`)));
        for (const [at, pack] of PACKS.entries()) {
            this.part(List, `list_item${pack}`).itemRenderer = CreateItemRenderNocount;
            this.addAutoEventListener(() => this.clickHandler(at), this.part(Button, `btn_buy${pack}`));
        }
        // The figures are made here by hand, so they are also disposed of by hand.
        this.hold(() => {
            for (const figure of this.figures) figure.dispose();
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store);
        StoreModel.ins().send2(this.stores[0]?.sellId ?? 0); // answered by `storeListArrived`
        // Title, background and the picture behind the days, split by "&". An empty part leaves
        // the skin's own picture, except that without the third the days are hidden.
        const [title, background, days] = String(this.actMsg.picture || '').split('&');
        if (title) this.titile_bg.source = ResUrl.url(title, TITLES);
        if (background) this.bg.source = ResUrl.url(background, BACKGROUNDS);
        this.img_time_bg.visible = this.txt_time_day.visible = Boolean(days);
        if (days) this.img_time_bg.source = ResUrl.url(days, TITLES);
        this.showTimeLeft(this.txt_time);
        const time = ActivityTimeUtil.checkActivityLastTime(this.actMsg);
        // Rounded up, so 90,000 seconds left read as 2 days, and the last hours still as 1.
        if (time) this.txt_time_day.text = Math.ceil((time.endtime - DateUtil.serverNow() / 1000) / DAY);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.storePurchased || id === Notif.storeListArrived) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { stores } = this;
        const models = String(this.actMsg.timeText).split('&').map(Number);
        for (const [at, pack] of PACKS.entries()) {
            const row = stores[at];
            // The groups are numbered grp1 and grp2, unlike the other parts, whose names end in
            // nothing or in 2.
            this.part(Group, `grp${at + 1}`).visible = row !== undefined;
            if (!row) continue;
            this.part(List, `list_item${pack}`).items = BoxUtil.getItemOrBox(row.itemId);
            this.figures[at]?.showLook(gd.player.sex, lookWith(models[at] ?? 0));
            const left = gd.store.getLimitCount(row);
            const count = this.part(Label, `numLabel${pack}`);
            // Never shown below 0, even if more was bought than the limit allows.
            count.text = Math.max(0, left);
            count.style = left > 0 ? SOME : TextStyle.bad;
            this.part(Label, `numLabel${pack}s`).text = `/${readNumbers(row.singleLimit)[1] ?? 0}`;
            const button = this.part(Button, `btn_buy${pack}`);
            button.label = `${gd.store.getNextPrice(row)}${cm.item[row.moneyType]?.[ITEM.name] ?? ''}`;
            // A sold out outfit is grey and also takes no taps, since the filter alone wouldn't
            // stop them.
            button.touchEnabled = left > 0;
            button.filters = left > 0 ? null : [FilterUtil.FILTER_GRAY];
        }
    }

    private get stores() {
        return readNumbers(String(this.actMsg.param)).flatMap(id => cm.store[id] ?? []);
    }

    /**
     * The activity may end while the page is open, so its state is checked at the tap. The store
     * row is looked up again too, and a position without one does nothing.
     */
    private clickHandler(at: number): void {
        const row = this.stores[at];
        if (!ActivityTimeUtil.checkActivityState(this.actMsg)) ncm.err(Lang.get('活动暂未开启！'));
        else if (row) gd.store.commonBuy(row, 1);
    }
}
