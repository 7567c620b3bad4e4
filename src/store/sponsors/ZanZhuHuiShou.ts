import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { takeTap } from '#ui/purchases/takeTap';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';

const RULES = 2719;
/** Setting: whose exchange has both parts. */
const BOTH_EXCHANGES = 42965;
const SOME = TextStyle.good;

interface Offer {
    cfg: Row<'rmbHuiShou'>;
    count: number;
}

/** Something that is taken back, and what for. */
export class ZanZhuHuiShouRender extends skinned(ItemRendererBase<Offer>, 'ZanZhuHuiShouRenderSkin') {
    protected override toInitUIInfo(): void {
        moneyTipOn(this.img_money, () => readCost(this.data?.cfg.reward ?? '')[0]?.id ?? 0);
        this.btn_recycle.onTap(() => {
            if (this.data?.count && takeTap()) BagModel.ins().send48(this.data.cfg.id);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { cfg, count } = this.data;
        const [reward] = readCost(cfg.reward);
        this.item.data = GridFactory.createItemGridVo(cfg.itemid, null, 1);
        this.label_name.text = cm.item[cfg.itemid]?.[ITEM.name] ?? '';
        this.img_money.source = reward ? CommonUtils.getMoneyIcon(reward.id) : '';
        this.label_reward.text = reward
            ? `${reward.count}${Lang.get('个')}${cm.item[reward.id]?.[ITEM.plainName] ?? ''}`
            : '';
        this.label_count.text = Lang.get('拥有{0}', count);
        this.label_count.style = count ? SOME : TextStyle.plain;
        this.btn_recycle.enabled = count > 0;
        this.updateHint(this.btn_recycle, count > 0);
    }
}

/** Hands things in for sponsors' points, one by one or all at once. */
export class ZanZhuHuiShou extends skinned(UIBase, 'ZanZhuHuiShouSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ZanZhuHuiShouRender;
        this.addAutoEventListener(this.handInAll, this.btn_yiJianHuiShou);
        this.addAutoEventListener(() => {
            const hasBoth = Logic.checkCondition(globalText(BOTH_EXCHANGES));
            uim.showOrHide(hasBoth ? UIType.ZanZhuDuiHuanPop : UIType.ZanZhuDuiHuanMinPop);
        }, this.btn_duiHuan);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.label_tips.runs = Html.toEle(Lang.getId(RULES));
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.fill);
    }

    private fill(): void {
        const offers = Object.values(cm.rmbHuiShou)
            .filter(({ condition }) => Logic.checkCondition(condition))
            .map((cfg): Offer => ({ cfg, count: gd.bag.getCount(cfg.itemid, true) }))
            .sort((a, b) => Number(b.count > 0) - Number(a.count > 0) || a.cfg.sort - b.cfg.sort);
        this.list_item.items = offers;
        this.updateHint(this.btn_yiJianHuiShou, gd.zanZhu.getHuiShouRedHint());
    }

    private handInAll(): void {
        const held = Object.values(cm.rmbHuiShou).filter(({ itemid }) => gd.bag.getCount(itemid, true) > 0);
        if (held.length) BagModel.ins().send56(held.map(({ id }) => id));
        else ncm.err(Lang.get('没有可回收的物品'));
    }
}
