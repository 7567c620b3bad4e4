import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { PlatformManager } from '#core/PlatformManager';
import { skinned } from '#kit/skins/skinned';
import { PlatformModel } from '#net/messages/groups/PlatformModel';
import { Bonus, bonusRows } from './Bonus';
import { type BonusRow, claimGift, GiftPage } from './GiftPage';

const SHARED = 1;

/** The gift for sharing the game, again and again. */
export class LumoWxShare extends skinned(GiftPage, 'LumoWxShareSkin') {
    protected override readonly news = [Notif.platformGiftChanged, Notif.shareRecordsChanged];

    protected get row(): BonusRow | undefined {
        return bonusRows(Bonus.share).at(-1);
    }

    protected stateOf({ id }: BonusRow): true | string {
        return gd.operData.shareInfo[id]?.rewardedCount === SHARED || '前往分享';
    }

    protected press(row: BonusRow): void {
        if (this.stateOf(row) === true) return claimGift(row.id);
        if (DateUtil.serverNow() < this.nextTime(row)) return;
        PlatformModel.ins().send29();
        PlatformManager.Instance.share();
    }

    protected override fill(): void {
        super.fill();
        const { row } = this;
        if (!row) return;
        const next = this.nextTime(row);
        const waits = this.stateOf(row) !== true && DateUtil.serverNow() < next;
        this.btn_get.visible = true; // it comes again, whatever was taken before
        this.btn_get.enabled = !waits;
        this.img_got.visible = false;
        this.updateHint(this.btn_get, this.stateOf(row) === true);
        this.txt_time.text = waits ? `${Lang.get('下次分享时间:')}${DateUtil.getTimeStrYMDHM(next)}` : '';
    }

    private nextTime({ id }: BonusRow): number {
        return gd.operData.shareInfo[id]?.canGetReward.toNumber() ?? 0;
    }
}
