/*
 * Draws one exchange offer: the reward with its name, the price with its picture, and the price's
 * count coloured by whether the bag covers it. The price comes from the cost getter, which reads
 * the row anew at each use, so the drawing, the tip and the tap follow the same rule. A tap sends
 * the offer's id and activity type, or shows an error when the bag holds too little.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { removeTweens } from '#platform/tween';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

const SHOWN = 3;
const [RESTS, MOVES] = [500, 3000];
/**
 * Takes the place of an absent price, so that whoever reads cost finds an id and a count.
 */
const NOTHING = { id: 0, count: 0 };

/** An offer: what is had, and for how many of what. */
export class XunBaoExchangeRender extends skinned(ItemRendererBase<Row<'treasuryBonus'>>, 'XunBaoExchangeRenderSkin') {
    private readonly effect = Object.assign(new UISceneEffectAnimation(), { x: 30, y: 30 });

    protected override toInitUIInfo(): void {
        this.btn_exchange.onTap(() => this.exchange());
        tipOn(this.touchGroup, ({ x, y }) => {
            const { id, count } = this.cost;
            showItemTip(GridFactory.createItemGridVo(id, null, count), x, y, SHOWN);
        });
    }

    protected override toInitDataBase(): void {
        const { data, cost } = this;
        const [reward] = readCost(data?.rewardId ?? '');
        if (!reward) return;
        this.item.data = GridFactory.createItemGridVo(reward.id, null, reward.count);
        this.showName(cm.item[reward.id]?.[ITEM.name] ?? '');
        const iconEffect = cm.item[cost.id]?.[ITEM.iconEffect];
        // The picture is either the item's own effect or the money icon; an item with an effect
        // leaves the icon empty, and one without hands 0 to the effect.
        this.icon.source = iconEffect ? '' : CommonUtils.getMoneyIcon(cost.id);
        this.effect.init(this.effGroup, iconEffect ?? 0);
        this.txt_change.text = String(cost.count);
        this.txt_change.color = getCol(this.isPayable ? TextStyle.good : TextStyle.bad);
    }

    protected override destroy(): void {
        this.effect.dispose();
    }

    /** A name that is too long runs past, and goes on with that while the bag changes. */
    private showName(name: string): void {
        const { txt_name: label, rect } = this;
        if (label.text === name) return;
        // The loop of the old name has to end before x is reset, or it would go on moving the new
        // one by the old distance.
        removeTweens(label);
        label.x = 0;
        label.text = name;
        const beyond = label.textWidth - rect.width;
        // A text 150 wide in a rect of 100 rests for 500 ms, slides to x = -50 in 3000 ms, jumps
        // back to 0 and begins again. A name that fits stays still.
        if (beyond > 0) this.tween(label).wait(RESTS).to({ x: -beyond }, MOVES).set({ x: 0 }).loop();
    }

    private exchange(): void {
        const { data } = this;
        if (!data) return;
        if (this.isPayable) ActivityModel.ins().send136(data.id, data.actType);
        else ncm.err(Lang.get('材料不足'));
    }

    /**
     * Only the first entry of costId counts as the price.
     */
    private get cost() {
        return readCost(this.data?.costId ?? '')[0] ?? NOTHING;
    }

    private get isPayable(): boolean {
        return gd.bag.getCount(this.cost.id) >= this.cost.count;
    }
}
