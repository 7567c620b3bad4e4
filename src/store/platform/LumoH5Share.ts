import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import { Bonus, bonusRows } from './Bonus';
import { type BonusRow, claimGift, GiftPage } from './GiftPage';

/** Setting: the texts to share. */
const TEXTS = 43390;
const WORLD = 1;
const MOST = 5;

/** Tells the world of the game, and gives something for the first time. */
export class LumoH5Share extends skinned(GiftPage, 'LumoH5ShareSkin') {
    protected override readonly news = [Notif.platformGiftChanged, Notif.shareCountChanged];

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.send, this.btn_send);
    }

    override refr(): void {
        super.refr();
        const texts = globalText(TEXTS).split('|');
        this.txt_input.text = texts[Math.floor(Math.random() * texts.length)] ?? '';
    }

    protected get row(): BonusRow | undefined {
        return bonusRows(Bonus.shareGift)[0];
    }

    protected stateOf(): true {
        return true;
    }

    protected press({ id }: BonusRow): void {
        claimGift(id);
    }

    protected override fill(): void {
        super.fill();
        const { platformShareNum } = gd.chat;
        this.btn_send.enabled = platformShareNum < MOST;
        this.txt_desc.text = Lang.get('今日已分享：{0}/{1}', platformShareNum, MOST);
        if (platformShareNum > 0) return;
        this.btn_get.visible = this.img_got.visible = false;
        this.updateHint(this.btn_get, false);
    }

    private send(): void {
        const text = gd.chat.checkMsgSpecialSymbol(this.txt_input.text);
        if (text.trim()) ChatModel.ins().send3(Long.Zero, WORLD, text, [], []);
    }
}
