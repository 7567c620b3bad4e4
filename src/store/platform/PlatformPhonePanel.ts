/*
 * Shows the gift for a bound phone or a checked identity, on one page that differs only in texts
 * and in what counts as proof. The row it was opened with decides which of the two it is. If the
 * proof is there, the button claims the gift; otherwise it sends the player to where the proof can
 * be given. The proof comes from the member record and, for the identity, also from Vars.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { PlatformManager } from '#core/PlatformManager';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { host } from '#platform/host';
import { Bonus } from './Bonus';
import { type BonusRow, claimGift, GiftPage, rewardsOf } from './GiftPage';

/**
 * For each type the id of the description, the title picture, the button's label while proof is
 * lacking, and the page to open for giving it.
 */
const ABOUT = {
    [Bonus.phone]: { text: 5500, title: 'plat_shouji', label: '绑定手机', page: 4 },
    [Bonus.identity]: { text: 5501, title: 'plat_shenfen', label: '身份验证', page: 3 },
} as const;

/** The gift for a bound phone or for a checked identity; opened with its row. */
export class PlatformPhonePanel extends skinned(GiftPage, 'PlatformPhonePanelSkin') {
    /**
     * Membership matters as well as gifts, since binding a phone changes what the button does.
     */
    protected override readonly news = [Notif.platformGiftChanged, Notif.platformMemberChanged];

    protected get row(): BonusRow | undefined {
        return this.opd.data as BonusRow | undefined;
    }

    /**
     * True means that the proof is there; a text is the label that asks for it.
     */
    protected stateOf(row: BonusRow): true | string {
        return this.isProven(row) || this.about(row).label;
    }

    protected press(row: BonusRow): void {
        if (this.isProven(row)) claimGift(row.id);
        else if (row.link) host.openPage(row.link);
        else PlatformManager.Instance.openWindowsUrl(this.about(row).page);
    }

    protected override fill(): void {
        super.fill();
        const { row } = this;
        if (!row) return;
        const { text, title } = this.about(row);
        this.img_title.source = title;
        this.txt_desc.runs = Html.toEle(Lang.getId(text));
        // Rewards of all rows of this type are listed, not only those of the opened row.
        const rows = Object.values(cm.platformbonus[row.platform]?.[row.type] ?? {});
        this.list_reward.items = rows.flatMap(rewardsOf);
    }

    private about({ type }: BonusRow): (typeof ABOUT)[keyof typeof ABOUT] {
        // Any type other than identity is treated as the phone.
        return type === Bonus.identity ? ABOUT[Bonus.identity] : ABOUT[Bonus.phone];
    }

    private isProven({ type }: BonusRow): boolean {
        const { memberInfo } = gd.operData;
        if (type === Bonus.phone) return Boolean(memberInfo?.bind_mobile);
        // Vars may hold the flag as text, so it goes through Number first: Boolean('0') would be
        // true.
        return Boolean(Number(Vars.is_adult)) || Boolean(memberInfo?.is_adult);
    }
}
