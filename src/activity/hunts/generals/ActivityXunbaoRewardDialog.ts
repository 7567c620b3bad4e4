/*
 * Deals the result of a recruiting as cards and lets the player recruit again from there.
 * updateInfo turns the server's result into card data and sets gd.xunbao.isXunbao to false; the
 * cards report through shown, and the first one of the best quality sets it to true. onClickAgain
 * looks at that flag, then at the price and the bag, before it sends. Closing the dialog sets the
 * flag as well, so leaving in the middle of the cards does not block the next recruiting.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { PopUpBase } from '#ui/PopUpBase';
import { present } from '../HuntRecords';
import { ActivityMingjiangXunbaoRender, lookOf, type Recruit } from './ActivityMingjiangXunbaoRender';

const TITLE = 'resource/assets/eff/mingjiangzhaomu/xunbao_title_loop';
const ORDER = 28;
const SKIPS = 43488;
const TEN = 10;

/** Who has come at a recruiting: the activity is its data, the server's result the first of its arguments. */
export class ActivityXunbaoRewardDialog extends skinned(PopUpBase, 'ActivityXunbaoRewardDialogSkin') {
    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.list_card.itemRenderer = ActivityMingjiangXunbaoRender;
        this.addAutoEventListener(() => this.onClickAgain(0), this.btn_again1);
        this.addAutoEventListener(() => this.onClickAgain(1), this.btn_again10);
        this.addAutoEventListener(this.closeUI, this.btn_sure);
        this.btn_jump.onChange(isSkipped => {
            // The cards read this when they receive their data, so a change during the turning
            // leaves the running cards as they are.
            gd.xunbao.isJumpXunbao = isSkipped;
        });
        const title = new MovieClip(TITLE);
        this.grp_title.addChild(Object.assign(title, { x: 270, y: -97, blendMode: 'add' })).play();
    }

    override refr(): void {
        super.refr();
        this.btn_jump.visible = Logic.checkCondition(globalText(SKIPS)) === true;
        this.btn_jump.selected = gd.xunbao.isJumpXunbao;
        this.updateInfo();
    }

    override closed(): void {
        super.closed();
        gd.xunbao.isXunbao = true;
    }

    /** Deals the cards; the next recruiting may begin once the best one is seen. */
    updateInfo(): void {
        const [result] = this.opd.args as [In<11012> | undefined];
        const items = present(result?.item ?? []).map(({ itemId }) => itemId);
        const { xunbao } = gd;
        const qualityOf = (itemId: number): number => lookOf(itemId)?.quality ?? 0;
        // The button offered repeats the size of this result: one card or ten. With another number
        // both stay hidden.
        this.btn_again1.visible = items.length === 1;
        this.btn_again10.visible = items.length === TEN;
        // An empty result has no card that could call shown, so it leaves recruiting open. This
        // and the best quality must be set before the list gets its items, since a card that skips
        // its turns can call shown as soon as it has data.
        xunbao.isXunbao = items.length === 0;
        // The leading 0 covers an empty result, for which Math.max alone gives -Infinity.
        // Qualities 3, 5 and 4 give 5.
        xunbao.xunbaoQuality = Math.max(0, ...items.map(qualityOf));
        this.list_card.items = items.map(
            (itemId): Recruit => ({
                itemId,
                shown: () => {
                    if (qualityOf(itemId) === xunbao.xunbaoQuality) xunbao.isXunbao = true;
                },
            }),
        );
    }

    private onClickAgain(option: 0 | 1): void {
        if (!gd.xunbao.isXunbao) return ncm.err(Lang.get('请等待武将登场'));
        const { id } = this.opd.data as Row<'activitys'>;
        const [cost] = readCost(cm.fortreasureCost[id]?.[option]?.cost ?? '');
        if (!cost) return;
        if (gd.bag.getCount(cost.id) < cost.count) quickGetItem(ORDER);
        else HuntModel.ins().send11(id, cost.count);
    }
}
