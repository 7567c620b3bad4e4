/*
 * Lists the gifts for days of logins, one row for each day, with what was taken and what can be
 * taken. The panel is opened with one row of the bonus table, and its platform and type select all
 * the rows to list. It asks for the gift state, draws from gd.operData and draws again when that
 * state changes. While drawing, it also notes when nothing is left to take.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { host } from '#platform/host';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';
import { askGifts, type BonusRow, claimGift, rewardsOf } from './GiftPage';

const PICTURES = 67;
/** After so many days there is nothing left. */
const WEEK = 7;

/** The gift of one day. */
export class PlatformLoginRender extends skinned(ItemRendererBase<BonusRow>, 'PlatformLoginRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && this.claim(this.data));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, type, param } = this.data;
        const isTaken = gd.operData.checkGiftReceived(id);
        this.txt_name.text = Lang.get('登录游戏{0}天', param);
        this.list_reward.items = rewardsOf(this.data);
        this.img_got.visible = isTaken;
        this.btn_get.visible = !isTaken;
        // The button stays visible until the gift is taken, so the hint alone tells that the day
        // is reached.
        this.updateHint(this.btn_get, !isTaken && gd.operData.checkOperIdStateHint(type, id));
    }

    /** Whether the day has come is the server's to say. */
    private claim({ id, boxReward, link }: BonusRow): void {
        // A gift tied to the box client can be claimed only inside it. Elsewhere the tap leads to
        // the row's link, or to the download window if there is none.
        if (!boxReward || gd.operData.checkIsHeZi()) claimGift(id);
        else if (link) host.openPage(link);
        else uim.show(UIType.DownloadPop);
    }
}

/** Gifts for coming back; opened with a row of theirs. */
export class PlatformLoginPanel extends skinned(UIBase, 'PlatformLoginPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = PlatformLoginRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.operData);
        const { row } = this;
        // Opened without a row, the panel asks for nothing and leaves the list alone.
        if (!row) return;
        this.asks(() => askGifts(row.platform));
        this.img_title.source = row.imgDesc ? ResUrl.url(row.imgDesc, PICTURES) : '';
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.platformGiftChanged) this.redraw(this.fill);
    }

    private get row(): BonusRow | undefined {
        return this.opd.data as BonusRow | undefined;
    }

    private fill(): void {
        const { row } = this;
        const { operData } = gd;
        const gifts = row ? Object.values(cm.platformbonus[row.platform]?.[row.type] ?? {}) : [];
        this.list_item.items = gifts;
        this.txt_days.text = Lang.get('已登录{0}天', operData.loginDay);
        const taken = gifts.filter(({ id }) => operData.checkGiftReceived(id)).length;
        // Everything is taken once the count equals the days of logins or a full week: 3 gifts on
        // day 3 or 7 gifts on day 10 qualify, 5 gifts on day 6 don't. With none taken it never
        // holds, not even at 0 days.
        if (operData.giftZorpState || !taken || (taken !== operData.loginDay && taken !== WEEK)) return;
        // Set before the update, and tested above, so that later redraws don't cause the update
        // again.
        operData.giftZorpState = 1;
        gd.angler.updateAnglerChange();
    }
}
