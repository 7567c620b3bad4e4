import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { isOpen } from '../../model/ActivityGoals';
import { countText, isBoughtOut } from '../purchases/purchases';
import { type Offer, OfferPop } from './OfferPop';

const [LAND, GOODS] = [550, 555];
/** These tell how often they may still be bought. */
const COUNTED = [554, 558];
const [SOME, NONE] = ['50', '49'];

/** Show type -> what the window is called, and who offers. */
const LOOKS: Readonly<Record<number, readonly [title: string, figure: string]>> = {
    550: ['大陆特惠', 'art_map'],
    551: ['特别惊喜', 'art_gift'],
    552: ['切割豪礼', 'art_swords'],
    553: ['神器特惠', 'art_sword'],
    554: ['名将特惠', 'fig_general'],
    555: ['名将商店', 'fig_general'],
    556: ['名品特惠', 'art_gems'],
    557: ['魂环特惠', 'art_ring'],
    558: ['仙灵特惠', 'art_lotus'],
};

const secondOf = ({ param }: Row<'activitys'>): string => String(param).split('#')[1] ?? '';

/** Offers for a short time, each on a tab; opened with a show type and a group. */
export class ActivityLimitSur extends skinned(OfferPop, 'ActivityLimitSurSkin') {
    private effects: UISceneEffectAnimation[] = [];

    override refr(): void {
        super.refr();
        const [title, figure] = LOOKS[this.showType] ?? ['限时惊喜', 'art_gift'];
        this.txt_title.text = Lang.get(title);
        this.img_figure.source = figure;
        this.hold(() => this.stopEffects());
        if (this.showType !== GOODS) return;
        this.bindSubject(gd.store, gd.bag);
        for (const row of this.activities) StoreModel.ins().send2(storeOf(row)); // answered by `storeListArrived`
    }

    override update(id: number, data?: unknown): void {
        super.update(id, data);
        if (id === Notif.storeListArrived && this.activities.some(row => storeOf(row) === data))
            this.redraw(this.showTabs);
        if (id === Notif.storePurchased) this.redraw(this.showOffer);
    }

    protected override showTabs(): void {
        super.showTabs();
        this.stopEffects();
        this.effects = readNumbers(String(this.offer?.activity.interfaceEffects || '')).map(id => {
            const effect = new UISceneEffectAnimation();
            effect.init(this.grp_eff, id);
            return effect;
        });
    }

    private stopEffects(): void {
        for (const effect of this.effects) effect.dispose();
    }

    protected override findOffers(): Offer[] {
        return this.activities.flatMap(activity => {
            if (this.showType === GOODS) return goodsOf(activity);
            const label = this.showType === LAND ? secondOf(activity) : activity.name;
            return Object.values(cm.purchase[activity.id] ?? {})
                .filter(pack => !isBoughtOut(pack))
                .map(pack => ({ activity, label, pack }));
        });
    }

    protected override showOffer(): void {
        super.showOffer();
        const { activity, pack, goods } = this.offer ?? {};
        this.txt_land.text = activity ? secondOf(activity) : '';
        const { text } = this.txt_desc;
        this.txt_desc.runs = Html.toEle(activity?.description);
        if (this.txt_desc.text !== text) this.scr_desc.scrollTo({ y: 0 });
        this.txt_price.text = pack?.rmb ?? (goods ? gd.store.getNextPrice(goods) : '');
        const isCounted = pack && COUNTED.includes(this.showType);
        this.txt_buy_times.runs = Html.toEle(isCounted ? Lang.get('剩余次数：') + countText(pack) : '');
        if (goods) this.showGoods(goods);
        else this.updateHint(this.btn_go, false);
    }

    protected override buy(): void {
        const { activity, goods } = this.offer ?? {};
        if (!goods) super.buy();
        else if (ActivityTimeUtil.checkActivityState(activity)) gd.store.commonBuy(goods, 1);
        else ncm.err(Lang.get('活动已结束')); // while the window was open
    }

    private get showType(): number {
        return Number(this.opd.args[0] ?? 0);
    }

    private get activities(): Row<'activitys'>[] {
        const group = Number(this.opd.args[1] ?? 0);
        return activitiesBy('showType', this.showType).filter(
            row => row.group === group && isOpen(row) && Logic.checkCondition(row.conditions),
        );
    }

    private showGoods(row: Row<'store'>): void {
        this.list_item.items = BoxUtil.getItemOrBox(row.itemId);
        const price = gd.store.getNextPrice(row);
        this.btn_go.label = `${price}${cm.item[row.moneyType]?.[ITEM.name] ?? ''}`;
        const left = gd.store.getLimitCount(row);
        this.btn_go.enabled = left !== 0;
        this.txt_buy_times.text =
            left < 0 ? '' : `${Lang.get('剩余次数：')}${left}/${readNumbers(row.singleLimit)[1] ?? 0}`;
        this.txt_buy_times.style = left > 0 ? SOME : NONE;
        this.updateHint(this.btn_go, left !== 0 && gd.bag.getCount(row.moneyType, true) >= price);
    }
}

const storeOf = ({ param }: Row<'activitys'>): number => Number.parseInt(String(param), 10) || 0;

/** Those that can still be bought; without a limit they aren't offers. */
const goodsOf = (activity: Row<'activitys'>): Offer[] =>
    gd.store
        .getStroeListById(storeOf(activity))
        .filter(row => Logic.checkCondition(row.showCondition) && gd.store.getLimitCount(row) > 0)
        .map(goods => ({ activity, label: goods.remarks, goods }));
